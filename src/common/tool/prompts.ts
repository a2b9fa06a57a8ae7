import { writeClipboard } from '@/runtime/clipboard'
import { pause } from '@/runtime/pause'
import {
  hideLoading,
  showDialog,
  showLoading,
  showToast,
  type ToastPosition,
} from '@/runtime/prompts'

interface AlertOptions {
  msg: string
  title?: string
  okTitle?: string
  onOk?: (answer: { confirm: true }) => void
}

export interface ConfirmOptions {
  msg: string
  /** "提示" unless given; an empty one shows none. */
  title?: string
  okTitle?: string
  cancelTitle?: string
  onOk?: () => void
}

const delay = (ms = 1000) => pause(ms || 1000)

/** Shows a text; resolves while it is still to be seen, so that the next step follows smoothly. */
async function toast(
  msg: string,
  duration = 1000,
  position: ToastPosition = 'center',
): Promise<'ok'> {
  void showToast(msg, 'none', duration + 500, position || 'center')
  await delay(duration + 300)
  return 'ok'
}

async function alert({ msg, title = '提示', okTitle = '确定', onOk }: AlertOptions): Promise<void> {
  const confirmed = await showDialog({
    title,
    content: msg,
    showCancel: false,
    confirmText: okTitle.slice(0, 4),
  })
  if (confirmed) onOk?.({ confirm: true })
}

/** Asks a question with two buttons; resolves true when it is confirmed. */
export async function confirm(options: ConfirmOptions): Promise<boolean> {
  const { msg, title = '提示', okTitle, cancelTitle, onOk } = options
  const confirmed = await showDialog({
    title,
    content: msg,
    confirmText: okTitle,
    cancelText: cancelTitle,
  })
  if (confirmed) onOk?.()
  return confirmed
}

/** Puts a text on the clipboard; answers the helpers, so that calls can follow each other. */
function copyClipboard<Helpers>(this: Helpers, text: string): Helpers {
  writeClipboard(text).catch(() => void showToast('复制失败，请重试'))
  return this
}

type Handler<Values extends unknown[]> = (...values: Values) => void

export const prompts = {
  $toast: toast,
  toast,
  $alert: (options: AlertOptions): void => void alert(options),
  $confirm: confirm,
  confirm: ({
    cancelText,
    ...options
  }: Omit<ConfirmOptions, 'cancelTitle'> & { cancelText?: string }) =>
    confirm({ ...options, cancelTitle: cancelText }),
  loading: (title?: string) => showLoading(title || '加载中...'),
  loadingHide: hideLoading,
  $delay: delay,
  delay,

  $copyClipboard: copyClipboard,
  copyClipboard,

  /** Runs a handler at most once in a while, and once more with the last call of a burst. */
  Throttle<Values extends unknown[]>(handler: Handler<Values>, wait = 300): Handler<Values> {
    let lastRun = performance.now()
    let pending: ReturnType<typeof setTimeout> | undefined
    return function (this: unknown, ...values) {
      const remaining = wait - (performance.now() - lastRun)
      clearTimeout(pending)
      if (remaining > 0) {
        pending = setTimeout(() => handler.apply(this, values), remaining)
        return
      }
      lastRun = performance.now()
      handler.apply(this, values)
    }
  },

  /** Runs a handler once its calls have paused. */
  Debounce(handler: () => void, wait: number): () => void {
    let pending: ReturnType<typeof setTimeout> | undefined
    return () => {
      clearTimeout(pending)
      pending = setTimeout(() => handler(), wait)
    }
  },
}
