import { markRaw, reactive } from 'vue'

export type ToastIcon = 'none' | 'success' | 'error'

export type ToastPosition = 'top' | 'center' | 'bottom'

export interface DialogOptions {
  title?: string
  content?: string
  confirmText?: string
  cancelText?: string
  /** A dialog without it has one button. */
  showCancel?: boolean
}

interface OpenDialog extends DialogOptions {
  answer(confirmed: boolean): void
}

interface OpenActionSheet {
  title?: string
  items: string[]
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
  /** Taps are held off for a moment. */
  shield: false,
})

/** Shows a short text in place of the one before; resolves when its time is over. */
export async function showToast(
  text: string,
  icon: ToastIcon = 'none',
  duration = 1500,
  position: ToastPosition = 'center',
): Promise<void> {
  const toast = markRaw({ text, icon, position, since: Date.now() })
  prompts.toast = toast
  await new Promise((resolve) => setTimeout(resolve, duration))
  if (prompts.toast === toast) hideToast()
}

export function hideToast(): void {
  prompts.toast = undefined
}

/** What says goodbye to a page goes along with its closing; an older text stays behind. */
const FAREWELL = 500

/** Takes away the text of the page that is being left. */
export function leaveToast(): void {
  if (prompts.toast && Date.now() - prompts.toast.since > FAREWELL) hideToast()
}

/** There is one loading indicator; anybody may hide it. */
export function showLoading(text = '', mask = true): void {
  prompts.loading = { text, mask }
}

export function hideLoading(): void {
  prompts.loading = undefined
}

/** Asks a question; resolves true when it is confirmed. */
export function showDialog(options: DialogOptions): Promise<boolean> {
  return new Promise((resolve) => {
    prompts.dialogs.push({
      showCancel: true,
      ...options,
      answer(confirmed) {
        prompts.dialogs.shift()
        shieldPages()
        resolve(confirmed)
      },
    })
  })
}

/** A finger that taps on must not hit what lay below the dialog. */
const SHIELD_TIME = 400
let shielding: ReturnType<typeof setTimeout>

function shieldPages(): void {
  prompts.shield = true
  clearTimeout(shielding)
  shielding = setTimeout(() => (prompts.shield = false), SHIELD_TIME)
}

export const isAsking = () => Boolean(prompts.dialogs.length || prompts.actionSheet)

/** Answers an open question with no and closes an open choice; false when there is neither. */
export function refusePrompt(): boolean {
  const asking = isAsking()
  if (prompts.dialogs.length) prompts.dialogs[0].answer(false)
  else prompts.actionSheet?.answer(undefined)
  return asking
}

/** Offers a choice; resolves the chosen position, or undefined when it is closed. */
export function showActionSheet(items: string[], title?: string): Promise<number | undefined> {
  prompts.actionSheet?.answer(undefined)
  return new Promise((resolve) => {
    prompts.actionSheet = {
      title,
      items,
      answer(index) {
        prompts.actionSheet = undefined
        resolve(index)
      },
    }
  })
}
