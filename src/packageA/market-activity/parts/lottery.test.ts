/*
 * Checks the order of a lottery's prizes, their places on the board and the words shown for a win.
 */
import { expect, it } from 'vitest'
import { boardIndex, type LotteryGood, LotteryType, prizeWords, sortGoods } from './lottery'

/**
 * A smaller id gets a larger list_order, and sorting puts the larger first.
 */
const good = (id: number) => ({ id, good_name: `奖品${id}`, image: '', list_order: 100 - id })
/**
 * Prizes 9 and 1 are swapped, so the places below come out right only after sorting.
 */
const nine = [9, 2, 3, 4, 5, 6, 7, 8, 1].map(good)

// The ring runs clockwise round the grid: the fourth prize sits left of the centre, at place 7. It
// holds eight, so the ninth gets -1. Odd places carry the words for no win.
it.each([
  [1, 0, '恭喜你获得奖品1'],
  [2, 1, '谢谢参与'],
  [3, 2, '恭喜你获得奖品3'],
  [4, 7, '谢谢参与'],
  [5, 3, '谢谢参与'],
  [6, 6, '恭喜你获得奖品6'],
  [7, 5, '谢谢参与'],
  [8, 4, '恭喜你获得奖品8'],
  [9, -1, ''],
])('finds prize %d at place %d of the ring', (id, place, words) => {
  const goods = sortGoods(nine, LotteryType.grid)
  expect(boardIndex(goods, String(id), LotteryType.grid)).toBe(place)
  if (place >= 0) expect(prizeWords(good(id), LotteryType.grid, place)).toBe(words)
})

it('names other prizes as they are, and those with a picture not at all', () => {
  const goods = sortGoods(nine, LotteryType.wheel)
  expect(boardIndex(goods, 3, LotteryType.wheel)).toBe(2)
  expect(prizeWords(good(3), LotteryType.wheel, 1)).toBe('奖品3')
  const drawn: LotteryGood = { ...good(1), res_image: 'won.png' }
  expect(prizeWords(drawn, LotteryType.grid)).toBe('')
})
