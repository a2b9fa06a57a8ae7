import { isUnanswered } from '@/common/answers'
import { confirm } from '@/common/tool/prompts'

const FILE_AGAIN = '上次提交没有收到结果，申请可能已经提交。仍要再次提交吗？'

/**
 * Sends what the back end shows nobody afterwards, such as applications before they are reviewed. After one
 * without an answer the member decides whether another is sent; resolves false where they decline. Where there
 * are several, `of` tells them apart.
 *
 *     data: () => ({ sending: submitGuard({ once: true }), sendUntraced: untraced() }),
 *     submit() {
 *       return this.sending.run(async () => {
 *         if (await this.sendUntraced(() => this.$api.post(address, form))) this.goBack()
 *         else this.sending.free()
 *       }, showFailure)
 *     }
 */
export function untraced(question = FILE_AGAIN) {
  const unanswered = new Set<unknown>()

  return async function sendUntraced(send: () => Promise<unknown>, of?: unknown): Promise<boolean> {
    if (unanswered.has(of) && !(await confirm({ msg: question }))) return false
    try {
      await send()
    } catch (reason) {
      if (isUnanswered(reason)) unanswered.add(of)
      throw reason
    }
    unanswered.delete(of)
    return true
  }
}
