import { showDialog, showToast, type ToastIcon } from '@/runtime/prompts'
import { scanCode } from '@/runtime/scanner'
import { packApiHideParams } from './hideParams'
import { topages, toReplcePage } from './navigate'
import { parseQueryString, routeScannedText } from './scanRouter'

interface Question {
  msg: string
  title?: string
  okTitle?: string
  cancelTitle?: string
  onOk?: () => void
}

const toastIcons: Record<number, ToastIcon> = { 1: 'none', 2: 'success', 3: 'error' }

/** The helper object that every page reaches as `$tool`. */
export const tool = {
  topages,
  toReplcePage,
  parseQueryString,
  packApiHideParams,

  /** Scans a QR code and opens what it names. */
  async scan(): Promise<void> {
    try {
      await routeScannedText(await scanCode())
    } catch (error) {
      console.log('扫码未完成', error)
    }
  },

  /** Asks a question; resolves true when it is confirmed. */
  async confirm({ msg, title = '提示', okTitle, cancelTitle, onOk }: Question): Promise<boolean> {
    const confirmed = await showDialog({
      title,
      content: msg,
      confirmText: okTitle,
      cancelText: cancelTitle,
    })
    if (confirmed) onOk?.()
    return confirmed
  },

  /** Shows a text for 3 s; kind 1 has no icon, 2 the one of success, 3 the one of an error. */
  showtoast(text: string, kind = 1): void {
    void showToast(text, toastIcons[kind], 3000)
  },
}
