import { expect, test } from 'vitest'
import { externalAddress } from '@/runtime/externalAddress'
import { listOf, messageOf, recordOf } from './answers'

test.each([
  [[1], undefined, [1]],
  [{ items: [1], data: [2] }, undefined, [1]],
  [{ data: [2], total: 1 }, undefined, [2]],
  [{ list: [1], friends: [3] }, 'friends', [3]],
  [{ list: [null, 1, undefined, 0] }, undefined, [1, 0]],
  [{ list: null }, undefined, []],
  [null, undefined, []],
])('the rows of %j by name %s are %j', (resolved, name, rows) => {
  expect(listOf(resolved, name)).toEqual(rows)
})

test.each([
  [{ id: 1 }, { id: 1 }],
  [null, undefined],
  [true, undefined],
  [[], undefined],
])('the record of %j is %j', (resolved, record) => {
  expect(recordOf(resolved)).toEqual(record)
})

test.each([
  ['已满', '已满'],
  [{ code: 300, data: { msg: '请填写' } }, '请填写'],
  [{ errMsg: 'Failed to fetch', unanswered: 'cut off' }, '网络错误'],
  [undefined, '网络错误'],
])('the reason %j reads %s', (reason, message) => {
  expect(messageOf(reason)).toBe(message)
})

test.each([
  ['https://city.example/新闻?a=1', true],
  ['HTTP://city.example', true],
  ['javascript:alert(1)', false],
  [' java\nscript:alert(1)', false],
  ['data:text/html,x', false],
  ['/packageA/gym/detail', false],
  [undefined, false],
])('%j opens: %s', (address, opens) => {
  expect(externalAddress(address)).toBe(opens ? address : undefined)
})
