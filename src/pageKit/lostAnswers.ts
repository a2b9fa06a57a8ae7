import { isUnanswered, noAnswer, recordOf } from '@/common/answers'
import { isEarlierTry, offerRepeat } from './earlierTry'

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
  /** As JSON; empty where nobody knows which of them counted. */
  values: string
  /** What was there before it. */
  before: Reading
}

/**
 * Sends submissions. When no answer comes, what the submission would have made is looked for, at once and
 * again before the same is sent another time. What was there before does not count.
 */
export function lostAnswers() {
  const unsettled = new Map<string, Try>()

  return async function send(submission: Submission): Promise<unknown> {
    const values = JSON.stringify(submission.values)
    const name = submission.change ? 'the only one' : values
    const result = await sendOrFind(submission, name, values)
    unsettled.delete(name)
    return result
  }

  async function sendOrFind(submission: Submission, name: string, values: string) {
    const { send, made, unknown } = submission
    const earlier = unsettled.get(name)
    const isSame = earlier?.values === values
    let now = await read((earlier ?? submission).made)
    if (earlier && !now) throw noAnswer(unknown)
    if (earlier && (await hasCounted(now, earlier.before, unknown))) {
      const result = isSame ? now?.found : await changeMade(submission, name, now!.found as object)
      if (result !== false) return result
    }
    if (earlier && !isSame) now = await read(made)
    const before = (isSame ? earlier!.before : undefined) ?? now
    unsettled.set(name, { values, made, before })
    try {
      const result = await send()
      forgetAbsent(now)
      return result
    } catch (reason) {
      if (!isUnanswered(reason)) {
        unsettled.delete(name)
        throw reason
      }
      const after = await read(made)
      if (!isNew(after, before)) throw before && after ? reason : noAnswer(unknown)
      forgetAbsent(now)
      return after?.found
    }
  }

  /** Where that answer is lost, too, the next try goes to the same record, which may no longer be found. */
  async function changeMade({ change }: Submission, name: string, found: object) {
    try {
      return await change!(found)
    } catch (reason) {
      const before = { found: undefined }
      if (isUnanswered(reason)) unsettled.set(name, { values: '', made: async () => found, before })
      throw reason
    }
  }

  /**
   * A figure, such as the votes left, changes with each submission: what had not moved it before this one was
   * sent cannot be found by it any more.
   */
  function forgetAbsent(now: Reading) {
    for (const [name, { before }] of unsettled) {
      if (isFigure(before?.found) && before?.found === now?.found) unsettled.delete(name)
    }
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
