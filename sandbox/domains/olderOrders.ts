/*
 * Lists, shows, cancels, pays, reviews and traces a member's orders. Each handler finds the order
 * among the member's own before acting, so someone else's order is answered as not found. Payment
 * splits in `continuePayment`: coins and the fund are taken and settled here, and other ways go on
 * to `payOrder`. A review closes its order by moving it from `review` to `finished`.
 */
import { answers, refuse, succeed } from '../answers.ts'
import type { Call } from '../call.ts'
import { spendCoins } from '../records/members/coinRecords.ts'
import type { Member } from '../records/members/members.ts'
import { cents } from '../records/money.ts'
import { afterSales } from '../records/orders/afterSales.ts'
import { COINS } from '../records/orders/deductions.ts'
import { payOrderFromFund } from '../records/organisations/fundRecords.ts'
import { evaluationOf, goodsEvaluations } from '../records/orders/goodsEvaluations.ts'
import { olderDetail, olderOrdersOf, olderRow } from '../records/orders/olderRecords.ts'
import {
  cancelOrder,
  checkPayable,
  everyOrderOf,
  type Order,
  OrderStatus,
  ownOrder,
  payOrder,
  PayType,
  settle,
} from '../records/orders/orders.ts'
import { parcelRecord, parcels } from '../records/orders/parcels.ts'
import { moment } from '../records/seeded.ts'

/**
 * `CANCEL` and `SUBMIT` share the value 1 but belong to different routes, so neither can replace
 * the other in meaning.
 */
const CANCEL = 1
const SUBMIT = 1
const COIN = 3
const FUND = 4
const MOST_PICTURES = 9

function named(call: Call): Order {
  const id = call.number('id', '请选择订单')
  return olderOrdersOf(call.member).find((order) => order.id === id) ?? refuse('没有找到该订单')
}

/** What each tab shows; the first one shows all. */
const TABS: (number[] | undefined)[] = [
  undefined,
  [OrderStatus.unpaid],
  [OrderStatus.paid],
  [OrderStatus.ready],
  [OrderStatus.review],
  [OrderStatus.finished],
  [OrderStatus.cancelled, OrderStatus.revoked],
]

function list(call: Call) {
  // `statusnum` is an index into `TABS`: 6 shows cancelled and revoked orders. A number past the
  // end finds undefined, just as tab 0 does, and shows all.
  const statuses = TABS[call.number('statusnum')]
  const rows = olderOrdersOf(call.member).map(olderRow)
  // Compares the status of the finished row, so `olderRow` must keep the values of `OrderStatus`.
  return call.rows(rows.filter(({ status }) => !statuses || statuses.includes(status)))
}

/** Coins and the fund pay at once. */
function payFromAccount(order: Order, way: number, member: Member) {
  // Must come before any coins or money are taken; its result is unused, so it has to stop the
  // call by itself.
  checkPayable(order)
  // If one coin were worth 0.01, a price of 12.5 would cost 1250 coins.
  const coins = Math.round(order.price / COINS.rate)
  if (way === COIN) {
    if (member.coin < coins) refuse('翎币余额不足')
    spendCoins(member, coins, order)
    // Adds to what the order has used already: 100 earlier and 300 now make 400.
    order.coinNum = (order.coinNum ?? 0) + coins
  } else {
    if (member.fund < order.price) refuse('运动基金余额不足')
    // Negative because the money leaves the fund.
    payOrderFromFund(member, -order.price, order)
    Object.assign(order, { useFund: 1, fundPrice: cents((order.fundPrice ?? 0) + order.price) })
  }
  // Reached after the balance was enough and charged, so a refusal above leaves the order
  // unsettled.
  settle(order, way === COIN ? PayType.coin : PayType.fund)
  return { status: 1, orderid: order.id }
}

function continuePayment(call: Call) {
  const { member } = call
  const no = call.text('orderid', '请选择订单')
  // The call's `orderid` holds the order's `no`, whereas the `orderid` that `payFromAccount`
  // answers is its `id`.
  const order = everyOrderOf(member, (one) => one.no === no)[0] ?? refuse('没有找到该订单')
  const way = call.text('pay_way', '请选择支付方式')
  // A way that is not numeric becomes NaN, matches neither account, and reaches `payOrder` as the
  // original text.
  const isAccount = [COIN, FUND].includes(Number(way))
  return isAccount ? payFromAccount(order, Number(way), member) : payOrder(order, way)
}

function evaluate(call: Call) {
  if (call.number('optype') !== SUBMIT) refuse('不支持该操作')
  const { member } = call
  const order = ownOrder(member, call.text('order_id', '请选择订单'))
  // Checked before the status, because a reviewed order is already `finished` and would otherwise
  // get the less exact message below.
  if (evaluationOf(order.id)) refuse('您已评价过该订单')
  if (order.status !== OrderStatus.review) refuse('该订单现在不能评价')
  const score = call.number('score', '请输入评分')
  // Whole scores alone pass; 4.5 is refused.
  if (![1, 2, 3, 4, 5].includes(score)) refuse('请输入评分')
  goodsEvaluations.add({
    goods_id: Number(order.goodsInfo.id),
    order_id: order.id,
    member_id: member.id,
    content: call.text('content', '请输入评价内容'),
    imgs: call.list<string>('imgs').slice(0, MOST_PICTURES),
    video_path: call.text('video_path'),
    videopic: call.text('videopic'),
    score,
    is_anonymous: Number(call.flag('is_anonymous')),
    create_time: moment(),
  })
  // Set last: a missing text refuses while the review is still being built, leaving the order open
  // for another try.
  order.status = OrderStatus.finished
  return succeed('评价成功')
}

/** The parcel of an order, or the one that goes back. */
function traceParcel(call: Call) {
  const id = call.number('id', '请选择物流单')
  // The number may be the order's own parcel or one from its after-sale record. Searching the
  // member's orders keeps other people's parcels out, even when the id exists.
  const order = everyOrderOf(call.member).find(
    (one) =>
      one.parcel_id === id ||
      afterSales.find(({ order_id, parcel_id }) => parcel_id === id && order_id === one.id),
  )
  const parcel = parcels.get(id)
  if (!order || !parcel) return refuse('没有找到该物流单')
  const { image, no: payid, goodsInfo } = order
  return { ...parcelRecord(parcel), orderinfo: { mainpic: image, name: goodsInfo.name, payid } }
}

/** The older order service. */
export default answers({
  main: {
    '/mall/order/new_checkorder': list,
    '/mall/order/new_orderdetail': (call) => olderDetail(named(call), call),
    '/mall/order/new_oporder': (call) => {
      if (call.number('optype') !== CANCEL) refuse('不支持该操作')
      cancelOrder(named(call))
      return succeed('订单已取消')
    },
    '/mall/order/ContinuePay': continuePayment,
    '/mall/evaluate/new_orderevaluate': evaluate,
    '/mall/express/CheckExpressLogistics': traceParcel,
  },
})
