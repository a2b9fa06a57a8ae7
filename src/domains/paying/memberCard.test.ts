/*
 * Tables the order in which `stillPays` judges a card: uses left first, then the back end's
 * status, and the end date where no status is given.
 */
import { expect, test, vi } from 'vitest'
import { stillPays } from './memberCard'

// Months count from 0, so this is noon on 10 May: a card that ends on that day lasts until
// 23:59:59, while one that ended at 08:00 is over.
vi.useFakeTimers({ now: new Date(2026, 4, 10, 12) })

test.each([
  ['an ended card', { type: 2, expiration: '2026-05-01', status: -2 }, false],
  ['a paused card', { type: 2, expiration: '2026-08-01', status: 2 }, false],
  [
    'one that the phone alone takes for ended',
    { type: 2, expiration: '2026-05-01', status: 1 },
    true,
  ],
  ['an ended card without a state', { type: 2, expiration_date: '2026-05-01' }, false],
  ['a card on its last day', { type: 2, expiration: '2026-05-10' }, true],
  ['a card that ended this morning', { type: 2, expiration: '2026-05-10 08:00:00' }, false],
  ['a card without an end', { card_type: 3, expire_time: '', times: 4 }, true],
  ['a card without uses left', { type: 3, balance_count: 0, status: 1 }, false],
  [
    'a stored-value card of an earlier day',
    { type: 1, balance: 80, expiration: '2026-05-01' },
    true,
  ],
])('%s: pays %s', (_name, card, pays) => {
  expect(stillPays({ id: 1, ...card })).toBe(pays)
})
