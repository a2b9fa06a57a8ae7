/*
 * Checks that the stored member record decides whose data is accepted and which ids count as one's
 * own. Storage is emptied before each test, so a case without a record stands for a visitor.
 */
import { beforeEach, expect, test } from 'vitest'
import { storage } from '@/runtime/storage'
import { isMe, refreshUserInfo, storedUserInfo } from './userInfo'

beforeEach(() => storage.clear())

test.each([
  ['of the member who is logged in is kept', { id: 1, user_nickname: '旧' }, '新'],
  ['that comes after a logout logs nobody in', undefined, undefined],
  ['of another member is dropped', { id: 2, user_nickname: '别人' }, '别人'],
])('a fresh record %s', (_case, stored, nickname) => {
  if (stored) storage.set('user_info', stored)
  refreshUserInfo({ id: 1, user_nickname: '新' })
  expect(storedUserInfo().user_nickname).toBe(nickname)
  expect(storage.has('user_info')).toBe(Boolean(stored))
})

// Ids are compared as texts, so "1" matches 1. The last row needs its own check, as two missing
// ids would otherwise both read "undefined".
test.each([
  [{ id: 1 }, 1, true],
  [{ id: 1 }, '1', true],
  [{ id: 1 }, 2, false],
  [undefined, 1, false],
  [undefined, undefined, false],
])('to the member %j, %j is their own: %j', (member, id, isOwn) => {
  if (member) storage.set('user_info', member)
  expect(isMe(id)).toBe(isOwn)
})
