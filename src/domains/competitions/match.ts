/** Where a competition stands; the sign-up is open at `signUp` only. */
export const MatchStatus = { signUp: 2, ended: 5 } as const

/** The kind that keeps its players, schedule and pictures in the older API. */
export const OLDER_KIND = 1

/** The row of a competition list. */
export interface MatchRow {
  id: number
  name: string
  imgs: string[]
  status: number
  status_name: string
  /** 0: taken off sale. */
  is_sale: number
  sports_name: string
  join_start_time: number | string
  join_end_time: number | string
  start_time: number | string
}
