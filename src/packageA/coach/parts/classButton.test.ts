import { afterEach, expect, it, vi } from 'vitest'
import { classButton, type TeamClassRecord } from './classButton'

afterEach(() => void vi.useRealTimers())

const lesson = { start_time: '09:00', count_reserve: 3, max_user: 8 } as TeamClassRecord
const unpaid = { id: 1, status: 0 }

it.each([
  ['a class with room', {}, '08:59', '预约', 'book'],
  ['one that begins now', {}, '09:00', '预约', 'book'],
  ['one that has begun', {}, '09:01', '已过期', undefined],
  ['a full one, whoever booked', { count_reserve: 8, order: unpaid }, '08:00', '已满人', undefined],
  ['an overbooked one', { count_reserve: 9 }, '08:00', '已满人', undefined],
  ['an unpaid one', { order: unpaid }, '10:00', '去支付', 'pay'],
  ['a booked one', { order: { id: 1, status: 1 } }, '08:00', '已预约', undefined],
])('offers what fits %s', (_name, changes, clock, label, act) => {
  vi.useFakeTimers({ now: new Date(`2026-05-01T${clock}`) })
  expect(classButton({ ...lesson, ...changes }, true)).toEqual({ label, act })
})

it('lets classes of other days begin later', () => {
  vi.useFakeTimers({ now: new Date('2026-05-01T20:00') })
  expect(classButton(lesson, false).act).toBe('book')
})
