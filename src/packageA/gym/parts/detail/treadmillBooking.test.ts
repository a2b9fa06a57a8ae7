/*
 * Checks how a treadmill run's start and end are written, and when a chosen start has expired,
 * against a fixed moment instead of the clock.
 */
import { expect, it } from 'vitest'
import { isOutdated, todayAt, writeAsked, writeEnd, writeStart } from './treadmillBooking'

const now = new Date('2024/03/05 06:30')

it('writes a start for the list in short, and whole for the reservation', () => {
  const start = todayAt('07', '05', now)
  expect(writeAsked(start)).toBe('2024-3-5 07:05')
  expect(writeStart(start)).toBe('2024-03-05 07:05')
})

// The minutes are added to the moment, not to the clock text, so 23:50 plus 30 carries into 6
// March.
it.each([
  ['07', '05', 30, '2024-03-05 07:35'],
  ['23', '50', 30, '2024-03-06 00:20'],
  ['23', '00', 60, '2024-03-06 00:00'],
])('a run from %s:%s for %i minutes ends at %s', (hour, minute, minutes, end) =>
  expect(writeEnd(todayAt(hour, minute, now), minutes)).toBe(end),
)

// One minute past midnight is enough, because the start is measured against the bounds of the
// current day.
it('drops a start of yesterday', () => {
  const start = todayAt('23', '50', now)
  expect(isOutdated(start, now)).toBe(false)
  expect(isOutdated(start, new Date('2024/03/06 00:01'))).toBe(true)
})
