import type { Banner } from '@/common/tool/banner'

/** The viewer's joining of a club, from the application on. */
export interface ClubJoin {
  /** -1: refused; 0: under way; 1: a member; 2: has left. */
  status: number | string
  /** 0: the fee has not been paid yet. */
  pay_status?: number | string
  /** The order of the dues; 0 where joining was free. */
  order_id?: number
  /** 1 and 2: runs the club; 10: an ordinary member. */
  manager_code?: number | string
}

/** A club or an association. */
export interface ClubRecord {
  id: number
  name: string
  avatar: string
  type: number
  description?: string
  swiperlist?: (Banner & { id: number; pic: string })[]
  chairman?: { member_id: number; user_name: string; user_avatar: string }
  join_count: number
  article_count: number
  im_group_id: number | string
  /** Absent when the viewer never applied. */
  join?: ClubJoin | null
  image?: string
  price?: number | string
}

export const ClubType = { club: 1, association: 2 } as const

/** What the viewer is to a club, and so can do about it. */
export type Membership = 'none' | 'unpaid' | 'pending' | 'manager' | 'member'

export const membershipLabels: Record<Membership, string> = {
  none: '加入',
  unpaid: '去支付',
  pending: '审核中',
  manager: '管理',
  member: '已加入',
}

const REFUSED = -1

/** Somebody who runs a club. */
export const runsClub = (manager_code: unknown) => [1, 2].includes(Number(manager_code))

export function membershipOf(join?: ClubJoin | null): Membership {
  const status = Number(join?.status ?? REFUSED)
  if (status === 1) return runsClub(join!.manager_code) ? 'manager' : 'member'
  if (status !== 0) return 'none'
  return Number(join!.pay_status) === 0 ? 'unpaid' : 'pending'
}

/** Whether a page that is to invite new members invites this one; who has left is not asked again. */
export const isInvited = (join?: ClubJoin | null) => !join || Number(join.status) === REFUSED
