/*
 * Checks how the back end's code, its order number and the HTTP status together decide what became
 * of a member's order.
 */
import { expect, it } from 'vitest'
import type { RawResponse } from '@/common/request'
import { readRace } from './saleRace'

const response = (code: number, data: number | null = null, statusCode = 200) =>
  ({ statusCode, header: {}, data: { code, msg: '', data } }) as RawResponse<number | null>

// Undefined is not the same as state 0, which is a real answer. The 502 carries code 0, which
// would read as lost if the status were not looked at first.
it.each([
  ['no order', response(3), { state: 0, orderId: 0 }],
  ['a slot that is won', response(1, 7), { state: 2, orderId: 7 }],
  ['a win without its order', response(1), { state: 1, orderId: 0 }],
  ['a lost race', response(0), { state: 3, orderId: 0 }],
  ['any other code', response(2, 7), { state: 1, orderId: 7 }],
  ['a login that is over', response(10001), undefined],
  ['a broken server', response(0, null, 502), undefined],
  ['no answer', undefined, undefined],
])('reads %s', (_name, answer, race) => expect(readRace(answer)).toEqual(race))
