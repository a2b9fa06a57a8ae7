import { LOGIN_NEEDED, REAL_NAME_NEEDED, type ApiResponse } from '@/common/answers'
import { config } from '@/common/config'
import { endLogin, noteLoginRefusal, storedToken } from '@/common/login'
import { askForRealName } from './realName'

/** Ends the login that the back end refused; a newer one stays. */
export function endRefusedLogin(answer?: ApiResponse, sentToken = storedToken()): void {
  if (answer?.code !== LOGIN_NEEDED) return
  noteLoginRefusal()
  if (sentToken === storedToken()) endLogin()
}

/** Acts on the codes that concern every page; false when the caller is not to see the answer. */
export function judgeIsLogin(
  answer?: ApiResponse,
  options?: { url: string },
  sentToken?: string,
): boolean {
  endRefusedLogin(answer, sentToken)
  if (answer?.code !== REAL_NAME_NEEDED || options?.url === config.GetRealName) return true
  void askForRealName()
  return false
}
