/*
 * These cases pin the distance functions to exact digits, because each measures and rounds in its
 * own way. The table sends pairs of points through both the metre value and its label.
 */
import { describe, expect, it } from 'vitest'
import { getDistance, GetDistance, GetDistanceLabel, getTrackDistance } from './distances'

const at = (latitude: number | string, longitude: number | string) => ({ latitude, longitude })

// The labels cut metres, so 999.9 gives 999m, and they switch to kilometres only above 1000, so
// exactly 1000 still reads 1000m.
it.each([
  [at(0, 0), at(0, 90), 10018754, '10018.8km'],
  [at(0, 0), at(0, 1), 111319.5, '111.3km'],
  [at('30', '122.1'), at(30, 122.1), 0, '0m'],
  [at(0, 0), at(0, 0.0089824), 999.9, '999m'],
  [at(0, 0), at(0, 0.0089832), 1000, '1000m'],
  [at(0, 0), at(0, 0.008984), 1000.1, '1.0km'],
])('measures and labels the way from %o to %o', (from, to, metres, label) => {
  expect(GetDistance(from, to)).toBe(metres)
  expect(GetDistanceLabel(from, to)).toBe(label)
})

describe('other measures', () => {
  it('knows the way between two latitudes', () => {
    expect(getDistance(30, 122, 31, 122)).toBeCloseTo(111319.49, 1)
    expect(getDistance()).toBe(0)
  })

  it('rounds each step of a run to 0.1 m', () => {
    expect(getTrackDistance({ latitude: 0, longitude: 0 }, { latitude: 0, longitude: 90 })).toBe(
      10018.7542,
    )
    // 4e-7 degrees is about 0.04 m, which rounds to 0.
    expect(getTrackDistance({ latitude: 0, longitude: 0 }, { latitude: 0, longitude: 4e-7 })).toBe(
      0,
    )
  })
})
