import { answerOf, isUnanswered, refusalOf } from '@/common/answers'
import { request } from '@/common/request'
import { showFailure } from '@/common/showFailure'
import { confirm, type ConfirmOptions } from '@/common/tool/prompts'
import type { SubmitGuard } from '@/pageKit/submitGuard'
import { hideLoading, showLoading, showToast } from '@/runtime/prompts'

export interface OrderChange {
  /** Asked first, unless the change is made at once. */
  question?: ConfirmOptions
  url: string
  data: Record<string, unknown>
  /** What the buyer reads then; the back end's own words without it, nothing where it is empty. */
  done?: string
  /** What the buyer reads when no answer comes. */
  unanswered?: string
  /** Whether the order stands as wanted. After a lost answer, `done` is then told all the same. */
  isMade?: () => boolean
}

/**
 * Has the back end change an order, one change at a time, and goes on with `then`. That is told whether the
 * change was made: a refusal often means that the order stands otherwise by now.
 *
 *     return changeOrder(this.changing, { question, url, data }, () => this.read())
 */
export function changeOrder(
  changing: SubmitGuard,
  change: OrderChange,
  then: (isChanged: boolean) => unknown,
): Promise<void> {
  return changing.run(
    async () => {
      if (await askAndSend(change)) await then(true)
    },
    async (reason) => {
      showFailure(reason, change.unanswered)
      await then(false)
      if (isUnanswered(reason) && change.isMade?.()) tell(change.done)
    },
  )
}

/** Resolves false when the buyer thinks better of it. */
async function askAndSend({ question, url, data, done }: OrderChange): Promise<boolean> {
  if (question && !(await confirm(question))) return false
  showLoading()
  const answer = answerOf(await request.request({ url, method: 'POST', data }).finally(hideLoading))
  if (answer?.code !== 1) throw refusalOf(answer)
  tell(done ?? answer.msg)
  return true
}

function tell(text?: string): void {
  if (text) void showToast(text, 'none', 3000)
}
