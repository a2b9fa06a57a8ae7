/*
 * Checks the grade of readings on and around the bounds of their bands, and of values that hold no
 * number.
 */
import { expect, it } from 'vitest'
import { getEnvDesc, type Reading } from './air'

// An upper bound belongs to its own band: 33 is still 微热, 33.1 is not. With no band matched, 正常 is
// the answer.
it.each<[Reading, unknown, string]>([
  ['TEMP', 9.9, '寒冷'],
  ['TEMP', '25', '适宜'],
  ['TEMP', 25.5, '微热'],
  ['TEMP', 33, '微热'],
  ['TEMP', 33.1, '较热'],
  ['CO2', 350, '正常'],
  ['CO2', 351, '一般'],
  ['CO2', 2000, '浑浊'],
  ['CO2', 25_000, '缺氧'],
  ['PM25', 0, '正常'],
  ['PM25', 35, '优'],
  ['PM25', 250, '重度'],
  ['PM25', 251, '严重'],
  ['VOC', 0.08, '正常'],
  ['VOC', 0.8, '重度'],
  ['VOC', 0.81, '严重'],
  ['VOC', undefined, '正常'],
  ['TEMP', '', '正常'],
  ['TEMP', '--', '正常'],
])('grades %s %s as %s', (kind, value, grade) => {
  expect(getEnvDesc(kind, value)).toBe(grade)
})
