/*
 * Checks the level reached and the progress to the next one, with distances as numbers and as
 * texts.
 */
import { expect, it } from 'vitest'
import { levelProgress, sportStage } from './sportLevel'

const ladder = (...distances: (number | string)[]) =>
  distances.map((distance, index) => ({ name: `L${index}`, distance }))

// A level counts only once its distance is exceeded, so 5 km is still L0. With two levels at 5 the
// first wins, and 6 of 5 km is capped at 100.
it.each([
  [ladder(0, 5, 20), 3.2, 'L0', 'L1', 64],
  [ladder(0, 5, 20), '7.5', 'L1', 'L2', 37.5],
  [ladder(0, '5', 20), 5, 'L0', 'L1', 100],
  [ladder(5, 20), 0, undefined, 'L0', 0],
  [ladder(0, 5, 20), 25, 'L2', undefined, 100],
  [ladder(0, 5, 5, 20), 6, 'L1', 'L2', 100],
  [[], 6, undefined, undefined, 100],
])('%o with %s km: %s, then %s', (levels, total, level, next, progress) => {
  const stage = sportStage(levels, total)
  expect([stage.level?.name, stage.next?.name]).toEqual([level, next])
  expect(levelProgress(total, stage.next)).toBe(progress)
})
