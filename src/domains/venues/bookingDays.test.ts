/*
 * Checks that a booking strip left open past midnight moves on to the new days.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { bookingDays, daysFromNow } from './bookingDays'

afterEach(() => void vi.useRealTimers())

it.each([
  ['a day to come stays chosen', 2, 1, 1, '2027-01-02'],
  ['today takes the place of a day that is over', 2, 4, 0, '2027-01-04'],
  ['without days the place waits for them', 9, 1, 9, undefined],
])('a strip left open over New Year: %s', (_what, chosen, wakes, place, day) => {
  vi.useFakeTimers({ now: new Date(2026, 11, 31, 23, 50) })
  // A choice past the seven days stands for an empty strip, where the index 9 must come back
  // unchanged.
  const before = chosen < 7 ? bookingDays(7) : []
  vi.setSystemTime(new Date(2027, 0, wakes, 0, 1))
  const { days, dayIndex } = daysFromNow(before, chosen)
  expect(dayIndex).toBe(place)
  expect(days[dayIndex]?.day).toBe(day)
})
