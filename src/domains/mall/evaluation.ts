/** What a buyer thinks of goods. */
export interface GoodsEvaluationRecord {
  id?: number
  /** Absent where the author is not told. */
  memberinfo?: { avatar: string; user_nickname: string } | null
  is_anonymous: number
  member_id?: number
  goodstype?: number
  /** Of a course: 1 private lessons, 2 a team class, 3 a small class. */
  goodsdetailtype?: number
  goods_id?: number
  orderinfo?: { name: string } | null
  content: string
  imgs?: string[]
  video_path?: string
  videopic?: string
  create_time: string
  /** 1 to 5 stars. */
  score: number
}
