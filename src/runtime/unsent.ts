import { isKept } from './files.ts'
import { currentPage, type OpenPage } from './pages.ts'
import { isOpenSheet, sheetInFront } from './sheets.ts'

/** Something that the user has typed, chosen or picked; each change makes a new one. */
interface Entry {
  /** Whether it would be lost with its page: it still differs from what was there before. */
  isLost(): boolean
  /** What else its page sends leaves it there. */
  isDraft?: boolean
}

/** What the user has entered on each page and not sent: the fields and choices that were changed, pictures, a film. */
const unsent = new WeakMap<OpenPage, Map<unknown, Entry>>()

/** Notes a change on a page; where it can be taken back, with a test of whether something is still to be lost. */
export function noteEntry(entry: unknown, page = currentPage(), isLost = () => true): void {
  if (!page) return
  const entries = unsent.get(page) ?? new Map()
  // What was there before the first change is what counts.
  unsent.set(page, entries.set(entry, { isLost: entries.get(entry)?.isLost ?? isLost }))
}

/** The same for words that a part of a page keeps beyond their field, until they themselves are sent. */
export function noteDraft(part: unknown, page: OpenPage | undefined, isLost: () => boolean): void {
  noteEntry(part, page, isLost)
  if (page) unsent.get(page)!.get(part)!.isDraft = true
}

/** Notes a picture or film that the user has picked or taken for the form in front, until the form drops the file. */
export function notePickedFile(path: string): void {
  const sheet = sheetInFront()?.popupRef.value
  noteEntry(path, currentPage(), () => isKept(path) && (!sheet || isOpenSheet(sheet)))
}

/** Whether something that the user has typed, chosen or filmed would be lost with the page. */
export const holdsEntries = (page: OpenPage): boolean =>
  [...(unsent.get(page)?.values() ?? [])].some(({ isLost }) => isLost())

let submissions = 0

/** Tells later whether a submission has begun since. */
export function rememberSubmissions(): () => boolean {
  const before = submissions
  return () => submissions !== before
}

/** Asked when a submission begins: what it answers is called once that has arrived. */
export function entriesOfNow(): () => void {
  submissions++
  const entries = unsent.get(currentPage()!)
  const sent = [...(entries ?? [])].filter(([, { isDraft }]) => !isDraft)
  return () =>
    sent.forEach(([what, entry]) => entries!.get(what) === entry && entries!.delete(what))
}
