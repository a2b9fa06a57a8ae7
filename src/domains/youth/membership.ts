import type { ClubMembership } from '@/service/teenagers/records'

type Standing = Partial<ClubMembership>

const is = (value: unknown, expected: number) =>
  value !== null && value !== undefined && Number(value) === expected

/** A refused student owes nothing. */
export const owesDues = ({ is_pay, pay_price, status }: Standing): boolean =>
  !is(status, -1) && is(is_pay, 0) && Number(pay_price) > 0

export const isMember = ({ in_club }: Standing): boolean => is(in_club, 1)

interface MembershipActions {
  /** How the application stands; nothing for a member. */
  label: '' | '待支付' | '待审核' | '审核失败'
  canPay: boolean
  canReapply: boolean
  /** A member leaves the club, others take their application back. */
  exit: '取消加入' | '退出'
}

/** What a parent sees of a student's standing in a club, and what they can do about it. */
export function membershipActions(standing: Standing): MembershipActions {
  if (is(standing.status, 1)) {
    return { label: '', canPay: false, canReapply: false, exit: '退出' }
  }
  const canReapply = is(standing.status, -1)
  const canPay = owesDues(standing)
  const pending = canPay ? '待支付' : '待审核'
  return { label: canReapply ? '审核失败' : pending, canPay, canReapply, exit: '取消加入' }
}
