// @vitest-environment node
import { expect, it } from 'vitest'
import { ORDER_TYPE } from '../../src/common/enums.ts'
import { testSandbox } from '../testSandbox.ts'

/**
 * Shared by all cases below, so changes made by one stay for the next.
 */
const { send } = testSandbox()
const [HOST, PLAYER, OUTSIDER] = [12, 7, 20]
/**
 * The order type is read from the app's own enum, so both sides agree on its value.
 */
const { value: type } = ORDER_TYPE.TRENDY_PLAY

// A member of 0 stands for nobody logged in, who gets 10001 where a logged-in player gets a plain
// 0.
it.each([
  ['the host', HOST, 1],
  ['a player', PLAYER, 0],
  ['a visitor', 0, 10001],
])('lets %s manage a meet-up: %i', async (_who, member, code) => {
  const sign = { tide_play_id: 2, member_id: 101, is_sign: 1 }
  const signed = await send(member, '/new/api/v1/tide-play/manage/order/doSign', sign)
  expect(signed.code).toBe(code)
  const sale = await send(member, '/new/api/v1/tide-play/manage/upSale/2', { is_sale: 0 })
  expect(sale.code).toBe(code)
})

it.each([
  ['the host', HOST, 1],
  ['a player', PLAYER, 1],
  ['an outsider', OUTSIDER, 0],
])('lets %s into the chat of a meet-up: %i', async (_who, member, code) => {
  // The group id is read from the meet-up first, which even the outsider can do; just joining the
  // chat is refused.
  const { data: play } = await send(member, '/new/api/v1/tide-play/info/2')
  const answer = await send(member, '/chat/api/v1/group/join', { group_id: play.im_group_id })
  expect(answer.code).toBe(code)
})

// Each refused case names its reason, since all of them share code 0.
it.each([
  ['an open group', { tide_play_id: 2, project_id: 12 }, 1, ''],
  ['a full one', { tide_play_id: 10, project_id: 91 }, 0, '该分组已满员'],
  ['a cancelled meet-up', { tide_play_id: 9, project_id: 81 }, 0, '该活动已下架'],
  ['one that is over', { tide_play_id: 4, project_id: 31 }, 0, '该活动已结束'],
])('sells a place in %s', async (_what, order, code, msg) => {
  const answer = await send(OUTSIDER, '/new/api/v1/order/submit', { type, ...order })
  expect(answer.code).toBe(code)
  // The open group has no expected message, so its code alone is checked.
  if (msg) expect(answer.msg).toBe(msg)
})
