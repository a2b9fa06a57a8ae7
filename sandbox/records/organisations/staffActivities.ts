/*
 * Keeps the running activities that organisations hold, works out their state and who takes part,
 * and signs staff up. The state comes from is_published and the clock at each call and is not
 * stored. Participants are picked from the staff who are active now, so somebody who has resigned
 * drops out even if `joined` still names them; the count, is_join and the ranking rest on that
 * list.
 */
import type { GovActivityRecord } from '../../../src/domains/organisations/records.ts'
import { refuse } from '../../answers.ts'
import { Collection, type Kept } from '../collection.ts'
import { setMark } from '../marks.ts'
import type { Member } from '../members/members.ts'
import { photo, type Scene } from '../pictures.ts'
import { day, moment, seconds } from '../seeded.ts'
import { table } from '../table.ts'
import { organisations } from './organisations.ts'
import { colleaguesIn, type Staff } from './staff.ts'

export const ActivityKind = { mileage: 1, daily: 2, total: 3 } as const

/** All staff, the men, the women, or who signs up. */
const Joining = { everybody: 1, men: 2, women: 3, free: 4 } as const

/** A running activity that an organisation holds for its staff. */
export interface StaffActivity extends Kept<
  GovActivityRecord,
  'status' | 'status_name' | 'count' | 'is_join'
> {
  /**
   * The prize `balance` goes to whoever holds `rank`, counted from 1.
   */
  awards: { rank: number; balance: number }[]
  is_published: boolean
  /** Seconds since 1970; 0: not deleted. */
  delete_time: number
  /** Members who have signed up. */
  joined: number[]
  /**
   * Keeps payPrizes from paying twice. Seeded activities whose last day is before today start as
   * paid, so their prizes move no money.
   */
  are_prizes_paid: boolean
}

/** organisation|type|name|scene|first day|last day|target|joining|late too|limits|equal|joined */
const ACTIVITIES = `
1|1|港区迎新春健步跑|running|-6|24|0|4|1|10,1,240,480|1|1,7,10,12,14,16,20
1|2|每天三公里打卡|park|-10|20|3|1|1|0,0,0,0|2|
1|3|环岛接力一百公里|cycling|5|35|100|4|2|20,2,180,600|1|10,12,30
1|1|秋季夜跑月|city|-60|-30|0|4|2|0,1,0,0|1|1,7,14,24
2|2|午间健走|park|-3|27|2|1|1|0,0,0,0|1|
1|3|滨海五十公里挑战|sea|-8|22|50|4|1|15,0,0,900|1|7,10,12,14,17,22,26
1|3|男子百公里累计赛|hills|-70|-40|100|2|1|0,0,0,0|2|
1|2|女子晨跑两公里|running|-45|-15|2|3|1|0,0,0,0|1|
1|1|新年第一跑|sea|9|12|0|4|1|0,0,0,0|1|12,16
1|2|春季每日五公里|park|12|42|5|4|2|0,1,0,720|2|
1|1|部门里程对抗赛|stadium|3|33|0|1|1|0,0,0,0|1||off
1|2|午休快走计划|city|-2|28|1|4|1|0,0,0,0|1||off
1|3|三十天两百公里|hills|2|32|200|4|1|30,0,0,0|2||off
1|1|码头折返跑|sea|-20|-5|0|4|1|0,0,0,0|1||deleted`

const DESCRIPTION =
  '动起来，和同事一起用脚步丈量海岛。活动期间用跑步功能记录每一次跑步，系统会自动累计成绩，排行榜每天更新，表现突出的同事有运动基金奖励。'

/**
 * Picture, description and awards depend on a row's index: the first row has prizes of 300, 200
 * and 100, the second none, and so on in turn, while each fourth row has no description. A row put
 * in between shifts those after it.
 */
export const staffActivities = new Collection<StaffActivity>(() =>
  table(ACTIVITIES).map((cells, index) => {
    const [tenant, type, name, scene, first, last, target, joining, late, limits, equal] = cells
    // The joined cell must be there even when empty, as in '1||off', and then gives an empty list.
    // The state may be missing, which means published and not deleted.
    const [joined, state] = cells.slice(11)
    // Four numbers in a fixed order: '10,1,240,480' gives a daily cap of 10, a least distance of
    // 1, and 240 and 480 as the bounds for the speed.
    const [cap, least, fastest, slowest] = limits!.split(',').map(Number)
    return {
      tenant_id: Number(tenant),
      type: Number(type),
      name: name!,
      image: photo(scene as Scene, 1100 + index),
      description: index % 4 === 3 ? '' : DESCRIPTION,
      begin_time: moment(Number(first), '00:00'),
      end_time: `${day(Number(last))} 23:59:59`,
      join_type: Number(joining),
      can_join_type: Number(late),
      pre_day_distance: cap!,
      pre_min_distance: least!,
      min_speed: fastest!,
      max_speed: slowest!,
      need_distance: Number(target),
      rank_type: Number(equal),
      is_join_show: 0,
      awards:
        index % 2 ? [] : [300, 200, 100].map((balance, place) => ({ balance, rank: place + 1 })),
      is_published: state !== 'off',
      delete_time: state === 'deleted' ? seconds(-12, '16:40') : 0,
      joined: joined!.split(',').filter(Boolean).map(Number),
      are_prizes_paid: Number(last) < 0,
    }
  }),
)

/** 1 to come, 2 on, 3 over. */
export function timeState(begin_time: string, end_time: string) {
  // The times are texts that run from year to second, so comparing them as text follows the clock.
  // Both ends belong to the activity: at exactly begin_time or end_time it is on.
  const now = moment()
  if (now < begin_time) return { status: 1, status_name: '未开始' }
  return now <= end_time
    ? { status: 2, status_name: '进行中' }
    : { status: 3, status_name: '已结束' }
}

/**
 * Status 0 wins over the dates, so an activity that is taken down is neither to come nor on.
 */
const stateOf = ({ is_published, begin_time, end_time }: StaffActivity) =>
  is_published ? timeState(begin_time, end_time) : { status: 0, status_name: '已下架' }

/** The staff who take part. */
export function participantsOf({ tenant_id, join_type, joined }: StaffActivity): Staff[] {
  // Joining type 2 matches sex 1 and type 3 matches sex 2, hence the minus one. The `joined` list
  // counts only where staff sign up themselves.
  const takesPart = ({ member_id, sex }: Staff) =>
    join_type === Joining.free
      ? joined.includes(member_id)
      : join_type === Joining.everybody || sex === join_type - 1
  return colleaguesIn(organisations.get(tenant_id)!).filter(takesPart)
}

export function staffActivityRow(activity: StaffActivity, viewer?: Member) {
  // The app gets the state and a count in place of these fields.
  const { joined: _joined, is_published: _published, are_prizes_paid: _paid, ...record } = activity
  const participants = participantsOf(activity)
  return {
    ...record,
    ...stateOf(activity),
    count: participants.length,
    is_join: Number(participants.some(({ member_id }) => member_id === viewer?.id)),
  }
}

/** Signs one of the staff up, as long as the activity is open to them. */
export function joinStaffActivity(activity: StaffActivity, member: Member): void {
  // The checks below rely on refuse leaving the function, since no return follows it. Their order
  // decides which reason is given when several apply.
  const { status } = stateOf(activity)
  const { join_type, can_join_type, joined } = activity
  if (!status) refuse('活动已下架')
  if (join_type !== Joining.free) refuse('该活动由单位安排参加，无需报名')
  if (status === 3) refuse('活动已结束')
  // With a can_join_type of 1 staff may still sign up while the activity is on; otherwise only
  // before it begins.
  if (status === 2 && can_join_type !== 1) refuse('活动已开始，不能再报名')
  if (joined.includes(member.id)) refuse('您已报名')
  setMark(joined, member, true)
}
