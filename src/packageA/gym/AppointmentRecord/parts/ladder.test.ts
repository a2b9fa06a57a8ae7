import { expect, it } from 'vitest'
import { rankingPeriod, shorten } from './ladder'

const wednesday = new Date('2026/03/04 10:00')
const sunday = new Date('2026/03/01 00:00')

it.each([
  [0, wednesday, '2026-03-04'],
  [1, wednesday, '2026-03-01  至 2026-03-08'],
  [1, sunday, '2026-03-01  至 2026-03-08'],
  [2, wednesday, '3 月'],
  [3, wednesday, '2026 年'],
])('the ladder of range %i covers the period around the day', (range, now, period) =>
  expect(rankingPeriod(range, now)).toBe(period),
)

it('keeps six characters of a name, and five of a longer one', () => {
  expect(shorten('泳池里的鱼儿', 6)).toBe('泳池里的鱼儿')
  expect(shorten('三分不中就投五分', 6)).toBe('三分不中就...')
})
