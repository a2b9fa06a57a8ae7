// @vitest-environment node
import { expect, it } from 'vitest'
import { testSandbox } from '../../testSandbox.ts'

const { main, send } = testSandbox()

it('keeps the last item of a machine for whoever orders it first', async () => {
  const drink = async () => (await main(1, '/business/vending/goodslist?vending_id=1')).data[1]
  const { id: goods_id, venue_id, quantity } = await drink()
  expect(quantity).toBe(1)
  const order = { type: 42, goods_id, venue_id }
  const { data } = await send(1, '/new/api/v1/order/submit', order)
  expect((await drink()).quantity).toBe(0)
  expect(await send(2, '/new/api/v1/order/submit', order)).toMatchObject({ msg: '该商品已售罄' })
  await send(1, '/new/api/v1/order/cancel', data)
  expect((await drink()).quantity).toBe(1)
})
