import { expect, test } from 'vitest'
import { signUpState, weekdayName } from './course'

test.each([
  [99.5, 0],
  [100, 2],
  [100.5, 1],
  [199.9, 1],
  [200, 2],
])('at %f the sign-up from 100 to 200 is in state %i', (now, state) => {
  expect(signUpState({ begin_time: 100, end_time: 200 }, now)).toBe(state)
})

test('a week begins on Sunday', () => {
  expect([0, 3, 6].map(weekdayName)).toEqual(['星期日', '星期三', '星期六'])
})
