import { expect, it } from 'vitest'
import { faultOfBallot, pickOption, shareOf, writeShare } from './ballot'

const single = { is_checkbox: 0, checkbox_min: 0, checkbox_max: 0 }
const several = { is_checkbox: 1, checkbox_min: 2, checkbox_max: 3 }

it.each([
  ['one option', single, [1], [1], ''],
  ['another option', single, [1, 2], [2], ''],
  ['an option twice', single, [1, 1], [], '请投出你的选票'],
  ['too few', several, [1], [1], '少于最小选项投票数'],
  ['as many as allowed', several, [3, 1, 2], [3, 1, 2], ''],
  ['one too many', several, [1, 2, 3, 4], [2, 3, 4], ''],
])('tapping %s', (_name, rules, taps, picked, fault) => {
  const result = taps.reduce((before: number[], id) => pickOption(before, id, rules), [])
  expect(result).toEqual(picked)
  expect(faultOfBallot(result, rules)).toBe(fault)
})

it.each([
  ['of the voters', 0, 8, [3, 5, 0], [37.5, 62.5, 0], ['38%', '63%', '0.00%']],
  ['of all votes where one voter may repeat', 1, 1, [3, 1], [75, 25], ['75%', '25%']],
  ['of nobody', 0, 0, [0], [0], ['0.00%']],
])('a share is one %s', (_name, is_repeat, vote_count, votes, shares, texts) => {
  const options = votes.map((vote_num) => ({ vote_num }))
  const found = options.map((option) => shareOf(option, { is_repeat, vote_count, options }))
  expect(found).toEqual(shares)
  expect(found.map(writeShare)).toEqual(texts)
})
