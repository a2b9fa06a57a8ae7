/*
 * Checks where a BMI lands on the four-band bar and what the bar and the standard call it, mostly
 * at the borders, where a value belongs to the band that starts there.
 */
import { expect, test } from 'vitest'
import { bmiStandard, placeOfBmi } from './bmi'

// 21.25 is halfway through the second band: 25 * (1 + 0.5) = 37.5.
test.each([
  ['', 0, ''],
  [12.5, 0, ''],
  [13, 0, '偏瘦'],
  [18.5, 25, '理想'],
  ['21.25', 37.5, '理想'],
  [26, 62.5, '偏胖'],
  [32, 100, '很胖'],
  [35, 100, ''],
])('a BMI of "%s" stands at %d percent, "%s"', (bmi, percent, name) => {
  expect(placeOfBmi(bmi)).toEqual({ percent, name })
})

test.each([
  ['', ''],
  [12, '偏瘦'],
  [21, '理想'],
  [33, '很胖'],
])('where all are named, a BMI of "%s" is "%s"', (bmi, name) => {
  expect(placeOfBmi(bmi, true).name).toBe(name)
})

test.each([
  [18.4, '偏瘦'],
  [18.5, '正常'],
  [23.9, '正常'],
  [24, '过重'],
  [27.9, '过重'],
  [28, '肥胖'],
])('the standard calls a BMI of %d "%s"', (bmi, name) => {
  expect(bmiStandard(bmi)).toBe(name)
})
