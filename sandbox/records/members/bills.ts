import { Collection } from '../collection.ts'
import { moment } from '../seeded.ts'

/** A change of a member's balance. */
interface Bill {
  id: number
  member_id: number
  title: string
  /** In yuan; below 0 for an expense. */
  money: number
  create_time: string
}

export const bills = new Collection<Bill>(() => [
  { member_id: 1, title: '线上马拉松奖金', money: 88, create_time: moment(-62, '10:00') },
  { member_id: 1, title: '提现到支付宝', money: -60, create_time: moment(-41, '14:26') },
  { member_id: 1, title: '俱乐部活动费退款', money: 60, create_time: moment(-12, '09:08') },
  { member_id: 1, title: '邀请好友奖励', money: 40.5, create_time: moment(0, '00:00') },
])
