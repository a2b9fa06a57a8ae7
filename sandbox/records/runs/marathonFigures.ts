/*
 * Works out how far the runners of a marathon have come and ranks them. Those who take part are
 * the seeded runners and everybody with a paid order, each taken once. Figures are summed from the
 * runs at every call, and the marathon itself serves as the rule for which runs count.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { type Member, members } from '../members/members.ts'
import { isPaid, ordersFor } from '../orders/orders.ts'
import { counted, faultOf } from './countedRuns.ts'
import type { Marathon } from './marathons.ts'
import { distanceOf } from './runFigures.ts'
import { runsOf } from './runs.ts'

/** By what a marathon's runners are ranked. */
const measures = {
  1: 'complete_ratio',
  3: 'valid_distance',
  4: 'distance',
} as const

/** The members who take part. */
export const runnersOf = (marathon: Marathon): number[] => [
  ...new Set([
    ...marathon.runners,
    ...ordersFor(ORDER_TYPE.MARATHON, marathon.id)
      .filter(isPaid)
      .map(({ member_id }) => member_id),
  ]),
]

const marathonRunsOf = (member: Pick<Member, 'id'>, { id }: Marathon) =>
  runsOf(member).filter(({ marathon_id }) => marathon_id === id)

/** How far somebody has come. */
export function progressOf(member: Pick<Member, 'id'>, marathon: Marathon) {
  // Runs that do not count still add to distance and run_count. The ratio takes the valid ones
  // only and is not capped: 30 valid kilometres of 21.1 give 142.18.
  const own = marathonRunsOf(member, marathon)
  const valid_distance = distanceOf(counted(own, marathon))
  return {
    distance: distanceOf(own),
    valid_distance,
    complete_ratio: Number(((100 * valid_distance) / marathon.distance).toFixed(2)),
    run_count: own.length,
  }
}

/** Everybody who takes part, the best first. */
export function marathonRanking(marathon: Marathon, type: number) {
  // A type without a measure, such as 2, falls back to the ratio.
  const measure = measures[type as keyof typeof measures] ?? measures[1]
  return runnersOf(marathon)
    .map((id) => members.get(id)!)
    .map((member) => ({
      member_id: member.id,
      user_nickname: member.user_nickname,
      user_avatar: member.avatar,
      ...progressOf(member, marathon),
    }))
    .sort((one, other) => other[measure] - one[measure] || one.member_id - other.member_id)
    .map((row, index) => ({ ...row, rank: index + 1 }))
}

/** Somebody's runs for the marathon, newest first, with why one does not count. */
export const marathonRunRecords = (member: Pick<Member, 'id'>, marathon: Marathon) =>
  marathonRunsOf(member, marathon).map((run) => {
    // An empty remark means that the run counts, hence the negation below.
    const check_remark = faultOf(run, marathon)
    const { begin_time, distance } = run
    return { begin_time, distance, is_valid: Number(!check_remark), check_remark }
  })
