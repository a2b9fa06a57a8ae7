import { expect, it } from 'vitest'
import { comingMonday } from './comingMonday'

it.each([
  ['2026/12/21 00:00:01', '2026/12/28'],
  ['2026/12/27 22:00', '2026/12/28'],
  ['2026/12/30', '2027/01/04'],
])('the week of %s ends on %s', (today, monday) => {
  expect(comingMonday(new Date(today))).toEqual(new Date(monday))
})
