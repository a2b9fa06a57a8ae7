/*
 * These cases check where time separators enter a message list and how they are worded. The clock
 * is held at 09:07:30 on 15 March 2024, since labels depend on the distance from now. A helper
 * flattens the mixed result into plain texts, so that order and wording are compared in one go.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { msgTimeFormat } from './messageTimes'

beforeEach(() => void vi.useFakeTimers({ now: new Date(2024, 2, 15, 9, 7, 30) }))
afterEach(() => void vi.useRealTimers())

/** The list in short: the texts of its separators and the times of its messages. */
const outline = (list: ReturnType<typeof msgTimeFormat>) =>
  list.map((item) => ('payload' in item ? item.payload.text : item.createtime))

const messages = (...clocks: string[]) =>
  clocks.map((clock) => ({ createtime: `2024-03-15 ${clock}` }))

// The gap counts from the last separator, not the last message: 08:05:00 is exactly 300 s after
// 08:00 and gets none, 08:05:01 does. The second pass gives the same list because old separators
// are dropped first.
it('separates messages more than 5 minutes after the last separator', () => {
  const list = msgTimeFormat(messages('08:00:00', '08:03:00', '08:05:00', '08:05:01', '08:09:00'))
  const expected = [
    '08:00',
    '2024-03-15 08:00:00',
    '2024-03-15 08:03:00',
    '2024-03-15 08:05:00',
    '08:05',
    '2024-03-15 08:05:01',
    '2024-03-15 08:09:00',
  ]
  expect(outline(list)).toEqual(expected)
  expect(outline(msgTimeFormat(list))).toEqual(expected)
})

// Separator texts such as "08:09" have five characters, which tells them from full message times.
// From 08:09 down to 08:03 are 360 s, so a second one appears.
it('follows a list from new to old', () => {
  const list = msgTimeFormat(messages('08:09:00', '08:05:00', '08:03:00'), true)
  expect(outline(list).filter((text) => text?.length === 5)).toEqual(['08:09', '08:03'])
})

it('shows no time for a message without a readable one', () =>
  expect(outline(msgTimeFormat([{ createtime: '未定' }, ...messages('08:00:00')]))).toEqual([
    '未定',
    '08:00',
    '2024-03-15 08:00:00',
  ]))

describe('labels', () => {
  it.each([
    ['2024-03-15 09:07:00', '刚刚'],
    ['2024-03-15 00:01:00', '00:01'],
    ['2024-03-14 23:59:00', '昨天 23:59'],
    ['2024-03-13 08:00:00', '前天 08:00'],
    ['2024-03-10 08:00:00', '星期日 08:00'],
    ['2024-03-07 09:00:00', '2024/3/7 09:00'],
    ['2023-12-31 08:00:00', '2023/12/31 08:00'],
  ])('%s as %s', (createtime, label) =>
    expect(outline(msgTimeFormat([{ createtime }]))[0]).toBe(label),
  )

  // 31 December is yesterday here, yet the year differs, and that is decided before the words for
  // recent days.
  it("the last year's day by its date", () => {
    vi.setSystemTime(new Date(2024, 0, 1, 8))
    expect(outline(msgTimeFormat([{ createtime: '2023-12-31 08:00:00' }]))[0]).toBe(
      '2023/12/31 08:00',
    )
  })
})
