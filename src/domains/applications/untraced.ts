import { isUnanswered } from '@/common/answers'
import { confirm } from '@/common/tool/prompts'

const SEND_AGAIN = '上次提交没有收到结果，申请可能已经提交。仍要再次提交吗？'

/**
 * Sends applications that the back end shows nobody before they are reviewed. After one without an answer the
 * member decides whether another is sent; resolves false where they decline.
 *
 *     data: () => ({ sending: submitGuard({ once: true }), sendUntraced: untraced() }),
 *     submit() {
 *       return this.sending.run(async () => {
 *         if (await this.sendUntraced(() => this.$api.post(address, form))) this.goBack()
 *         else this.sending.free()
 *       }, showFailure)
 *     }
 */
export function untraced() {
  let mayBeFiled = false

  return async function sendUntraced(send: () => Promise<unknown>): Promise<boolean> {
    if (mayBeFiled && !(await confirm({ msg: SEND_AGAIN }))) return false
    try {
      await send()
    } catch (reason) {
      mayBeFiled ||= isUnanswered(reason)
      throw reason
    }
    return true
  }
}
