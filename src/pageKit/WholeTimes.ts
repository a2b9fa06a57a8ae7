import { h, type FunctionalComponent } from 'vue'

/** A date with or without its time, a time, or from when to when: "2026-12-23 20:15:00", "18:00-21:00". */
const clock = String.raw`\d{1,2}:\d{2}(?::\d{2})?`
const times = new RegExp(String.raw`(\d{1,4}(?:[-/.:]\d{1,4})+(?: ${clock}(?:-${clock}(?!\d))?)?)`)

/** A text whose dates and times never break in the middle: `<WholeTimes :of="order.create_time" />`. */
const WholeTimes: FunctionalComponent<{ of?: string | number }> = ({ of = '' }) =>
  String(of)
    .split(times)
    .map((piece, index) =>
      index % 2 ? h('span', { class: 'zir-whole' }, piece) : [piece, piece && h('wbr')],
    )

WholeTimes.props = ['of']

export default WholeTimes
