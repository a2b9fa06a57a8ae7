/*
 * Turns the loose array that comes with a shared message into a typed card, then into a name and a
 * page to open. `readCard` does all the conversion, so the two tables below can rely on the field
 * types. Both are looked up by `kind`, and a kind that is missing from a table falls back to the
 * general name or to no page.
 */
import { outsideAddress } from '@/common/tool/outsideAddress'
import type { ShareExtra } from '@/common/im'
import { orderedPage } from '@/domains/sharing/shareData'
import { pageAddress } from '@/runtime/address'
import { plainExtra } from './plainExtra'

/** A card in a chat, as the one who sent it filled it in. */
export interface ShareCard {
  /**
   * NaN where the sender's value is no number; neither table has an entry for that.
   */
  kind: number
  /**
   * Its meaning depends on the kind: an address for a page, a record's id for goods or a venue.
   */
  id: unknown
  label: string
  image: string
  orderType: number
  orderInfo?: string
  /** Of a health card: the member who sent it, as JSON text. */
  user?: string
}

/**
 * The default covers undefined; anything else that is no array becomes an empty list in
 * `plainExtra`, which reads as kind 0 without an id.
 */
export function readCard(extra: ShareExtra = []): ShareCard {
  // The positions are the format of the message, so a new field can only go at the end.
  const [kind, id, label, image, orderType, orderInfo, user] = plainExtra(extra)
  const text = (value: unknown) => (typeof value === 'string' ? value : undefined)
  return {
    kind: Number(kind ?? 0),
    id,
    label: String(label ?? ''),
    image: text(image) ?? '',
    orderType: Number(orderType ?? 0),
    orderInfo: text(orderInfo),
    user: text(user),
  }
}

/**
 * These numbers arrive inside messages, so changing one would misread cards that were already
 * sent.
 */
export const ChatShareType = {
  page: 0,
  goods: 1,
  venue: 2,
  post: 3,
  competition: 4,
  order: 5,
  spineReport: 10001,
  studentReport: 10002,
  ownReport: 10003,
} as const

/**
 * `page` has no entry, so such a card is called by the fallback in `cardKindName`.
 */
const names: Record<number, string> = {
  [ChatShareType.goods]: '澜翎商城',
  [ChatShareType.venue]: '场馆',
  [ChatShareType.post]: '动态',
  [ChatShareType.competition]: '跑步',
  [ChatShareType.order]: '订单',
  [ChatShareType.spineReport]: '脊柱侧弯筛查报告',
  [ChatShareType.studentReport]: '体测报告',
  [ChatShareType.ownReport]: '体测报告',
}

export const cardKindName = ({ kind }: ShareCard) => names[kind] ?? '分享'

const pages: Record<number, (card: ShareCard) => string | undefined> = {
  [ChatShareType.page]: ({ id }) => outsideAddress(id),
  [ChatShareType.goods]: ({ id }) => pageAddress('/packageE/mall/detail', { id }),
  [ChatShareType.venue]: ({ id }) => pageAddress('/packageA/gym/detail', { id }),
  [ChatShareType.post]: ({ id }) => pageAddress('/packageB/dynamic/detail', { id }),
  [ChatShareType.competition]: ({ id }) =>
    pageAddress('/packageA/activity/competition-detail', { id }),
  [ChatShareType.order]: ({ id, orderType, orderInfo }) =>
    orderedPage({ shareid: id as number, orderType, orderInfo }),
  [ChatShareType.spineReport]: ({ id }) =>
    pageAddress('/teenagers/medical-report', { report_id: id }),
  [ChatShareType.studentReport]: ({ id }) =>
    pageAddress('/teenagers/medical-data', { studentId: id }),
  // Takes `user` and not `id`: the page receives the member as JSON text.
  [ChatShareType.ownReport]: ({ user }) => pageAddress('/packageE/health-data', { user }),
}

/** The page that a card opens; undefined where it opens none. */
export const cardPage = (card: ShareCard): string | undefined => pages[card.kind]?.(card)
