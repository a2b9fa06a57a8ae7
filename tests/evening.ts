/** Nine in the evening of this day, where the phones are. */
export function thisEvening(): Date {
  const day = new Date().toLocaleDateString('sv', { timeZone: 'Asia/Shanghai' })
  return new Date(`${day}T21:00+08:00`)
}
