/*
 * Checks the coin limits worked out for a total, then what each choice comes to within those
 * limits.
 */
import { expect, it } from 'vitest'
import { chooseCoins, CoinChoice, coinLimits } from './coins'

/**
 * Half of 19.99 at 0.01 a coin is 999.5, cut to 999; the 2680.5 coins held are cut to 2680.
 */
const limits = coinLimits(19.99, { coin: 2680.5, rate: 0.01, discount: 0.5 })

it('allows a share of the total in whole coins', () => {
  expect(limits).toEqual({ hasCoin: 2680, maxCoin: 999, rateCoin: 100 })
})

it.each([
  ['none', CoinChoice.none, 500, limits, 0, undefined],
  ['the most', CoinChoice.most, 0, limits, 999, undefined],
  ['the most, beyond what is left', CoinChoice.most, 0, { ...limits, hasCoin: 300 }, 300, '剩余'],
  ['a number', CoinChoice.own, 500, limits, 500, undefined],
  ['too few', CoinChoice.own, 50, limits, 0, '至少使用100个翎币'],
  ['too many', CoinChoice.own, 2000, limits, 999, '超出最大'],
])('uses %s', (_name, choice, own, bounds, coins, message) => {
  const chosen = chooseCoins(choice, own, bounds)
  expect(chosen.coins).toBe(coins)
  // Any text contains the empty one, so rows without a message pass here; the next check makes
  // sure that none was given.
  expect(chosen.message ?? '').toContain(message ?? '')
  expect(Boolean(chosen.message)).toBe(Boolean(message))
})
