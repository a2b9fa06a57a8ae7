/*
 * Shows what a venue sells and gives away, and hands out coupons and giveaways. The lists filter
 * shared collections by venue through atVenue, then add what depends on the visitor, such as stock
 * details or whether a coach is followed. Claiming a coupon and receiving a gift pass the member
 * on to the records, which do the work.
 */
import { answers, refuse, succeed } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { flashSaleRecord, flashSales } from '../../records/marketing/flashSales.ts'
import { lotteries } from '../../records/marketing/lotteries.ts'
import { drawPrize } from '../../records/marketing/lotteryDraws.ts'
import { isFollowing } from '../../records/members/follows.ts'
import { lessonsTaught } from '../../records/instructors/coaches.ts'
import { coachScore } from '../../records/instructors/coachEvaluations.ts'
import { venueCard, venueCards } from '../../records/venues/venueCards.ts'
import { venueCoaches } from '../../records/venues/venueCoaches.ts'
import { claimCoupon, venueCoupons } from '../../records/venues/venueCoupons.ts'
import { venueOf } from '../../records/venues/venues.ts'
import {
  receiveWelfare,
  welfareGood,
  welfareGoods,
  welfareRecord,
} from '../../records/venues/venueWelfare.ts'

/**
 * Older paths send the venue under another name, hence the second parameter.
 */
const venueIn = (call: Call, name = 'venue_id') => venueOf(call.text(name, '请选择场馆')).id

/**
 * Takes the venue first, so the result can go straight to filter on any rows with a venue_id.
 */
const atVenue =
  (venue: number) =>
  ({ venue_id }: { venue_id: number }) =>
    venue_id === venue

function cardsOnSale(call: Call) {
  const type = call.number('cradtype', '请选择会员卡类型')
  return venueCards.filter(atVenue(venueIn(call, 'venueid'))).filter((card) => card.type === type)
}

function rechargeCard(call: Call) {
  const card = venueCard(call.text('id', '请选择会员卡'))
  // The card must belong to the venue in the call; otherwise it is refused as no longer on sale.
  return card.venue_id === venueIn(call) ? card : refuse('该会员卡已下架')
}

/** A venue's giveaways are one lottery, numbered as the venue. */
function welfare(call: Call) {
  const id = venueIn(call)
  const goods = welfareGoods.filter(atVenue(id))
  return { id, goods_list: goods.map((one) => welfareRecord(one, call.visitor)) }
}

/** Hands out a giveaway of a venue, or the gift that a member has picked in a lottery. */
function receive(call: Call) {
  // The lottery_id has two meanings. It is first looked up as a real lottery, and only if none is
  // found does it stand for a venue. The two sets of numbers must therefore not overlap, or the
  // lottery would win.
  const lottery = lotteries.get(call.number('lottery_id'))
  if (lottery) return { lottery_good_id: drawPrize(call, lottery).id }
  const goods = welfareGood(call.text('lottery_good_id', '请选择福利'))
  // Here lottery_id is the venue's number, as the welfare answer gives it, and has to match the
  // venue of the giveaway.
  if (goods.venue_id !== call.number('lottery_id')) refuse('该福利已下架')
  receiveWelfare(goods, call.member)
  return succeed('领取成功')
}

function coaches(call: Call) {
  // Coaches who have left are dropped before any score or lesson count is worked out.
  const found = venueCoaches
    .filter(atVenue(venueIn(call, 'venueid')))
    .filter(({ has_left }) => !has_left)
  // The description leaves under the name profiles only, while name and label are sent under both
  // their old and new names.
  return call.dataPage(
    found.map(({ description, ...coach }) => ({
      ...coach,
      username: coach.name,
      labels: coach.label,
      score: coachScore(coach),
      count_teach: lessonsTaught(coach),
      profiles: description,
      is_fav: Number(isFollowing(call.visitor, coach.member_id)),
    })),
  )
}

/** What a venue sells and gives away on its page. */
export default answers({
  main: {
    '/venue/venue_detail/card': cardsOnSale,
    '/home/Venue/getRechargeCard': rechargeCard,
    '/venue/venue_coach/VenueCoachList': coaches,
    '/business/flash_sale/hotLists': (call) =>
      flashSales.filter(atVenue(venueIn(call))).map(flashSaleRecord),

    '/user/coupon/venueLists': (call) => venueCoupons.filter(atVenue(venueIn(call))),
    '/user/coupon/receive': (call) => claimCoupon(call.member, call.text('code', '请选择优惠券')),

    '/v1/venue/lottery/details': welfare,
    '/v1/venue/lottery/realTimeStock': (call) => {
      const goods = welfareGood(call.text('goods_id', '请选择福利'))
      // The record is built anew at each call, so the stock is the current one.
      const { stock, member_count } = welfareRecord(goods, call.visitor)
      return { stock, member_count }
    },
    '/home/lottery/toReceive': receive,
  },
})
