import { currentPage } from './pages.ts'

/** Scrolls the current page to a distance from its top, in px. */
export function scrollPage(top: number, smooth = false): void {
  const content = currentPage()?.instance?.$el as Node | undefined
  const scroller = content?.parentElement?.closest('.page-frame__scroller')
  scroller?.scrollTo({ top, behavior: smooth ? 'smooth' : 'instant' })
}
