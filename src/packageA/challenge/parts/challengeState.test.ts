import { expect, test } from 'vitest'
import { stateOf } from './challengeState'

test.each([
  [-3, 0, '待上传'],
  [0, 0, '待审核'],
  [1, 1, '审核通过'],
  [-1, 0, '审核不通过'],
  [-2, 1, '已下架'],
  [2, 0, '进行中'],
  [2, undefined, '进行中'],
  [2, 1, '已结束'],
  [7, 1, '已结束'],
  [7, 0, undefined],
])('a challenge with status %s and is_expire %s says %s', (status, is_expire, label) => {
  expect(stateOf({ status, is_expire })?.label).toBe(label)
})
