/*
 * Checks the period text for each range position and the shortening of names, with the clock, the
 * device's zone and the city's zone all set by hand.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { useCityZone } from '@/values/cityZone'
import { rankingPeriod, shorten } from './ladder'

afterEach(() => {
  vi.unstubAllEnvs()
  vi.useRealTimers()
})

const wednesday = '2026-03-04T10:00+08:00'
const sunday = '2026-03-01T00:00+08:00'

it.each([
  [0, wednesday, '2026-03-04'],
  [1, wednesday, '2026-03-01  至 2026-03-08'],
  [1, sunday, '2026-03-01  至 2026-03-08'],
  [2, sunday, '3 月'],
  [3, '2026-01-01T00:00+08:00', '2026 年'],
])('the ladder of range %i covers the period around the city’s day', (range, now, period) => {
  // At the Sunday's midnight in +08:00 it is still 28 February in Los Angeles, so a period taken
  // from the device's own day would fall in month 2.
  vi.stubEnv('TZ', 'America/Los_Angeles')
  vi.useFakeTimers({ now: Date.parse(now) })
  useCityZone('+08:00')
  expect(rankingPeriod(range)).toBe(period)
})

it('keeps six characters of a name, and five of a longer one', () => {
  expect(shorten('泳池里的鱼儿', 6)).toBe('泳池里的鱼儿')
  expect(shorten('三分不中就投五分', 6)).toBe('三分不中就...')
})
