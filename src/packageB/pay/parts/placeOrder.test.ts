// @vitest-environment happy-dom
import { afterEach, expect, it, vi } from 'vitest'
import { request } from '@/common/request'
import { storage } from '@/runtime/storage'
import { isUncertain, placeOrder } from './placeOrder'

afterEach(() => void vi.restoreAllMocks())

it('keeps what one member has submitted from the next one on the same phone', async () => {
  // The request fails without an answer, so placeOrder rejects with that error and the order stays
  // marked as uncertain.
  vi.spyOn(request, 'request').mockRejectedValue(new Error('no answer'))
  const order = { type: 36, ticket_id: 1 }
  storage.set('user_info', { id: 1 })
  await expect(placeOrder(order, order, '25.00')).rejects.toThrow('no answer')
  expect(isUncertain(order)).toBe(true)
  // The order is the same object as before; the stored member alone decides that it no longer
  // counts as uncertain.
  storage.set('user_info', { id: 2 })
  expect(isUncertain(order)).toBe(false)
})
