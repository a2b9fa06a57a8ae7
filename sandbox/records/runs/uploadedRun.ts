/*
 * Turns the figures and traces of a call into a stored run. takeRun looks for the run first, then
 * figures checks and judges it while purpose ties it to a race or other cause. A refusal in either
 * comes before the record is added, whereas a failed check only marks the run invalid and still
 * stores it. Race progress is taken last, from the stored run.
 */
import { refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { failedChecks } from '../schools/judgedRun.ts'
import { runningMarathonsOf, takeProgress } from './marathonCourses.ts'
import { marathons } from './marathons.ts'
import type { CheckInPoint, RunTraces } from './runTraces.ts'
import { paceOf, type Run, RunKind, runs } from './runs.ts'

const USED_A_VEHICLE = 1
/** Seconds a kilometre; nobody runs faster. */
const FASTEST_PACE = 130
const ONE_HOUR = 3600
const ONE_DAY = 24 * ONE_HOUR

/** Stores a run that the member's phone has sent; one that is sent again keeps its number. */
export function takeRun(call: Call): Run {
  const { member } = call
  const begin_time = call.number('begin_time', '缺少开始时间')
  // Member and start time together identify a run. A repeat leaves here, before any check, so its
  // figures are not judged again and race progress is not taken twice.
  const known = runs.find((run) => run.member_id === member.id && run.begin_time === begin_time)
  if (known) return known
  const run = runs.add({
    member_id: member.id,
    begin_time,
    ...figures(call, begin_time),
    ...purpose(call, begin_time),
  })
  const marathon = marathons.get(run.marathon_id)
  if (marathon && run.is_valid) takeProgress(member, marathon, run.traces().tracklist)
  return run
}

function figures(call: Call, begin_time: number) {
  const type = call.number('type', '缺少运动类型')
  if (!Object.values<number>(RunKind).includes(type)) refuse('运动类型错误')
  const end_time = call.number('end_time', '缺少结束时间')
  const distance = call.number('distance', '缺少运动距离')
  const duration = call.number('duration', '缺少运动时间')
  // The negated comparisons refuse NaN as well as zero and negative figures.
  if (!(distance > 0) || !(duration > 0)) refuse('运动时间或运动距离过短')
  // A run that was broken off may be ended days later, and a phone's clock may be a little fast.
  const isTooLong = duration > ONE_DAY || duration > end_time - begin_time + 2
  // Two seconds of rounding are allowed: a run from 1000 to 1600 may last 602 seconds, but 603 is
  // refused.
  if (isTooLong || end_time > Date.now() / 1000 + ONE_HOUR) refuse('运动时间异常')
  const traces = tracesOf(call)
  // The floor keeps a tiny distance from being stored as nothing: 0.004 rounds to 0 and becomes
  // 0.01.
  const run = {
    type,
    end_time,
    distance: Math.max(0.01, Number(distance.toFixed(2))),
    duration,
    offset_distance: call.number('offset_distance'),
  }
  // The vehicle check covers runs of every type and uses the unrounded distance; 5 km in 600
  // seconds is 120 a kilometre, below 130, and fails. School rules are asked for school runs alone
  // and see the rounded distance.
  const fail_types = [
    ...(paceOf({ distance, duration }) < FASTEST_PACE ? [USED_A_VEHICLE] : []),
    ...(type === RunKind.school ? failedChecks(call, { ...run, begin_time }) : []),
  ]
  return {
    ...run,
    step: call.number('step'),
    cal: Number(call.number('cal').toFixed(1)),
    point: call.number('point'),
    is_valid: !fail_types.length,
    fail_types,
    face_valid: call.flag('face_valid'),
    // Every call hands back the same object that was read above, not a copy.
    traces: () => traces,
  }
}

/**
 * Only a marathon run has to name a race; any other type gets 0, even if the call carries a
 * marathon_id.
 */
const purpose = (call: Call, begin_time: number) => ({
  marathon_id: call.number('type') === RunKind.marathon ? joinedMarathon(call, begin_time) : 0,
  campaign_id: call.number('campaign_id'),
  student_id: call.number('student_id'),
  homework_id: call.number('homework_id'),
})

/** A race counts for those who had signed up when they started, however late the run arrives. */
function joinedMarathon(call: Call, begin_time: number): number {
  const id = call.number('marathon_id', '请选择赛事')
  const own = runningMarathonsOf(call.member, begin_time)
  return own.some((marathon) => marathon.id === id)
    ? id
    : refuse('您没有报名该赛事，或赛事未在进行中')
}

const tracesOf = (call: Call): RunTraces => ({
  tracklist: call.list('tracklist', '缺少运动轨迹'),
  steplist: call.list('steplist'),
  speedlist: call.list('speedlist', '缺少配速'),
  pointlist: call.list<CheckInPoint>('pointlist'),
  router_pointlist: call.list('router_pointlist'),
})
