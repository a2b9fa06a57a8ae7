/**
 * How a time slot stands. An `offer` is free at a special price; an `own` one is the member's already; a
 * `closed` one was never on sale.
 */
export type SlotState = 'free' | 'offer' | 'chosen' | 'taken' | 'own' | 'closed'

/** A time slot to choose, as the grids of slots show it. */
export interface TimeSlot {
  id: number | string
  /** "18:00-19:00"; a table of slots leaves it out. */
  time?: string
  /** A price, or why it cannot be chosen: "¥45", "已售出". */
  note?: string
  state: SlotState
}

export const canTap = ({ state }: Pick<TimeSlot, 'state'>) =>
  state === 'free' || state === 'offer' || state === 'chosen'
