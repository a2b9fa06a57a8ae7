/*
 * Ranks those who take part in a staff activity and lists somebody's runs by day. runDays groups
 * the runs of the period by day and adds up those that meet the rule, up to the daily cap.
 * resultOf turns these days into a score and the time at which it was reached. staffRanking sorts
 * by score, then by that time if the activity wants it, then by total distance.
 */
import { members } from '../members/members.ts'
import { counted, faultOf, type RunRule } from '../runs/countedRuns.ts'
import { byPeriod, daysBetween, distanceOf } from '../runs/runFigures.ts'
import { beginningOf, type Run, runsOf } from '../runs/runs.ts'
import { day } from '../seeded.ts'
import { departmentOf, type Staff } from './staff.ts'
import { ActivityKind, participantsOf, type StaffActivity } from './staffActivities.ts'

const DAY_LENGTH = 'yyyy-MM-dd'.length
const CLOCK = 'yyyy-MM-dd '.length
const FIRST_COMES_FIRST = 1

const ruleOf = (activity: StaffActivity): RunRule => ({
  start_time: activity.begin_time,
  end_time: activity.end_time,
  kind: 'run',
  least: activity.pre_min_distance,
  fastest: activity.min_speed,
  slowest: activity.max_speed,
})

interface RunDay {
  date: string
  /** Kilometres that count. */
  distance: number
  runs: Run[]
}

/** What somebody has run while the activity was on, the latest day first. */
function runDays({ member_id }: Staff, activity: StaffActivity): RunDay[] {
  const { begin_time, end_time, pre_day_distance } = activity
  const own = runsOf({ id: member_id }).filter((run) => {
    // A run is placed by its beginning, so one that starts just before end_time is listed even if
    // it finishes later.
    const began = beginningOf(run)
    return begin_time <= began && began <= end_time
  })
  return byPeriod(own, DAY_LENGTH).map(([date, runs]) => {
    const distance = distanceOf(counted(runs, ruleOf(activity)))
    // A cap of 0 means none, as `0 || Infinity` limits nothing; with a cap of 10, a day of 13
    // counts as 10.
    return { date, runs, distance: Math.min(distance, pre_day_distance || Infinity) }
  })
}

const sum = (days: RunDay[]) =>
  Number(days.reduce((total, { distance }) => total + distance, 0).toFixed(2))

/** How far somebody has come, and when that was reached. */
function resultOf(staff: Staff, activity: StaffActivity) {
  // Days on which nothing counts are dropped. The order is turned round because the running sum
  // below has to go forward in time.
  const oldestFirst = runDays(staff, activity)
    .filter(({ distance }) => distance)
    .reverse()
  const { type, need_distance } = activity
  const onTarget = oldestFirst.filter(({ distance }) => distance >= need_distance)
  const total_distance = sum(oldestFirst)
  // The day that settles a tie: for a daily target the last day that met it, otherwise the first
  // day on which the running sum reaches the target, or the latest day if it never does. With a
  // target of 100, days of 40, 35 and 30 add up to 40, 75 and 105, so it is the third.
  const last =
    type === ActivityKind.daily
      ? onTarget.at(-1)
      : (oldestFirst.find((_, index) => sum(oldestFirst.slice(0, index + 1)) >= need_distance) ??
        oldestFirst.at(-1))
  // A total target caps the score: with a target of 100, both 105 and 120 give 100, so the later
  // criteria decide between those who finished.
  const reached = {
    [ActivityKind.mileage]: total_distance,
    [ActivityKind.daily]: onTarget.length,
    [ActivityKind.total]: Math.min(total_distance, need_distance),
  }[type]!
  return {
    total_distance,
    times: type === ActivityKind.daily ? onTarget.length : 0,
    reached,
    reachedAt: last ? last.runs[0]!.end_time : Infinity,
  }
}

/** Everybody who takes part, the best first. */
export function staffRanking(activity: StaffActivity) {
  const { begin_time, end_time, rank_type } = activity
  // The earlier of today and the last day, so total_days stops growing once the activity is over.
  const today = [day(), end_time.slice(0, DAY_LENGTH)].sort()[0]!
  const total_days = daysBetween(begin_time.slice(0, DAY_LENGTH), today).length
  // Two people without a day that counts both have a reachedAt of Infinity; their difference is
  // NaN, which `||` passes over like 0.
  return participantsOf(activity)
    .map((staff) => ({ staff, result: resultOf(staff, activity) }))
    .sort(
      ({ result: one }, { result: other }) =>
        other.reached - one.reached ||
        (rank_type === FIRST_COMES_FIRST ? one.reachedAt - other.reachedAt : 0) ||
        other.total_distance - one.total_distance,
    )
    .map(({ staff, result }) => ({
      id: staff.id,
      member_id: staff.member_id,
      username: staff.username,
      dept_name: departmentOf(staff),
      avatar: members.get(staff.member_id)!.avatar,
      total_distance: result.total_distance,
      times: result.times,
      total_days,
    }))
}

/** Somebody's runs by day, with why one does not count. */
export const staffRunDays = (staff: Staff, activity: StaffActivity) =>
  runDays(staff, activity).map(({ date, distance, runs }) => ({
    date,
    distance,
    list: runs.map((run) => {
      // The daily cap is no fault of a run: one that goes beyond it stays valid, though the day's
      // distance stops at the cap.
      const check_remark = faultOf(run, ruleOf(activity))
      // The slice leaves hours and minutes: 'yyyy-MM-dd 07:30:15' becomes '07:30'.
      return {
        date: beginningOf(run).slice(CLOCK, -3),
        distance: run.distance,
        is_valid: Number(!check_remark),
        check_remark,
      }
    }),
  }))
