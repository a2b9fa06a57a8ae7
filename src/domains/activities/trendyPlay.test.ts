import { describe, expect, it } from 'vitest'
import {
  cardButton,
  playButton,
  playTime,
  type TidePlayRecord,
  type TrendyPlayRecord,
} from './trendyPlay'

describe('the button of a meet-up', () => {
  it.each([
    [0, undefined, false, '未开始', true],
    [1, undefined, false, '立即报名', false],
    [1, { id: 1 }, false, '已报名', false],
    [1, { id: 1, status: 0 }, false, '待支付', false],
    [1, { id: 1, status: -1 }, false, '立即报名', false],
    [2, { id: 1 }, false, '已结束', true],
    [0, undefined, true, '查看影集', false],
    [2, undefined, true, '查看影集', false],
  ])('state %i, order %o, own %s: %s', (status, order, isMine, label, disabled) => {
    const play = { status, order } as TrendyPlayRecord
    expect(cardButton(play, isMine)).toEqual({ label, disabled })
  })
})

describe("the button of a meet-up's page", () => {
  const [unpaid, paid, cancelled] = [0, 1, -1].map((status) => ({ order: { id: 1, status } }))
  it.each([
    [1, 0, unpaid, '待支付', 'pay'],
    [2, 3, paid, '已报名', undefined],
    [1, 3, cancelled, '报名', 'signUp'],
    [-1, 3, {}, '已下架', undefined],
    [1, 0, {}, '已满员', undefined],
    [2, 3, {}, '已结束', undefined],
    [0, 3, {}, '报名', 'signUp'],
    [1, 3, {}, '报名', 'signUp'],
  ])('status %i, %i places, %o: %s', (status, places, order, label, act) => {
    const play = { status, status_name: '已下架', ...order } as TidePlayRecord
    expect(playButton(play, places)).toEqual({ label, ...(act && { act }) })
  })
})

it.each([
  ['2026-05-18 09:00:00', '2026-05-18 11:30:00', '2026/05/18 09:00-11:30'],
  ['2026-05-18 21:00:00', '2026-05-19 06:00:00', '2026/05/18 21:00-2026/05/19 06:00'],
])('from %s to %s: %s', (start_time, end_time, text) => {
  expect(playTime({ start_time, end_time } as TrendyPlayRecord)).toBe(text)
})
