import type { ClassCourseRecord } from '@/domains/courses/venueCourses'

/** What decides about a place in a class course. */
export interface SignUpTerms extends Pick<ClassCourseRecord, 'buy_max' | 'buy_count'> {
  /** 1: only for those who hold a card of the venue. */
  is_limit: number
  /** 1: the member has an order, and has paid it. */
  is_buy: number
  is_pay: number
}

const isFull = ({ buy_max, buy_count }: SignUpTerms) => buy_max > 0 && buy_count >= buy_max

const hasOrder = ({ is_buy }: SignUpTerms) => Number(is_buy) === 1
const hasPaid = (course: SignUpTerms) => hasOrder(course) && Number(course.is_pay) === 1

export const isOffered = ({ is_limit }: SignUpTerms, isVip: boolean) => !Number(is_limit) || isVip

export function signUpLabel(course: SignUpTerms): string {
  if (hasPaid(course)) return '已报名'
  if (hasOrder(course)) return '去支付'
  return isFull(course) ? '已满' : '立即报名'
}

/** What a tap leads to: the question about an unpaid order, the paid one, the checkout, or nothing. */
export function signUpStep(course: SignUpTerms): 'pay' | 'order' | 'checkout' | undefined {
  if (hasOrder(course) && !hasPaid(course)) return 'pay'
  if (isFull(course)) return undefined
  return hasPaid(course) ? 'order' : 'checkout'
}
