/*
 * Checks how class records and known values become a choice of properties, and whether a choice
 * still leads to an open class. The first test feeds names and values through the grouping, the
 * second tries choices against a table of classes.
 */
import { expect, test } from 'vitest'
import { classProperties, leadsToClass, optionIds, valueName } from './matchClasses'

/**
 * The last name holds a second colon: cutting at the first one leaves "3:1接力".
 */
const known = { '1:1': '组别:甲组', '2:3': '距离:50米', '1:2': '组别:乙组', '2:31': '距离:3:1接力' }
const named = { id: 1, properties: '', status: 1 }

test('Values stand under their properties, in the order of the classes', () => {
  const classes = [{ ...named, properties_name: '2:3:距离:50米;1:1:组别:甲组' }]
  const properties = classProperties(classes, { ...known, '9:9': '场地:室内' })
  expect(properties.map(({ name, values }) => [name, ...values.map(valueName)])).toEqual([
    ['距离', '50米', '3:1接力'],
    ['组别', '甲组', '乙组'],
  ])
  // The second values are "2:31" and "1:2", whose parts after the colon give "31,2".
  expect(optionIds(properties.map(({ values }) => values[1]!))).toBe('31,2')
  // An empty array has no entries, so both properties stay, without values.
  expect(classProperties(classes, []).map(({ values }) => values.length)).toEqual([0, 0])
  expect(classProperties([], known)).toEqual([])
})

/**
 * 0 and NaN both count as closed, so "2:3" and "2:5" lead nowhere even alone.
 */
const status = { '1:1;2:31': 1, '1:2;2:4': 1, '1:2;2:3': 0, '1:1;2:5': NaN }
const classes = Object.entries(status).map(([properties, status]) => ({
  id: 1,
  properties,
  properties_name: '',
  status,
}))

test.each([
  ['1:1', [], true],
  ['1:2', ['2:4'], true],
  ['1:1', ['2:4'], false],
  ['2:31', ['1:1'], true],
  ['2:3', [], false],
  ['2:5', [], false],
])('%s beside %j leads to an open class: %j', (id, others, leads) => {
  const value = (pair: string) => ({ id: pair, name: '' })
  expect(leadsToClass(value(id), others.map(value), classes)).toBe(leads)
})
