import { currentPage, stack, type OpenPage } from './pages.ts'
import { isOpenSheet, openSheets } from './sheets.ts'
import { noteEntry, rememberSubmissions } from './unsent.ts'

/** What is searched for is no loss. */
const TEXTS = 'input:not([type=search], [type=file]), textarea'
/** What shows a choice; whatever nothing else tells apart says so by `data-choice`. */
const CHOICES = [
  '.van-cell:not(.van-field)',
  '.van-field__control--custom',
  '[data-choice]',
  '[data-choice] [aria-pressed]',
  '[role=radio]',
  '[role=checkbox]',
  '[role=switch]',
].join()
/** What a finger turns or marks before a button takes it. */
const PICKERS = '.van-picker, .van-calendar'
const PICKED =
  '.van-picker-column__item--selected, .van-calendar__day--start, .van-calendar__day--end'
/** What filters or sorts a list says so itself: it is no loss either. So does what its page notes in its own way. */
const FILTER = '[data-filter]'

/**
 * Notes a part of a form that has read otherwise before. What stands in a sheet counts while that is open; words count
 * afterwards, too, where the sheet keeps them for the next time.
 */
function notePart(part: Element, before: string, page = currentPage()): void {
  if (part.closest(FILTER)) return
  const sheet = part.closest('.van-popup')
  const isKept = () =>
    !sheet || isOpenSheet(sheet) || (part.isConnected && part.matches(':read-write'))
  noteEntry(part, page, () => readingOf(part) !== before && isKept())
}

function readingOf(part: Element): string {
  if (part.matches(TEXTS)) return (part as HTMLInputElement).value
  if (part.matches(PICKERS))
    return Array.from(part.querySelectorAll(PICKED), ({ textContent }) => textContent).join()
  return part.getAttribute('aria-pressed') ?? part.getAttribute('aria-checked') ?? part.textContent!
}

/**
 * Notes what the user types, chooses and picks on the pages above the tabs. A tap that changes what stands in a
 * form has chosen something there, wherever it was made: in a sheet, or on a page that lies above.
 */
export function hearEntries(): void {
  hearChange('beforeinput', TEXTS, readingOf)
  // What the phone fills in by itself is heard only afterwards.
  hearChange('input', TEXTS, () => '')
  hearChange('pointerdown', PICKERS, readingOf)
  // Nobody knows what is typed in a web page from outside.
  addEventListener('blur', () => {
    const { activeElement } = document
    if (activeElement?.tagName === 'IFRAME') noteEntry(activeElement)
  })
  addEventListener('click', noteChoices, true)
}

function hearChange(event: string, parts: string, readBefore: (part: Element) => string): void {
  const hear = ({ target }: Event) => {
    const part = (target as Element).closest(parts)
    if (part?.closest('.page-frame, .page-sheets')) notePart(part, readBefore(part))
  }
  addEventListener(event, hear, true)
}

function noteChoices(): void {
  const before = stack.above.flatMap((page) =>
    formsOf(page)
      .flatMap(partsOf)
      .map((part) => ({ page, part, reading: readingOf(part) })),
  )
  const hasSent = rememberSubmissions()
  setTimeout(() => {
    // What a tap sends at once is kept.
    if (hasSent()) return
    for (const { page, part, reading } of before)
      if (readingOf(part) !== reading) notePart(part, reading, page)
  })
}

/** The page itself and its open sheets: what one brings along as it opens was not chosen there. */
function formsOf({ instance, sheets }: OpenPage): Element[] {
  const content = (instance?.$el as Node | undefined)?.parentElement
  return content ? [content, ...openSheets().filter((sheet) => sheets.contains(sheet))] : []
}

function partsOf(form: Element): Element[] {
  // Where no button goes on with what was chosen, it is kept at once.
  if (!form.querySelector('.van-button')) return []
  // On a page without a text to fill in, buttons that can be pressed like, sort or filter what is read there.
  const takesPressed = form.matches('.van-popup') || form.querySelector(TEXTS)
  const parts = `${TEXTS}, ${CHOICES}${takesPressed ? ', [aria-pressed]' : ''}`
  return [...form.querySelectorAll(parts)]
}
