/*
 * Builds the checkout address for a seat in a group-buy team. The kind of good chooses the path: a
 * course is first read from the back end, so its address comes as a promise, while a card or a
 * ticket gives a plain string. Both paths take price, icon and title from one helper.
 */
import { recordOf } from '@/common/answers'
import { ORDER_TYPE } from '@/common/enums'
import { type GroupBuyTeamRecord, roleOf } from '@/domains/marketing/groupTeam'
import { GoodType, type GroupBuyRecord } from '@/domains/marketing/offer'
import type { OfferingVenue } from '@/domains/marketing/VenueBox.vue'
import { checkoutAddress } from '@/domains/paying/checkout'
import { VenueService } from '@/service'

interface Seat {
  team: GroupBuyTeamRecord
  activity: GroupBuyRecord
  venue_id: string
  venue?: OfferingVenue
}

/** The checkout for a seat in a team, at the price of the team's size. */
export function seatCheckout(seat: Seat): Promise<string> | string | undefined {
  const { good_type } = seat.activity
  if (good_type === GoodType.course) return courseSeat(seat)
  // Any other kind falls through to undefined, which a caller must be ready for.
  if (good_type === GoodType.card || good_type === GoodType.ticket) return goodsSeat(seat)
}

function goodsOf({ team, activity, venue }: Seat) {
  const { original_price } = activity
  // Without a price for the team's size the original one is asked; `??` lets a price of 0 stand.
  const price = roleOf(activity, team)?.price ?? original_price
  return { price, original_price, icon: venue?.thumbnail, title: venue?.name }
}

async function courseSeat(seat: Seat): Promise<string> {
  const { team, activity, venue_id, venue } = seat
  const { good_id } = activity
  const course = recordOf<{ thumbnail: string }>(await VenueService.CourseClassDetail(good_id))
  // The order of the spreads counts: price, icon and title from `goodsOf` replace the course's
  // own, even when the venue is absent and they are undefined.
  const goods = {
    ...course,
    ...goodsOf(seat),
    course_id: good_id,
    club_id: 0,
    image: course?.thumbnail,
    description: '',
    payWay: { 1: true, 2: true, 3: false, 4: true, 5: false },
  }
  return checkoutAddress(goods, {
    type: ORDER_TYPE.VENUE_GRADE.value,
    club_id: 0,
    grade_id: good_id,
    venue_id,
    venue_name: venue?.name,
    team_id: team.id,
  })
}

function goodsSeat(seat: Seat): string {
  const { team, activity, venue_id, venue } = seat
  const { good_id: id, thumbnail: image, goods } = activity
  const { groupbuy_id, groupbuy_rule_id } = team
  return checkoutAddress(
    { ...goodsOf(seat), image, name: goods?.name },
    {
      type: ORDER_TYPE.GROUPBUY.value,
      id,
      ticket_id: id,
      venue_name: venue?.name,
      team_id: team.id,
      venue_id,
      groupbuy_id,
      groupbuy_rule_id,
    },
  )
}
