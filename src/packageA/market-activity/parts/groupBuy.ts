import { reactive } from 'vue'
import { recordOf } from '@/common/answers'
import { ORDER_TYPE } from '@/common/enums'
import { isLoggedIn } from '@/common/tool/navigate'
import {
  type GroupBuyOrderRecord,
  type GroupBuyTeamRecord,
  roleOf,
  TeamStatus,
} from '@/domains/marketing/groupTeam'
import type { BuyerRecord, GroupBuyRecord, GroupBuyRole } from '@/domains/marketing/offer'
import { readBuyers } from '@/domains/marketing/readBuyers'
import { isOrderPaid, ordersOfGroup, readTeam } from '@/domains/marketing/readGroup'
import { unpaidOrderAddress } from '@/domains/paying/checkout'
import { firstLoad } from '@/pageKit/firstLoad'
import { pageAddress } from '@/runtime/address'
import { latestOnly } from '@/runtime/latestOnly'
import { hideLoading, showLoading } from '@/runtime/prompts'
import { MarketActivityService, Wrapper } from '@/service'

/** The member's live order of a group buy. */
interface OwnGroupOrder {
  order: GroupBuyOrderRecord
  /** How many its team needs. */
  size?: number
  isPaid: boolean
  /** Known once the order is paid. */
  team?: GroupBuyTeamRecord
}

const CANCELLED = -1
const UNDER_REVIEW = -2
const REFUNDED = -3

/** A group buy with its buyers, and the member's own order of it; without a venue it is of its first one. */
export function groupBuy(groupbuy_id: string, venue_id: number | string) {
  /** Only the last loading tells of the member's order. */
  const reading = latestOnly()

  const group = reactive({
    venue_id,
    activity: firstLoad<GroupBuyRecord>(readActivity),
    buyerList: [] as BuyerRecord[],
    groupBuyOrder: undefined as OwnGroupOrder | undefined,

    /** How many steps the member has done. */
    get step(): number {
      const own = group.groupBuyOrder
      if (!own?.isPaid) return own ? 1 : 0
      return own.team?.status === TeamStatus.success ? 3 : 2
    },

    async initData(): Promise<void> {
      const isLatest = reading.begin()
      await group.activity.reload()
      const activity = group.activity.content
      if (!activity || !isLatest()) return
      const query = { groupbuy_id: activity.id, venue_id: group.venue_id, doNotTip: true }
      const buyers = MarketActivityService.groupBuyGetBuyerList(query)
      void readBuyers(buyers, group.buyerList).then((rows) => (group.buyerList = rows))
      const known = group.groupBuyOrder
      const own = isLoggedIn() ? await findOwnOrder(activity).catch(() => known) : undefined
      if (isLatest()) group.groupBuyOrder = own
    },

    /** Orders a new team; resolves the page to go on with, unless an earlier order stands in the way. */
    async startGroupBuy(role?: GroupBuyRole): Promise<string | undefined> {
      const { venue_id } = group
      const activity = group.activity.content!
      const [earlier] = await ordersOfGroup(activity, venue_id, [CANCELLED, REFUNDED])
      if (earlier) return explain(earlier)
      const rule = { groupbuy_id: activity.id, groupbuy_rule_id: role?.id }
      const id = await MarketActivityService.groupBuyStart({ ...rule, venue_id })
      return unpaidOrderAddress(ORDER_TYPE.GROUPBUY.value, Number(id))
    },

    async cancelOrder(): Promise<void> {
      const { order_id } = group.groupBuyOrder!.order
      showLoading('订单正在取消')
      await MarketActivityService.groupBuyOrderCancel({ order_id }).finally(hideLoading)
      void Wrapper.$toast('订单已取消')
      group.groupBuyOrder = undefined
      await group.initData()
    },

    /** Where the member's order is paid, or its team is seen. */
    orderPage({ order, isPaid }: Pick<OwnGroupOrder, 'order' | 'isPaid'>): string {
      const query = { teamId: order.team_id, venue_id: group.venue_id }
      return isPaid
        ? pageAddress('/packageA/market-activity/group_detail', query)
        : unpaidOrderAddress(ORDER_TYPE.GROUPBUY.value, order.order_id)
    },
  })

  async function readActivity(): Promise<GroupBuyRecord | undefined> {
    if (!groupbuy_id) return undefined
    const query = { id: groupbuy_id, doNotTip: true }
    const activity = recordOf<GroupBuyRecord>(await MarketActivityService.getGroupBuyDetail(query))
    group.venue_id ||= activity?.venue_ids?.[0] ?? ''
    return activity
  }

  async function findOwnOrder(activity: GroupBuyRecord): Promise<OwnGroupOrder | undefined> {
    const leftOut = [CANCELLED, UNDER_REVIEW, REFUNDED]
    const [order] = await ordersOfGroup(activity, group.venue_id, leftOut)
    if (!order) return undefined
    const size = roleOf(activity, order)?.number
    // Its own status tells, too.
    const isPaid = await isOrderPaid(order).catch(() => order.status > 0)
    if (!isPaid) return { order, size, isPaid }
    const team = await readTeam(order.team_id).catch(() => undefined)
    return { order, size, isPaid, team }
  }

  /** Says why an order is in the way of another one; a team that is paid is seen then. */
  async function explain(order: GroupBuyOrderRecord): Promise<string | undefined> {
    const isUnderReview = order.status === UNDER_REVIEW
    if (!isUnderReview && (await isOrderPaid(order))) {
      await Wrapper.$toast('您已参加过此拼团')
      return group.orderPage({ order, isPaid: true })
    }
    const text = isUnderReview
      ? '你的拼团订单退款正在审核中，暂时无法发起新的拼团'
      : '你有一个未完成的拼团订单，请先完成或取消此订单'
    void Wrapper.$toast(text, 2000)
    void group.initData()
  }

  return group
}
