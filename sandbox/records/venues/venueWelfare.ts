/*
 * Keeps what venues give away and hands each good out once per member. A good carries its window
 * in seconds, its stock and the members who got it; receiveWelfare checks all three before it
 * changes anything, and welfareRecord turns the list of members into a count for the viewer.
 */
import type { WelfareGoodsRecord } from '../../../src/packageA/gym/parts/detail/welfareRecord.ts'
import { refuse } from '../../answers.ts'
import { Collection, type Kept } from '../collection.ts'
import type { Member } from '../members/members.ts'
import { seconds } from '../seeded.ts'
import { table } from '../table.ts'
import { VenueType, venues } from './venues.ts'

/** Something that a venue gives away in limited numbers. */
interface WelfareGoods extends Kept<WelfareGoodsRecord, 'member_count'> {
  venue_id: number
  received_by: number[]
}

/** name|starts in days|from|to|stock */
const GOODS = `
免费淋浴券|0|06:00|22:00|12000
运动饮料|0|00:00|23:59|36
单次健身体验券|0|00:00|23:59|0
体测一次|3|09:00|18:00|20`

export const welfareGoods = new Collection<WelfareGoods>(() =>
  venues
    .filter(({ type, id }) => type === VenueType.smartGym || id === 1)
    .flatMap(({ id }) =>
      table(GOODS).map(([good_name, days, start, end, stock]) => ({
        venue_id: id,
        good_name,
        start_time: seconds(Number(days), start),
        end_time: seconds(Number(days), end),
        stock: Number(stock),
        received_by: [],
      })),
    ),
)

/**
 * Keeps back who else received it. The count is 1 or 0, and 0 without a viewer.
 */
export function welfareRecord(goods: WelfareGoods, viewer?: Member) {
  const { received_by, venue_id: _venue, ...record } = goods
  return { ...record, member_count: received_by.filter((id) => id === viewer?.id).length }
}

export const welfareGood = (id: number | string): WelfareGoods =>
  welfareGoods.get(id) ?? refuse('该福利已下架')

export function receiveWelfare(goods: WelfareGoods, member: Member): void {
  // In seconds, as start_time and end_time are; both ends of the window still count as open.
  const now = Date.now() / 1000
  if (goods.received_by.includes(member.id)) refuse('您已领取过该福利')
  if (now < goods.start_time) refuse('领取还未开始')
  if (now > goods.end_time) refuse('领取已结束')
  if (!goods.stock) refuse('已被抢光，下次早点来')
  // Reached only past every refusal, so stock and list change together: 36 becomes 35, and the
  // same member's next try is refused.
  goods.stock -= 1
  goods.received_by.push(member.id)
}
