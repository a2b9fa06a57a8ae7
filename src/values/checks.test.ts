import { describe, expect, it } from 'vitest'
import * as values from './checks'

const { $isObjectValue, ...tests } = values

const cases: [keyof typeof tests, accepted: unknown[], refused: unknown[]][] = [
  ['$isEmpty', [0, ' ', 'a', {}, []], ['', null, undefined, false, NaN]],
  ['$isArray', [[0]], [[], 'a', { 0: 1 }]],
  ['$isObject', [{ a: undefined }, [0]], [{}, [], null, 'text']],
  ['$isFunction', [() => 1], [async () => 1, null, {}]],
  ['$isDefined', [null, 0], [undefined]],
  ['$isURL', ['http://a', 'HTTPS://1.2/%'], ['http://', 'ftp://a', '//a.cn', ' http://a', null]],
  ['$isIntNumber', [0, '0', 12, '12', '12]'], ['012', '1.5', '-3', '', '0]']],
  ['$isDigits', ['', '012', '1]]'], ['a', '-1']],
  ['$isInt', [12, 0], ['12', 1.5]],
  ['$isNumber', ['12', '12.', 12.5], ['-1', '.5', '1.2.3', '']],
  ['$isFloat', [1.5, 2], ['1.5', -1, 1e21]],
  ['$isDate', [new Date(), 'abc'], ['', 1709600000000, null, {}]],
  [
    '$isMobilePhone',
    [13800000001, '8619900000000', '+8613800000001', '08613800000001', '+086-13800000001'],
    ['12800000001', '1380000000', '138000000011', '+13800000001'],
  ],
  ['isTel', ['0580-2020202', '20202020', '13800000001'], ['0580-202020', '05802-2020202']],
  ['$isEmail', ['a.b+c@d-e.com.cn'], ['a@b', 'a..b@c.cn', 'a@b.', '@b.cn', 'a b@c.cn']],
  ['$isPassword', ['abc_12', 123456], ['abc12', 'a'.repeat(17), 'abc-123', undefined]],
  ['$isUsername', ['abc'], ['ab', 'a'.repeat(13), null]],
]

describe.each(cases)('%s', (name, accepted, refused) => {
  it.each(accepted.map((value) => [value]))('accepts %o', (value) =>
    expect(tests[name](value)).toBe(true),
  )
  it.each(refused.map((value) => [value]))('refuses %o', (value) =>
    expect(tests[name](value)).toBe(false),
  )
})

it('finds the values of a record without converting them', () => {
  const isKind = $isObjectValue({ club: 27, venue: 28 })
  expect([27, '27', 'club'].map(isKind)).toEqual([true, false, false])
  expect($isObjectValue(null)(undefined)).toBe(false)
})

it('answers at once for a long text that is no address', () => {
  const started = performance.now()
  expect(values.$isEmail(`a@${'a.a-'.repeat(50_000)}!`)).toBe(false)
  expect(values.$isNumber(`${'1'.repeat(200_000)}x`)).toBe(false)
  expect(performance.now() - started).toBeLessThan(5000)
})
