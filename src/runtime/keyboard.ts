import { watch } from 'vue'
import { currentPage, type OpenPage } from './pages.ts'

/** What takes less of the window is a browser's own bar, not a keyboard. */
const SMALLEST_KEYBOARD = 120

/** Hears the keyboard's height, and how much of the window it covers: some phones make that smaller. */
type Listener = (height: number, covered: number) => void

/** Each with the page that it belongs to. */
const listeners = new Map<Listener, OpenPage | undefined>()
/** The window without a keyboard. */
let full = { width: 0, height: 0 }
let keyboardHeight = 0

export function hideKeyboard(): void {
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur()
}

/**
 * Reports the soft keyboard's height in px, 0 when it goes, until the returned function is called.
 * Meanwhile the page in front, or the one that is named, keeps its full height and makes room for the keyboard
 * itself.
 */
export function watchKeyboard(
  listener: Listener,
  page: OpenPage | undefined = currentPage(),
): () => void {
  listeners.set(listener, page)
  return () => {
    listeners.delete(listener)
    placePages()
  }
}

/** Starts to follow the keyboard; called once. */
export function followKeyboard(): void {
  measure()
  window.visualViewport?.addEventListener('resize', measure)
  watch(currentPage, placePages)
}

function measure(): void {
  const { innerWidth: width, innerHeight: height, visualViewport } = window
  if (!visualViewport || visualViewport.scale > 1.01) return
  if (width !== full.width || height > full.height) full = { width, height }
  const missing = full.height - visualViewport.height
  const now = missing > SMALLEST_KEYBOARD ? Math.round(missing) : 0
  if (now === keyboardHeight) return
  keyboardHeight = now
  placePages()
  const covered = now && Math.max(0, Math.round(height - visualViewport.height))
  for (const listener of listeners.keys()) listener(now, covered)
}

/**
 * Some phones make the window smaller for the keyboard, others lay the keyboard over it. Pages that
 * are to shrink end above it in both cases; those that listen end where the full window ends.
 */
function placePages(): void {
  const page = currentPage()
  const listens = [...listeners.values()].includes(page)
  const shrinks = page?.row.keyboard === 'resize'
  const shrunkBy = full.height - window.innerHeight
  let end = 0
  if (keyboardHeight && listens) end = -shrunkBy
  else if (keyboardHeight && shrinks) end = keyboardHeight - shrunkBy
  document.documentElement.style.setProperty('--page-end', `${end}px`)
  // The browser has moved the focused field into view; the page's new place does that now.
  if (end) window.scrollTo(0, 0)
}
