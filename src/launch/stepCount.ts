import { formatPattern } from '@/values/dates'
import { SimpleRequest } from '@/common/SimpleRequest'
import { bus } from '@/runtime/bus'
import { stepCounter, type DayReport } from '@/runtime/stepCounter'

const POLL = 5000
const DAY = 24 * 60 * 60 * 1000

/** Brings the phone's step counter to the event bus: the day's steps, and live counts on request. */
export function bridgeStepCounter(): void {
  if (!stepCounter) return
  const counter = stepCounter
  setInterval(() => void reportToday(counter.query), POLL)
  bus.on('startPedometer', () => counter.start((record) => bus.emit('pedometer_steps', record)))
  bus.on('pausePedometer', counter.pause)
  bus.on('stopPedometer', counter.stop)
}

async function reportToday(query: NonNullable<typeof stepCounter>['query']): Promise<void> {
  const date = formatPattern(new Date(), 'yyyy-MM-dd')
  const next = formatPattern(new Date(Date.now() + DAY), 'yyyy-MM-dd')
  const window = { date, start: `${date} 00:00:00`, end: `${next} 00:00:00` }
  const report = await query(window).catch(() => undefined)
  if (Number(report?.steps)) bus.emit('today_steps', report)
}

let stopWaiting = () => {}

/** Sends the day's steps at their next report, once: it may be long in coming. */
export function uploadNextSteps(): void {
  stopWaiting()
  stopWaiting = bus.once('today_steps', ({ steps }: DayReport) => {
    const { request, simpleConfig } = SimpleRequest
    request({ url: simpleConfig.uploadStepData, method: 'POST', data: { step: steps } }).catch(
      (error: unknown) => console.log('步数未上传', error),
    )
  })
}
