import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { IdCardCheck } from './IdCardCheck'

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2024, 0, 15) })
  vi.spyOn(console, 'log').mockImplementation(() => {})
})
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

it.each([
  ['a number of the standard', '11010519491231002X'],
  ['a small final x', '11010519491231002x'],
  ['an old number of 15 digits', '110105491231002'],
  ['a child that turns three this year', '330902202112310016'],
  ['the 29th of February in a leap year', '330902200002290019'],
])('accepts %s', (_, number) => {
  expect(new IdCardCheck().Check(number)).toBe(true)
})

it.each([
  ['a wrong check character', '110105194912310021'],
  ['an unknown region', '99010519491231002X'],
  ['a day that does not exist', '110105490230002'],
  ['the 29th of February in another year', '110105490229002'],
  ['a birth more than 110 years ago', '110105131231002'],
  ['a child that turns two this year', '330902202201010015'],
  ['an X in the middle', '1101051949123X0021'],
  ['17 places', '11010519491231002'],
  ['an empty text', ''],
  ['no value', undefined],
])('refuses %s', (_, number) => {
  expect(new IdCardCheck().Check(number)).toBe(false)
})
