import { markRaw, reactive } from 'vue'

export type ToastIcon = 'none' | 'success' | 'error'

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

/** What `shell/Prompts.vue` shows. */
export const prompts = reactive({
  toast: undefined as { text: string; icon: ToastIcon } | undefined,
  loading: undefined as { text: string; mask: boolean } | undefined,
  dialogs: [] as OpenDialog[],
  actionSheet: undefined as OpenActionSheet | undefined,
})

/** Shows a short text in place of the one before; resolves when its time is over. */
export async function showToast(
  text: string,
  icon: ToastIcon = 'none',
  duration = 1500,
): Promise<void> {
  const toast = markRaw({ text, icon })
  prompts.toast = toast
  await new Promise((resolve) => setTimeout(resolve, duration))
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

/** Asks a question; resolves true when it is confirmed. */
export function showDialog(options: DialogOptions): Promise<boolean> {
  return new Promise((resolve) => {
    prompts.dialogs.push({
      showCancel: true,
      ...options,
      answer(confirmed) {
        prompts.dialogs.shift()
        resolve(confirmed)
      },
    })
  })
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
