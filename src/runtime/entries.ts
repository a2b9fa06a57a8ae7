import { currentPage, stack, type OpenPage } from './pages.ts'
import { unsent } from './unsent.ts'

/** What is searched for is no loss. */
const TEXTS = 'input:not([type=search]), textarea'
const CHOICES =
  '.van-cell, .slot-cell, .vote-option > button, .hobby-select__tag, [role=radio], [role=checkbox]'

export function noteEntry(entry: unknown, page = currentPage()): void {
  if (!page) return
  const entries = unsent.get(page) ?? new Map<unknown, symbol>()
  unsent.set(page, entries.set(entry, Symbol()))
}

/** Whether something that the user has typed, chosen or filmed would be lost with the page. */
export const holdsEntries = (page: OpenPage): boolean =>
  [...(unsent.get(page)?.keys() ?? [])].some((entry) => !isTakenBack(entry))

/** A text was deleted, a choice undone. */
function isTakenBack(entry: unknown): boolean {
  if (entry instanceof HTMLInputElement || entry instanceof HTMLTextAreaElement) return !entry.value
  return entry instanceof Element && entry.matches('[aria-pressed=false], [aria-checked=false]')
}

/**
 * Notes what the user types, chooses and picks on the pages above the tabs. A tap that changes what stands in a
 * form has chosen something there, wherever it was made: in a sheet, or on a page that lies above.
 */
export function hearEntries(): void {
  addEventListener('input', ({ target }) => {
    const field = target as Element
    if (field.matches(TEXTS) && field.closest('.page-frame, .page-sheets')) noteEntry(field)
  })
  addEventListener('change', ({ target }) => {
    if ((target as Element).matches('[type=file]')) noteEntry(target)
  })
  // Nobody knows what is typed in a web page from outside.
  addEventListener('blur', () => {
    const { activeElement } = document
    if (activeElement?.tagName === 'IFRAME') noteEntry(activeElement)
  })
  addEventListener('click', noteChoices, true)
}

/** Compares the forms before and after the tap. */
function noteChoices(): void {
  const before = stack.above.map((page) => ({ page, parts: partsOf(page) }))
  setTimeout(() => {
    for (const { page, parts } of before) {
      for (const [part, state] of parts) if (stateOf(part) !== state) noteEntry(part, page)
    }
  })
}

/** Without a text to fill in, buttons that can be pressed like, sort or filter what is read there. */
function partsOf(page: OpenPage): Map<Element, string> {
  const content = (page.instance?.$el as Node | undefined)?.parentElement
  const chosen = content?.querySelector(TEXTS) ? `${CHOICES}, [aria-pressed]` : CHOICES
  const parts = content?.querySelectorAll(`${TEXTS}, ${chosen}`) ?? []
  return new Map(Array.from(parts, (part) => [part, stateOf(part)]))
}

const stateOf = (part: Element): string =>
  [
    (part as HTMLInputElement).value,
    part.getAttribute('aria-pressed'),
    part.getAttribute('aria-checked'),
    part.textContent,
  ].join()
