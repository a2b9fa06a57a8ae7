import { MediaType } from '@/domains/competitions/match'

/** A picture or a film on the wall. */
export interface MediaItemRecord {
  type: number
  url: string
}

/** What stands for an item: a film shows its fifth second. */
export const coverOf = ({ type, url }: MediaItemRecord): string =>
  type === MediaType.video ? `${url.split('?')[0]}?vframe/jpg/offset/5` : url

/** The items in two columns, in turns. */
export const columnsOf = <Item>(items: Item[]): Item[][] =>
  [0, 1].map((column) => items.filter((_item, index) => index % 2 === column))

const SWIPE = 50

/** Where a swipe leads from a film: down to the one before, up to the next. */
export function afterSwipe(position: number, distance: number): number {
  if (Math.abs(distance) <= SWIPE) return position
  return distance > 0 ? position - 1 : position + 1
}
