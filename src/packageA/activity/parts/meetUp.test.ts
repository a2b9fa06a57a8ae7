import { describe, expect, it } from 'vitest'
import type { TidePlayRecord, TrendyPlayRecord } from '@/domains/activities/trendyPlay'
import { manageEntries, playButton, playTime } from './meetUp'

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

it.each([
  [-1, '标记签到 活动集锦 再次发起 编辑活动 重新发布'],
  [0, '取消活动'],
  [1, '标记签到 活动集锦 再次发起 取消活动'],
  [2, '标记签到 活动集锦 再次发起'],
])('managers of a meet-up in status %i can do: %s', (status, entries) => {
  expect(manageEntries(status).join(' ')).toBe(entries)
})
