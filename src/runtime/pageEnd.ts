import type { ComponentPublicInstance } from 'vue'
import { windowDefaults } from '@/pageTable'
import { fillScreen, watchBottom } from './bottomWatch.ts'
import { pageOf, type OpenPage } from './pages.ts'

/** How close to its end, in px, a page counts as scrolled to the bottom. */
export const endDistance = ({ row }: OpenPage) => row.reachBottom ?? windowDefaults.reachBottom

/**
 * Tells a component in a page that the page's end comes near, while the place of the component can be
 * seen. Nothing is told in a sheet or a pane, which scroll by themselves. Call the returned function to
 * stop.
 */
export function watchPageEnd(
  component: Pick<ComponentPublicInstance, '$el' | '$parent'>,
  reached: () => void,
): () => void {
  const page = pageOf(component)
  const place = (component.$el as Node).parentElement
  const scroller = place?.closest<HTMLElement>('.page-frame__scroller, .scroll-pane')
  if (!page || !scroller?.matches('.page-frame__scroller')) return () => {}
  // Rows may have come before the component.
  fillScreen()
  return watchBottom(scroller, endDistance(page), () => {
    if (place!.getClientRects().length) reached()
  })
}
