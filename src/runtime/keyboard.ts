import { nextTick, watch } from 'vue'
import { currentPage, type OpenPage } from './pages.ts'

/** What takes less of the window is a browser's own bar, not a keyboard. */
const SMALLEST_KEYBOARD = 120
/** By then a keyboard has gone that nobody writes with, in ms. */
const KEYBOARD_GONE = 1000
/** What the keyboard writes into. */
const TEXT_FIELD = ':read-write'

/** Hears the keyboard's height, and how much of the window it covers: some phones make that smaller. */
type Listener = (height: number, covered: number) => void

/** Each with the page that it belongs to. */
const listeners = new Map<Listener, OpenPage | undefined>()

type State =
  /** A window that gets lower does not do so for the keyboard. */
  | 'away'
  /** A field was tapped or has taken the focus. */
  | 'called'
  /** It was put away just now, and another one may take its place. */
  | 'changing'

const keyboard = {
  state: 'away' as State,
  /** Ends `changing`. */
  timer: undefined as ReturnType<typeof setTimeout> | undefined,
  height: 0,
  /** The page in front has made room for it. */
  hasRoom: false,
  /** The window without it. */
  fullWindow: { width: 0, height: 0 },
  /** What pages were laid out in when last looked at. */
  lastHeight: 0,
}

/** What pages are laid out in: an iPhone's `innerHeight` may get smaller although they keep their size. */
const layoutHeight = () => document.documentElement.clientHeight

const isWriting = () => Boolean(document.activeElement?.matches(TEXT_FIELD))

/** Anything but a text field keeps the focus: whoever hears the screen would lose their place. */
export function hideKeyboard(): void {
  if (isWriting()) (document.activeElement as HTMLElement).blur()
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
  document.addEventListener('focusin', noteCall)
  document.addEventListener('click', noteCall, true)
  document.addEventListener('focusout', () => setTimeout(forgetKeyboard, KEYBOARD_GONE))
  watch(currentPage, placePages)
}

function noteCall({ target }: Event): void {
  if (!(target instanceof Element && target.matches(TEXT_FIELD))) return
  clearTimeout(keyboard.timer)
  keyboard.state = 'called'
}

function notePutAway(): void {
  if (keyboard.state === 'away') return
  clearTimeout(keyboard.timer)
  keyboard.state = 'changing'
  keyboard.timer = setTimeout(() => {
    keyboard.state = keyboard.height ? 'called' : 'away'
  }, KEYBOARD_GONE)
}

/** The window may have been made lower while somebody wrote. */
function forgetKeyboard(): void {
  if (isWriting() || !keyboard.height) return
  keyboard.fullWindow = { width: window.innerWidth, height: layoutHeight() }
  measure()
}

/** Who has enlarged the app sees a part of it, and moves that about. */
const isEnlarged = () => window.visualViewport!.scale > 1.01

function measure(): void {
  const { innerWidth: width, visualViewport } = window
  if (!visualViewport || isEnlarged()) return
  const height = layoutHeight()
  followWindow(width, height)
  const missing = keyboard.fullWindow.height - visualViewport.height
  const now = missing > SMALLEST_KEYBOARD ? Math.round(missing) : 0
  if (now === keyboard.height) return
  keyboard.height = now
  placePages()
  const covered = now && Math.max(0, Math.round(height - visualViewport.height))
  tellStyles('--shortened-by', now - covered)
  for (const listener of listeners.keys()) listener(now, covered)
  void nextTick(showField)
}

/**
 * A window gets lower for the keyboard, but also when it shares the screen with another app. In doubt the window of
 * now is the whole one: a page that fits into it serves above a keyboard, too.
 */
function followWindow(width: number, height: number): void {
  const { fullWindow, lastHeight, state } = keyboard
  const isTurned = width !== fullWindow.width
  const isPutAway = !isTurned && isWriting() && height - lastHeight > SMALLEST_KEYBOARD
  const isLowered = height < lastHeight && (state === 'away' || !isWriting())
  if (isPutAway) notePutAway()
  if (isTurned || isPutAway || isLowered || height > fullWindow.height) {
    keyboard.fullWindow = { width, height }
  }
  keyboard.lastHeight = height
}

/**
 * Some phones make the window smaller for the keyboard, others lay the keyboard over it. Pages that
 * are to shrink end above it in both cases; those that listen end where the full window ends.
 */
function placePages(): void {
  const page = currentPage()
  const listens = [...listeners.values()].includes(page)
  const shrinks = page?.row.keyboard === 'resize'
  keyboard.hasRoom = keyboard.height > 0 && (listens || shrinks)
  tellStyles('--page-end', keyboard.hasRoom ? endOfPages(listens) : 0)
  tellStyles('--page-covered', listens ? keyboard.height : 0)
}

/** Each change has the styles of the whole app worked out anew. */
function tellStyles(name: string, length: number): void {
  const { style } = document.documentElement
  const told = style.getPropertyValue(name) || '0px'
  if (told !== `${length}px`) style.setProperty(name, `${length}px`)
}

/** Reading it lays the whole app out, which a page that is just opening would wait for. */
function endOfPages(listens: boolean): number {
  const shrunkBy = keyboard.fullWindow.height - layoutHeight()
  return listens ? -shrunkBy : keyboard.height - shrunkBy
}

const isCovered = (field: Element) =>
  field.getBoundingClientRect().bottom > window.visualViewport!.height

/** In a longer one the browser shows the line that is written. */
const fits = (field: Element) => field.clientHeight < window.visualViewport!.height

/** The page has another end now, which the focused field may lie beyond. */
function showField(): void {
  const field = document.activeElement
  if (keyboard.hasRoom && field && isCovered(field) && fits(field))
    field.scrollIntoView({ block: 'center' })
  holdWindow()
}

/** An iPhone moves the whole app up for the focused field, and leaves it there. That helps only where it is covered. */
function holdWindow(): void {
  if (isEnlarged()) return
  const field = document.activeElement
  if (!keyboard.height || (keyboard.hasRoom && field && !isCovered(field))) window.scrollTo(0, 0)
}
