/** What a member card holds: money, days or uses. */
export const CardType = { recharge: 1, timed: 2, count: 3 } as const
