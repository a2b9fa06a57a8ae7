/*
 * Words a ticket's audience, days and minutes, in that order; an unknown audience and a number
 * that is 0 or absent are left out.
 */
import type { OrderedGoods } from './record'

const audiences: Record<number, string> = { 1: '限儿童', 2: '限成人' }

/** For whom and how long a ticket counts. */
export const ticketTerms = ({
  age_type = 0,
  effective_day,
  use_mins,
}: Pick<OrderedGoods, 'age_type' | 'effective_day' | 'use_mins'>): string[] =>
  [
    audiences[age_type],
    effective_day && `有效期${effective_day}天`,
    use_mins && `可使用${use_mins}分钟`,
  ].filter((term) => typeof term === 'string')
