import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import * as calendar from './calendar'
import { formatPattern } from './dates'

beforeEach(() => void vi.useFakeTimers({ now: new Date(2024, 2, 5, 14, 5) }))
afterEach(() => void vi.useRealTimers())

it('labels days', () => {
  expect(calendar.getYMDDateStr(-5)).toBe('2024-02-29')
  expect(calendar.getDateStr()).toBe('3月5日 (今天)')
  expect(calendar.getDateStr(1)).toBe('3月6日 (周三)')
  expect(calendar.getDateStr(1, false, false)).toBe('6日')
  expect([3, '3', 0, 7, ''].map(calendar.getweek)).toEqual(['周三', '周三', '周日', '', ''])
})

it('gives the days of date strips', () => {
  expect(calendar.getDateArr(5)).toEqual({
    d: '3月10日',
    w: '周日',
    week: 0,
    day: '2024-03-10',
    date: 10,
  })
  expect(calendar.getDateArr(2, false)).toEqual({ d: '7日', w: '周四', week: 4, day: '', date: '' })
  expect(calendar.getDateJson(0)).toEqual({ d: 5, w: '今天', day: '2024-03-05' })
  expect(calendar.getDateJson(5).w).toBe('日')
})

const days = ({ frist, last }: { frist: Date; last: Date }) =>
  [frist, last].map((date) => formatPattern(date, 'yyyy-MM-dd'))

it('runs weeks from Monday to Sunday', () => {
  expect(days(calendar.getWeekStr())).toEqual(['2024-03-04', '2024-03-10'])
  vi.setSystemTime(new Date(2024, 2, 10, 23))
  expect(days(calendar.getWeekStr())).toEqual(['2024-03-04', '2024-03-10'])
  expect(days(calendar.getWeekStr(-1))).toEqual(['2024-02-26', '2024-03-03'])
})

it('bounds months', () => {
  expect(days(calendar.getMonthStr(2))).toEqual(['2024-02-01', '2024-02-29'])
  expect(days(calendar.getMonthStr())).toEqual(['2024-03-01', '2024-03-31'])
})

it.each([
  ['2000-03-05', 24],
  ['2000-03-06', 23],
  ['1960-12-31', 63],
  ['', undefined],
])('counts the age of %s', (birthday, age) => expect(calendar.getAge(birthday)).toBe(age))
