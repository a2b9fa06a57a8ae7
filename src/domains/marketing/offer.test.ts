/*
 * Pins down the edge cases of the marketing helpers: countdown texts, masked buyer names, the
 * cheapest team and the share sold.
 */
import { expect, it } from 'vitest'
import { protectUserName } from './maskedName'
import { cheapestRole, getMinPrice, soldShare, type Offer } from './offer'
import { timeInFigures, timeInWords } from './timeLeft'

const DAY = 86_400

// A unit is split off only when more than one whole unit is left, so 3600 stays 60 minutes while
// 7200 becomes two hours. A negative time is written in words by its absolute value, but gives no
// figures.
it.each([
  [DAY + 3661, '01天01小时01分钟01秒', '01天01:01:01'],
  [DAY + 309, '01天05分钟09秒', '01天05:09'],
  [7200, '02小时00分钟00秒', '02:00:00'],
  [3600, '60分钟00秒', '60:00'],
  [60, '00分钟60秒', '00:60'],
  [59, '00分钟59秒', '00:59'],
  [0, '00分钟00秒', '00:00'],
  [-61, '01分钟01秒', ''],
])('writes %d seconds', (left, words, figures) => {
  expect([timeInWords(left), timeInFigures(left)]).toEqual([words, figures])
})

it.each([
  [undefined, ''],
  ['林', '林'],
  ['小翎', '小*'],
  ['澜小翎', '澜*翎'],
  ['泳池的鱼', '泳**鱼'],
])('masks the name %s', (name, masked) => expect(protectUserName(name)).toBe(masked))

it('finds the cheapest team, the last of equal ones', () => {
  const roles = [
    { id: 1, number: 3, price: '39.90' },
    { id: 2, number: 5, price: '29.90' },
    { id: 3, number: 10, price: 29.9 },
  ]
  // Both 29.90 and 29.9 come to 2990 cents, and on a tie the later role wins, hence the team of
  // 10.
  expect([cheapestRole(roles)?.number, getMinPrice(roles), getMinPrice([])]).toEqual([
    10,
    29.9,
    undefined,
  ])
})

it('tells how much is taken', () => {
  // 30 sold of 40 ordered plus 20 left is 50 percent; without any counts the total is 0 and the
  // division is skipped.
  expect(soldShare({ sold: 30, order_count: 40, stock: 20 } as Offer)).toBe(50)
  expect(soldShare({} as Offer)).toBe(0)
})
