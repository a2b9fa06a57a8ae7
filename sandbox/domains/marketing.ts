/*
 * Answers the pages of three kinds of offers: flash sales, rebates and group buys. Each kind has
 * lists by venue, a detail page and its buyers, while the member's side covers orders, races and
 * teams. Offers and teams come from the marketing records, and buying goes through the common
 * `submitOrder`, given the order type. The module groupOrders.ts is imported for the effect of
 * loading it alone, so that import must stay although no name is taken from it.
 */
import { ORDER_TYPE } from '../../src/common/enums.ts'
import { answers, LOGIN_NEEDED, refuse, succeed } from '../answers.ts'
import type { Call } from '../call.ts'
import {
  flashSaleBuyers,
  flashSaleOf,
  flashSaleRecord,
  flashSales,
  raceOf,
} from '../records/marketing/flashSales.ts'
import {
  groupBuyers,
  groupBuyOf,
  groupBuyRecord,
  groupBuys,
} from '../records/marketing/groupBuys.ts'
import '../records/marketing/groupOrders.ts'
import { askRefund, groupOrderRows, teamOf, teamRecord } from '../records/marketing/groupTeams.ts'
import {
  rebateBuyers,
  rebateOf,
  rebateRanking,
  rebateRecord,
  rebates,
} from '../records/marketing/rebates.ts'
import { isPaid, type Order, ordersOf, ownOrder, submitOrder } from '../records/orders/orders.ts'
import { group } from './venues/venueOrders.ts'

/** The whole list as it is, or a page of it. */
const listed = <Row>(call: Call, rows: Row[]) => (call.flag('is_all') ? rows : call.listPage(rows))

/**
 * Asks only for a `filter` method, so the collections of all three kinds of offers fit without
 * sharing a class.
 */
const atVenue = <Row extends { venue_id: number }>(
  call: Call,
  offers: { filter(test: (row: Row) => boolean): Row[] },
) => {
  const venue = call.number('venue_id', '请选择场馆')
  return offers.filter(({ venue_id }) => venue_id === venue)
}

/**
 * For the detail pages, which send the offer's number as `id`; the lists of buyers use a name of
 * their own for each kind.
 */
const idIn = (call: Call) => call.number('id', '请选择活动')

/** The member's orders of a kind, with the offer they are for. */
const orderRows = (call: Call, { value }: { value: number }, offer: string) =>
  ordersOf(call.member, ({ type }) => type === value).map(({ id, goodsInfo, status }: Order) => ({
    order_id: id,
    [offer]: goodsInfo.id,
    venue_id: goodsInfo.venue_id,
    status,
  }))

/** 3: there is no race. While one is undecided, the code says neither of its ends. */
const RACE_CODES = { none: 3, won: 1, lost: 0, pending: 2 }

/**
 * Reads the visitor and refuses with `LOGIN_NEEDED` here, instead of relying on `call.member`.
 */
function checkRace(call: Call) {
  const { outcome, order_id } = raceOf(
    call.visitor ?? refuse('请先登录', LOGIN_NEEDED),
    flashSaleOf(call.number('flash_sale_id', '请选择秒杀活动')),
  )
  // The outcome travels in the answer's code and the order in its data. A pending race gives 2
  // with the order's number; without a race it is 3, and null if there is no order.
  return succeed('', order_id ?? null, RACE_CODES[outcome ?? 'none'])
}

function groupRows(call: Call) {
  // The status is read as text because 0 is a real status: '0' still filters, while an empty text
  // lets every status through. A venue of 0 means no venue filter.
  const [venue, status] = [call.number('venue_id'), call.text('status')]
  const rows = groupOrderRows(call.member).filter(
    (row) => (!venue || row.venue_id === venue) && (!status || row.status === Number(status)),
  )
  return listed(call, rows)
}

/**
 * `order_id` wins over `id`, and the order must belong to the calling member.
 */
const namedOrder = (call: Call) =>
  ownOrder(call.member, call.text('order_id') || call.text('id', '请选择订单'))

/**
 * Takes the order type now and the request later, so opening and joining a team can use the same
 * handler; the submitted values decide which of the two happens. The answer is the bare order
 * number.
 */
const submit =
  ({ value }: { value: number }) =>
  (call: Call) =>
    submitOrder(call, value).id

/**
 * The spread groups add the common order routes of each type. Routes written after a spread win
 * over one of the same path from it, so their order matters. Asking for a refund and taking that
 * back are the same call with true or false.
 */
export default answers({
  main: {
    '/business/flash_sale/lists': (call) =>
      listed(call, atVenue(call, flashSales).map(flashSaleRecord)),
    '/business/flash_sale/detail': (call) => flashSaleRecord(flashSaleOf(idIn(call))),
    '/business/flash_sale/joinLists': (call) =>
      listed(call, flashSaleBuyers(flashSaleOf(call.number('flash_sale_id', '请选择活动')))),
    ...group('/user/order_flash_sale', ORDER_TYPE.FLASH_SALE),
    '/user/order_flash_sale/checkOrder': checkRace,
    '/user/order_flash_sale/lists': (call) =>
      listed(call, orderRows(call, ORDER_TYPE.FLASH_SALE, 'flash_sale_id')),

    '/business/rebate/lists': (call) => listed(call, atVenue(call, rebates).map(rebateRecord)),
    '/business/rebate/detail': (call) => rebateRecord(rebateOf(idIn(call))),
    '/business/rebate/joinLists': (call) =>
      listed(call, rebateBuyers(rebateOf(call.number('rebate_id', '请选择活动')))),
    '/business/rebate/rankList': (call) =>
      listed(call, rebateRanking(rebateOf(call.number('rebate_id', '请选择活动')))),
    ...group('/user/order_rebate', ORDER_TYPE.REBATE),
    '/user/order_rebate/lists': (call) =>
      listed(call, orderRows(call, ORDER_TYPE.REBATE, 'rebate_id')),

    '/business/groupbuy/lists': (call) =>
      listed(call, atVenue(call, groupBuys).map(groupBuyRecord)),
    '/business/groupbuy/hotLists': (call) =>
      listed(call, atVenue(call, groupBuys).map(groupBuyRecord)),
    '/business/groupbuy/detail': (call) => groupBuyRecord(groupBuyOf(idIn(call))),
    '/business/groupbuy/joinLists': (call) =>
      listed(call, groupBuyers(groupBuyOf(call.number('groupbuy_id', '请选择活动')))),
    ...group('/user/order_groupbuy', ORDER_TYPE.GROUPBUY),
    '/user/order_groupbuy/open': submit(ORDER_TYPE.GROUPBUY),
    '/user/order_groupbuy/join': submit(ORDER_TYPE.GROUPBUY),
    '/user/order_groupbuy/checkPaid': (call) => Number(isPaid(namedOrder(call))),
    '/user/order_groupbuy/getTeamInfo': (call) =>
      teamRecord(teamOf(call.number('id', '请选择拼团')), call.visitor),
    '/user/order_groupbuy/lists': groupRows,
    '/user/order_groupbuy/refund': (call) => askRefund(namedOrder(call), true),
    '/user/order_groupbuy/cancelRefund': (call) => askRefund(namedOrder(call), false),
  },
})
