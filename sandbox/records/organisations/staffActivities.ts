import { Collection } from '../collection.ts'
import type { Member } from '../members/members.ts'
import { isMarked } from '../marks.ts'
import { photo, type Scene } from '../pictures.ts'
import { moment } from '../seeded.ts'
import { table } from '../table.ts'

export const ActivityKind = { mileage: 1, daily: 2, total: 3 } as const

/** A running activity that an organisation holds for its staff. */
export interface StaffActivity {
  id: number
  tenant_id: number
  type: number
  name: string
  image: string
  begin_time: string
  end_time: string
  /** Members who take part. */
  joined: number[]
}

/** organisation|type|name|scene|first day|last day|joined */
const ACTIVITIES = `
1|1|港区迎新春健步跑|running|-6|24|1,7,10,12,14,16,20
1|2|每天三公里打卡|park|-10|20|1,17,22,26
1|3|环岛接力一百公里|cycling|5|35|10,12,30
1|1|秋季夜跑月|city|-60|-30|1,7,14,24
2|2|午间健走|park|-3|27|18`

export const staffActivities = new Collection<StaffActivity>(() =>
  table(ACTIVITIES).map(([tenant, type, name, scene, first, last, joined], index) => ({
    tenant_id: Number(tenant),
    type: Number(type),
    name,
    image: photo(scene as Scene, 1100 + index),
    begin_time: moment(Number(first), '00:00'),
    end_time: moment(Number(last), '23:59'),
    joined: joined.split(',').map(Number),
  })),
)

/** 1 to come, 2 on, 3 over. */
export function timeState(begin_time: string, end_time: string) {
  const now = moment()
  if (now < begin_time) return { status: 1, status_name: '未开始' }
  return now <= end_time
    ? { status: 2, status_name: '进行中' }
    : { status: 3, status_name: '已结束' }
}

export const staffActivityRow = ({ joined, ...activity }: StaffActivity, viewer?: Member) => ({
  ...activity,
  ...timeState(activity.begin_time, activity.end_time),
  count: joined.length,
  is_join: isMarked(joined, viewer),
})
