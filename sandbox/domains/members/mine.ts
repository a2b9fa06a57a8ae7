/*
 * Answers a member's own pages: follows, bills, withdrawals, cards, favourite places and
 * activities, and closing the account. The follow lists share one path: `followedBy` and `fansOf`
 * read the same `follows` rows in opposite directions, and `people` turns the resulting ids into a
 * page of cards. Withdrawals are reached through an owner key from `wallet`, not through the bare
 * member id. The code relies on `refuse` not returning, so whatever follows a refusal runs just
 * for accepted input.
 */
import { answers, refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { checkClosable, closeAccount } from '../../records/members/accountClosing.ts'
import { activityOf, activityRow } from '../../records/activities.ts'
import { bills } from '../../records/members/bills.ts'
import { favourites, FavouriteType } from '../../records/favourites.ts'
import { follows, isFollowing, setFollowing } from '../../records/members/follows.ts'
import { cardsOf, heldCardRecord } from '../../records/orders/heldCards.ts'
import { type Member, memberCard, members, walletFigures } from '../../records/members/members.ts'
import { ordersOf } from '../../records/orders/orders.ts'
import { venueCollections } from '../../records/venues/venueCollections.ts'
import { venueOf, venueRecord } from '../../records/venues/venues.ts'
import {
  askWithdrawal,
  cancelWithdrawal,
  payeeOf,
  withdrawalFrom,
  withdrawalRecord,
  withdrawalsFrom,
} from '../../records/members/withdrawals.ts'

/**
 * The `type` that starts a follow; any other number ends it.
 */
const FOLLOW = 1

/** Members as the follow lists show them, found by nickname. */
function people(call: Call, ids: number[]) {
  // Each id must belong to a known member, or reading the nickname throws. An empty keyword keeps
  // everyone, since every text includes the empty one.
  const found = ids
    .map((id) => members.get(id)!)
    .filter((one) => one.user_nickname.includes(call.text('keyword')))
  return call.listPage(
    found.map((one) => {
      // Tells whether the visitor follows the listed person, so a 1 in the fans list marks a
      // mutual follow. The same flag goes out under two names.
      const flag = Number(isFollowing(call.visitor, one.id))
      return { ...memberCard(one), user_id: one.id, is_follow: flag, isfollow: flag }
    }),
  )
}

const followedBy = ({ id }: Member) =>
  follows.filter((one) => one.member_id === id).map((one) => one.followed_id)

const fansOf = ({ id }: Member) =>
  follows.filter((one) => one.followed_id === id).map((one) => one.member_id)

/**
 * A friend is a follow in both directions: a member who follows 2 and 3 but is followed back by 3
 * alone gets [3].
 */
const friendsOf = (member: Member) => followedBy(member).filter((id) => fansOf(member).includes(id))

function follow(call: Call) {
  const { member } = call
  const target = members.get(call.text('user_id', '请选择用户')) ?? refuse('没有找到该用户')
  if (target.id === member.id) refuse('不能关注自己')
  setFollowing(member, target.id, call.number('type') === FOLLOW)
}

/**
 * Member 7 owns the withdrawals under "member 7". The literal type from `as const` keeps it from
 * widening to string; the cash page in wallet.ts spells the same key itself, so both must change
 * together.
 */
const wallet = ({ id }: Member) => `member ${id}` as const

function cashList(call: Call) {
  // `create_time` is in seconds while Date.parse gives milliseconds. A date that can't be parsed
  // becomes NaN.
  const [from, to] = ['starttime', 'endtime'].map((name) => Date.parse(call.text(name)) / 1000)
  // The negated comparisons let a NaN bound drop out; `create_time >= from` would reject every row
  // instead. The added day keeps the whole end date: an end of 1,000,000 admits rows up to
  // 1,086,399.
  const rows = withdrawalsFrom(wallet(call.member)).filter(
    ({ create_time }) => !(create_time < from) && !(create_time >= to + 86_400),
  )
  return call.listPage(rows.map(withdrawalRecord))
}

/** The venues that the member goes to: those of cards and orders. */
function commonVenues(call: Call) {
  const { member } = call
  // Ids that are zero or not numeric are dropped before the lookup, and the Set keeps the first
  // place of each: 5, 0, 5, 8 gives 5, 8, with cards ahead of orders.
  const ids = [...cardsOf(member), ...ordersOf(member).map(({ goodsInfo }) => goodsInfo)]
    .map(({ venue_id }) => Number(venue_id))
    .filter(Boolean)
  return call.listPage([...new Set(ids)].map((id) => venueRecord(venueOf(id))))
}

function cards(call: Call) {
  const type = call.number('type')
  // Read as text so that status 0 can be asked for: "0" is truthy and filters, while an empty text
  // leaves all statuses in.
  const status = call.text('status')
  const rows = cardsOf(call.member, call.number('venue_id'))
    .map((card) => ({ ...heldCardRecord(card), venue_name: venueOf(card.venue_id).name }))
    .filter((card) => (!type || card.type === type) && (!status || card.status === Number(status)))
  return call.flag('is_all') ? { list: rows, total: rows.length } : call.listPage(rows)
}

export default answers({
  main: {
    '/user/Index/index': (call) => ({ id: call.member.id, ...walletFigures(call.member) }),
    '/user/Follow/bookList': (call) => {
      // Numbers sent as numerals become text, because the Set compares strictly with `mobile`.
      const phones = new Set(call.list<unknown>('phoneList', '列表不能为空').map(String))
      const known = members.filter(({ id, mobile }) => phones.has(mobile) && id !== call.member.id)
      return known.map((member) => ({ ...memberCard(member), mobile: member.mobile }))
    },
    '/user/Follow/fansList': (call) => people(call, fansOf(call.member)),
    '/user/Follow/followList': (call) => people(call, followedBy(call.member)),
    '/user/Follow/friendList': (call) => people(call, friendsOf(call.member)),
    '/user/Follow/doAction': follow,
    '/user/friend/delete': (call) =>
      setFollowing(call.member, call.number('user_id', '请选择好友'), false),

    '/user/record/lists': (call) => {
      // Without `income` both directions are listed. "1" keeps amounts above zero and any other
      // value keeps the rest, zero included: -20 with "0" compares false to false and stays.
      const income = call.text('income')
      const rows = bills.filter(
        ({ member_id, money }) =>
          member_id === call.member.id && (!income || money > 0 === (income === '1')),
      )
      return call.listPage(rows.toReversed())
    },
    '/user/cash/lists': cashList,
    '/user/cash/addCash': (call) => {
      const { member } = call
      return { cash_id: askWithdrawal(call, wallet(member), member.balance).id }
    },
    '/user/cash/cancel': (call) =>
      cancelWithdrawal(
        withdrawalFrom(wallet(call.member), call.number('cash_id', '请选择要取消的提现申请')),
      ),
    '/user/cash/getMyWithdrawData': (call) => payeeOf(wallet(call.member)),

    '/user/Index/cardList': cards,
    '/user/index/commonVenue': commonVenues,
    '/user/Favorites/placeList': (call) =>
      call.listPage(
        venueCollections
          .filter(({ member_id }) => member_id === call.member.id)
          .map(({ venue_id }) => venueRecord(venueOf(venue_id))),
      ),
    /** The city's list of suppliers is still empty. */
    '/user/Favorites/supplierList': (call) => call.member && call.listPage([]),
    '/user/Favorites/activityList': (call) => {
      // `object_id` means an activity just in rows of that type, so the type is checked before
      // `activityOf` looks it up.
      const { member } = call
      const kept = favourites.filter(
        (one) => one.member_id === member.id && one.object_type === FavouriteType.activity,
      )
      return call.listPage(kept.map((one) => activityRow(activityOf(one.object_id), member)))
    },

    '/user/public/checkCacellation': (call) => checkClosable(call.member),
    '/user/public/accountCancellation': (call) => closeAccount(call.member),
  },
})
