/** The day on which the week after this one begins. */
export function comingMonday(today = new Date()): Date {
  const weekday = today.getDay() || 7
  return new Date(today.getFullYear(), today.getMonth(), today.getDate() + 8 - weekday)
}
