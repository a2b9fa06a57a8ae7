import { ORDER_TYPE } from '@/common/enums'
import { ORDER_STATUS, type OrderRecord } from '@/domains/orders/record'
import { COMMENT_ENABLE_LIST, isDeletable } from '@/domains/orders/rules'

export interface RowButton {
  label: string
  /** The row's method. */
  act: 'bookAgain' | 'remove' | 'pay' | 'evaluate'
  isPrimary?: boolean
  isOffered(order: OrderRecord): boolean
}

const BOOKED_AGAIN: number[] = [ORDER_TYPE.VENUE_SITE.value, ORDER_TYPE.VENUE_TICKET.value]

const buttons: RowButton[] = [
  { label: '再次预定', act: 'bookAgain', isOffered: ({ type }) => BOOKED_AGAIN.includes(type) },
  { label: '删除订单', act: 'remove', isOffered: isDeletable },
  {
    label: '立即支付',
    act: 'pay',
    isPrimary: true,
    isOffered: ({ status }) => status === ORDER_STATUS.unpaid,
  },
  {
    label: '立即评价',
    act: 'evaluate',
    isPrimary: true,
    isOffered: ({ status, type }) =>
      status === ORDER_STATUS.ready && COMMENT_ENABLE_LIST.includes(type),
  },
]

/** What the buyer can do about an order in the list. */
export const rowButtonsFor = (order: OrderRecord) => buttons.filter((one) => one.isOffered(order))
