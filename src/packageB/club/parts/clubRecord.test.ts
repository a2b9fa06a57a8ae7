/*
 * Checks what a joining makes of the viewer and whether a page would invite them, with codes given
 * both as numbers and as numeric strings.
 */
import { expect, it } from 'vitest'
import { isInvited, membershipOf } from './clubRecord'

// Status 2 is 'none' but not invited, which sets the two answers apart. A missing pay_status
// becomes NaN, not 0, and so counts as pending.
it.each([
  [undefined, 'none', true],
  [null, 'none', true],
  [{ status: -1 }, 'none', true],
  [{ status: 2, manager_code: 10 }, 'none', false],
  [{ status: 0, pay_status: 0 }, 'unpaid', false],
  [{ status: '0', pay_status: '0' }, 'unpaid', false],
  [{ status: 0, pay_status: 1 }, 'pending', false],
  [{ status: 0 }, 'pending', false],
  [{ status: 1, manager_code: 1 }, 'manager', false],
  [{ status: 1, manager_code: '2' }, 'manager', false],
  [{ status: 1, manager_code: 10 }, 'member', false],
])('a joining %o makes the viewer: %s', (join, membership, invited) => {
  expect(membershipOf(join)).toBe(membership)
  expect(isInvited(join)).toBe(invited)
})
