import { toFixed } from '@/values/numbers'

/** How far a training base is, in whole metres rounded up: "850m", "1.24km". */
export function baseDistance(metres: number): string {
  const whole = Math.ceil(metres)
  return metres > 1000 ? `${toFixed(whole / 1000)}km` : `${whole}m`
}
