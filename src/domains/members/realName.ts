import { recordOf } from '@/common/answers'
import { api } from '@/common/api'
import { requireLogin, topages } from '@/common/tool/navigate'
import { confirm } from '@/common/tool/prompts'

const VERIFIED = 1

/** Whether the member's real name is proved; when nobody can say, it is not. */
export async function hasProvedName(): Promise<boolean> {
  const answer = await api.get(api.cert.detail).catch(() => undefined)
  return recordOf<{ status: number }>(answer)?.status === VERIFIED
}

/** Asks the member to prove the real name, and leads there, a visitor to the login; false for a "no". */
export async function askToProveName(
  msg = '您还未实名认证，请先前往实名认证',
  title = '',
): Promise<boolean> {
  if (!requireLogin()) return true
  const confirmed = await confirm({ title, msg })
  if (confirmed) topages('/packageE/setting/realName')
  return confirmed
}
