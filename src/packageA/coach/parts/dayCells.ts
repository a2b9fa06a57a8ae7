import { clockMinutes } from '@/values/clock'

interface TimeSpan {
  /** Hour and minute: "08:00". */
  start: string
  end: string
}

interface PricedPeriod extends TimeSpan {
  /** In yuan, for an hour. */
  price: number | string
}

/** A coach's day as the back end answers it. */
export interface WorkTimeRecord {
  time_slot?: PricedPeriod[]
  used_time?: TimeSpan[]
  is_work?: number | string
  /** How many hours before its start a paid booking can be cancelled. */
  refund_hours?: number
}

/** A quarter of an hour that can be booked, or cannot. */
export interface TimeCellRecord {
  time_h: number
  /** The price of an hour; 0 when the quarter is not open. */
  price: number | string
  /** Without a leading zero: "6:15". */
  start: string
  end: string
  /** Open: the member may take it. */
  can_choose: boolean
  /** Booked by someone. */
  order_select: boolean
  order_avatar: string
  /** Chosen by the member; the page that holds the choice writes it. */
  is_choose: boolean
}

/** One hour of the grid. */
export interface HourRow {
  h: number
  m: TimeCellRecord[]
}

export const defaultSTime = 6
export const defaultETime = 23
const QUARTER = 15
const MIDNIGHT = 24 * 60

/** A span that ends at "00:00" lasts until midnight. */
const endOf = ({ end }: TimeSpan) => clockMinutes(end) || MIDNIGHT

const overlaps = (span: TimeSpan, start: number) =>
  clockMinutes(span.start) < start + QUARTER && start < endOf(span)

const holds = (span: TimeSpan, start: number) =>
  clockMinutes(span.start) <= start && start < endOf(span)

const clock = (minutes: number) =>
  `${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`

function cellAt(
  start: number,
  { time_slot, used_time }: WorkTimeRecord,
  closedUntil: number,
): TimeCellRecord {
  const time_h = Math.floor(start / 60)
  const order_select = Boolean(used_time?.some((span) => overlaps(span, start)))
  const period = time_slot?.find((span) => holds(span, start))
  const can_choose = Boolean(period) && !order_select && time_h > closedUntil
  return {
    time_h,
    price: can_choose ? period!.price : 0,
    start: clock(start),
    end: clock(start + QUARTER),
    can_choose,
    order_select,
    order_avatar: '',
    is_choose: false,
  }
}

/** The quarters of a working day, a row for each hour; the hours up to `closedUntil` are over. */
export const dayCells = (day: WorkTimeRecord, closedUntil: number): HourRow[] =>
  Array.from({ length: defaultETime - defaultSTime + 1 }, (_row, index) => {
    const h = defaultSTime + index
    const quarters = [0, 1, 2, 3].map((quarter) => h * 60 + quarter * QUARTER)
    return { h, m: quarters.map((start) => cellAt(start, day, closedUntil)) }
  })
