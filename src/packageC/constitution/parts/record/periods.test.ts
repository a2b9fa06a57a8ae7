/*
 * Checks the periods that a tab and a number of steps back lead to, the names of chart columns and
 * the end of a chart's axis.
 */
import { expect, test } from 'vitest'
import { labelsOf, periodOf, updateMax } from './periods'

/**
 * The month counts from 0, so this is 4 January 2026; its week began in the year before.
 */
const sunday = new Date(2026, 0, 4)

test.each([
  ['a Sunday ends its week', 0, 0, { start_time: '2025-12-29', end_time: '2026-01-04' }],
  ['a week back goes over the end of the year', 0, 1, { label: '12.22-12.28' }],
  ['a month back does, too', 1, 1, { date: '2025-12', start_time: '' }],
  ['a year', 2, 1, { date: '2025' }],
  ['all time has no date', 3, 0, { date: '', start_time: '', label: '' }],
])('%s', (_name, tab, steps, period) => {
  expect(periodOf(tab, steps, sunday)).toMatchObject(period)
})

test('on the 31st a month back is the month before', () => {
  // February has no 31st: merely lowering the month of this date would roll over into March.
  expect(periodOf(1, 1, new Date(2026, 2, 31)).date).toBe('2026-02')
})

test('columns are named by their day, month or year', () => {
  // Leading zeros go, and a bare '02' is read like a full date.
  expect(labelsOf(1, [{ day: '2026-03-01' }, { day: '02' }])).toEqual(['1', '2'])
  expect(labelsOf(3, [{ year: 2025 }])).toEqual(['2025'])
  expect(labelsOf(3, [])).toEqual(['暂无数据'])
})

// The end is a multiple of ten and not below the usual one: 10.01 goes up to 20, while 59 stays
// under the usual 60.
test.each([
  [9.99, 10, 10],
  [10, 10, 10],
  [10.01, 10, 20],
  [59, 60, 60],
  [61, 60, 70],
])('an axis for %f ends, at least at %i, at %i', (highest, usual, end) => {
  expect(updateMax([0, highest], usual)).toBe(end)
})
