import { cityMoment } from '@/values/cityTime'

/** A post needs this much time before it may go public, in seconds. */
const SHORTEST_WAIT = 600

/** What is wrong with the time at which a post is to go public; empty when nothing is. */
export function publishingTimeFault(timing: string, now = Date.now() / 1000): string {
  const wait = cityMoment(timing) / 1000 - Math.floor(now)
  if (wait < 0) return '不能选择过去的时间'
  return wait >= SHORTEST_WAIT ? '' : '定时公开时间不能少于10分钟'
}
