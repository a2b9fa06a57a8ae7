/*
 * Checks the small helpers for comparing, masking and counting, and the badge on the member's tab.
 * The badge cases start from an old text, which shows whether it was replaced, removed or left
 * alone.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { storage } from '@/runtime/storage'
import { tabBadges } from '@/runtime/tabBadges'
import * as util from './util'

// Times are compared as minutes, not as texts: "10:00" is later than "9:59", though it sorts
// before it.
it.each([
  ['10:00', '9:59', true],
  ['9:05', '9:5', false],
  ['9:05', '10:00', false],
])('compares the times %s and %s', (a, b, later) => expect(util.comparisonTime(a, b)).toBe(later))

// Parts are compared as numbers, so 10 beats 9. A missing third part compares as false, and a
// fourth is ignored.
it.each([
  ['4.9.0', '4.10.0', true],
  ['4.9.0', '4.9.0', false],
  ['4.9.5', '5.0.0', true],
  ['5.0.0', '4.9.5', false],
  ['1.2', '1.2.1', false],
  ['1.2.3.4', '1.2.3.5', false],
  ['', '1.0.0', false],
])('compares the versions %s and %s', (a, b, newer) =>
  expect(util.comparisonVersion(a, b)).toBe(newer),
)

it('names, tests and masks', () => {
  expect([1, 9, 10, 0, '1'].map(util.number2String)).toEqual([
    '一',
    '九',
    undefined,
    undefined,
    undefined,
  ])
  // A lone minus passes too, because the pattern allows no digits at all.
  expect(['', '-', -12, '1.5'].map(util.isNumber)).toEqual([true, true, true, false])
  expect(util.plusXing('13800000001', 3, 4, '*')).toBe('138****0001')
  // A tail of 0 needs care: `slice(-0)` would return the whole name after the mask.
  expect(util.plusXing('王小明', 1, 0, '*')).toBe('王**')
})

beforeEach(() => storage.clear())

// Counts may be texts: 100 + 48 + 2 gives 150, shown as "99+" while the full sum is returned.
it.each([
  [{ comment: 100, like: '48', fans: 2 }, 150, '99+'],
  [{ like: 3 }, 3, '3'],
  [{ like: 0 }, 0, undefined],
  [undefined, 0, undefined],
])('shows the messages %o on the tab', (counts, sum, text) => {
  tabBadges[4] = 'old'
  storage.set('msg_count', counts)
  expect(util.setTabBarBadge()).toBe(sum)
  expect(tabBadges[4]).toBe(text)
})

// The read throws before the badge is touched, so the old text stays and the count is 0.
it('leaves the badge as it was when the storage fails', () => {
  tabBadges[4] = 'old'
  vi.spyOn(console, 'log').mockImplementationOnce(() => {})
  vi.spyOn(storage, 'get').mockImplementationOnce(() => {
    throw new Error('broken')
  })
  expect(util.setTabBarBadge()).toBe(0)
  expect(tabBadges[4]).toBe('old')
})
