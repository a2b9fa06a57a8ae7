import { memberPoint } from '@/common/memberPoint'
import { getDistance } from '@/values/distances'
import { isPlaced } from '@/runtime/map/coordinates'

export const TrendyState = { withdrawn: -1, soon: 0, open: 1, ended: 2 } as const

/** A casual meet-up that a member has called for. */
export interface TrendyPlayRecord {
  id: number
  name: string
  imgs?: string[]
  status: number
  status_name: string
  start_time?: string
  end_time?: string
  address?: string
  latitude?: number
  longitude?: number
  publisher?: { member_id: number; username: string; avatar: string }
  players?: { avatar: string }[]
  /** The viewer's own sign-up; its status is 0 until it is paid. */
  order?: { id: number; status?: number }
}

/** A group that members sign up for, in yuan. */
export interface TidePlayGroup {
  id: number
  name: string
  price: number
  min_count?: number
}

/** A meet-up as its own page reads it. */
export interface TidePlayRecord extends TrendyPlayRecord {
  content?: string
  /** Stands at the head where there are no pictures. */
  avatar?: string
  thumbnail?: string
  title?: string
  /** So many members make it take place. */
  min_count?: number
  projects?: TidePlayGroup[]
  im_group_id?: string
  /** The organisation that calls for it. */
  tenant_id?: number
}

export interface TidePlayPlayerRecord {
  /** Of the sign-up. */
  id: number
  member_id: number
  avatar: string
  user_nickname: string
  sex: number
  sign_time?: string
}

/** A group with those who are in it. */
export interface TidePlayProjectRecord {
  id: number
  name: string
  /** As many as want to come without it. */
  max_count?: number
  players?: TidePlayPlayerRecord[]
}

export const UNPAID = 0

/** A cancelled order is no sign-up. */
export const isSignedUp = (order: TrendyPlayRecord['order']) =>
  Boolean(order && (order.status ?? 1) > UNPAID)

/**
 * How far a place is from the phone's last known position, or else from the city's middle: "1.20km".
 * Empty where nobody knows where it is.
 */
export function distanceFromHere({ latitude, longitude }: TrendyPlayRecord): string {
  if (!isPlaced({ latitude, longitude })) return ''
  const here = memberPoint()
  const metres = getDistance(latitude, longitude, here.latitude, here.longitude)
  return `${(metres / 1000).toFixed(2)}km`
}

interface CardButton {
  label: string
  /** Nothing can be done. */
  disabled: boolean
}

/** What the button of a meet-up's card offers. */
export function cardButton({ status, order }: TrendyPlayRecord, isMine: boolean): CardButton {
  if (isMine) return { label: '查看影集', disabled: false }
  if (status === TrendyState.soon) return { label: '未开始', disabled: true }
  if (status === TrendyState.ended) return { label: '已结束', disabled: true }
  if (order?.status === UNPAID) return { label: '待支付', disabled: false }
  return { label: isSignedUp(order) ? '已报名' : '立即报名', disabled: false }
}
