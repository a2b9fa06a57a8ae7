/*
 * Checks that a list beginning today becomes a week beginning on Monday: Wednesday takes the first
 * three entries, 1, 2 and '3', turns them round as numbers and leaves 0 for the days to come.
 */
import { expect, test } from 'vitest'
import { weekdayOf, weekFrom } from './week'

test.each([
  ['Monday', new Date(2026, 0, 5), [1, 0, 0, 0, 0, 0, 0]],
  ['Wednesday', new Date(2026, 0, 7), [3, 2, 1, 0, 0, 0, 0]],
  ['Sunday', new Date(2026, 0, 11), [7, 6, 5, 4, 3, 2, 1]],
])('on a %s the days since Monday count', (_name, date, week) => {
  expect(weekFrom([1, 2, '3', 4, 5, 6, 7], weekdayOf(date))).toEqual(week)
})
