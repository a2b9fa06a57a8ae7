/*
 * Checks that a strip of days, and the strip continued from its last day, cross month and year
 * ends.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { courseDays } from './courseDays'

afterEach(() => void vi.useRealTimers())

// Months count from 0, so [2024, 0, 31] is 31 January and the next day 1 February.
it.each([
  ['a long month', [2024, 0, 31], '今日 31 周四 1 周五 2', '周六 3 周日 4'],
  ['a leap year’s February', [2024, 1, 28], '今日 28 周四 29 周五 1', '周六 2 周日 3'],
  ['the year', [2024, 11, 30], '今日 30 周二 31 周三 1', '周四 2 周五 3'],
])('goes on over the end of %s', (_what, [year, month, day], first, next) => {
  vi.useFakeTimers({ now: new Date(year!, month!, day, 23, 30) })
  const write = (days: ReturnType<typeof courseDays>) =>
    days.map(({ week, date }) => `${week} ${date}`).join(' ')
  const days = courseDays(3)
  expect(write(days)).toBe(first)
  // A continued strip has no '今日'.
  expect(write(courseDays(2, days.at(-1)))).toBe(next)
})
