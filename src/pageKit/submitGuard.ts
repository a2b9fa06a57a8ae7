import { nextTick, reactive } from 'vue'
import { bus } from '@/runtime/bus'
import { currentPage } from '@/runtime/pages'
import { countComposedWord } from '@/runtime/typedText'
import { entriesOfNow } from '@/runtime/unsent'
import { lostAnswers, type Submission } from './lostAnswers'

type Task = () => Promise<unknown>
type Refused = (reason: unknown) => void

/** Reads anew what the page shows of a submission: it may have counted although it failed here. */
type ReadAnew = () => unknown

export interface SubmitGuard {
  /** For the button to show. */
  busy: boolean
  /**
   * Runs a submission unless one is running or has succeeded; a refusal allows another try. Who asks while
   * one is running waits for its end. A page that goes on after a success calls `free`.
   */
  run<Answer, Made>(
    submission: Submission<Answer, Made>,
    refused: Refused,
    readAnew?: ReadAnew,
  ): Promise<void>
  /**
   * For what creates nothing: only a second tap is kept from submitting twice, until it has ended.
   *
   *     this.ending.run(() => this.$api.post(address, { id }), showFailure, () => this.info.reload())
   */
  run(submit: Task, refused?: Refused, readAnew?: ReadAnew): Promise<void>
  /** Allows another submission although the page stays open. */
  free(): void
}

/**
 * Keeps a submission from being sent twice: by a second tap, and by a member who tries again because the
 * answer was lost although the back end had acted. What has created something stays busy until `free`, also when
 * the page shows again. What creates nothing does so with `once`: for a page or a dialog that closes after it.
 *
 *     data: () => ({ publishing: submitGuard() }),
 *     publish() {
 *       const { content } = this
 *       return this.publishing.run({
 *         values: { content },
 *         send: () => this.$R.send(addresses.publish, { content }),
 *         made: async () => {
 *           const posts = listOf<Post>(await this.$R.read(addresses.ownPosts, { page: 1 }))
 *           return posts.find((post) => post.content === content)
 *         },
 *         accepted: () => this.goBack(),
 *         unknown: '没有收到结果，请到“我的动态”查看',
 *       }, showFailure)
 *     }
 *
 * `made` needs no memory: it is asked before the sending as well, and only what differs then counts. `send`
 * leaves `values` as they are. Requests that show failures by themselves (the services, without `doNotTip`)
 * would speak too early in it.
 */
export function submitGuard({ once = false } = {}): SubmitGuard {
  let running = Promise.resolve()
  const sendOnce = lostAnswers()

  const guard: SubmitGuard = reactive({
    busy: false,
    run(submission: Submission | Task, refused?: Refused, readAnew?: ReadAnew) {
      if (!guard.busy) running = submit(submission, refused, readAnew)
      return running
    },
    free() {
      guard.busy = false
    },
  })

  async function submit(submission: Submission | Task, refused?: Refused, readAnew?: ReadAnew) {
    guard.busy = true
    const isPlain = typeof submission === 'function'
    const entriesAreSent = entriesOfNow()
    const page = currentPage()
    let result: unknown
    try {
      result = await (isPlain ? submission() : sendOnce(submission))
    } catch (reason) {
      guard.busy = false
      if (reason instanceof Error) console.error(reason)
      await refused?.(reason)
      return void readAnew?.()
    } finally {
      bus.emit('submission_ended', page)
    }
    // What fails from here on refuses nothing: another try would submit again.
    if (isPlain && !once) guard.busy = false
    else if (guard.busy) entriesAreSent()
    if (isPlain) return
    // `accepted` may ask whether something else was typed meanwhile.
    countComposedWord()
    await nextTick()
    await submission.accepted?.(result!)
  }

  return guard
}

/**
 * A guard for each row of a list: a second row can be changed while the first is busy.
 *
 *     data: () => ({ changing: submitGuards() }),
 *     <van-button :loading="changing(vote.id).busy" @click="publish(vote)" />
 */
export function submitGuards(): (row: number | string) => SubmitGuard {
  const guards = new Map<number | string, SubmitGuard>()
  return (row) => {
    const guard = guards.get(row) ?? submitGuard()
    guards.set(row, guard)
    return guard
  }
}
