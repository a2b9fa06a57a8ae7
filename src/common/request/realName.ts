import { rememberMember } from '@/common/userInfo'
import { waitToInterrupt } from '@/runtime/interruption'
import { currentPage, openPage } from '@/runtime/pages'
import { pause } from '@/runtime/pause'
import { showToast } from '@/runtime/prompts'

const REAL_NAME_PAGE = '/packageE/setting/realName'
const READING_TIME = 2000

let asking = false

/** Sends the member to the real-name page; one prompt serves all requests that need it. */
export async function askForRealName(): Promise<void> {
  if (asking || currentPage()?.path === REAL_NAME_PAGE.slice(1)) return
  asking = true
  const isSameMember = rememberMember()
  void showToast('您还未实名认证，现在去实名认证吧！', 'none', READING_TIME)
  await pause(READING_TIME)
  await waitToInterrupt()
  if (isSameMember()) await openPage(REAL_NAME_PAGE).catch(console.error)
  asking = false
}
