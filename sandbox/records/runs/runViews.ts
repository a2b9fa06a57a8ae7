import { seconds2Pace } from '../../../src/values/runTimes.ts'
import { members } from '../members/members.ts'
import { byPeriod, distanceOf, totalsOf } from './runFigures.ts'
import { beginningOf, paceOf, type Run, RunKind } from './runs.ts'

/** What a school asks of a run that counts; paces in seconds a kilometre, the fast bound first. */
export const SCHOOL_RULE = {
  distance: 2,
  point_times: 4,
  day_times: 1,
  max_speed: 240,
  max_speed_m: 4,
  max_speed_s: 0,
  min_speed: 540,
  min_speed_m: 9,
  min_speed_s: 0,
}

/** A run with all that was measured on it. */
export function runDetail({ traces, ...run }: Run) {
  const { id, user_nickname, avatar } = members.get(run.member_id)!
  return {
    ...run,
    ...traces(),
    is_valid: Number(run.is_valid),
    speed: paceOf(run),
    avg_step: run.duration ? Math.round((run.step * 60) / run.duration) : 0,
    create_time: beginningOf({ traces, ...run }),
    record_id: run.id,
    rule: run.type === RunKind.school ? SCHOOL_RULE : null,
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
  return {
    ...totals,
    avg_distance: times ? Number((distance / times).toFixed(2)) : 0,
    avg_speed: seconds2Pace(paceOf({ distance, duration })),
    valid_distance: distanceOf(list.filter(({ is_valid }) => is_valid)),
  }
}
