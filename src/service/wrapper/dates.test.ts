/*
 * Checks the date helpers against a clock frozen at one moment, so that ages and formatted texts
 * can be compared exactly. The real clock returns after each test.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { $convertDateTimeDesc, $converDataValueToTime, $dateTimeTo1, $formatDate } from './dates'

/**
 * Months count from 0, so this is 5 March 2024, 14:05:09.
 */
const now = new Date(2024, 2, 5, 14, 5, 9)
const MINUTE = 60_000
const DAY = 24 * 60 * MINUTE

beforeEach(() => void vi.useFakeTimers({ now }))
afterEach(() => void vi.useRealTimers())

// Counts are rounded down to the largest unit that fits, and a future time (-DAY) reads like the
// present.
it.each([
  [500, '刚刚'],
  [-DAY, '刚刚'],
  [59_999, '59秒钟之前'],
  [1.5 * MINUTE, '1分钟之前'],
  [DAY - 1, '23小时之前'],
  [29.5 * DAY, '29天之前'],
  [45 * DAY, '2024/01/20 14:05:09'],
])('tells how long ago %d ms are', (age, text) =>
  expect($convertDateTimeDesc(now.getTime() - age)).toBe(text),
)

it('reads times as the back end sends them', () => {
  const milliseconds = now.getTime()
  expect($convertDateTimeDesc('2024-03-05 14:00:09')).toBe('5分钟之前')
  expect($convertDateTimeDesc('2013-04-05 06:07:08')).toBe('2013/04/05 06:07:08')
  expect($convertDateTimeDesc('')).toBe('刚刚')
  expect($dateTimeTo1(milliseconds / 1000)).toBe('2024/03/05 14:05')
  expect($dateTimeTo1(milliseconds)).toBe('2024/03/05 14:05')
  expect($dateTimeTo1('2023-01-02 03:04')).toBe('2023/01/02 03:04')
  expect($dateTimeTo1('未定')).toBe('')
  expect($converDataValueToTime('2024-03-05 14:05:09')).toBe(milliseconds)
  // A bare number is not taken for a date, though the text of the same moment is.
  expect($converDataValueToTime(milliseconds)).toBe(0)
})

it('formats milliseconds, dates and texts', () => {
  expect($formatDate(now.getTime(), 'yyyy-MM-dd hh:mm')).toBe('2024-03-05 14:05')
  expect($formatDate('1995-06-07')).toBe('1995/06/07 00:00:00')
  expect($formatDate(0)).toBe('')
  // An empty format selects the pattern with a fraction of a second, hence the ".0".
  expect($formatDate(now, '')).toBe('2024/03/05 14:05:09.0')
})
