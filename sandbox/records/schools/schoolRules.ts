import { day } from '../seeded.ts'
import type { Student } from './schoolMembers.ts'
import { pointsInUse } from './schoolPoints.ts'

const MALE = 1

/** What one run must reach; paces in seconds a kilometre, the fast bound first. */
const singleRun = (distance: number, max_speed: number, min_speed: number) => ({
  distance,
  point_times: 4,
  max_speed,
  max_speed_m: Math.floor(max_speed / 60),
  max_speed_s: max_speed % 60,
  min_speed,
  min_speed_m: Math.floor(min_speed / 60),
  min_speed_s: min_speed % 60,
})

/** The check-in points count in their order, along the planned route. */
const ORDERED = 1

const RULE = {
  type: ORDERED,
  begin_time: '06:00',
  end_time: '21:30',
  all_times: 20,
  day_times: 1,
  /** Metres that a runner may be off the route. */
  offset_distance: 300,
  threshold: 0.5,
  male_rule: singleRun(2.4, 230, 480),
  female_rule: singleRun(2, 240, 540),
}

/** The only school that has its students run. */
const RUNNING_SCHOOL = 1

/** What a school asks of its students' runs in this term; null where it asks for none. */
export const ruleOf = (school: number) =>
  school === RUNNING_SCHOOL
    ? { ...RULE, begin_date: day(-90), end_date: day(60), points: pointsInUse(school) }
    : null

/** The rule for one runner. */
export function ruleFor(student?: Student) {
  const rule = student && ruleOf(student.school_id)
  if (!rule) return null
  const { male_rule, female_rule, ...common } = rule
  return { ...common, ...(student.sex === MALE ? male_rule : female_rule) }
}
