import { memberPoint } from '@/common/memberPoint'
import { formatDate } from '@/values/dates'
import { getDistance } from '@/values/distances'
import { isPlaced } from '@/runtime/map/coordinates'
import { writePeriod } from '@/values/writers'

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

/** "2026/05/18 09:00-11:30", with the day of the end where it is another one. */
export function playTime({ start_time, end_time }: TrendyPlayRecord): string {
  const day = (time?: string) => formatDate(time, 'yyyy/MM/dd')
  const end = formatDate(end_time, day(start_time) === day(end_time) ? 'hh:mm' : WITH_DAY)
  return writePeriod(formatDate(start_time, WITH_DAY), end)
}

const WITH_DAY = 'yyyy/MM/dd hh:mm'

export const placesIn = ({ max_count, players }: TidePlayProjectRecord) =>
  (max_count ?? Infinity) - (players?.length ?? 0)

export const placesLeft = (groups: TidePlayProjectRecord[]) =>
  groups.reduce((places, group) => places + placesIn(group), 0)

const UNPAID = 0

/** A cancelled order is no sign-up. */
const isSignedUp = (order: TrendyPlayRecord['order']) =>
  Boolean(order && (order.status ?? 1) > UNPAID)

/** What the main button of a meet-up's page says, and what it does. */
export function playButton(
  { order, status, status_name }: TidePlayRecord,
  places?: number,
): { label: string; act?: 'pay' | 'signUp' | 'readPlaces' } {
  if (order?.status === UNPAID) return { label: '待支付', act: 'pay' }
  if (isSignedUp(order)) return { label: '已报名' }
  if (status === TrendyState.withdrawn) return { label: status_name }
  if (places === undefined) return { label: '重新加载名额', act: 'readPlaces' }
  if (places <= 0) return { label: '已满员' }
  return status === TrendyState.ended ? { label: '已结束' } : { label: '报名', act: 'signUp' }
}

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
