import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { clockMinutes } from '../../../src/values/clock.ts'
import { readTime } from '../../../src/values/dates.ts'
import { ordersFor } from '../orders/orders.ts'
import { day } from '../seeded.ts'
import { table } from '../table.ts'
import type { Coach } from './coaches.ts'
import { lessonBookings } from './lessonBookings.ts'

interface Span {
  start: string
  end: string
}

interface Period extends Span {
  /** In yuan, for an hour. */
  price: number
}

/** When a coach works, and what others have booked at the coach's desk; midnight is "00:00". */
interface Hours {
  daysOff: number[]
  periods: Period[]
  desk: Span[]
}

/** How many days ahead a coach can be booked. */
export const DAYS_AHEAD = 14
const REFUND_HOURS = 2
const HOUR = 60
const MIDNIGHT = 24 * HOUR

/** coach|week-days off|periods with the price of an hour|booked at the desk */
const HOURS = `
101||06:00-11:00=120,15:00-20:00=150|08:00-09:00
102|1|10:00-18:00=180,18:00-00:00=240|12:00-13:30,23:00-00:00
103|2,4|09:00-12:00=150,14:00-21:00=150|10:10-10:20
104||05:30-09:00=100,18:00-22:00=100|`

const span = (text: string): Span => {
  const [start, end] = text.split('-')
  return { start, end }
}

const list = (text: string) => (text ? text.split(',') : [])

const OWN_HOURS = new Map<number, Hours>(
  table(HOURS).map(([coach, daysOff, periods, desk]) => [
    Number(coach),
    {
      daysOff: list(daysOff).map(Number),
      periods: list(periods).map((period) => {
        const [hours, price] = period.split('=')
        return { ...span(hours), price: Number(price) }
      }),
      desk: list(desk).map(span),
    },
  ]),
)

/** A venue's coaches all work the hours of the house. */
const hoursOf = ({ id, min_price: price }: Coach): Hours =>
  OWN_HOURS.get(id) ?? {
    daysOff: [1],
    periods: [
      { start: '09:00', end: '12:00', price },
      { start: '14:00', end: '21:00', price },
    ],
    desk: [{ start: '18:00', end: '19:00' }],
  }

const endMinutes = (end: string) => clockMinutes(end) || MIDNIGHT

const midnightAsZero = ({ start, end }: Span): Span => ({
  start,
  end: clockMinutes(end) === MIDNIGHT ? '00:00' : end,
})

/** The hours of a day that are gone. */
function takenOn(coach: Coach, date: string): Span[] {
  const ordered = ordersFor(ORDER_TYPE.INSTRUCTOR, coach.id)
    .filter(({ goodsInfo }) => goodsInfo.day === date)
    .flatMap(({ goodsInfo }) => goodsInfo.slot as Span[])
  const lessons = lessonBookings.filter((one) => one.coach_id === coach.id && one.day === date)
  return [...hoursOf(coach).desk, ...ordered, ...lessons].map(midnightAsZero)
}

const worksOn = (coach: Coach, date: string) =>
  !hoursOf(coach).daysOff.includes(new Date(`${date}T00:00`).getDay())

export const workingDay = (coach: Coach, date: string) => ({
  time_slot: hoursOf(coach).periods,
  used_time: takenOn(coach, date),
  is_work: Number(worksOn(coach, date)),
  refund_hours: REFUND_HOURS,
})

/** What the hour from a start on costs; undefined when it is closed, taken, over or too far ahead. */
export function hourPrice(coach: Coach, date: string, start: string): number | undefined {
  const from = clockMinutes(start)
  const to = from + HOUR
  const begin = readTime(`${date} ${start}`)
  if (!begin || begin.getTime() <= Date.now() || date > day(DAYS_AHEAD) || from % 15)
    return undefined
  if (!worksOn(coach, date)) return undefined
  const isTaken = takenOn(coach, date).some(
    (taken) => clockMinutes(taken.start) < to && from < endMinutes(taken.end),
  )
  const period = hoursOf(coach).periods.find(
    (one) => clockMinutes(one.start) <= from && to <= endMinutes(one.end),
  )
  return isTaken ? undefined : period?.price
}
