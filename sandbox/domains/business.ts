/*
 * Gives venue owners their login, balance, flash orders and withdrawals. Apart from login, the
 * handlers go through ownVenue, directly or by way of walletIn, so a venue_id that belongs to
 * somebody else is refused before anything is read. Withdrawals are kept per wallet, and a venue's
 * wallet is named after its id. Both the order and the withdrawal lists pass through rows for
 * filtering and paging.
 */
import { ORDER_TYPE } from '../../src/common/enums.ts'
import { answers, refuse } from '../answers.ts'
import type { Call } from '../call.ts'
import { members } from '../records/members/members.ts'
import { isPaid, orderRecord, orders } from '../records/orders/orders.ts'
import { checkSmsCode } from '../records/members/smsCodes.ts'
import { grantToken } from '../records/members/tokens.ts'
import { venueOf, venues } from '../records/venues/venues.ts'
import {
  askWithdrawal,
  cancelWithdrawal,
  CASH_LIMITS,
  frozenIn,
  PAYOUT_MODES,
  withdrawalFrom,
  withdrawalRecord,
  withdrawalsFrom,
} from '../records/members/withdrawals.ts'

/** The venue that the call names, as long as it is the member's own. */
function ownVenue(call: Call) {
  const { member } = call
  const venue = venueOf(call.text('venue_id', '场馆ID'))
  return venue.owner_id === member.id ? venue : refuse('您不是该场馆的管理员')
}

/**
 * The key under which withdrawals are stored, such as 'venue 3'. Building it checks the ownership
 * as well, so callers need no check of their own.
 */
const walletIn = (call: Call) => `venue ${ownVenue(call).id}` as const

function login(call: Call) {
  const mobile = call.text('mobile', '请输入手机号')
  const owner = members.find((member) => member.mobile === mobile)
  // With an unknown number this compares owner_id with undefined, so the result means something
  // only once owner is known to exist.
  const own = venues.filter(({ owner_id }) => owner_id === owner?.id)
  const password = call.text('password')
  if (password) {
    if (owner?.password !== password) refuse('手机号或密码错误')
  } else checkSmsCode(mobile, call.text('captcha', '请输入验证码'))
  // Comes after the credentials, so that only somebody who has passed them learns whether the
  // number manages a venue.
  if (!owner || !own.length) return refuse('该手机号没有管理的场馆')
  return { token: grantToken(owner), venues: own.map(({ id, name }) => ({ id, name })) }
}

/** Rows of a period, a status and, unless all are wanted, a page. */
function rows<Row extends { status: number }>(
  call: Call,
  found: Row[],
  time: (row: Row) => number,
) {
  const status = call.text('status')
  // Rows carry their time in seconds, while Date.parse gives milliseconds. A bound that is left
  // out does not parse and becomes NaN.
  const [from, to] = ['start_time', 'end_time'].map((name) => Date.parse(call.text(name)) / 1000)
  // The time checks are negated on purpose: a comparison with NaN is false, so a missing bound
  // lets rows through, where time(row) >= from would drop them. Both bounds are inclusive.
  const matching = found.filter(
    (row) => (!status || row.status === Number(status)) && !(time(row) < from) && !(time(row) > to),
  )
  // With is_all the total is the length of the filtered list, not of everything found.
  return call.flag('is_all')
    ? { list: matching, total: matching.length }
    : call.listPage(matching, 15)
}

export default answers({
  main: {
    '/venue/account/login': login,
    '/venue/venue/balance': (call) => ({
      balance: ownVenue(call).balance,
      freeze_amount: frozenIn(walletIn(call)),
    }),
    '/venue/order/flash/lists': (call) => {
      const { id } = ownVenue(call)
      // Filters the raw orders first, as type, goodsInfo and payment are checked on them before
      // orderRecord shapes the answer.
      const paid = orders
        .filter(
          (order) =>
            order.type === ORDER_TYPE.VENUE_FLASH.value &&
            order.goodsInfo.venue_id === id &&
            isPaid(order),
        )
        .toReversed()
      return rows(call, paid.map(orderRecord), ({ time }) => time)
    },

    '/venue/cash/lists': (call) =>
      rows(
        call,
        withdrawalsFrom(walletIn(call)).map(withdrawalRecord),
        ({ create_time }) => create_time,
      ),
    '/venue/cash/detail': (call) =>
      withdrawalRecord(withdrawalFrom(walletIn(call), call.number('id', '提现ID'))),
    '/venue/cash/lastdata': (call) => {
      // An owner without withdrawals gets undefined here, and the answer is then empty instead of
      // a record.
      const [last] = withdrawalsFrom(walletIn(call))
      return last && withdrawalRecord(last)
    },
    '/venue/cash/add': (call) => ({
      id: askWithdrawal(call, walletIn(call), ownVenue(call).balance).id,
    }),
    '/venue/cash/cancel': (call) =>
      cancelWithdrawal(withdrawalFrom(walletIn(call), call.number('id', '提现ID'))),
    '/venue/cash/getWay': (call) => ownVenue(call) && PAYOUT_MODES,
    '/venue/cash/getRate': (call) => ownVenue(call) && { rate: CASH_LIMITS.cash_rate },
  },
})
