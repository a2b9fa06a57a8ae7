import { encodeValue, pageAddress } from '@/runtime/address'
import { ORDER_TYPE } from '@/common/enums'
import { queryRecord } from '@/pageKit/queryRecord'

/** What a page hands to the share sheet. */
export interface ShareData {
  /** What kind of thing it is, as the member reads it: "分享动态". */
  sharetype?: string
  sharename?: string
  /** A picture in the object store. */
  sharepic?: string
  /** The page that a shared card opens; absent: the page on the screen. */
  sharepath?: string
  /** The kind of the chat card. */
  shareType?: number
  /** What the chat card points to, by its kind. */
  shareid?: number | string
  /** An order's kind and its record as JSON text. */
  orderType?: number
  orderInfo?: string
  /** When set, the back end counts the shares of this thing. */
  article_id?: number | string
}

const LINK_CARD = 0
const ORDER_CARD = 5

export const shareTitle = ({ sharetype = '', sharename = '' }: ShareData) =>
  `【${sharetype}】${sharename}`

/** The page of the messenger's mini-program that a card or a poster opens. */
export function shareAddress(share: ShareData, shownPage: string): string {
  const orderPage = share.shareType === ORDER_CARD && orderedPage(share)
  return orderPage || `/pages/index/index?url=${encodeValue(sharedPage(share, shownPage))}`
}

function sharedPage({ sharepath }: ShareData, shownPage: string): string {
  const path = sharepath || shownPage
  return path.startsWith('/') ? path : `/${path}`
}

/** Where somebody else can buy what was ordered; not every kind of order has such a page. */
export function orderedPage({ orderType, shareid: id, orderInfo }: ShareData): string | undefined {
  switch (orderType) {
    case ORDER_TYPE.VENUE_CARD.value:
      return pageAddress('/packageA/gym/card', { id })
    case ORDER_TYPE.INSTRUCTOR_CARD.value:
      return pageAddress('/packageA/coach/card', { id })
    case ORDER_TYPE.INSTRUCTOR_PERSONAL.value:
      return pageAddress('/packageA/coach/course', { id })
    case ORDER_TYPE.INSTRUCTOR_TEAM.value:
      return coachPage(orderInfo)
  }
}

/** The record can come from somebody else's phone. */
function coachPage(orderInfo?: string): string | undefined {
  const order = queryRecord<{ goodsInfo?: { coach_id?: number } }>(orderInfo)
  const instructor_id = order?.goodsInfo?.coach_id
  return instructor_id ? pageAddress('/packageA/coach/detail', { instructor_id }) : undefined
}

/** The card for a chat of the app; without a kind that says what its id means it points to the shared page. */
export const chatCard = (share: ShareData, shownPage: string) => ({
  type: share.shareType ?? LINK_CARD,
  id: (share.shareType !== undefined && share.shareid) || sharedPage(share, shownPage),
  label: share.sharename,
  image: share.sharepic,
  orderType: share.orderType,
  orderInfo: share.orderInfo,
})

export type ChatCard = ReturnType<typeof chatCard>

/** The card's fields in the order in which a chat message carries them. */
export const cardPositions = ({ type, id, label, image, orderType, orderInfo }: ChatCard) => [
  type,
  id,
  label,
  image,
  orderType,
  orderInfo,
]

/** Asks the object store for a picture in another size. */
export const withStyle = (address: string, style: string) =>
  `${address}${address.includes('?') ? '&' : '?'}${style}`
