// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest'
import { isLoggedIn } from '@/common/tool/navigate'
import { MarketActivityService as service, Wrapper } from '@/service'
import { groupBuy } from './groupBuy'

vi.mock('@/common/tool/navigate', () => ({ isLoggedIn: vi.fn(() => true) }))
// The factory runs before the constants below are set. LOST can be named in it because it is read
// inside functions that are called later.
vi.mock('@/service', () => ({
  Wrapper: { $toast: vi.fn(async () => {}) },
  MarketActivityService: {
    // The role's id matches groupbuy_rule_id of `order`, which is where the expected size of 3
    // comes from.
    getGroupBuyDetail: async () => ({ id: 1, roles: [{ id: 2, number: 3 }] }),
    groupBuyGetBuyerList: async () => [],
    groupBuyOrderList: vi.fn(),
    // With this query and the next one failing, the order's own status has to tell whether it is
    // paid: 0 is not, 1 is.
    groupBuyCheckPayState: () => Promise.reject(LOST),
    groupBuyTeamState: () => Promise.reject(LOST),
    groupBuyStart: vi.fn(async () => 12),
  },
}))

const LOST = { errMsg: 'request:fail', unanswered: 'cut off' }
const orders = vi.mocked(service.groupBuyOrderList)
const order = { order_id: 9, groupbuy_id: 1, groupbuy_rule_id: 2, team_id: 4 }

it('knows the order that the member has, also when some of the answers are lost', async () => {
  const group = groupBuy('1', 5)

  orders.mockResolvedValueOnce([{ ...order, status: 0 }])
  await group.initData()
  expect(group.groupBuyOrder).toMatchObject({ size: 3, isPaid: false })
  orders.mockResolvedValueOnce([{ ...order, status: 1 }])
  await group.initData()
  expect(group.groupBuyOrder).toMatchObject({ isPaid: true })
  // When the order list itself fails, initData keeps the order it knew, so the paid one from the
  // step before remains.
  orders.mockRejectedValueOnce(LOST)
  await group.initData()
  expect(group.groupBuyOrder).toMatchObject({ isPaid: true })

  // Logging out differs from a lost answer: the order is dropped without asking the list.
  vi.mocked(isLoggedIn).mockReturnValue(false)
  await group.initData()
  expect(group.groupBuyOrder).toBeUndefined()
})

it('orders no second team while the first one is being refunded', async () => {
  const group = groupBuy('1', 5)
  // Not the `Once` form, because the list can be read again: startGroupBuy asks for itself, and
  // its explanation starts another loading that is not awaited.
  orders.mockResolvedValue([{ ...order, status: -2 }])
  await group.initData()
  expect(await group.startGroupBuy()).toBeUndefined()
  expect(service.groupBuyStart).not.toHaveBeenCalled()
  expect(Wrapper.$toast).toHaveBeenCalledWith(expect.stringContaining('退款正在审核中'), 2000)

  // Status -3 is among those that startGroupBuy leaves out, so nothing stands in the way and the
  // 12 from groupBuyStart ends up in the address.
  orders.mockResolvedValue([{ ...order, status: -3 }])
  expect(await group.startGroupBuy()).toContain('id=12')
})
