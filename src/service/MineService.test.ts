// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { prompts } from '@/runtime/prompts'
import { store } from '@/store'
import { MineService, Wrapper } from '.'
import { answerWith, sentRequests } from './sentRequests'
import { STORE_HANDLE } from './wrapper/content'

vi.mock('@/runtime/http', async (original) => ({
  ...(await original<object>()),
  sendRequest: vi.fn(),
}))

const FOLLOW = 'POST /user/Follow/doAction'
const form = { money: 50, mode: 'wxpay', captcha: '123456' }

beforeEach(() => {
  Wrapper.setContent(STORE_HANDLE, store)
  Wrapper.setUserInfo({ id: 1, user_nickname: '澜小翎' })
  answerWith()
})

it.each([
  ['fans', () => MineService.FansList(), 'GET /user/Follow/fansList', { page: 1, size: 20 }],
  ['friends', () => MineService.FriendList(), 'GET /user/Follow/friendList', { page: 1, size: 10 }],
  ['cash', () => MineService.CashList(), 'GET /user/cash/lists', { page: 1, size: 10, type: 0 }],
  [
    'activities',
    () => MineService.ActivityList(),
    'GET /user/Favorites/activityList',
    { page: 1, size: 20 },
  ],
  ['cards', () => MineService.CardBag(), 'GET /user/Index/cardList', { page: 1, is_all: 0 }],
])('reads %s with its paging', async (_what, read, request, fields) => {
  await read()
  expect(sentRequests()).toEqual([[request, fields]])
})

it('keeps the cards that can still pay', async () => {
  const [past, ahead] = ['2020-01-01', '2999-01-01 10:00:00']
  const list = [
    { id: 1, type: 1, expiration: past },
    { id: 2, type: 2, expiration: past },
    { id: 3, type: 2, expiration: ahead },
    { id: 4, type: 3, expiration: ahead, balance_count: 0 },
    { id: 5, type: 3, expiration: ahead, balance_count: 3 },
    { id: 6, type: 3, balance_count: 3 },
  ]
  answerWith({ '/user/Index/cardList': { list } })
  const cards = (await MineService.CardList({ venue_id: 7, is_all: 1 })).list!
  expect(cards.map(({ id }) => id)).toEqual([1, 3, 5])
  expect(cards[2].times).toBe(3)
})

it('takes new figures after a withdrawal, which stands without them too', async () => {
  answerWith({ '/user/Index/index': { balance: 50 } })
  await MineService.CachAdd(form)
  expect(sentRequests().map(([request]) => request)).toEqual([
    'POST /user/cash/addCash',
    'GET /user/Index/index',
  ])
  expect(Wrapper.getUserInfo()).toMatchObject({ id: 1, other: { balance: 50 } })

  answerWith({ '/user/cash/addCash': { cash_id: 8 } }, ['/user/Index/index'])
  await expect(MineService.CachAdd(form)).resolves.toEqual({ cash_id: 8 })
})

it('stores no figures for a member who has left meanwhile', async () => {
  const asked = MineService.Info()
  Wrapper.$clearStorage()
  await expect(asked).rejects.toMatchObject({ code: 10001 })
  expect(Wrapper.getUserInfo().id).toBeUndefined()
})

it.each([
  [{ id: 5, is_follow: '1' }, 2, 0],
  [{ uid: 5, is_follow: 0, isfollow: true }, 2, false],
  [{ user_id: 5, id: 9, is_follow: 0, isfollow: 0 }, 1, 1],
])('turns following over: %o', async (target, type, flag) => {
  await MineService.FansOperator(-1, target, false)
  expect(sentRequests()).toEqual([[FOLLOW, { user_id: 5, type }]])
  expect(target).toMatchObject({ isfollow: flag, is_follow: flag })
})

it('goes on following when the question is declined', async () => {
  const target = { id: 5, is_follow: 1 }
  const asked = MineService.FansOperator(0, target)
  prompts.dialogs.pop()!.answer(false)
  await expect(asked).rejects.toBe('cancel')
  expect(sentRequests()).toEqual([])
  expect(target).toEqual({ id: 5, is_follow: 1 })
})

it('removes a deleted friend from the kept list, wherever the row is by then', async () => {
  const rows = [{ id: 3 }, { id: 4 }]
  await Wrapper.$setStoreValue('MineFriendList', { list: rows })
  const deleted = MineService.FirendByDelete(1, rows[1])
  const kept = (Wrapper.$getStoreValue('MineFriendList') as { list: object[] }).list
  kept.unshift({ id: 2 })
  await deleted
  expect(kept).toEqual([{ id: 2 }, { id: 3 }])
})
