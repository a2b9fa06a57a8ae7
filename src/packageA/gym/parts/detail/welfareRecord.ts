export interface WelfareGoodsRecord {
  id: number
  good_name: string
  /** Seconds since 1970. */
  start_time: number
  end_time: number
  /** How many are left. */
  stock: number
  /** How many the member has received. */
  member_count: number
}

/** What a venue gives away at present. */
export interface WelfareRecord {
  id: number
  goods_list: WelfareGoodsRecord[]
}

/** What came of a claim; code 1: received. */
export interface WelfareResult {
  code: number
  msg: string
}
