import { expect, test } from 'vitest'
import { entryButton } from './entryButton'

test.each([
  // on sale, status, entered, taken, places
  [1, 2, 0, 3, 8, '入队', undefined],
  [0, 2, 0, 3, 8, '已下架', '该赛事已下架'],
  [1, 1, 0, 3, 8, '未到报名时间', '未到报名时间'],
  [1, 2, 1, 3, 8, '已报名', '您已报名'],
  [1, 2, 0, 8, 8, '满员', '队伍人数已满'],
  [1, 2, 0, 9, 8, '满员', '队伍人数已满'],
  [1, 2, 0, 9, 0, '入队', undefined],
  [1, 3, 1, 3, 8, '已报名', '报名时间已结束'],
  [1, 5, 0, 3, 8, '报名结束', '报名时间已结束'],
])(
  'on sale %i, status %i, entered %i, %i of %i: %s',
  (isSale, status, isPlay, join_count, max_count, label, message) => {
    const project = { join_count, max_count }
    expect(entryButton({ isSale, status, isPlay, project })).toEqual({ label, message })
  },
)
