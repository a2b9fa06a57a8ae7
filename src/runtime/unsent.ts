import { currentPage, type OpenPage } from './pages.ts'

/** Something that the user has typed, chosen or picked; each change makes a new one. */
interface Entry {
  /** Whether it would be lost with its page: it still differs from what was there before. */
  isLost(): boolean
}

/** What the user has entered on each page and not sent: the fields and choices that were changed, pictures, a film. */
export const unsent = new WeakMap<OpenPage, Map<unknown, Entry>>()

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
  const sent = new Map(entries)
  return () => sent.forEach((entry, what) => entries!.get(what) === entry && entries!.delete(what))
}
