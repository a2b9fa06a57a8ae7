import { expect, it } from 'vitest'
import { Validator } from './Validator'

it.each([['0'], [[]], [{}], [true], [-1]])('counts %j as filled in', (value) => {
  expect(Validator.$isEmpty(value)).toBe(true)
})

it.each([[0], [''], ['  '], [null], [undefined]])('counts %j as missing', (value) => {
  expect(Validator.$isEmpty(value)).toBe(false)
})

it('writes dates with dashes unless told otherwise', () => {
  const time = new Date(2024, 2, 5, 14, 5, 9).getTime()
  expect(Validator.$formatDate(time)).toBe('2024-03-05 14:05:09')
  expect(Validator.$formatDate('2024-03-05', 'yy/M/d')).toBe('24/3/5')
  expect(Validator.$formatDate(0)).toBe('')
})
