// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { request } from '@/common/request'
import { prompts } from '@/runtime/prompts'
import { MarketActivityService as service } from './MarketActivityService'

const send = vi.spyOn(request, 'request')
const answer = (code: number) => ({
  statusCode: 200,
  header: {},
  data: { code, msg: '没有抽奖次数了', data: 3 },
})

beforeEach(() => void send.mockReset().mockResolvedValue(answer(1)))

it.each([
  ['only declared fields', () => service.getGroupBuyDetail({ id: 1, venue_id: 2 }), { id: 1 }],
  [
    'an amount of 0 while none is typed',
    () => service.getVaildCouponList({ venue_id: 2, order_price: '' }),
    { venue_id: 2, use_type: 1, order_price: 0 },
  ],
  [
    'the venue 0 as it is',
    () => service.getVenueCouponList({ venue_id: 0 }),
    { venue_id: 0, is_all: 1, size: 10 },
  ],
  ['no absent code', () => service.getCoupon(), {}],
  ['no paging for recommendations', () => service.lotteryRecommend(), { is_recommend: 1 }],
])('sends %s', async (_name, call, data) => {
  await call()
  expect(send.mock.lastCall![0].data).toEqual(data)
})

it('shows no refusal that its caller shows', async () => {
  send.mockResolvedValue(answer(0))
  const asking = service.lotteryLeftTimes({ lottery_id: 1, doNotTip: true })
  await expect(asking).rejects.toMatchObject({ msg: '没有抽奖次数了' })
  expect(prompts.toast).toBeUndefined()
  expect(send.mock.lastCall![0].data).toEqual({ lottery_id: 1 })
})
