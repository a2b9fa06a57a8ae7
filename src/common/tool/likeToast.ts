/*
 * Shows a random one of the given texts and counts it in the storage beside the current date, so
 * that a count from another day reads as 0.
 */
import { storage } from '@/runtime/storage'
import { formatDate } from '@/values/dates'
import { tool } from '../tool'

const DAILY_LIMIT = 3

/** Thanks for a like, at most three times a day. */
export function showLikeToast(texts: string[]): void {
  const today = formatDate(Date.now(), 'yyyy/MM/dd')
  const stored = storage.get<{ time: string; num: number }>('likeToast')
  const num = stored?.time === today ? stored.num : 0
  if (num >= DAILY_LIMIT) return
  tool.showtoast(texts[Math.floor(Math.random() * texts.length)])
  storage.set('likeToast', { time: today, num: num + 1 })
}
