/** A prize that the member has won. */
export interface LotteryGiftRecord {
  id?: number
  lottery_good_id: number | string
  good_name: string
  /** Seconds since 1970. */
  create_time: number
}

/** The tag of a lottery that was opened without one. */
export const NO_TAG = '-1'

/** What the back end knows a lottery by: its tag, or its own number where it has none. */
export const lotteryKey = (tag_id: string, lottery_id?: number | string) =>
  tag_id === NO_TAG || !tag_id ? { lottery_id } : { tag_id }
