/*
 * Checks grouping and search together, each result written as one line of text.
 */
import { expect, it } from 'vitest'
import { citiesByLetter } from './citiesByLetter'

const cities = [
  { value: '330200', label: '宁波', first: 'n' },
  { value: '330900', label: '澄屿', first: 'C' },
  { value: '330100', label: '杭州', first: 'H' },
  { value: '320100', label: '南京', first: 'N' },
]

// An initial counts in either case and input order holds within a letter; 'n' finds nothing, as
// only names are searched.
it.each([
  ['', 'C:澄屿 H:杭州 N:宁波,南京'],
  ['州', 'H:杭州'],
  ['n', ''],
])('finds "%s" in the names', (keyword, expected) => {
  const groups = citiesByLetter(cities, keyword)
  const text = groups.map((group) => `${group.letter}:${group.cities.map(({ label }) => label)}`)
  expect(text.join(' ')).toBe(expected)
})
