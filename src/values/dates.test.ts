import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { formatDate, formatMilliseconds, formatPattern, formatTime, readTime } from './dates'

const now = new Date(2024, 2, 5, 14, 5, 9, 7)

beforeEach(() => void vi.useFakeTimers({ now }))
afterEach(() => void vi.useRealTimers())

describe('readTime', () => {
  const moment = new Date(2024, 2, 5, 9, 7, 2)

  it.each([
    ['a date', moment],
    ['milliseconds', moment.getTime()],
    ['milliseconds as text', String(moment.getTime())],
    ['seconds', moment.getTime() / 1000],
    ['seconds as text', String(moment.getTime() / 1000)],
    ['dashes', '2024-03-05 09:07:02'],
    ['slashes', '2024/3/5 9:07:02'],
    ['a fraction', '2024-03-05 09:07:02.0'],
    ['the letter T', '2024-03-05T09:07:02'],
    ['a time zone', moment.toISOString()],
  ])('reads %s', (_, value) => expect(readTime(value)).toEqual(moment))

  it('takes days and months as local time', () => {
    expect(readTime('2024-03-05')).toEqual(new Date(2024, 2, 5))
    expect(readTime('2024-03')).toEqual(new Date(2024, 2, 1))
  })

  it.each([0, 315619200000, -315619200000])('takes %d as milliseconds', (value) =>
    expect(readTime(value)?.getTime()).toBe(value),
  )

  it.each([undefined, null, '', '未定', NaN, '0000-00-00 00:00:00', '2024-13-01'])(
    'finds no time in %s',
    (value) => expect(readTime(value)).toBeUndefined(),
  )
})

it.each([
  ['yyyy-MM-dd hh:mm:ss', '2024-03-05 14:05:09'],
  ['yy/M/d H:m', '24/3/5 14:5'],
  ['yyyy年MM月DD日', '2024年03月05日'],
  ['yyyyy MMM', '2024 03'],
  ['MM MM', '03 MM'],
  ['qq q S', '01 q 7'],
])('writes the pattern %s', (pattern, text) => expect(formatPattern(now, pattern)).toBe(text))

it('writes the current time for what it cannot read, and nothing for nothing', () => {
  expect(formatDate('未定')).toBe('2024/03/05 14:05:09')
  expect(formatDate(0)).toBe('')
  expect(formatDate(now, '')).toBe('2024/03/05 14:05:09.7')
})

it('takes short numbers for the current time where only milliseconds count', () => {
  expect(formatMilliseconds(1600000000, 'yyyy')).toBe('2024')
  expect(formatMilliseconds(new Date(1999, 5, 1).getTime(), 'yyyy')).toBe('1999')
  expect(formatMilliseconds('2020-01-01', 'yyyy')).toBe('2020')
  expect(formatMilliseconds('未定', 'yyyy')).toBe('')
})

it.each([
  [new Date(2024, 2, 5, 8, 5), '08:05'],
  [new Date(2024, 2, 4, 15, 0), '3/04'],
  [new Date(2024, 1, 3), '2/03'],
  [new Date(2021, 2, 7), '2021/3/07'],
  [new Date(2024, 3, 5), '4/05'],
])('labels %s in lists', (time, label) => expect(formatTime(time.getTime())).toBe(label))
