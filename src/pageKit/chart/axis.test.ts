import { expect, test } from 'vitest'
import { makeAxis } from './axis'

test.each([
  [[], 4, false, [0, 1, 2, 3, 4]],
  [[0, 0], 2, false, [0, 1, 2]],
  [[3.2, 9.99], 2, false, [0, 5, 10]],
  [[10.01], 2, false, [0, 10, 20]],
  [[0.1, 0.3], 3, false, [0, 0.1, 0.2, 0.3]],
  [[172, 181], 4, false, [0, 50, 100, 150, 200]],
  [[172, 181], 4, true, [170, 175, 180, 185, 190]],
  [[20, 181], 4, true, [0, 50, 100, 150, 200]],
  [[-3, 12], 4, false, [-5, 0, 5, 10, 15]],
])('values %j in %i parts, lifted: %s', (values, divisions, lifted, ticks) => {
  expect(makeAxis(values, divisions, lifted).ticks).toEqual(ticks)
})
