// @vitest-environment node
import { expect, it } from 'vitest'
import { testSandbox } from '../../testSandbox.ts'

const { main, send } = testSandbox()

it('keeps the last item of a machine for whoever orders it first', async () => {
  // Fetches the list anew on each call, so that quantity shows the stock at that moment.
  const drink = async () => (await main(1, '/business/vending/goodslist?vending_id=1')).data[1]
  const { id: goods_id, venue_id, quantity } = await drink()
  expect(quantity).toBe(1)
  const order = { type: 42, goods_id, venue_id }
  const { data } = await send(1, '/new/api/v1/order/submit', order)
  // The order is not paid yet but already holds the item: stock goes from 1 to 0, and cancelling
  // brings it back to 1.
  expect((await drink()).quantity).toBe(0)
  expect(await send(2, '/new/api/v1/order/submit', order)).toMatchObject({ msg: '该商品已售罄' })
  await send(1, '/new/api/v1/order/cancel', data)
  expect((await drink()).quantity).toBe(1)
})

it('opens a shower for one member at a time', async () => {
  const order = (member: number) =>
    send(member, '/new/api/v1/order/submit', { type: 43, water_id: 1, venue_id: 7 })
  const pay = async (member: number, { data }: { data: object }) => {
    const asked = { ...data, pay_way: 'wxpay' }
    const { code, msg, data: orderInfo } = await send(member, '/new/api/v1/order/pay', asked)
    // When the payment request is refused, its message is returned and the payment itself is not
    // attempted.
    return code === 1 ? send(member, '/sandbox/pay', { provider: 'wxpay', orderInfo }) : { msg }
  }
  // Both orders exist before either is paid. Ordering therefore does not occupy the shower; the
  // first payment does.
  const [first, second] = [await order(1), await order(2)]
  expect(await pay(1, first)).toMatchObject({ code: 1 })
  const taken = { msg: '该淋浴间正在使用中，请稍后再试' }
  expect([await pay(2, second), await order(2)]).toMatchObject([taken, taken])
  // The member who occupies the shower may order and pay again.
  expect(await pay(1, await order(1))).toMatchObject({ code: 1 })
})
