import { expect, it } from 'vitest'
import { manageEntries } from './manageEntries'

it.each([
  [-1, '标记签到 活动集锦 再次发起 编辑活动 重新发布'],
  [0, '取消活动'],
  [1, '标记签到 活动集锦 再次发起 取消活动'],
  [2, '标记签到 活动集锦 再次发起'],
])('managers of a meet-up in status %i can do: %s', (status, entries) => {
  expect(manageEntries(status).join(' ')).toBe(entries)
})
