import { SeatStatus, type TeamMemberRecord, TeamStatus } from '@/domains/marketing/groupTeam'

/** What the button of a team depends on. */
export interface TeamView {
  /** A value of `TeamStatus`. */
  state: number
  /** Seats that are still free. */
  leftMember: number
  /** The viewer's seat. */
  own?: TeamMemberRecord
}

const hasPaid = (own?: TeamMemberRecord) => own?.status === SeatStatus.paid

const isLeader = (own?: TeamMemberRecord) => own?.role === 1

export function showButtonText({ state, leftMember, own }: TeamView): string {
  if (state === TeamStatus.success) return '拼团成功'
  if (state === TeamStatus.ended) return '拼团已结束'
  if (leftMember <= 0) return hasPaid(own) ? '团员已满' : '支付以参团'
  if (isLeader(own)) return '邀请好友参团'
  if (!own) return '一键参团'
  return hasPaid(own) ? '已参团' : '支付以参团'
}

const ENDED = '拼团已经结束'

/** What a tap on it does: it shares the team, takes a seat, pays for one, or says why it does nothing. */
export function teamStep({ state, leftMember, own }: TeamView): 'share' | 'join' | 'pay' | string {
  if (isLeader(own)) {
    if (state === TeamStatus.success) return '拼团已成功'
    if (state === TeamStatus.ended) return '拼团已结束'
    if (leftMember > 0) return 'share'
    return hasPaid(own) ? '团员已满' : 'pay'
  }
  if (hasPaid(own)) return '您已参加拼团'
  if (state === TeamStatus.ended) return ENDED
  if (state === TeamStatus.success) return '拼团已成功'
  if (own) return 'pay'
  return leftMember > 0 ? 'join' : '团员已满'
}
