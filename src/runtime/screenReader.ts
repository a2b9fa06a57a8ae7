import { nextTick, watch } from 'vue'
import { isHeardTap } from './heardTap.ts'
import { overlays } from './overlays.ts'
import { currentPage, pageOf } from './pages.ts'
import { hideBehind, showHidden } from './screenReader/covered.ts'
import { namePage, nameSheet, nameView } from './screenReader/names.ts'
import { sheetInFront } from './sheets.ts'

/**
 * Leads those who hear the screen: whatever comes to the top has a name and takes the focus. When it has gone, the
 * button that opened it has the focus again.
 */
export function leadReaders(): void {
  addEventListener('click', noteTap, true)
  addEventListener('focusin', noteField, true)
  addEventListener('input', noteField, true)
  addEventListener('keydown', passOverHeldKey, true)
  // A page may come under a question, too.
  watch([onTop, currentPage], ([layer], [before]) => void lead(layer, before), { immediate: true })
  watch(() => currentPage()?.title, namePage, { flush: 'post' })
}

/** A sheet or question, a view over the page, or the page. */
const onTop = () => sheetOnTop() ?? overlays.at(-1) ?? currentPage()

type Layer = ReturnType<typeof onTop>

/** A page's own sheets lie under the views over it. */
function sheetOnTop() {
  const sheet = sheetInFront()
  return overlays.length && sheet && pageOf(sheet) ? undefined : sheet
}

const isClosedSheet = (layer: Layer) => Boolean(layer && 'popupRef' in layer && !layer.show)

/** The element on top, and what was tapped last in each. */
let top: HTMLElement | undefined
const tapped = new WeakMap<HTMLElement, HTMLElement>()

async function lead(layer: Layer, before: Layer): Promise<void> {
  const closed = isClosedSheet(before) ? top : undefined
  if (closed) tapped.delete(closed)
  await nextTick()
  if (layer !== onTop()) return
  showHidden()
  top = nameTop()
  const isPage = layer === currentPage()
  // What the app starts with is read from its beginning anyway.
  if (!top || (isPage && !before)) return
  const { activeElement } = document
  // Some sheets lie in their page.
  if (!top.contains(activeElement) || closed?.contains(activeElement)) {
    if (!isPage && !closed && field && field === activeElement) {
      // Whoever writes keeps the keyboard, and hears of it afterwards.
      field.addEventListener('blur', () => setTimeout(lead, 0, layer, before), { once: true })
      return
    }
    if (!takeFocus(tapped.get(top))) takeFocus(top)
  }
  if (!isPage) hideBehind(top)
}

/** The key that has opened a question must not answer it, too: a dialog takes Enter for its main button. */
function passOverHeldKey(event: KeyboardEvent): void {
  if (event.repeat && event.target === top) event.stopPropagation()
}

/** The field that somebody writes in. */
let field: Element | null = null

function noteField({ target }: Event): void {
  field = (target as Element).closest(':read-write')
}

function nameTop(): HTMLElement | undefined {
  const sheet = sheetOnTop()
  if (sheet) return nameSheet(sheet.popupRef.value)
  return overlays.length ? nameView() : namePage()
}

/** Browsers would draw an outline after somebody has typed; a page or sheet never has one. */
function takeFocus(element?: HTMLElement): boolean {
  if (!element) return false
  // Pages and pictures take it from here alone.
  if (element.tabIndex < 0) element.tabIndex = -1
  element.focus({ preventScroll: true })
  if (document.activeElement !== element) return false
  element.style.outline = 'none'
  if (element !== top) {
    element.addEventListener('blur', () => (element.style.outline = ''), { once: true })
  }
  return true
}

/**
 * Of a field its row is noted, as it would bring up the keyboard, or refuse the focus where it opens a choice. What
 * lies elsewhere is not, as the tab bar.
 */
function noteTap(event: PointerEvent): void {
  // A screen reader may leave the focus where it was.
  if (isHeardTap(event)) noteField(event)
  if (!top) return
  const button = (event.target as Element).closest<HTMLElement>(
    'button, a, [role="button"], [tabindex], .van-cell',
  )
  if (button && top.contains(button)) tapped.set(top, button)
  else tapped.delete(top)
}
