import type { ChatMessage } from '@/common/im'
import { formatDate } from '@/values/dates'
import { plainExtra } from './plainExtra'

const PAUSE = 300
const DAY = 86_400

/** The time that stands above a message; empty where the talk simply goes on. */
export function timeAbove(message: ChatMessage, before?: ChatMessage): string {
  const gap = before ? Number(message.create_time) - Number(before.create_time) : DAY
  if (gap <= PAUSE) return ''
  return formatDate(message.create_time, gap < DAY ? 'hh:mm' : 'yyyy-MM-dd hh:mm')
}

const LONGEST_EDGE = 200

/** How large a picture or the first frame of a video is drawn, in px. */
export function drawnSize(extra?: unknown[]): { width: number; height: number } {
  const [width, height] = plainExtra(extra).map(Number)
  if (!(width > 0 && height > 0)) return { width: LONGEST_EDGE, height: LONGEST_EDGE }
  const scale = Math.min(1, LONGEST_EDGE / Math.max(width, height))
  return { width: width * scale, height: height * scale }
}

const twoDigits = (value: number) => String(value).padStart(2, '0')

/** The length of a voice message: 01'15''. */
export function voiceLength(value: unknown): string {
  const seconds = Math.floor(Number(value) || 0)
  return `${twoDigits(Math.floor(seconds / 60))}'${twoDigits(seconds % 60)}''`
}
