/** The four quarters of the BMI bar, from the leanest on. */
export const bmiBands = [
  { name: '偏瘦', from: 13, to: 18.5, color: '#f5f6fa' },
  { name: '理想', from: 18.5, to: 24, color: '#c1f6d2' },
  { name: '偏胖', from: 24, to: 28, color: '#ffde75' },
  { name: '很胖', from: 28, to: 32, color: '#ffc269' },
]

const LOWEST = bmiBands[0]!.from
const HIGHEST = bmiBands.at(-1)!.to
const QUARTER = 100 / bmiBands.length

/**
 * Where a BMI stands on the bar, in percent, and the name of its band. One beside the bar has no name, unless
 * `namesAll` gives it that of the nearest band.
 */
export function placeOfBmi(
  value: number | string,
  namesAll = false,
): { percent: number; name: string } {
  const bmi = Number(value)
  const nearest = (index: number) => (namesAll ? bmiBands.at(index)!.name : '')
  if (!(bmi > 0)) return { percent: 0, name: '' }
  if (bmi < LOWEST) return { percent: 0, name: nearest(0) }
  if (bmi > HIGHEST) return { percent: 100, name: nearest(-1) }
  const index = bmiBands.findLastIndex(({ from }) => bmi >= from)
  const { name, from, to } = bmiBands[index]!
  return { percent: QUARTER * (index + (bmi - from) / (to - from)), name }
}

/** The national standard's name for a BMI. */
export function bmiStandard(bmi: number): string {
  if (bmi < 18.5) return '偏瘦'
  if (bmi < 24) return '正常'
  return bmi < 28 ? '过重' : '肥胖'
}
