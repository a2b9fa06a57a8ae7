/*
 * Shows what a member holds: cards, coupons, entry prizes and the super membership, and lets them
 * redeem a gift code. The lists share a pattern: take the member's own records, narrow them by the
 * requested status and venue, and reshape them into rows. States that depend on time are worked
 * out at each request, so a card or coupon can move to another list without being written to.
 */
import { DAY } from '../../../src/values/elapsed.ts'
import { readSeconds } from '../../../src/values/dates.ts'
import { answers, refuse, succeed } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { redeem, redeemedBy } from '../../records/members/giftCodes.ts'
import type { Member } from '../../records/members/members.ts'
import {
  currentMembership,
  membershipGoods,
  membershipsOf,
} from '../../records/members/superMembership.ts'
import { type Coupon, couponRecord, coupons } from '../../records/orders/coupons.ts'
import {
  CardStatus,
  cardsOf,
  type HeldCard,
  heldCardRecord,
} from '../../records/orders/heldCards.ts'
import { entryPrizesOf, PrizeStatus } from '../../records/venues/entryPrizes.ts'
import { venueOf, venues } from '../../records/venues/venues.ts'

const CODE_LENGTH = 18

function cardRow(card: HeldCard) {
  const { id, name, thumbnail, address } = venueOf(card.venue_id)
  // Seconds are turned into milliseconds for the comparison, then into days, with fractions kept.
  const left = (readSeconds(card.expiration) * 1000 - Date.now()) / DAY
  const { status, balance, times } = heldCardRecord(card)
  return {
    id: card.id,
    card_type: card.type,
    status,
    card: { name: card.name },
    expire_time: card.expiration,
    from_venue: { name },
    balance,
    times,
    day: Math.max(0, Math.ceil(left || 0)),
    support_venue: [{ id, name, thumbnail, address }],
  }
}

function cards(call: Call) {
  const { member } = call
  const status = call.number('status')
  const rows = cardsOf(member, call.number('venue_id')).map(cardRow)
  // Looked up only for the list of valid cards; for any other status this is false, and
  // `super_card` is then false as well.
  const membership = status === CardStatus.valid && currentMembership(member.id)
  return {
    ...call.listPage(rows.filter((row) => row.status === status)),
    super_card: membership && {
      id: membership.id,
      end_time: membership.endtime,
      type: membership.source,
    },
  }
}

const CouponState = { usable: 1, used: 2, expired: 3 } as const
/** The history marks its coupons as entry tickets do. */
const marks: Record<number, number> = {
  1: PrizeStatus.usable,
  2: PrizeStatus.used,
  3: PrizeStatus.expired,
}

/**
 * Use is tested before expiry, so a coupon spent in time stays used after its date. `expire_time`
 * is in seconds, hence the factor of 1000.
 */
function couponState({ order_id, expire_time }: Coupon): number {
  if (order_id) return CouponState.used
  return expire_time * 1000 < Date.now() ? CouponState.expired : CouponState.usable
}

function couponRow(coupon: Coupon) {
  // A coupon without a venue is good at all of them, so its row lists every venue while `venue` is
  // null.
  const places = coupon.venue_id ? [venueOf(coupon.venue_id)] : venues.all
  // Read only when the coupon names a venue; the list then has exactly one entry, which is what
  // the `!` below relies on.
  const [first] = places
  return {
    ...couponRecord(coupon),
    name: coupon.coupon_name,
    type: coupon.coupon_type,
    time_type: 2,
    use_end_time: coupon.expire_time,
    status: marks[couponState(coupon)],
    venue_lists: places.map(({ id, name }) => ({ venue_id: id, venue_name: name, venue_type: 1 })),
    venue: coupon.venue_id ? { venue_id: first!.id, venue_name: first!.name } : null,
  }
}

function couponPage(call: Call) {
  const { member } = call
  const [state, venue] = [call.number('status'), call.number('venue_id')]
  // A state or venue of 0 does not filter. Asking for venue 2 returns the coupons of venue 2 and
  // those good everywhere, but not those of venue 3.
  const own = coupons.filter(
    (coupon) =>
      coupon.member_id === member.id &&
      (!state || couponState(coupon) === state) &&
      (!venue || !coupon.venue_id || coupon.venue_id === venue),
  )
  return call.listPage(own.map(couponRow))
}

function prizePage(call: Call) {
  const [status, venue] = [call.number('status'), call.number('venue_id')]
  // The three conditions combine. `expire` drops the usable prizes, leaving a history, so together
  // with a status of usable it yields an empty page.
  const rows = entryPrizesOf(call.member).filter(
    (prize) =>
      (!status || prize.status === status) &&
      (!venue || prize.venue.venue_id === venue) &&
      (!call.flag('expire') || prize.status !== PrizeStatus.usable),
  )
  return call.dataPage(rows)
}

const privilege = (title: string, description: string, icon: string) => ({
  title,
  description,
  pic: `/pictures/badge/${icon}.png`,
})

const gymPrivileges = [
  privilege('健身季卡', '赠自营智能健身房季卡一张', 'barbell-orange'),
  privilege('购卡优惠', '自营健身房购卡立享九折', 'ticket-gold'),
  privilege('免费体测', '每季度一次智能体测', 'heartbeat-rose'),
]

const platformPrivileges = [
  privilege('购物优惠', '自营商城会员专享价', 'shopping-bag-blue'),
  privilege('双倍翎币', '签到翎币翻倍领取', 'coins-gold'),
  privilege('专属标识', '动态与主页的超级会员标识', 'crown-purple'),
  privilege('生日礼包', '生日当月赠优惠券一张', 'gift-rose'),
]

/**
 * A membership counts as overdue only a full day after its `endtime`, so one whose end has just
 * passed is not marked yet. One without an order number is labelled as redeemed from a gift card.
 */
const membershipRows = ({ id }: Member) =>
  membershipsOf(id).map(({ order_id, createtime, endtime }) => ({
    orderid: order_id,
    orderinfo: { payid: order_id ? String(order_id) : '礼品卡兑换' },
    createtime,
    endtime,
    overdue: Number(Date.parse(endtime) + DAY < Date.now()),
  }))

export default answers({
  main: {
    '/user/card/lists': cards,
    '/user/coupon/lists': couponPage,
    '/v1/venue/order_prize/lists': prizePage,

    '/user/Card/ExchangeCard': (call) => {
      const code = call.text('cardcode', '请输入18位卡包卡密')
      // The length is checked before `redeem`, so a mistyped code gets the prompt for 18
      // characters without a lookup.
      if (code.length !== CODE_LENGTH) refuse('请输入18位卡包卡密')
      redeem(call.member, code)
      return succeed('兑换成功')
    },
    '/user/Card/ExchangeCardList': (call) => redeemedBy(call.member),

    '/user/member/Memberinfo': ({ member }) => ({
      endtime: currentMembership(member.id)?.endtime ?? '',
      GymList: gymPrivileges,
      PlatformList: platformPrivileges,
      supervipgoods: membershipGoods(),
    }),
    '/user/member/MemberOpenList': (call) => call.dataPage(membershipRows(call.member)),
  },
})
