import { showToast, type ToastIcon } from '@/runtime/prompts'
import { messageOf, needsLogin, needsRealName } from './answers'
import { offerLogin } from './request/loginDialog'
import { FORMER_MEMBER } from './userInfo'

/**
 * Shows why a request client rejected: the back end's message, or that the network failed. Where a login
 * is missing, offers it.
 *
 *     this.form.run(() => this.$api.post(address, data), showFailure)
 */
export function showFailure(
  reason: unknown,
  unanswered?: string,
  duration = 3000,
  icon: ToastIcon = 'none',
): void {
  if (reason === FORMER_MEMBER || needsRealName(reason)) return
  if (reason instanceof Error) console.error(reason)
  if (needsLogin(reason)) void offerLogin()
  else void showToast(messageOf(reason, unanswered), icon, duration)
}
