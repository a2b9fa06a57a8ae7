/*
 * Runs `layoutFor` over seven kinds of member, one for each layout, and looks the number up in
 * `modules`, so that the order of that list and the returned numbers cannot drift apart.
 */
import { expect, it } from 'vitest'
import { layoutFor, modules } from './layouts'

it.each([
  [false, false, false, false, 0, [1, 4, 5]],
  [true, false, false, true, 1, [1, 2]],
  [false, true, true, false, 2, [1, 3]],
  [true, true, true, true, 3, [1, 2, 3]],
  [false, false, false, true, 4, [1, 4]],
  [false, false, true, false, 5, [1, 5]],
  [false, false, true, true, 6, [1]],
])(
  'school %s, organisation %s, tips closed %s and %s: layout %i',
  (school, organisation, schoolTipClosed, organisationTipClosed, number, pages) => {
    const found = layoutFor({ school, organisation, schoolTipClosed, organisationTipClosed })
    expect(found).toBe(number)
    expect(modules[found].map(({ id }) => id)).toEqual(pages)
  },
)
