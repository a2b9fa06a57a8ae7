/*
 * Covers the path from the back end's property list to the chosen row, with the groups of the
 * first test reused for choosing.
 */
import { expect, test } from 'vitest'
import { chooseSku, propertyGroups } from './specification'

/**
 * Property 2 comes before 1 to prove the sorting; 'x' has neither a number nor a colon.
 */
const groups = propertyGroups({ '2:7': '组别:A组', '1:3': '性别:男', '1:4': '性别:女', x: '赠品' })
/**
 * Both rows hold the same values, but only the second lists them in property order, which
 * `chooseSku` compares as text.
 */
const rows = [
  { sku_id: 11, properties: '2:7;1:4', price: 10 },
  { sku_id: 12, properties: '1:4;2:7', price: 20 },
]

test('Properties stand in the order of their keys, those without a number last', () => {
  const names = groups.map(({ value, children }) => [value, ...children.map((one) => one.value)])
  expect(names).toEqual([
    ['性别', '男', '女'],
    ['组别', 'A组'],
    ['赠品', ''],
  ])
})

test.each([
  [['女', 'A组'], { sku_id: 12, name: '女/A组', ids: '4,7', info: rows[1] }],
  [['男', 'A组'], { sku_id: '', name: '男/A组', ids: '3,7', info: {} }],
  [['女'], { sku_id: '', name: '女', ids: '4', info: {} }],
  [[], { sku_id: '', name: '', ids: '', info: {} }],
])('Choosing %j', (names, chosen) => {
  // Flattening keeps the order of the groups.
  const values = groups.flatMap(({ children }) => children)
  const choice = values.filter(({ value }) => (names as string[]).includes(value))
  expect(chooseSku(choice, rows)).toEqual(chosen)
})
