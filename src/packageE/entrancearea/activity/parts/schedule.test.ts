import { expect, it } from 'vitest'
import { HOUR, SECOND } from '@/values/elapsed'
import { eventPage, remainingTime } from './schedule'

const now = Date.UTC(2024, 4, 18)
const event = { id: 3, object_id: 9, type: 1, name: '', thumbnail: '', start_time: 0, end_time: 0 }
const inHours = (hours: number) => (now + hours * HOUR) / SECOND

it.each([
  [2, 40, '距离活动开始还有2天'],
  [0, 10, '距离活动开始还有0天'],
  [3, -30, '距离活动开始还有-1天'],
  [1, -36, '距离活动开始还有-2天'],
  [4, 36, '距离活动结束还有2天'],
  [5, 36, '活动已结束'],
  [9, 36, ''],
])('in state %i with %i hours: %s', (activity_status, hours, line) => {
  const time = { start_time: inHours(hours), end_time: inHours(hours) }
  expect(remainingTime({ ...event, ...time, activity_status }, now)).toBe(line)
})

it.each([
  [1, undefined, '/packageA/run/enroll?id=9'],
  [2, 1, '/packageA/activity-enroll?id=3&type=1'],
  [2, 5, '/packageA/activity/competition-detail?id=3'],
  [2, 3, undefined],
])('kind %i, %s opens %s', (type, activity_type, page) => {
  expect(eventPage({ ...event, type, activity_type, activity_status: 0 })).toBe(page)
})
