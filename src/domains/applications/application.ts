import { reactive } from 'vue'
import { isRefusal, noneIfRefused } from '@/common/answers'
import { showFailure } from '@/common/showFailure'
import { requireLoginHere } from '@/common/tool/navigate'
import { earlierStands } from '@/pageKit/earlierTry'
import { firstLoad, type FirstLoad } from '@/pageKit/firstLoad'
import { submitGuard, type SubmitGuard } from '@/pageKit/submitGuard'
import { untraced } from '@/pageKit/untraced'
import { rememberPage } from '@/runtime/pages'
import { showToast } from '@/runtime/prompts'
import { scrollPage } from '@/runtime/scroll'

/** A record of the back end says in one of two fields how the review stands. */
interface Reviewed {
  id?: number | string
  status?: number | string
  check_status?: number
}

interface ApplicationOptions<Found> {
  /** The names of the steps that the member fills in; a form of a single page has none. */
  steps?: string[]
  /** What the step line calls the step that shows how the review stands; an empty text leaves it out. */
  result?: string
  /** Reads what was applied for before, and shows nothing; undefined for who never applied. */
  read(): Promise<Found | undefined>
  /** Puts an earlier application into the form. */
  fill?(found: Found): void
  /** What the back end calls an application that it has just accepted. */
  waiting?: Partial<Found>
  /** What `read` finds was refused and is corrected here: the form opens with it. */
  corrects?: boolean
  /** Where the back end refuses to name an earlier application, the form opens without a word. */
  quiet?: boolean
  /** Leads on from an accepted application. */
  accepted?(): unknown
}

interface Filing {
  /** The form as it stands: by it the same application is known again. */
  values: unknown
  send(): Promise<unknown>
  /** Finds what was filed, where `read` does not. */
  made?(): Promise<unknown>
  /** Takes what the back end answered, or what `made` found in its place. */
  taken?(result: unknown): void
  /** What the member reads when no answer came. */
  unanswered?: string
  refused?(reason: unknown, unanswered?: string): void
}

export interface Application<Found> {
  /** For the step line. */
  readonly steps: { name: string }[]
  /** The current step, from 0 on. */
  step: number
  /** The member's last step: its button files the application. */
  readonly isLast: boolean
  /** The page shows how the review stands. */
  readonly isFiled: boolean
  /** What was applied for before; empty for who never applied. */
  readonly earlier: FirstLoad<Partial<Found>>
  readonly sending: SubmitGuard
  goTo(step: number): void
  /** Goes one step on, or says what is missing. */
  next(fault?: string): void
  /** Files the application once, also when its answer is lost. A visitor is asked to log in first. */
  file(filing: Filing): Promise<void>
}

/** For `change`: an application that is under review takes no changes. */
export const applicationStands = earlierStands('您的申请已经提交，之后修改的内容没有计入。')

const UNKNOWN = '没有收到结果，申请可能已经提交，请稍后重新打开本页查看'

/**
 * What a member applies for and the platform reviews, from the first step to the result. `ApplicationFrame`
 * shows it.
 *
 *     data() {
 *       const read = () => this.readCoach()
 *       return { application: application<Coach>({ steps, read, waiting: { check_status: 0 } }) }
 *     },
 *     load() { void this.application.earlier.reload() },
 *     submit() {
 *       const { form } = this
 *       void this.application.file({ values: form, send: () => this.$api.post(address, form) })
 *     }
 */
export function application<Found extends Reviewed>(
  options: ApplicationOptions<Found>,
): Application<Found> {
  const { steps = [''], read, fill, waiting = {}, corrects, quiet } = options
  const { result = options.steps ? '审核结果' : '' } = options
  const sendUntraced = untraced()
  const isOnTop = rememberPage()

  const one = reactive({
    steps: [...steps, result].filter(Boolean).map((name) => ({ name })),
    step: 0,
    get isLast(): boolean {
      return one.step === steps.length - 1
    },
    get isFiled(): boolean {
      return one.step === steps.length
    },
    earlier: firstLoad<Partial<Found>>(open),
    sending: submitGuard({ once: true }),
    goTo(step: number) {
      one.step = step
      if (isOnTop()) scrollPage(0)
    },
    next(fault?: string) {
      if (fault) void showToast(fault, 'none', 3000)
      else one.goTo(one.step + 1)
    },
    async file(filing: Filing) {
      if (!requireLoginHere()) return
      const { values, send, made, taken, unanswered, refused = showFailure } = filing
      const tell = (reason: unknown) => refused(reason, unanswered)
      const isNew = corrects && !one.earlier.content?.id
      if (isNew && !made) return one.sending.run(() => fileUntraced(send), tell)
      const submission = {
        values,
        send,
        made: () => (made ?? stateNow)().catch(noneIfRefused),
        change: applicationStands,
        accepted(result: unknown) {
          taken?.(result)
          return accepted()
        },
        unknown: unanswered ?? UNKNOWN,
      }
      await one.sending.run(submission, tell)
    },
  }) as Application<Found>

  async function open(): Promise<Partial<Found>> {
    const found = await read().catch((reason: unknown) => {
      if (corrects || !isRefusal(reason)) throw reason
      if (!quiet) showFailure(reason)
      return undefined
    })
    if (!found) return {}
    fill?.(found)
    if (!corrects) one.goTo(steps.length)
    return found
  }

  /** Another state of the review, or the first one, tells that an application has arrived. */
  async function stateNow(): Promise<unknown> {
    const found = await read()
    return found && [found.status, found.check_status]
  }

  async function fileUntraced(send: Filing['send']): Promise<void> {
    if (await sendUntraced(send)) await accepted()
    else one.sending.free()
  }

  /** What was accepted is under review, also where the back end does not say so again. */
  async function accepted(): Promise<void> {
    one.earlier.content = waiting
    one.goTo(steps.length)
    options.accepted?.()
    if (corrects) return
    one.sending.free()
    const found = await read().catch(() => undefined)
    if (!found) return
    fill?.(found)
    one.earlier.content = { ...waiting, ...found }
  }

  return one
}
