import { currentPage, type OpenPage } from './pages.ts'

/**
 * What the user has entered on each page and not sent: the fields and choices that were changed, pictures, a
 * film. Each has a mark of its last change.
 */
export const unsent = new WeakMap<OpenPage, Map<unknown, symbol>>()

/** Asked when a submission begins: what it answers is called once that has arrived. */
export function entriesOfNow(): () => void {
  const entries = unsent.get(currentPage()!)
  const sent = new Map(entries)
  return () => sent.forEach((mark, entry) => entries!.get(entry) === mark && entries!.delete(entry))
}
