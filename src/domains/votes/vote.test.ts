/*
 * Checks the written time left until a vote ends.
 */
import { expect, it, vi } from 'vitest'
import { timeLeft } from './vote'

// From 10:00, an end at 14:05:06 leaves 4 hours 5 minutes; seconds are dropped.
it.each([
  ['2026-05-21 14:05:06', '03天04小时05分钟'],
  ['2026-09-15 10:00:00', '120天00小时00分钟'],
  ['2026-05-18 12:07:00', '02小时07分'],
  ['2026-05-18 10:00:59', '00分钟'],
  ['2026-05-17 10:00', '00分钟'],
  ['', '00分钟'],
])('a vote until %s has %s left', (end, left) => {
  vi.useFakeTimers({ now: new Date(2026, 4, 18, 10) })
  expect(timeLeft(end)).toBe(left)
  vi.useRealTimers()
})
