import { currentPage, stack, type OpenPage } from './pages.ts'
import { unsent } from './unsent.ts'

/** What is searched for is no loss. */
const TEXTS = 'input:not([type=search]), textarea'
/** What shows a choice; whatever nothing else tells apart says so by `data-choice`. */
const CHOICES = '.van-cell, [data-choice], [role=radio], [role=checkbox]'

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

function noteChoices(): void {
  const ends = stack.above.map(watchForm)
  setTimeout(() => ends.forEach((end) => end()))
}

/** Notes what changes in a page's form until it is told to end. Fields don't tell when their text is set. */
function watchForm(page: OpenPage): () => void {
  const content = (page.instance?.$el as Node | undefined)?.parentElement
  // Where no button goes on with what was chosen, it is kept at once.
  if (!content?.querySelector('.van-button')) return () => {}
  const texts = Array.from(content.querySelectorAll<HTMLInputElement>(TEXTS), (field) => ({
    field,
    text: field.value,
  }))
  // Without a text to fill in, buttons that can be pressed like, sort or filter what is read there.
  const choices = texts.length ? `${CHOICES}, [aria-pressed]` : CHOICES
  const observer = new MutationObserver((changes) => {
    for (const { target } of changes) {
      const part = target instanceof Element ? target : target.parentElement
      const choice = part?.closest(choices)
      if (choice) noteEntry(choice, page)
    }
  })
  observer.observe(content, {
    subtree: true,
    childList: true,
    characterData: true,
    attributeFilter: ['aria-pressed', 'aria-checked'],
  })
  return () => {
    observer.disconnect()
    for (const { field, text } of texts) if (field.value !== text) noteEntry(field, page)
  }
}
