// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import {
  drawResult,
  entryState,
  missingInEntry,
  posterName,
  ticketCover,
  type TicketCollectionRecord,
} from './campaign'

/**
 * The cast lets a case hold just the fields that the function under test reads.
 */
const campaign = (values: object) => values as TicketCollectionRecord

// Once checking has ended, that message wins over the ticket's own state, as the last row shows
// with a ticket that was already checked.
it.each([
  [1, 1, ''],
  [1, 2, '您的票已被核销'],
  [0, 1, '活动验票已结束'],
  [0, 2, '活动验票已结束'],
])('checking %i, ticket %i: %s', (hadtime, status, cover) => {
  expect(ticketCover(campaign({ hadtime }), { status })).toBe(cover)
})

// The member asking is 1 throughout, so winner 2 is somebody else.
it.each([
  [null, '未开奖'],
  [{ id: 1 }, '恭喜您中奖了'],
  [{ id: 2 }, '用户id:2'],
])('winner %o: %s', (luckyuser, text) => {
  expect(drawResult(campaign({ luckyuser }), 1)).toBe(text)
})

it.each([
  [undefined, ''],
  [{ status: 1, num: 8 }, '我的票数:8'],
  [{ status: 2 }, '等待审核'],
  [{ status: 3 }, '已被取消资格'],
])('an entry %o: %s', (own, text) => expect(entryState(own)).toBe(text))

const entry = { name: '林晓翎', pic: 'a.jpg', phone: '13800000001', workcompony: '翎动体育' }
// Rows with two lacks fix the order of the checks: only the first is named. The phone number in
// the fourth row has ten digits instead of eleven.
it.each([
  [{}, undefined],
  [{ name: '', pic: '' }, '姓名不能为空'],
  [{ pic: '', phone: '' }, '请上传照片'],
  [{ phone: '1380000000', workcompony: '' }, '请输入正确手机号码'],
  [{ workcompony: '' }, '参赛单位不能为空'],
])('with %o an entry lacks: %s', (change, missing) => {
  expect(missingInEntry({ ...entry, ...change })).toBe(missing)
})

// Ten characters still fit; of eleven, nine are kept before the dots.
it.each([
  ['一二三四五六七八九十', '一二三四五六七八九十'],
  ['一二三四五六七八九十一', '一二三四五六七八九...'],
])('the poster names %s as %s', (name, short) => expect(posterName(name)).toBe(short))
