import { cityNow } from '@/values/cityTime'

/** The day on which the week after this one begins. */
export function comingMonday(today = cityNow()): Date {
  const weekday = today.getDay() || 7
  return new Date(today.getFullYear(), today.getMonth(), today.getDate() + 8 - weekday)
}
