/*
 * These cases check the rough distance text at its steps, from points due north of each other, and
 * that figures are cut, not rounded: 456 m gives 400m.
 */
import { expect, it } from 'vitest'
import { roughDistance } from './roughDistance'

/** A degree of latitude is about 110,850 m long here. */
const north = (meters: number) => roughDistance(30, '122', 30 + meters / 110_850, 122)

it.each([
  [0, '100m'],
  [50, '100m'],
  [456, '400m'],
  [4050, '4.0km'],
  [4567, '4.5km'],
  [12_345, '12km'],
])('writes %d m', (meters, text) => expect(north(meters)).toBe(text))

// Both a latitude of 0 and an empty text count as no position.
it('knows no distance without a position', () => {
  expect(roughDistance(0, 122, 30, 122)).toBe(0)
  expect(roughDistance('', 122, 30, 122)).toBe(0)
})

it('measures along the parallel too', () => expect(roughDistance(30, 122, 30, 123)).toBe('96km'))
