/*
 * Checks the request fields and the filter label for a sort choice. The choice with id 0 is still
 * sent as 0, though its label is the plain title.
 */
import { expect, it } from 'vitest'
import { chosenName, filterFields, sorts } from './sortChoices'

it.each([
  [undefined, undefined, 'desc', '排序方式'],
  [sorts[0], 0, 'desc', '排序方式'],
  [sorts[1], 1, 'desc', '人气'],
  [sorts[3], 3, 'asc', '距离'],
])('sorted by %o', (choice, sort, order, label) => {
  expect(filterFields(choice)).toEqual({ sort, order, sport_id: undefined })
  expect(chosenName(choice, '排序方式')).toBe(label)
})
