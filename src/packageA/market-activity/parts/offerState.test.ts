/*
 * Checks the text that a list row shows for a sale or a group buy, against a fixed `now` in
 * seconds, so that no case hangs on the real clock.
 */
import { expect, it } from 'vitest'
import type { GroupBuyRecord, PricedOffer } from '@/domains/marketing/offer'
import { stateLine } from './offerState'

const NOW = 1_800_000_000
const sale = (values: Partial<PricedOffer>) => ({ status_name: '状态', ...values }) as PricedOffer

// In the second case the start lies 5 seconds back: timeInWords gets -5 and is expected to tell 5
// seconds.
it.each([
  [{ status: 0, start_time: NOW + 7200 }, '状态，02小时00分钟00秒后开始'],
  [{ status: 0, start_time: NOW - 5 }, '状态，00分钟05秒后开始'],
  [{ status: 1, end_time: NOW + 59 }, '状态，00分钟59秒后结束'],
  [{ status: 1, end_time: NOW - 1 }, '已结束，下次早点来'],
  [{ status: 2 }, '状态，下次早点来'],
])('tells how a sale stands: %o', (values, text) => expect(stateLine(sale(values), NOW)).toBe(text))

it('names the size of the cheapest team', () => {
  const offer = { roles: [{ id: 1, number: 3, price: 9 }], sold: 7 } as GroupBuyRecord
  expect(stateLine(offer, NOW)).toBe('3人团 | 已拼7团')
})
