/*
 * Checks the time helpers against a clock that stands still at one local moment. Dates are built
 * from local parts and not from fixed timestamps, so the expected texts do not depend on the
 * machine's time zone.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import * as time from './tool_time'

/**
 * Months count from zero: this is 5 March 2024, 09:07:02.
 */
const now = new Date(2024, 2, 5, 9, 7, 2)
const MINUTE = 60_000
const HOUR = 60 * MINUTE
const DAY = 24 * HOUR

beforeEach(() => void vi.useFakeTimers({ now }))
afterEach(() => void vi.useRealTimers())

// Only ordinary blanks count: the empty text, a tab and the full-width blank all fail.
it('finds texts of blanks only', () =>
  expect(['   ', '', 'a ', '\t', '　'].map(time.has_space)).toEqual([
    true,
    false,
    false,
    false,
    false,
  ]))

it('splits a time into its parts', () => {
  // Zero seconds stands for the current time, not for 1970.
  expect(time.get_todaytime(0)).toEqual({
    year: 2024,
    month: 3,
    day: 5,
    hours: 9,
    minutes: 7,
    seconds: 2,
    all: '2024-03-05 09:07:02',
    allWithoutSeconds: '2024-03-05 09:07',
  })
  expect(time.get_todaytime(new Date(2020, 0, 1).getTime() / 1000).year).toBe(2020)
})

it('reads seconds', () => {
  expect(time.get_totimestamp('2024-03-05 09:07:02')).toBe(now.getTime() / 1000)
  expect(time.get_totimestamp()).toBe(now.getTime() / 1000)
  expect(time.get_todatetime('2024-03-05')).toBe(new Date(2024, 2, 5).getTime() / 1000)
  expect(time.get_todatetime('未定')).toBeNaN()
})

// Parts are rounded down, so 5999 ms show as 05 seconds, and a moment already past counts as zero.
it.each([
  [0, '00分钟00秒'],
  [-DAY, '00分钟00秒'],
  [4 * MINUTE + 5999, '04分钟05秒'],
  [HOUR + 5 * MINUTE + 9000, '01小时05分09秒'],
  [2 * DAY, '02天00小时00分钟00秒'],
])('counts down %d ms', (left, text) =>
  expect(time.getcountDownFun(now.getTime() + left)).toBe(text),
)

// The largest unit that fits wins, rounded down: 13 days are one week.
it.each([
  [-1, undefined],
  [59_000, '刚刚'],
  [HOUR, '1小时前'],
  [13 * DAY, '1周前'],
  [40 * DAY, '1月前'],
  [400 * DAY, '1年前'],
])('tells how long ago %d ms are', (age, text) =>
  expect(time.getdateTimeStamps(new Date(now.getTime() - age))).toBe(text),
)
