import settings from '@settings'
import { storage } from '@/runtime/storage'
import { getDistance } from '@/values/distances'

export const TrendyState = { soon: 0, open: 1, ended: 2 } as const

/** A casual meet-up that a member has called for. */
export interface TrendyPlayRecord {
  id: number
  name: string
  imgs?: string[]
  status: number
  status_name: string
  start_time: string
  end_time: string
  address: string
  latitude: number
  longitude: number
  publisher?: { member_id: number; username: string; avatar: string }
  players?: { avatar: string }[]
  /** The viewer's own sign-up. */
  order?: { id: number }
}

/** How far a place is from the phone's last known position, or else from the city's middle: "1.20km". */
export function distanceFromHere({ latitude, longitude }: TrendyPlayRecord): string {
  const { lat, lng } = settings.defaultPoint
  const here = [storage.get<number>('lat') ?? lat, storage.get<number>('lng') ?? lng] as const
  const metres = getDistance(latitude, longitude, ...here)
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
  return { label: order ? '已报名' : '立即报名', disabled: false }
}
