import { ORDER_TYPE } from '../../../src/common/enums.ts'
import type { GroupBuyTeamRecord } from '../../../src/domains/marketing/groupTeam.ts'
import { refuse } from '../../answers.ts'
import type { Values } from '../../call.ts'
import { Collection, type Kept } from '../collection.ts'
import { type Member, members } from '../members/members.ts'
import {
  everyOrderOf,
  isPaid,
  liveOrders,
  type Order,
  orders,
  OrderStatus,
} from '../orders/orders.ts'
import { type Goods, handOver } from './goods.ts'
import { type GroupBuy, groupBuyOf, groupOrders, type GroupRole } from './groupBuys.ts'
import { checkPromotion, now } from './promotions.ts'

const TeamStatus = { ended: 0, open: 1, success: 2 } as const

const STATE_TEXTS: Record<number, string> = { 0: '拼团已结束', 2: '拼团已成功' }

/** Members who buy together. Those who joined in the sandbox are known by their orders. */
interface GroupTeam extends Kept<GroupBuyTeamRecord, 'status' | 'limit_count' | 'teams'> {
  leader_id: number
  /** Who had paid before the sandbox kept orders. */
  earlier: number[]
  is_complete: boolean
}

const DAY = 86_400

const groupTeams = new Collection<GroupTeam>(() => {
  const team = (groupbuy_id: number, groupbuy_rule_id: number, earlier: number[]) => ({
    groupbuy_id,
    groupbuy_rule_id,
    leader_id: earlier[0]!,
    earlier,
    is_complete: false,
    expire_time: now() + DAY / 2,
  })
  return [
    team(1, 2, [3, 5]),
    team(2, 3, [7, 9]),
    { ...team(1, 1, [4, 6]), is_complete: true },
    { ...team(2, 3, [8]), expire_time: now() - DAY },
    team(4, 5, [10]),
  ]
})

export const teamOf = (id: number): GroupTeam => groupTeams.get(id) ?? refuse('没有找到该团')

const roleOf = ({ groupbuy_id, groupbuy_rule_id }: GroupTeam): GroupRole =>
  groupBuyOf(groupbuy_id).roles.find(({ id }) => id === groupbuy_rule_id)!

const teamIn = ({ goodsInfo }: Pick<Order, 'goodsInfo'>) =>
  groupTeams.get(Number(goodsInfo.team_id))

const isSeatIn = (team: GroupTeam) => (order: Order) => order.goodsInfo.team_id === team.id

/** A team whose leader has gone ends with him. */
function hasLeader(team: GroupTeam): boolean {
  const { leader_id, earlier } = team
  const isHis = (order: Order) => isSeatIn(team)(order) && order.member_id === leader_id
  return (
    earlier.includes(leader_id) ||
    orders.filter(isHis).some(({ status }) => status !== OrderStatus.cancelled)
  )
}

function teamStatus(team: GroupTeam): number {
  if (team.is_complete) return TeamStatus.success
  return now() < team.expire_time && hasLeader(team) ? TeamStatus.open : TeamStatus.ended
}

/** As the app numbers it: unpaid, paid, refund asked for, cancelled, refunded. */
function seatStatus({ status, payTime, goodsInfo }: Order): number {
  if (status === OrderStatus.cancelled) return payTime ? -3 : -1
  if (goodsInfo.refund_asked) return -2
  return Number(status !== OrderStatus.unpaid)
}

/** The team with its seats; an ended one still shows who has left it. */
export function teamRecord(team: GroupTeam, viewer?: Member) {
  const { earlier, leader_id, is_complete: _complete, ...record } = team
  const seat = (member_id: number, status: number) => ({
    is_me: Number(member_id === viewer?.id),
    role: Number(member_id === leader_id),
    status,
    user_avatar: members.get(member_id)!.avatar,
  })
  const live = liveOrders(isSeatIn(team))
  const status = teamStatus(team)
  const taken = status === TeamStatus.ended ? orders.filter(isSeatIn(team)) : live
  return {
    ...record,
    status,
    limit_count: roleOf(team).number,
    teams: [
      ...earlier.map((id) => seat(id, 1)),
      ...taken.map((order) => seat(order.member_id, Math.max(-2, seatStatus(order)))),
    ],
  }
}

const REFUND_ASKED = '你的拼团订单退款正在审核中，暂时无法发起新的拼团'
const UNPAID = '你有一个未完成的拼团订单，请先完成或取消此订单'

function checkBuyer(offer: GroupBuy, member: Member) {
  const live = groupOrders(offer)
  const own = live.find(({ member_id }) => member_id === member.id)
  if (own) {
    if (own.goodsInfo.refund_asked) refuse(REFUND_ASKED)
    refuse(isPaid(own) ? '您已参加过此拼团' : UNPAID)
  }
  checkPromotion(offer, live, member)
}

/** What an order of a seat costs, and what it keeps of the team. */
const seatIn = (team: GroupTeam): { price: number; goodsInfo: Values } => ({
  price: roleOf(team).price,
  goodsInfo: {
    team_id: team.id,
    groupbuy_id: team.groupbuy_id,
    groupbuy_rule_id: team.groupbuy_rule_id,
  },
})

export function openTeam(groupbuy_id: number, rule: number, member: Member) {
  const offer = groupBuyOf(groupbuy_id)
  const role = offer.roles.find(({ id }) => id === rule) ?? refuse('请选择拼团人数')
  checkBuyer(offer, member)
  const team = groupTeams.add({
    groupbuy_id,
    groupbuy_rule_id: role.id,
    leader_id: member.id,
    earlier: [],
    is_complete: false,
    expire_time: Math.min(now() + DAY, offer.end_time),
  })
  return seatIn(team)
}

/** Takes a free seat; where the goods are named, they must be what the team buys. */
export function joinTeam(id: number, member: Member, goods?: Goods) {
  const team = teamOf(id)
  const offer = groupBuyOf(team.groupbuy_id)
  const isMeant = !goods || (offer.good_type === goods.good_type && offer.good_id === goods.good_id)
  if (!isMeant) refuse('该团购买的不是此商品')
  const status = teamStatus(team)
  if (status !== TeamStatus.open) refuse(STATE_TEXTS[status]!)
  if (team.earlier.includes(member.id)) refuse('您已参加过此拼团')
  checkBuyer(offer, member)
  const { teams, limit_count } = teamRecord(team)
  if (!teams.some(({ role, status: seat }) => role && seat === 1)) refuse('团长还未支付，请稍候')
  if (teams.length >= limit_count) refuse('团员已满')
  return seatIn(team)
}

/** The last payment completes the team, and everybody gets what they bought. */
export function seatPaid(order: Order) {
  const team = teamIn(order)
  if (!team) return
  const { teams, limit_count } = teamRecord(team)
  if (teams.filter(({ status }) => status === 1).length < limit_count) return
  team.is_complete = true
  const offer = groupBuyOf(team.groupbuy_id)
  for (const seat of liveOrders(isSeatIn(team))) {
    // Who joined a team for a course has ordered the course itself.
    if (seat.type !== ORDER_TYPE.VENUE_GRADE.value) handOver(offer, seat)
  }
}

export function checkSeatPayable(order: Order) {
  const team = teamIn(order)
  if (team && teamStatus(team) !== TeamStatus.open) refuse(STATE_TEXTS[teamStatus(team)]!)
}

export function isSeatLost(order: Order): boolean {
  const team = teamIn(order)
  return team !== undefined && teamStatus(team) === TeamStatus.ended
}

/** The member's orders of group buys, as the marketing pages read them. */
export const groupOrderRows = (member: Member) =>
  everyOrderOf(member, ({ goodsInfo }) => goodsInfo.groupbuy_id).map((order) => ({
    order_id: order.id,
    groupbuy_id: Number(order.goodsInfo.groupbuy_id),
    groupbuy_rule_id: Number(order.goodsInfo.groupbuy_rule_id),
    team_id: Number(order.goodsInfo.team_id),
    venue_id: Number(order.goodsInfo.venue_id),
    status: seatStatus(order),
  }))

/** Asks for the money back while the team is still open, or thinks better of it. */
export function askRefund(order: Order, isWanted: boolean) {
  const team = teamIn(order)
  if (!team || teamStatus(team) !== TeamStatus.open || !isPaid(order)) refuse('该订单不能申请退款')
  if (Boolean(order.goodsInfo.refund_asked) === isWanted)
    refuse(isWanted ? '退款正在审核中' : '该订单没有申请退款')
  order.goodsInfo.refund_asked = isWanted
  if (!isWanted) seatPaid(order)
}
