import { showToast } from '@/runtime/prompts'
import { messageOf } from './answers'

/**
 * Shows why a request client rejected: the back end's message, or that the network failed.
 *
 *     this.form.run(() => this.$api.post(address, data), showFailure)
 */
export function showFailure(reason: unknown, unanswered?: string): void {
  void showToast(messageOf(reason, unanswered), 'none', 3000)
}
