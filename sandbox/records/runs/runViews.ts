/*
 * Shapes runs for display: one run in full, a list by month and the totals of a list. Pace,
 * averages and sums are worked out at each call, and is_valid goes out as 0 or 1.
 */
import { seconds2Pace } from '../../../src/values/runTimes.ts'
import { members } from '../members/members.ts'
import { studentOf } from '../schools/schoolMembers.ts'
import { ruleFor } from '../schools/schoolRules.ts'
import { byPeriod, distanceOf, totalsOf } from './runFigures.ts'
import { beginningOf, paceOf, type Run, RunKind } from './runs.ts'

/** A run with all that was measured on it. */
export function runDetail({ traces, ...run }: Run) {
  // The owner must exist among the members. The traces function is split off above so that its
  // result is sent instead of the function.
  const { id, user_nickname, avatar } = members.get(run.member_id)!
  return {
    ...run,
    ...traces(),
    is_valid: Number(run.is_valid),
    speed: paceOf(run),
    avg_step: run.duration ? Math.round((run.step * 60) / run.duration) : 0,
    create_time: beginningOf({ traces, ...run }),
    record_id: run.id,
    rule: run.type === RunKind.school ? ruleFor(studentOf({ id })) : null,
    member: { id, member_name: user_nickname, avatar },
  }
}

const listRow = (run: Run) => ({
  id: run.id,
  type: run.type,
  is_valid: Number(run.is_valid),
  distance: run.distance,
  duration: run.duration,
  create_time: beginningOf(run),
})

/** The runs of a year by month, the latest first. */
export function monthsOf(newestFirst: Run[]) {
  // The key is the first seven characters of the date, so "2026-05" becomes "2026年05月". Months
  // keep the order in which the runs first name them, which is why the list must come newest
  // first.
  return byPeriod(newestFirst, 'yyyy-MM'.length).map(([month, list]) => {
    const { total_distance, total_duration, total_times, total_cal } = totalsOf(list)
    return {
      date: month.replace('-', '年').concat('月'),
      distance: total_distance,
      duration: total_duration,
      times: total_times,
      cal: total_cal,
      list: list.map(listRow),
    }
  })
}

export function yearTotals(list: Run[]) {
  const totals = totalsOf(list)
  const { total_distance: distance, total_duration: duration, total_times: times } = totals
  // The average pace is total time over total distance: 5 km in 1500 s and 1 km in 600 s give 350
  // s, not 450.
  return {
    ...totals,
    avg_distance: times ? Number((distance / times).toFixed(2)) : 0,
    avg_speed: seconds2Pace(paceOf({ distance, duration })),
    valid_distance: distanceOf(list.filter(({ is_valid }) => is_valid)),
  }
}
