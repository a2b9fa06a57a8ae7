// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import { todaysReward } from './checkIn'

const scoreList = [5, 10, 10, 10, 20, 20, 50].map((coin, index) => ({
  days: index + 1,
  coin,
  signin_state: 0,
}))

it.each([
  [0, 5],
  [3, 10],
  [6, 50],
  [7, 5],
])('after %i days the next check-in pays %i', (continuousDays, coin) => {
  expect(todaysReward({ continuousDays, scoreList })).toBe(coin)
})
