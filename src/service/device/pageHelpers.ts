import type { ComponentPublicInstance } from 'vue'
import { writeClipboard } from '@/runtime/clipboard'
import { elementBox, type ElementBox } from '@/runtime/elements'
import { hideKeyboard, watchKeyboard } from '@/runtime/keyboard'
import { currentPage } from '@/runtime/pages'
import { callPhone } from '@/runtime/phone'
import { showToast } from '@/runtime/prompts'
import { scrollPage } from '@/runtime/scroll'
import { systemInfo } from '@/runtime/system'
import { Wrapper } from '../Wrapper'

export function SetNavbarTitle(title: string): void {
  const page = currentPage()
  if (page) page.title = title
}

/** The box of an element in a page or component; 0 when it has none. */
export const CalcDistince = async (
  scope: ComponentPublicInstance,
  selector: string,
): Promise<ElementBox | 0> => (await elementBox(scope, selector)) ?? 0

export const CalcTopDistince = async (
  scope: ComponentPublicInstance,
  selector: string,
): Promise<number> => (await elementBox(scope, selector))?.top ?? 0

/** Scrolls the page to a distance from its top in px, at once or gently. */
export const ScrollTo = (top = 0, duration = 0): void => scrollPage(top, duration > 0)

/** Passes the keyboard's height on to the callback that a page has set. */
export function OnKeyboardHeightChange(this: {
  onKeyboardHeightChange?: (height: number) => void
}): () => void {
  return watchKeyboard((height) => this.onKeyboardHeightChange?.(height))
}

export const HideKeyboard = hideKeyboard

export function CallPhone(number?: string): void {
  if (number) callPhone(number)
}

/** Ends the pull-down refresh of the page that is open now. */
export async function StopPullDownRefresh(): Promise<void> {
  const page = currentPage()
  await Wrapper.$delay(400)
  if (page) page.refreshing = false
}

export const GetSystemInfo = systemInfo

export function setClipboardData(text?: string): void {
  if (!text) return
  writeClipboard(text).then(
    () => showToast('已复制'),
    () => showToast('复制失败，请重试'),
  )
}
