import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { Collection } from '../collection.ts'
import type { Member } from '../members/members.ts'
import { isPaid, ordersOf } from '../orders/orders.ts'
import { metresBetween } from '../../distance.ts'
import { type Marathon, marathonOf, marathons } from './marathons.ts'
import type { TrackPoint } from './runTraces.ts'

const POINTS = 24
const SPONSORS: Record<number, string> = { 6: '海岛咖啡补给站', 14: '翎动能量站' }
/** Metres within which a point counts as passed. */
const REACH = 30
/** A new section of the way begins at each of these distances. */
const SECTION = 12
/** How many points the runners of the first marathon passed earlier, by their ids. */
const passedBefore = (member_id: number) => (member_id === 1 ? 5 : (member_id * 5) % POINTS)

interface PassedPoint {
  id: number
  member_id: number
  marathon_id: number
  point_id: number
}

const passedPoints = new Collection<PassedPoint>(() =>
  [1, ...marathonOf(1).runners].flatMap((member_id) =>
    Array.from({ length: passedBefore(member_id) }, (_, index) => ({
      member_id,
      marathon_id: 1,
      point_id: coursePointId(1, index),
    })),
  ),
)

const coursePointId = (marathon: number, index: number) => marathon * 100 + index + 1

/** A loop along the shore, drawn as the runners see it. */
export const courseOf = ({ id }: Marathon) =>
  Array.from({ length: POINTS }, (_, index) => {
    const angle = (2 * Math.PI * index) / (POINTS - 1)
    const sponsor = SPONSORS[index]
    return {
      id: coursePointId(id, index),
      name: sponsor ?? `${index + 1}号点`,
      latitude: (30.01 + 0.006 * Math.sin(angle)).toFixed(6),
      longitude: (122.11 + 0.008 * (1 - Math.cos(angle))).toFixed(6),
      list_order: index + 1,
      starter: index % SECTION ? 0 : 1,
      partner: sponsor ? { id: index, image: `/pictures/constitution/sponsor_${index}.png` } : null,
    }
  })

/** The marathons that the member has signed up for and that are under way, now or at another time. */
export function runningMarathonsOf(member: Member, seconds = Date.now() / 1000): Marathon[] {
  const paid = ordersOf(member, (one) => one.type === ORDER_TYPE.MARATHON.value && isPaid(one))
  const joined = paid.map(({ goodsInfo }) => Number(goodsInfo.id))
  return marathons.filter(
    ({ id, start_time, end_time }) =>
      joined.includes(id) && start_time <= seconds && seconds <= end_time,
  )
}

export function passedPointsOf(member: Pick<Member, 'id'>, marathon: Marathon) {
  const passed = passedPoints
    .filter((one) => one.member_id === member.id && one.marathon_id === marathon.id)
    .map(({ point_id }) => point_id)
  return courseOf(marathon)
    .filter(({ id }) => passed.includes(id))
    .map((point) => ({ ...point, pass: 1 }))
}

/** Notes the points of the course that the runner has come by. */
export function takeProgress(member: Member, marathon: Marathon, track: TrackPoint[]): void {
  const known = passedPointsOf(member, marathon).map(({ id }) => id)
  for (const { id, latitude, longitude } of courseOf(marathon)) {
    const point = { lat: Number(latitude), lng: Number(longitude) }
    const isNear = (one: TrackPoint) =>
      metresBetween(point, { lat: one.latitude, lng: one.longitude }) < REACH
    if (known.includes(id) || !track.some(isNear)) continue
    passedPoints.add({ member_id: member.id, marathon_id: marathon.id, point_id: id })
  }
}
