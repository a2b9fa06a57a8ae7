/*
 * Listens to events from embedded mini-programs and acts on their type. Type 1 sends the member's
 * data and token back, type 2 hides the mini-program and opens a page of the app.
 */
import settings from '@settings'
import { storedToken } from '@/common/login'
import { storedUserInfo } from '@/common/userInfo'
import { miniPrograms, type MiniProgramEvent } from '@/runtime/miniPrograms'
import { outsideAddress } from '@/common/tool/outsideAddress'
import { openPage, switchTab } from '@/runtime/pages'
import { showToast } from '@/runtime/prompts'

/** Answers the embedded mini-programs: who the member is, and closing one for a page of the app. */
export function serveMiniPrograms(): void {
  miniPrograms.hear(({ fromAppid, data }: MiniProgramEvent) => {
    // The token goes out with this answer, so the sender's id must be in the settings' list.
    if (Number(data.type) === 1 && settings.trustedMiniProgramIds.includes(fromAppid)) {
      miniPrograms.send(fromAppid, 'returnuserinfo', { ...storedUserInfo(), token: storedToken() })
    }
    // A missing path becomes an empty string, which just hides the mini-program.
    if (Number(data.type) === 2) void leaveFor(fromAppid, String(data.path ?? ''), data.pathtype)
  })
}

async function leaveFor(appid: string, path: string, kind: unknown): Promise<void> {
  await miniPrograms.hide(appid)
  if (!path) return
  // 1 opens a page and 2 switches the tab; another kind finds nothing and ends in the toast.
  const open = { 1: openPage, 2: switchTab }[Number(kind)]
  const address = outsideAddress(path)
  if (open && address)
    await open(address).catch((error: unknown) => console.log('页面未打开', error))
  else void showToast('无效的跳转')
}
