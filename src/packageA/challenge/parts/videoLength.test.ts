import { expect, it } from 'vitest'
import { lengthFault, writeVideoLength } from './videoLength'

const [TOO_LONG, TOO_SHORT] = ['视频时长超过要求', '视频时长低于要求']

it.each([
  [60.9, 10, 60, ''],
  [61, 10, 60, TOO_LONG],
  [10, 10, 60, ''],
  [9.9, 10, 60, TOO_SHORT],
  [600, 0, 30, ''],
  [1, 10, 0, ''],
  [600, undefined, undefined, ''],
])('judges %s seconds between %s and %s', (duration, min_duration, max_duration, fault) => {
  expect(lengthFault(duration, { min_duration, max_duration })).toBe(fault)
})

it('writes a length in minutes and seconds', () => {
  expect([9.9, 75.4, 605].map(writeVideoLength)).toEqual(['00分09秒', '01分15秒', '10分05秒'])
})
