/*
 * Adds up the runs of members into totals, charts, a ranking and a summary. Each function takes
 * its runs from treadmillRuns, narrows them by member, gym or time and hands them to totalsOf, so
 * all figures follow the same sums. Nothing is kept between calls. A run belongs wholly to the
 * period in which it started, even if it ended in the next.
 */
import { formatPattern } from '../../../src/values/dates.ts'
import { type Member, members } from '../members/members.ts'
import { type TreadmillRun, treadmillRuns } from './treadmillReservations.ts'

const HOUR = 3_600_000
const sum = (values: number[]) => values.reduce((total, value) => total + value, 0)
const rounded = (value: number) => Number(value.toFixed(2))

/**
 * Hours stay unrounded, so that callers can turn them into whole minutes or seconds themselves.
 * Speed is total distance over total time, not the mean of the speeds: 6 km in 0.5 h and 4 km in
 * 0.75 h give 10 / 1.25 = 8. Without runs it is 0 instead of a division by zero.
 */
function totalsOf(runs: TreadmillRun[]) {
  const hours = sum(runs.map(({ start, end }) => end - start)) / HOUR
  const distance = sum(runs.map((run) => run.distance))
  return {
    cal: sum(runs.map(({ cal }) => cal)),
    distance: rounded(distance),
    hours,
    speed: rounded(hours ? distance / hours : 0),
  }
}

/**
 * A venue_id of 0 takes in all gyms.
 */
const ownRuns = (member: Member, venue_id: number) =>
  treadmillRuns(venue_id).filter(({ member_id }) => member_id === member.id)

export function runTotals(member: Member, venue_id: number) {
  const { cal, distance, hours } = totalsOf(ownRuns(member, venue_id))
  return { cal, distance, run_time: Math.round(hours * 60) }
}

/** The days or months of a chart, by the number of its period. */
const STEPS: Record<number, { count: number; unit: 'day' | 'month'; label: string }> = {
  1: { count: 7, unit: 'day', label: 'MM-dd' },
  2: { count: 30, unit: 'day', label: 'MM-dd' },
  3: { count: 12, unit: 'month', label: 'M月' },
}

export function runChart(member: Member, venue_id: number, period: number) {
  // An unknown period falls back to the seven days.
  const { count, unit, label } = STEPS[period] ?? STEPS[1]!
  const runs = ownRuns(member, venue_id)
  const now = new Date()
  const [year, month, date] = [now.getFullYear(), now.getMonth(), now.getDate()]
  // Date carries over by itself: a day below 1 lands in the month before, a month below 0 in the
  // year before.
  const stepAt = (index: number) =>
    unit === 'day' ? new Date(year, month, date + index) : new Date(year, month + index)
  return Array.from({ length: count }, (_, index) => {
    // With seven steps the index 0 starts six days ago and the index 6 today. The end is left out,
    // so a run at midnight falls into one step only.
    const [from, to] = [stepAt(index - count + 1), stepAt(index - count + 2)]
    const within = runs.filter(({ start }) => start >= from.getTime() && start < to.getTime())
    const { cal, distance, speed, hours } = totalsOf(within)
    const data = { cal, distance, speed, run_time: Math.round(hours * 60) }
    return { time: formatPattern(from, label), data }
  })
}

/** When the current day, week, month or year began; a week begins on Sunday. */
export function periodStart(range: number, now = new Date()): number {
  const [year, month, date] = [now.getFullYear(), now.getMonth(), now.getDate()]
  // On a Wednesday the 3rd the week starts at day 3 - 3 = 0, which Date reads as the last day of
  // the month before.
  const starts: Record<number, Date> = {
    1: new Date(year, month, date),
    2: new Date(year, month, date - now.getDay()),
    3: new Date(year, month, 1),
    4: new Date(year, 0, 1),
  }
  return (starts[range] ?? starts[1]!).getTime()
}

/** Who has run most in a period; with `byCalories`, who has used most. */
export function treadmillLadder(venue_id: number, range: number, byCalories: boolean) {
  const start = periodStart(range)
  const runs = treadmillRuns(venue_id).filter((run) => run.start >= start)
  // Members without a result drop out before the places are numbered. Equal results get successive
  // places, in the order of members.all.
  return members.all
    .map((member) => {
      const { cal, distance } = totalsOf(runs.filter(({ member_id }) => member_id === member.id))
      const { id, avatar, user_nickname, supervip, signature } = member
      const count = byCalories ? cal : distance
      return { id, avatar, user_nickname, supervip: Number(supervip), signature, count }
    })
    .filter(({ count }) => count > 0)
    .sort((one, other) => other.count - one.count)
    .map((row, index) => ({ ...row, rownum: index + 1 }))
}

/** What the health page tells of the member's runs: how many, how far and how long. */
export function treadmillSummary(member: Member) {
  const runs = ownRuns(member, 0)
  const { distance, hours } = totalsOf(runs)
  return {
    performancenum: runs.length,
    AccumulatedMileage: distance,
    AccumulatedTime: Math.round(hours * 3600),
  }
}
