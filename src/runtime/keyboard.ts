import { nextTick, watch } from 'vue'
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
/** The page in front has made room for the keyboard. */
let hasRoom = false
/** How far above the window's lower edge pages end. */
let pageEnd = 0

/** What pages are laid out in: an iPhone's `innerHeight` may get smaller although they keep their size. */
const layoutHeight = () => document.documentElement.clientHeight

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
  window.visualViewport?.addEventListener('scroll', holdWindow)
  watch(currentPage, placePages)
}

/** Who has enlarged the app sees a part of it, and moves that about. */
const isEnlarged = () => window.visualViewport!.scale > 1.01

function measure(): void {
  const { innerWidth: width, visualViewport } = window
  if (!visualViewport || isEnlarged()) return
  const height = layoutHeight()
  if (width !== full.width || height > full.height) full = { width, height }
  const missing = full.height - visualViewport.height
  const now = missing > SMALLEST_KEYBOARD ? Math.round(missing) : 0
  if (now === keyboardHeight) return
  keyboardHeight = now
  placePages()
  const covered = now && Math.max(0, Math.round(height - visualViewport.height))
  for (const listener of listeners.keys()) listener(now, covered)
  void nextTick(showField)
}

/**
 * Some phones make the window smaller for the keyboard, others lay the keyboard over it. Pages that
 * are to shrink end above it in both cases; those that listen end where the full window ends.
 */
function placePages(): void {
  const page = currentPage()
  const listens = [...listeners.values()].includes(page)
  const shrinks = page?.row.keyboard === 'resize'
  hasRoom = keyboardHeight > 0 && (listens || shrinks)
  const end = hasRoom ? endOfPages(listens) : 0
  // Each change has the styles of the whole app worked out anew.
  if (end === pageEnd) return
  pageEnd = end
  document.documentElement.style.setProperty('--page-end', `${end}px`)
}

/** Reading it lays the whole app out, which a page that is just opening would wait for. */
function endOfPages(listens: boolean): number {
  const shrunkBy = full.height - layoutHeight()
  return listens ? -shrunkBy : keyboardHeight - shrunkBy
}

const isCovered = (field: Element) =>
  field.getBoundingClientRect().bottom > window.visualViewport!.height

/** The page has another end now, which the focused field may lie beyond. */
function showField(): void {
  const field = document.activeElement
  if (hasRoom && field && isCovered(field)) field.scrollIntoView({ block: 'center' })
  holdWindow()
}

/** An iPhone moves the whole app up for the focused field, and leaves it there. That helps only where it is covered. */
function holdWindow(): void {
  if (isEnlarged()) return
  const field = document.activeElement
  if (!keyboardHeight || (hasRoom && field && !isCovered(field))) window.scrollTo(0, 0)
}
