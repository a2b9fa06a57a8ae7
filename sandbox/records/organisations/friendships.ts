/*
 * Keeps the walks that several organisations can share and turns them into the record that the app
 * reads. A lookup first finds the caller's organisation, then accepts an activity only if
 * tenant_ids lists that organisation. State and totals are not stored: they are worked out from
 * the dates, joined and guests whenever a record is built.
 */
import type { FriendshipActivityRecord } from '../../../src/packageA/run/enroll-step.vue'
import { refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { Collection, type Kept } from '../collection.ts'
import { isMarked } from '../marks.ts'
import type { Member } from '../members/members.ts'
import { photo } from '../pictures.ts'
import { moment } from '../seeded.ts'
import { ownOrganisation } from './staff.ts'
import { timeState } from './staffActivities.ts'

/** A walk of several organisations together. */
export interface FriendshipActivity extends Kept<
  FriendshipActivityRecord,
  'background_image' | 'total_join' | 'is_join'
> {
  tenant_ids: number[]
  description: string
  /** Members who take part. */
  joined: number[]
  /** How many of organisations without the app take part. */
  guests: number
}

/**
 * Dates are offsets in days, so the first walk is already on and the second still to come,
 * whatever the day on which the rows are made.
 */
export const friendshipActivities = new Collection<FriendshipActivity>(() => [
  {
    tenant_ids: [1, 2],
    name: '海岸线万步联谊走',
    description: '和兄弟单位一起走一段海岸线，沿途设三个补给点。',
    thumbnail: photo('sea', 1120),
    imgs: [photo('hills', 1122), photo('park', 1123)],
    address: '滨海路观景平台',
    join_start_time: moment(-10, '08:00'),
    join_end_time: moment(10, '18:00'),
    start_time: moment(-4, '00:00'),
    end_time: moment(12, '18:00'),
    joined: [7, 10, 14, 16, 18],
    guests: 40,
  },
  {
    tenant_ids: [1],
    name: '单身青年飞盘日',
    description: '认识新朋友',
    thumbnail: photo('park', 1121),
    imgs: [photo('park', 1124)],
    address: '市民广场草坪',
    join_start_time: moment(1, '09:00'),
    join_end_time: moment(2, '18:00'),
    start_time: moment(3, '14:00'),
    end_time: moment(3, '17:00'),
    joined: [],
    guests: 0,
  },
])

/** The activity that a call names, among those of the caller's organisation. */
export function friendshipNamed(call: Call): FriendshipActivity {
  const { id } = ownOrganisation(call)
  const activity = friendshipActivities.get(call.number('id', '请选择活动'))
  // An activity of other organisations gets the same answer as an unknown id.
  return activity?.tenant_ids.includes(id) ? activity : refuse('该活动不存在')
}

export function friendshipRecord(activity: FriendshipActivity, viewer?: Member) {
  // Takes the lists and the guest count out of the record; joined and guests come back only as a
  // sum, so 5 members and 40 guests give a total_join of 45.
  const { tenant_ids: _tenants, joined, guests, ...record } = activity
  const { status, status_name } = timeState(record.start_time, record.end_time)
  return {
    ...record,
    status,
    status_text: status_name,
    total_join: joined.length + guests,
    is_join: isMarked(joined, viewer),
  }
}
