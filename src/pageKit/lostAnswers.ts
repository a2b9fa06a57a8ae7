import { isUnanswered, noAnswer, recordOf } from '@/common/answers'
import { hideKeyboard } from '@/runtime/keyboard'
import { rememberPage } from '@/runtime/pages'
import { hideLoading, prompts, showLoading } from '@/runtime/prompts'
import { isEarlierTry, offerRepeat } from './earlierTry'
import { lookUntilKnown, mayStillArrive, mayStillCount, steadyNow } from './lateArrival'

type Nothing = undefined | null | false | 0 | ''

/** A submission that creates or changes something once, even if its answer is lost. */
export interface Submission<Answer = unknown, Made = unknown> {
  /** What is submitted, as the member left it: by these values the same submission is known again. */
  values: unknown
  send(): Promise<Answer>
  /**
   * Reads what the submission makes or changes: best a record with its `id`, or whether what is wanted is so, else
   * a figure or a text. Nothing, false or 0 while it is not there. It is asked before the sending, too, and shows
   * nothing. Where that got no answer, `true` still tells; of all else the member is asked at the next try.
   */
  made(): Promise<Made>
  /**
   * For a form that makes one thing, whatever the member still changes in it. Is called where an earlier try has
   * counted, without the latest changes: takes them to what it made; `false` has a further one sent. Where the
   * back end takes no changes: `earlierStands` or `offerFurther`.
   */
  change?(made: Exclude<Made, Nothing>): Promise<Answer | Exclude<Made, Nothing> | false>
  /** Goes on after the answer, or with what `made` found in its place. */
  accepted?(result: Answer | Exclude<Made, Nothing>): unknown
  /** What the user reads when neither the answer nor `made` can be had: where to look. */
  unknown: string
}

/** What `made` found; undefined when it could not be read. */
type Reading = { found: unknown } | undefined

/** A submission of which nobody knows what became. */
interface Try extends Pick<Submission, 'made'> {
  /** As JSON. */
  values: string
  /** Its form makes one thing, whatever the member still changes in it. */
  takesChanges: boolean
  /** What was there before it. */
  before: Reading
  /** When the connection broke under it, or somebody gave up waiting for its answer. */
  cutOff?: number
  /** What it has made, once changes were sent there whose answer was lost, too. */
  changed?: { found: unknown }
}

/** What is known of an earlier try when the member submits again. */
type Known =
  /** Nothing has come of it yet, but its request may still arrive. */
  | { state: 'just cut off' }
  /** Nothing has come of it. */
  | { state: 'none' }
  /** It has made this. */
  | { state: 'made'; found: unknown }
  /** It has made this, which lacks what the member has changed since. */
  | { state: 'outdated'; found: unknown }

/**
 * Sends submissions. When no answer comes, what the submission would have made is looked for, at once and
 * again before the same is sent another time. What was there before does not count. A request that has just
 * been cut off or given up may still count: nothing is sent until then.
 */
export function lostAnswers() {
  const unsettled = new Set<Try>()

  /** Resolves with the answer, or with what was found in its place. */
  return async function send(submission: Submission): Promise<unknown> {
    const values = JSON.stringify(submission.values)
    const isOfThisForm = (one: Try) =>
      submission.change ? one.takesChanges : !one.takesChanges && one.values === values
    const earlier = [...unsettled].find(isOfThisForm)
    return earlier ? sendAgain(submission, values, earlier) : sendNow(submission, values)
  }

  async function sendAgain(submission: Submission, values: string, earlier: Try) {
    const { unknown } = submission
    const isStillHere = rememberPage()
    const known = await coverForm(lookUntilKnown(() => lookFor(earlier, values, unknown)))
    if (known.state === 'none') {
      // Whoever has left meanwhile, tired of waiting, no longer wants it.
      if (!isStillHere()) throw noAnswer(unknown)
      unsettled.delete(earlier)
      // The same keeps what was there before its first try, which may have counted just now.
      return sendNow(submission, values, earlier.values === values ? earlier.before : undefined)
    }
    const isOutdated = known.state === 'outdated'
    const result = isOutdated ? await changeMade(submission, earlier, known.found) : known.found
    unsettled.delete(earlier)
    return result === false ? sendNow(submission, values) : result
  }

  async function sendNow(submission: Submission, values: string, before?: Reading) {
    const { send, made, change, unknown } = submission
    before ??= await read(made)
    try {
      const result = await send()
      forgetBySameFigure(before)
      return result
    } catch (reason) {
      if (!isUnanswered(reason)) throw reason
      const cutOff = mayStillCount(reason) ? steadyNow() : undefined
      const after = await read(made)
      if (isNew(after, before)) {
        forgetBySameFigure(before)
        return after!.found
      }
      unsettled.add({ values, made, takesChanges: Boolean(change), before, cutOff })
      throw before && after ? reason : noAnswer(unknown)
    }
  }

  /**
   * A figure, such as the votes left, changes with each submission. Now that this one has changed it, nobody can
   * tell by it any more whether an earlier try, which had not, has counted.
   */
  function forgetBySameFigure(before: Reading) {
    for (const one of unsettled) {
      if (isFigure(before?.found) && one.before?.found === before?.found) unsettled.delete(one)
    }
  }
}

/** What the member changed meanwhile would not be sent. */
async function coverForm<Result>(work: Promise<Result>): Promise<Result> {
  const isStillHere = rememberPage()
  const isFirstToWait = !prompts.loading
  hideKeyboard()
  if (isFirstToWait) showLoading('正在提交')
  return work.finally(() => {
    if (isFirstToWait && isStillHere()) hideLoading()
  })
}

/** Rejects where nobody can tell. */
async function lookFor(earlier: Try, values: string, unknown: string): Promise<Known> {
  if (earlier.changed) return { state: 'outdated', ...earlier.changed }
  const now = await read(earlier.made)
  if (!now) throw noAnswer(unknown)
  if (await hasCounted(now, earlier.before, unknown)) {
    return { state: earlier.values === values ? 'made' : 'outdated', found: now.found }
  }
  // Whatever comes from now on is its own.
  earlier.before ??= now
  return { state: mayStillArrive(earlier.cutOff) ? 'just cut off' : 'none' }
}

/** Where that answer is lost, too, the next try goes to the same record, which may no longer be found. */
async function changeMade({ change }: Submission, earlier: Try, found: unknown) {
  try {
    return await change!(found as object)
  } catch (reason) {
    if (isUnanswered(reason)) earlier.changed = { found }
    throw reason
  }
}

const isFigure = (found: unknown) => typeof found === 'number' || typeof found === 'string'

async function read(made: Submission['made']): Promise<Reading> {
  try {
    return { found: await made() }
  } catch (reason) {
    if (reason instanceof Error) console.error(reason)
    return undefined
  }
}

function isNew(now: Reading, before: Reading): boolean {
  if (!now?.found) return false
  return before ? markOf(now.found) !== markOf(before.found) : now.found === true
}

/** Whether an earlier try has made what is there now. Where nobody knows what was there before, the member does. */
async function hasCounted(now: Reading, before: Reading, unknown: string): Promise<boolean> {
  if (before || !now?.found || now.found === true) return isNew(now, before)
  if (recordOf(now.found)) {
    const isIt = await isEarlierTry()
    if (isIt !== undefined) return isIt
  } else if (await offerRepeat()) return false
  throw noAnswer(unknown)
}

/** A record stays the same one whatever changes in it. */
const markOf = (found: unknown) => JSON.stringify(recordOf(found)?.id ?? found)
