import { expect, it } from 'vitest'
import { enums } from './enums'

it.each([
  ['ORDER_TYPE', 49, '订场地'],
  ['ORDER_TYPE', '49', undefined],
  ['ORDER_TYPE', 47, undefined],
  ['PAY_TYPE', 3, '会员卡'],
  ['PAY_WAY', 3, 'coin'],
  ['toString', 1, ''],
])('describes %s %o', (table, value, text) => expect(enums.getDescByValue(table, value)).toBe(text))
