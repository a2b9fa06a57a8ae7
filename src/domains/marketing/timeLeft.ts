const MINUTE = 60
const HOUR = 60 * MINUTE
const DAY = 24 * HOUR

const pad = (number: number) => String(number).padStart(2, '0')

/** A part is written only when there is more than one of it; what is not stays with the next. */
function partsOf(seconds: number) {
  let rest = Math.abs(seconds)
  const take = (unit: number) => {
    if (rest <= unit) return undefined
    const count = Math.floor(rest / unit)
    rest -= count * unit
    return pad(count)
  }
  const [days, hours, minutes = '00'] = [take(DAY), take(HOUR), take(MINUTE)]
  return { days: days ? `${days}天` : '', hours, minutes, seconds: pad(rest) }
}

/** "01天02小时03分钟04秒"; a moment that has passed counts forward. */
export function timeInWords(left: number): string {
  const { days, hours, minutes, seconds } = partsOf(left)
  return `${days}${hours ? `${hours}小时` : ''}${minutes}分钟${seconds}秒`
}

/** "03天04:05:06"; nothing when the time is over, or its end not known. */
export function timeInFigures(left: number): string {
  if (!(left >= 0)) return ''
  const { days, hours, minutes, seconds } = partsOf(left)
  return `${days}${hours ? `${hours}:` : ''}${minutes}:${seconds}`
}
