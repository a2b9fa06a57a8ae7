import { refuse } from '../../answers.ts'
import type { Values } from '../../call.ts'

/** How a course can be paid, as its `pay_type` names it. */
const CODES = { money: 1, card: 2 }

/** Refuses a way that a course leaves out; other goods take every way. */
export function checkCourseWay({ pay_type }: Values, way: keyof typeof CODES) {
  if (!Array.isArray(pay_type) || pay_type.map(Number).includes(CODES[way])) return
  refuse(way === 'card' ? '该课程不支持会员卡支付' : '该课程仅支持会员卡支付')
}
