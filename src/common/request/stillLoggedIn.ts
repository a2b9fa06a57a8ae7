import { request } from '@/common/request'
import { isLoggedIn } from '@/common/tool/navigate'

/** Asks the back end whether it still knows the login; the request client drops one that is over. */
export async function isStillLoggedIn(): Promise<boolean> {
  await request.read('/v1/member/checkBindWx').catch(() => {})
  return isLoggedIn()
}
