// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { store as root } from '@/store'
import { goBack } from '@/runtime/pages'
import { MallService } from '@/service/MallService'
import { answerWith, sentRequests } from '@/service/sentRequests'
import type { RootState } from '..'

vi.mock('@/runtime/http', async (original) => ({
  ...(await original<object>()),
  sendRequest: vi.fn(),
}))
vi.mock('@/runtime/pages', async (original) => ({ ...(await original<object>()), goBack: vi.fn() }))

interface MallState {
  address: object
  addressInfo: { list: object[]; Condition: object }
  addressDetail: { consignee: string }
  skuInfo: object
  orderInfo: object
}

const act = (action: string, value?: unknown) => root.dispatch(`mall/ACT_MALL_${action}`, value)
const mall = () => (root.state as RootState & { mall: MallState }).mall

const home = { address_id: 1, is_default: 0 }
const office = { address_id: 2, is_default: 1 }
const addresses = { '/user/address/lists': { list: [home, office], Condition: {} } }

beforeEach(() => answerWith(addresses))

it('keeps copies, and empties itself', async () => {
  const skuInfo = { stock: 3 }
  await act('SET_KEY_VALUE', { skuInfo })
  skuInfo.stock = 0
  expect(mall().skuInfo).toEqual({ stock: 3 })
  await act('CLEAR_DATA')
  expect(mall()).toMatchObject({ skuInfo: {}, orderInfo: { total: 1, buy_max_number: 0 } })
})

it('takes the default address unless one is chosen', async () => {
  await act('GET_DEFAULT_ADDRESS')
  await act('GET_DEFAULT_ADDRESS')
  expect(mall().address).toEqual(office)
  expect(sentRequests()).toEqual([['GET /user/address/lists', {}]])
})

it('reloads the addresses after a change', async () => {
  await act('GET_ADDRESS_LIST', { page: 2, size: 5 })
  expect(mall().addressInfo.Condition).toEqual({ page: 2, size: 5 })
  await act('ADDRESS_EDIT', { id: 2, consignee: '林', mobile: '13800000001', address: '海天大道' })
  expect(sentRequests().slice(1)).toEqual([
    ['POST /user/address/edit', expect.objectContaining({ id: 2, address_id: 2, is_default: 0 })],
    ['GET /user/address/lists', {}],
  ])
  expect(mall().addressDetail.consignee).toBe('')
  expect(goBack).toHaveBeenCalledOnce()
})

it('shows goods by their first picture and counts those of an order', async () => {
  const goods = [{ images: ['a.jpg', 'b.jpg'], goods_num: 2 }, { goods_num: 3 }]
  answerWith({
    '/mall/coin/lists': { list: goods },
    '/mall/order/lists': { list: [{ goods }, {}] },
  })
  const { list } = await MallService.list()
  expect(list!.map(({ thumbnail }) => thumbnail)).toEqual(['a.jpg', ''])
  const orders = await MallService.orderList()
  expect(orders.list!.map(({ goods_total }) => goods_total)).toEqual([5, 0])
  await expect(MallService.exchange({})).rejects.toMatchObject({ data: { msg: '请选择收货地址' } })
})
