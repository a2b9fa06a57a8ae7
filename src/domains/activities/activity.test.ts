import { expect, it } from 'vitest'
import { signUpField } from './activity'

it.each([
  [{ is_pay: 1, state: 2, state_desc: '报名中' }, '已报名', false],
  [{ is_pay: 0, state: 2, state_desc: '报名中' }, '去报名', true],
  [{ is_pay: 0, state: 3, state_desc: '报名已截止' }, '报名已截止', false],
  [{ is_pay: 1, state: 5, state_desc: '已结束' }, '已报名', false],
])('of %o says %s', (activity, label, isOpen) => {
  expect(signUpField({ id: 1, ...activity })).toEqual({ label, isOpen })
})
