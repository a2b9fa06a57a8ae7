import { pageAddress } from '@/runtime/address'
import { writePeriod } from '@/values/writers'

/** A booked entry to a school's ground, or an entry ticket. */
export interface SchoolOrderRecord {
  id: number
  /** A value of `ORDER_TYPE`. */
  type: number
  venue_id?: number
  venue_name?: string
  /** What was booked. */
  name?: string
  title?: string
  goodsname?: string
  /** The number of the booked place. */
  site_name?: string
  sports_id?: number
  thumbnail?: string
  day?: string
  start_time?: string
  end_time?: string
  /** In seconds. */
  start_timestamp?: number
  count_contact?: number
  /** In yuan. */
  price?: number | string
  /** A value of `EntryStatus`. */
  status: number
  status_text?: string
  statusName?: string
  /** Set from the entry on; the next write-off is the exit. */
  scan_time?: unknown
  /** Who has booked. */
  member_id?: number
  contacts?: { name: string; id_card: string }[]
  order_qrcode_number?: string
}

export const EntryStatus = { cancelled: -1, open: 1, toEvaluate: 2, used: 3, expired: 4 } as const

/** What the next write-off at the gate does. */
export const gateAct = ({ scan_time }: Pick<SchoolOrderRecord, 'scan_time'>) =>
  scan_time ? '出校核销' : '入校核销'

/** How far a visit has come: nothing before the entry, then its time; who has left has no open booking. */
export const visitMark = (order?: SchoolOrderRecord): string =>
  order?.status === EntryStatus.open ? String(order.scan_time ?? '') : 'left'

export const visitTime = ({ day = '', start_time = '', end_time = '' }: SchoolOrderRecord) =>
  `${day} ${writePeriod(start_time, end_time)}`

export const evaluationPage = ({ id: order_id, type }: Pick<SchoolOrderRecord, 'id' | 'type'>) =>
  pageAddress('/packageA/gym/venue-order-evaluate', { order_id, type })
