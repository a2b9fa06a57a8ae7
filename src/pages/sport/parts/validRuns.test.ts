/*
 * Checks the percentage and its label together: 2 of 33 is 6.06, cut to 6, the lowest number
 * shown.
 */
import { expect, it } from 'vitest'
import { percentLabel, validRunPercent } from './validRuns'

it.each([
  [30, 20, 100, '100%'],
  [1, 20, 5, ''],
  [2, 33, 6, '6%'],
  [0, 20, 0, ''],
  [3, 0, 0, ''],
])('%i of %i runs are %i %%, written as "%s"', (done, wanted, percent, label) => {
  expect(validRunPercent(done, wanted)).toBe(percent)
  expect(percentLabel(percent)).toBe(label)
})
