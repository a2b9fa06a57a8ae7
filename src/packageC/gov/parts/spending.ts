import settings from '@settings'
import { ORDER_TYPE } from '@/common/enums'
import { latestOnly } from '@/runtime/latestOnly'

/** A kind of spending by which the records are filtered; 0: all. */
export interface SpendingWay {
  id: number
  name: string
}

const { ACTIVITY, MALL, VENUE_CARD, VENUE_SITE, VENUE_TICKET } = ORDER_TYPE
const { VENUE_PERSONAL, VENUE_TEAM, VENUE_GRADE, MARATHON, TRENDY_PLAY, CLUB_JOIN } = ORDER_TYPE

export const spendingWays: SpendingWay[] = [
  { id: 0, name: '全部消费' },
  { id: ACTIVITY.value, name: '活动' },
  { id: MALL.value, name: '订单' },
  { id: VENUE_CARD.value, name: '会员卡' },
  { id: VENUE_SITE.value, name: '订场' },
  { id: VENUE_TICKET.value, name: '门票' },
  { id: VENUE_PERSONAL.value, name: '场馆私教课' },
  { id: VENUE_TEAM.value, name: '场馆团课' },
  { id: VENUE_GRADE.value, name: '场馆班课' },
]

const KINDS = [
  '管理员',
  '活动',
  '基金分配',
  '订单',
  '会员卡',
  '订场',
  '单次票',
  '商品',
  '场馆私教课',
  '场馆团课',
  '场馆班课',
  '马拉松',
]

/** The name of a kind of change, by its number from 1; empty when there is none. */
export const kindOfChange = (ways: number) => KINDS[ways - 1] ?? ''

/** The first day of a month such as "2026-12", and that of the next one. */
export function monthBounds(month: string): { begin_time: string; end_time: string } {
  const [year, number] = month.split('-').map(Number) as [number, number]
  const end_time = number === 12 ? `${year + 1}-01-01` : `${year}-${number + 1}-01`
  return { begin_time: `${month}-01`, end_time }
}

/** Kinds of orders that share a picture; the others have one of their own. */
const pictures: Record<number, string> = {
  1: 'goods',
  [VENUE_GRADE.value]: 'course',
  [VENUE_PERSONAL.value]: 'course',
  [VENUE_TEAM.value]: 'course',
  [VENUE_TICKET.value]: 'ticket',
  [MARATHON.value]: 'ticket',
  [MALL.value]: 'card',
  [VENUE_CARD.value]: 'card',
  [VENUE_SITE.value]: 'venue',
}

const orderTypes = Object.values(ORDER_TYPE).map(({ value }) => value)

/** The picture of a kind of order; none for the newest kinds. */
export function pictureOfWay(way: number): string {
  const hasOwn = orderTypes.includes(way) && way >= CLUB_JOIN.value && way < TRENDY_PLAY.value
  const name = pictures[way] ?? (hasOwn ? way : '')
  return name && `${settings.website}/gov/type_${name}.png`
}

/**
 * Sends one request at a time. Of those that are asked for meanwhile only the newest is sent, once the
 * running one has ended; the others come to nothing.
 */
export function inTurn<Asked, Answer>(send: (asked: Asked) => Promise<Answer>) {
  let running: Promise<unknown> = Promise.resolve()
  const newest = latestOnly()

  return (asked: Asked): Promise<Answer | undefined> => {
    const isNewest = newest.begin()
    const sending = running.then(() => (isNewest() ? send(asked) : undefined))
    running = sending.catch(() => {})
    return sending
  }
}
