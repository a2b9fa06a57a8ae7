import { clockMinutes } from '@/values/clock'
import { toFixed } from '@/values/numbers'
import type { TimeCellRecord } from './dayCells'

/** An hour that the member has chosen: four quarters in a row, at one price. */
export interface HourBlockRecord {
  start: string
  end: string
  /** "9:15-10:15" */
  t: string
  /** In yuan, for the hour. */
  price: number | string
  list: TimeCellRecord[]
}

/** A chosen hour as the order names it. */
export type CoachSlotRecord = Pick<HourBlockRecord, 'start' | 'end' | 'price'>

const QUARTERS = 4

const holds = ({ start, end }: HourBlockRecord, clock: string) =>
  clockMinutes(start) <= clockMinutes(clock) && clockMinutes(clock) < clockMinutes(end)

function release(block: HourBlockRecord) {
  for (const cell of block.list) cell.is_choose = false
}

/** Gives up all chosen hours. */
export function clearBlocks(chosen: HourBlockRecord[]): HourBlockRecord[] {
  chosen.forEach(release)
  return []
}

/**
 * Takes the hour that begins with a quarter, in place of the chosen ones that it touches; `open` are the
 * quarters that can be had. Where no whole hour follows, nothing changes.
 */
export function chooseHour(
  chosen: HourBlockRecord[],
  cell: TimeCellRecord,
  open: TimeCellRecord[],
): { chosen: HourBlockRecord[]; message?: string } {
  const position = open.findIndex(({ start }) => start === cell.start)
  const list = position < 0 ? [] : open.slice(position, position + QUARTERS)
  const isWhole =
    list.length === QUARTERS &&
    list.every((one, index) => !index || one.start === list[index - 1]!.end)
  if (!isWhole) return { chosen }

  const { start, price } = list[0]!
  const { end } = list.at(-1)!
  const isTouched = (block: HourBlockRecord) => holds(block, start) || holds(block, end)
  chosen.filter(isTouched).forEach(release)
  const kept = chosen.filter((block) => !isTouched(block))
  if (list.some((one) => Number(one.price) !== Number(price)))
    return { chosen: kept, message: '这些时间段价格不统一!' }
  for (const one of list) one.is_choose = true
  return { chosen: [...kept, { start, end, t: `${start}-${end}`, price, list }] }
}

/** What the chosen hours cost, with two decimals. */
export const blocksPrice = (chosen: HourBlockRecord[]) =>
  toFixed(chosen.reduce((sum, { price }) => sum + Number(price), 0))

export const slotsOf = (chosen: HourBlockRecord[]): CoachSlotRecord[] =>
  chosen.map(({ start, end, price }) => ({ start, end, price }))
