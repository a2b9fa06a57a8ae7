import { formatPattern } from '../../../src/values/dates.ts'
import { DAY } from '../../../src/values/elapsed.ts'
import type { Member } from '../members/members.ts'
import { day } from '../seeded.ts'
import { beginningOf, dayOf, paceOf, type Run, runsOf } from './runs.ts'

const rounded = (value: number, digits = 2) => Number(value.toFixed(digits))

const sum = (list: Run[], measure: 'distance' | 'duration' | 'cal') =>
  rounded(list.reduce((total, run) => total + run[measure], 0))

export const distanceOf = (list: Run[]) => sum(list, 'distance')

export const totalsOf = (list: Run[]) => ({
  total_distance: sum(list, 'distance'),
  total_duration: sum(list, 'duration'),
  total_cal: sum(list, 'cal'),
  total_times: list.length,
  total_day: new Set(list.map(dayOf)).size,
})

/** The days from one to the other, both included: "2026-05-18". */
export function daysBetween(first: string, last: string): string[] {
  const days: string[] = []
  for (let time = new Date(`${first}T12:00:00`).getTime(); ; time += DAY) {
    const next = formatPattern(new Date(time), 'yyyy-MM-dd')
    if (!(next <= last)) return days
    days.push(next)
  }
}

/** The runs of each year or month, by as much of the date as names it. */
export function byPeriod(list: Run[], length: number): [period: string, runs: Run[]][] {
  const periods = new Set(list.map((run) => dayOf(run).slice(0, length)))
  return [...periods].map((period) => [period, list.filter((run) => dayOf(run).startsWith(period))])
}

/** Monday of the current week. */
export const monday = () => day(-((new Date().getDay() + 6) % 7))

export const runsOn = (list: Run[], date: string) => list.filter((run) => dayOf(run) === date)

/** Kilometres of a member since a day. */
export const distanceSince = (first: string, member: Pick<Member, 'id'>) =>
  distanceOf(runsOf(member).filter((run) => dayOf(run) >= first))

/** The run with the highest value; of equal ones the latest. */
const highest = (newestFirst: Run[], value: (run: Run) => number): Run | undefined =>
  newestFirst.toSorted((one, other) => value(other) - value(one))[0]

/** The member's personal bests. */
export function bestsOf(member: Member) {
  const list = runsOf(member)
  const show = (run: Run | undefined) =>
    run && {
      distance: run.distance,
      duration: run.duration,
      speed: paceOf(run),
      create_time: beginningOf(run),
    }
  return {
    total_distance: distanceOf(list),
    max_distance: show(highest(list, ({ distance }) => distance)),
    max_time: show(highest(list, ({ duration }) => duration)),
    fast_speed: show(
      highest(
        list.filter(({ distance }) => distance >= 1),
        (run) => -paceOf(run),
      ),
    ),
  }
}

const TIERS = ['初阶', '进阶', '高阶', '大师']
const STEPS = ['一星', '二星', '三星', '四星']
const KILOMETRES = [
  1, 5, 10, 20, 50, 100, 200, 500, 1000, 1500, 2000, 3000, 4000, 6000, 8000, 10_000,
]

/** The ladder of sport levels and how far the member has come on it. */
export function levelsOf(member?: Member) {
  const oldestFirst = member ? runsOf(member).reverse() : []
  return KILOMETRES.map((distance, index) => {
    const [tier, step] = [Math.floor(index / 4), index % 4]
    const reached = runBeyond(oldestFirst, distance)
    return {
      id: index + 1,
      name: `${TIERS[tier]}${STEPS[step]}`,
      image: `/pictures/sportlevel-${tier + 1}-${step + 1}-1.png`,
      distance,
      is_has: Boolean(reached),
      complete_time: reached ? dayOf(reached) : '',
    }
  })
}

/** The run with which the total went beyond the distance. */
function runBeyond(oldestFirst: Run[], distance: number): Run | undefined {
  let total = 0
  return oldestFirst.find((run) => (total += run.distance) > distance)
}

/** Kilometres of a member in the current week. */
export const weekDistanceOf = (member: Pick<Member, 'id'>) => distanceSince(monday(), member)

/** Everybody who has run, the farthest first; of one kind of run where it is given. */
export function runRanking(members: readonly Member[], kind?: number) {
  return members
    .map((member) => ({ member, own: runsOf(member).filter(({ type }) => !kind || type === kind) }))
    .filter(({ own }) => own.length)
    .map(({ member, own }) => {
      const valid = own.filter(({ is_valid }) => is_valid)
      return {
        member_id: member.id,
        member_name: member.user_nickname,
        avatar: member.avatar,
        times: own.length,
        valid_times: valid.length,
        distance: distanceOf(own),
        valid_distance: distanceOf(valid),
      }
    })
    .sort((one, other) => other.valid_distance - one.valid_distance)
}
