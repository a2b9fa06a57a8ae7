import { markRaw, reactive } from 'vue'
import { pause } from './pause.ts'

export type ToastIcon = 'none' | 'success' | 'error'

export type ToastPosition = 'top' | 'center' | 'bottom'

interface DialogOptions {
  title?: string
  content?: string
  confirmText?: string
  cancelText?: string
  /** A dialog without it has one button. */
  showCancel?: boolean
  /** For a question that belongs to no page: whether it stays over the one that has just come. */
  stays?(): boolean
}

interface OpenDialog extends DialogOptions {
  id: symbol
  since: number
  answer(confirmed: boolean): void
}

interface OpenActionSheet {
  id: symbol
  title?: string
  items: string[]
  since: number
  answer(index: number | undefined): void
}

interface OpenToast {
  text: string
  icon: ToastIcon
  position: ToastPosition
  since: number
}

/** What `shell/Prompts.vue` shows. */
export const prompts = reactive({
  toast: undefined as OpenToast | undefined,
  loading: undefined as { text: string; mask: boolean } | undefined,
  dialogs: [] as OpenDialog[],
  actionSheet: undefined as OpenActionSheet | undefined,
})

/** Shows a short text in place of the one before; resolves when its time is over. */
export async function showToast(
  text: string,
  icon: ToastIcon = 'none',
  duration = 1500,
  position: ToastPosition = 'center',
): Promise<void> {
  const toast = markRaw({ text, icon, position, since: performance.now() })
  prompts.toast = toast
  await pause(duration)
  if (prompts.toast === toast) hideToast()
}

export function hideToast(): void {
  prompts.toast = undefined
}

/** There is one loading indicator; anybody may hide it. */
export function showLoading(text = '', mask = true): void {
  prompts.loading = { text, mask }
}

export function hideLoading(): void {
  prompts.loading = undefined
}

/** The question waits for its answer already, as after a second tap on the button that asks it. */
const isAsked = ({ title, content, showCancel = true }: DialogOptions) =>
  showCancel && prompts.dialogs.some((open) => open.title === title && open.content === content)

/** Asks a question; resolves true when it is confirmed. Asked again meanwhile, it counts as refused. */
export function showDialog(options: DialogOptions): Promise<boolean> {
  if (isAsked(options)) return Promise.resolve(false)
  return new Promise((resolve) => {
    const dialog = markRaw({
      showCancel: true,
      ...options,
      id: Symbol(),
      since: performance.now(),
      answer(confirmed: boolean) {
        prompts.dialogs = prompts.dialogs.filter((open) => open !== dialog)
        resolve(confirmed)
      },
    })
    prompts.dialogs.push(dialog)
  })
}

/** Offers a choice; resolves the chosen position, or undefined when it is closed. */
export function showActionSheet(items: string[], title?: string): Promise<number | undefined> {
  prompts.actionSheet?.answer(undefined)
  return new Promise((resolve) => {
    prompts.actionSheet = {
      id: Symbol(),
      title,
      items,
      since: performance.now(),
      answer(index) {
        prompts.actionSheet = undefined
        resolve(index)
      },
    }
  })
}

export const isAsking = () => Boolean(prompts.dialogs.length || prompts.actionSheet)

/** Answers an open question with no and closes an open choice; false when there is neither. */
export function refusePrompt(): boolean {
  const asking = isAsking()
  if (prompts.dialogs.length) prompts.dialogs[0].answer(false)
  else prompts.actionSheet?.answer(undefined)
  return asking
}

/** What is younger belongs to the step that follows: a page says goodbye as it closes. */
const FAREWELL = 500
const isOver = ({ since }: { since: number }) => performance.now() - since > FAREWELL

/** Takes away a text that speaks of an earlier step. */
export function leaveToast(): void {
  if (prompts.toast && isOver(prompts.toast)) hideToast()
}

const isLeft = ({ stays, showCancel, since }: OpenDialog) =>
  stays ? !stays() : showCancel && isOver({ since })

/** Takes away what belongs to the page that was left or covered; its questions are answered with no. */
export function leavePrompts(): void {
  hideLoading()
  leaveToast()
  const { dialogs, actionSheet } = prompts
  for (const dialog of dialogs) if (isLeft(dialog)) dialog.answer(false)
  if (actionSheet && isOver(actionSheet)) actionSheet.answer(undefined)
}
