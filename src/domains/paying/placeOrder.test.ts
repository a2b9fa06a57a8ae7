// @vitest-environment happy-dom
import { afterEach, expect, it, vi } from 'vitest'
import { request } from '@/common/request'
import { storage } from '@/runtime/storage'
import type { OrderRecord } from '@/domains/orders/record'
import { isUncertain, orderShown, placeOrder } from './placeOrder'

afterEach(() => void vi.restoreAllMocks())

const ticket = { type: 36, ticket_id: 1 }
const now = Math.floor(Date.now() / 1000)
const shown = (id: number, price = '25.00') =>
  ({ id, type: 36, price, time: now, status: 1, goodsInfo: { id: 1 } }) as OrderRecord

it.each([
  ['answered', async () => ({ data: { code: 1, data: { order_id: 5 } } }), shown(6), shown(5)],
  ['lost', () => Promise.reject(new Error('no answer')), shown(8, '9.90'), shown(7)],
])(
  'waits for an order whose answer was %s until the member has seen it',
  async (_how, answer, other, own) => {
    vi.spyOn(request, 'request').mockImplementation(answer as never)
    await placeOrder(ticket, ticket, '25.00').catch(() => {})
    orderShown(other)
    expect(isUncertain(ticket)).toBe(true)
    orderShown(own)
    expect(isUncertain(ticket)).toBe(false)
  },
)

it('keeps what one member has submitted from the next one on the same phone', async () => {
  vi.spyOn(request, 'request').mockRejectedValue(new Error('no answer'))
  storage.set('user_info', { id: 1 })
  await expect(placeOrder(ticket, ticket, '25.00')).rejects.toThrow('no answer')
  expect(isUncertain(ticket)).toBe(true)
  storage.set('user_info', { id: 2 })
  expect(isUncertain(ticket)).toBe(false)
})
