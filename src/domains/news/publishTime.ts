import { formatTime } from '@/values/dates'

/** When an article appeared; empty while that is unknown. */
export const publishTime = (time?: string | number) =>
  Number(time) === 0 || !time ? '' : formatTime(time)
