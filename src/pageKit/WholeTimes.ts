import { h, type FunctionalComponent } from 'vue'

/** A date with or without its time, a time, or from when to when: "2026-12-23 20:15:00", "18:00-21:00". */
const clock = String.raw`\d{1,2}:\d{2}(?::\d{2})?(?!\d)`
const hours = `${clock}(?: ?- ?${clock})?`
const date = ['/', '-', '[.]'].map((sign) => String.raw`\d{1,4}(?:${sign}\d{1,4})+(?!\d)`).join('|')
const written = String.raw`(?:\d{4}年)?\d{1,2}月\d{1,2}日`
const moment = String.raw`(?:(?:${date}|${written})(?: ${hours})?|${hours})(?: ?-(?= ?\d))?`
const span = String.raw`\d+(?:天|小时|分钟|秒)`
const times = new RegExp(`(${moment}|${span})`)

const whole = (text: string) => h('span', { class: 'zir-whole' }, text)

/** Where a line is too short for both, the time stands below its date. */
function wholeTime(text: string) {
  const parts = text.split(/ (?=\d)/)
  const lines = parts.flatMap((part, index) => (index ? [' ', whole(part)] : [whole(part)]))
  return parts.length > 1 ? h('span', { class: 'zir-moment' }, lines) : lines
}

/** A text whose dates and times never break in the middle: `<WholeTimes :of="order.create_time" />`. */
const WholeTimes: FunctionalComponent<{ of?: string | number }> = ({ of = '' }) =>
  String(of)
    .split(times)
    .map((piece, index) => (index % 2 ? wholeTime(piece) : [piece, piece && h('wbr')]))

WholeTimes.props = ['of']

export default WholeTimes
