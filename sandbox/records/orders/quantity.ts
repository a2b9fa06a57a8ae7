import { refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'

/** How many pieces a member wants, up to the most that one order can hold; one when nothing is said. */
export function wantedNumber(call: Call, most: number): number {
  const asked = call.text('goods_num') || call.text('number')
  const number = asked ? Number(asked) : 1
  if (!Number.isInteger(number) || number < 1) refuse('请选择正确的数量')
  return number <= most ? number : refuse(`每单限购 ${most} 件`)
}
