/*
 * Checks the wheel's last turn and the colouring of its sectors, with a fixed chance in place of
 * the random one.
 */
import { expect, it } from 'vitest'
import { lastTurn, sectorFills } from './wheelTurn'

// Second case: 2 + 3 + 1 = 6 turns, then 360 - 2 * 60 = 240 degrees.
it.each([
  [2, 6, 3400, 0, 4 * 360 + 240],
  [2, 6, 3400, 0.99, 6 * 360 + 240],
  [0, 6, 100, 0, 360 + 360],
])('brings sector %d of %d to the top after %d ms', (index, count, time, chance, degrees) => {
  const turn = lastTurn(index, count, time, chance)
  expect(turn).toEqual({ degrees, duration: (degrees / 360) * 1000 })
})

it.each([2, 3, 5, 6, 7, 13])('gives the neighbours among %d sectors different colours', (count) => {
  const fills = sectorFills(count)
  expect(new Set(fills).size).toBe(count % 2 ? 3 : 2)
  // For index 0, `at(-1)` is the last sector, which closes the circle.
  for (const [index, fill] of fills.entries()) expect(fill).not.toBe(fills.at(index - 1))
})
