import { writePeriod } from '@/values/writers'

export const ReservationStatus = { cancelled: -1, reserved: 1, running: 2, finished: 3 } as const

/** A member's reservation of a treadmill, and the run that was made of it. */
export interface TreadmillOrder {
  id: number
  /** A value of `ReservationStatus`. */
  status: number
  venue?: { venue_id: number; venue_name: string; thumbnail: string }
  treadmill_name?: string
  start_time?: string
  end_time?: string
  /** Minutes. */
  duration?: number
  order_sn?: string
  create_time?: string
  /** The member did not turn up. */
  is_miss: boolean
  use_start_time?: string
  use_end_time?: string
  cancel_time?: string
}

type Course = Pick<
  TreadmillOrder,
  'status' | 'is_miss' | 'use_start_time' | 'use_end_time' | 'cancel_time'
>

/** How a reservation stands, with the colour of the word. */
export const statusLabels: Record<number, { text: string; colour: string }> = {
  [ReservationStatus.cancelled]: { text: '已取消', colour: 'var(--text-3)' },
  [ReservationStatus.reserved]: { text: '已预约', colour: 'var(--text-1)' },
  [ReservationStatus.running]: { text: '运动中', colour: 'var(--brand-text)' },
  [ReservationStatus.finished]: { text: '已完成', colour: 'var(--success)' },
}

/** What became of a reservation. */
export function fulfilment({ status, is_miss }: Course): string {
  if (is_miss) return '爽约'
  if (status === ReservationStatus.cancelled) return '已取消'
  return status === ReservationStatus.reserved ? '未开始' : '完成'
}

/** The same with its times. */
export function fulfilmentPieces(order: Course): string[] {
  const { status, is_miss, cancel_time } = order
  const piece = `履约：${fulfilment(order)}`
  if (status === ReservationStatus.cancelled)
    return cancel_time ? [piece, `取消时间：${cancel_time}`] : [piece]
  const run = writePeriod(order.use_start_time, order.use_end_time)
  return is_miss || status === ReservationStatus.reserved || !run
    ? [piece]
    : [piece, `跑步：${run}`]
}
