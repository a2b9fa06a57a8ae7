/*
 * Builds the orders that exist from the start, using the same offer builders as real sales, so
 * their goodsInfo has the same fields. Students, courses, camps and matches are looked up by fixed
 * ids, and an id that is gone from its collection makes the call throw.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import type { Offer } from '../orders/orders.ts'
import { camps, firstPhase } from './camps.ts'
import { clubCourses } from './courses.ts'
import { youthMatches, youthProjects } from './matches.ts'
import { campOffer, courseOffer, matchOffer } from './offers.ts'
import { students } from './students.ts'

interface SeedOrder {
  kind: { value: number }
  /** A value of `OrderStatus`. */
  status: number
  daysAgo: number
  offer: Offer & { member_id: number }
}

/** What parents have bought for their students. */
export function youthSeedOrders(): SeedOrder[] {
  // The `!` only quiets the type checker; the id has to exist.
  const student = (id: number) => students.get(id)!
  const sold = (
    kind: SeedOrder['kind'],
    buyer: number,
    offer: Offer,
    daysAgo: number,
    status = 1,
  ): SeedOrder => ({
    kind,
    status,
    daysAgo,
    offer: { ...offer, member_id: student(buyer).member_id },
  })
  // A status left out arrives in sold as undefined, so the default of 1 applies there.
  const course = (id: number, buyer: number, daysAgo: number, status?: number) =>
    sold(
      ORDER_TYPE.T_COURSE,
      buyer,
      courseOffer(clubCourses.get(id)!, student(buyer)),
      daysAgo,
      status,
    )
  const camp = camps.get(3)!
  const shooting = youthProjects.get(3)!
  // The index spreads the dates: buyers 5, 6, 7, 9 and 12 bought course 1 two, three, four, five
  // and six days ago.
  return [
    ...[5, 6, 7, 9, 12].map((buyer, index) => course(1, buyer, index + 2)),
    ...[8, 10].map((buyer, index) => course(2, buyer, index + 4)),
    course(6, 2, 3),
    course(7, 1, 15, 5),
    course(8, 1, 6),
    sold(
      ORDER_TYPE.T_MATCH,
      2,
      matchOffer(youthMatches.get(1)!, shooting, student(2), { mobile: '13800000001', team_id: 0 }),
      4,
    ),
    sold(ORDER_TYPE.T_CAMP, 1, campOffer(camp, firstPhase(camp), student(1)), 2),
  ]
}
