/*
 * Builds the list that a chat shows by weaving time separators between its messages. Separators
 * from an earlier pass are removed first, so a list can be passed in again after it has grown. One
 * running value, the time of the last separator, decides where the next goes, so messages must
 * come in time order, either way round.
 */
import { formatPattern, readSeconds } from './dates'
import { MINUTE, WEEK } from './elapsed'

interface Message {
  createtime?: string
  /** In seconds. */
  time?: number
  showtype?: string
}

interface TimeSeparator {
  payload: { text: string }
  showtype: 'showTime'
  time: number
}

const weekDays = ['星期日', '星期一', '星期二', '星期三', '星期四', '星期五', '星期六']

/** Puts the time before the first message and before each that follows more than 5 minutes later. */
export function msgTimeFormat<T extends Message>(
  list: T[],
  newestFirst = false,
): (T | TimeSeparator)[] {
  let shown: number | undefined
  return list
    .filter(({ showtype }) => showtype !== 'showTime')
    .flatMap((message) => {
      const time = readSeconds(message.createtime || new Date())
      // Written into the caller's own message object, not into a copy.
      message.time = time
      // Before the first separator the gap is infinite, so the first readable message gets one.
      const gap = shown === undefined ? Infinity : newestFirst ? shown - time : time - shown
      if (Number.isNaN(time) || gap <= 5 * 60) return [message]
      shown = time
      return [{ payload: { text: label(time * 1000) }, showtype: 'showTime', time }, message]
    })
}

function label(milliseconds: number): string {
  const time = new Date(milliseconds)
  const now = new Date()
  const clock = formatPattern(time, 'hh:mm')
  const elapsed = now.getTime() - milliseconds
  // Day numbers of zero or below roll back into the month before, so this also holds on the 1st.
  const isSameDay = (daysAgo: number) =>
    time.toDateString() ===
    new Date(now.getFullYear(), now.getMonth(), now.getDate() - daysAgo).toDateString()

  if (isSameDay(0)) return elapsed < MINUTE ? '刚刚' : clock
  if (time.getFullYear() === now.getFullYear()) {
    if (isSameDay(1)) return `昨天 ${clock}`
    if (isSameDay(2)) return `前天 ${clock}`
    if (elapsed <= WEEK) return `${weekDays[time.getDay()]} ${clock}`
  }
  return `${formatPattern(time, 'yyyy/M/d')} ${clock}`
}
