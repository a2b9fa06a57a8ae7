/*
 * These cases check how times, counts, prices and sexes are written for lists. The functions for
 * relative times read the current time themselves, so a faked clock stands at one fixed moment
 * before each case and the real one returns afterwards. Times in the past are built by counting
 * seconds back from that moment.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import * as filters from './filters'

const now = new Date(2024, 2, 5, 14, 5, 9)
const ago = (seconds: number) => now.getTime() - seconds * 1000
const DAY = 86_400

beforeEach(() => void vi.useFakeTimers({ now }))
afterEach(() => void vi.useRealTimers())

// Here "m" is the month and "M" the minutes, so "MM" gives 05 at 14:05. A capital "H" is no known
// letter and stays. The zeros fill a run of any length: "ddd" gives 005.
it.each([
  [undefined, undefined, '2024/03/05'],
  [now.getTime() / 1000, 'yyyy/mm/dd hh:MM', '2024/03/05 14:05'],
  [now, 'yyyy年MM月dd日', '2024年05月05日'],
  [now, 'HH:mm', 'HH:03'],
  [now, 'yy-m-ddd', '2024-3-005'],
  ['2024-01-02', undefined, '2024/01/02'],
  ['未定', undefined, ''],
])('writes the date %s by %s', (time, pattern, text) =>
  expect(filters.FormatDate(time, pattern)).toBe(text),
)

describe('relative times', () => {
  it.each([
    [-60, '刚刚'],
    [299, '刚刚'],
    [300, '5分钟前'],
    [29 * DAY, '29天前'],
    [40 * DAY, '2024/01/25'],
  ])('%d s ago, rounded down', (seconds, text) => expect(filters.timeFrom(ago(seconds))).toBe(text))

  it('months and years instead of a date', () => {
    expect(filters.timeFrom(ago(40 * DAY), false)).toBe('1个月前')
    expect(filters.timeFrom(ago(400 * DAY), false)).toBe('1年前')
  })

  // The unit is chosen before rounding: 59.5 s doesn't fill a minute, so it is counted in seconds
  // and rounds to 60.
  it.each([
    [9, '刚刚'],
    [59.5, '60秒前'],
    [1.4 * DAY, '昨天'],
    [1.5 * DAY, '2天前'],
    [6.6 * DAY, '7天前'],
    [8 * DAY, '2024/02/26 14:05'],
  ])('%d s ago, to the nearest', (seconds, text) =>
    expect(filters.FormatDatePretty(ago(seconds))).toBe(text),
  )
})

// 10,000 is exactly one unit and keeps its decimal, while anything above is cut to whole units:
// 15,000 gives 1万.
it('shortens counts', () => {
  const counts = [0, 999, 1000, 10_000, 15_000, 25_000]
  expect(counts.map(filters.FormatCommentCount)).toEqual(['', 999, '0.1万', '1.0万', '1万', '2万'])
  expect(['', 1000, 1001, 1500].map(filters.formatCountK)).toEqual(['', 1000, '1.0k', '1.5k'])
})

it('writes prices and sexes', () => {
  expect(filters.ToFixed(3)).toBe('3.00')
  expect(filters.ToFixed('12.345', 1)).toBe('12.3')
  expect(filters.ToFixed(0, 1)).toBe('0.00')
  expect([1, 2, 0, '1'].map(filters.getSex)).toEqual(['男', '女', '未知', '未知'])
})
