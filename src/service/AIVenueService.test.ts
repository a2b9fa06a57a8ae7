// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { AIVenueService } from '.'
import { answerWith, sentRequests } from './sentRequests'

vi.mock('@/runtime/http', async (original) => ({
  ...(await original<object>()),
  sendRequest: vi.fn(),
}))

beforeEach(() => answerWith())

it.each([
  ['hasFace', { id: 7 }, 'POST /user/profile/canJoinAI', {}],
  ['airQuality', {}, 'POST /business/env/lists', {}],
  ['bodyReportGirth', { page: 1 }, 'POST /user/report/girth', { page: 1 }],
  ['treadmillOrderList', { page: 2 }, 'GET /user/order_venue_treadmill/lists', { page: 2 }],
  [
    'vendingMachineGoodsList',
    { vending_id: ' 3 ' },
    'GET /business/vending/goodslist',
    { vending_id: '3' },
  ],
] as const)('sends %s', async (name, values, request, fields) => {
  await AIVenueService[name]({ ...values })
  expect(sentRequests()).toEqual([[request, fields]])
})
