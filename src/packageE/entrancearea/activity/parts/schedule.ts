import { pageAddress } from '@/runtime/address'
import { DAY, SECOND } from '@/values/elapsed'

/** Something that the member has signed up for. */
export interface ActivityScheduleRecord {
  id: number
  /** The marathon. */
  object_id?: number
  /** 1 a marathon, 2 an activity. */
  type: number
  /** Of an activity: 1 a campaign, 5 a competition. */
  activity_type?: number
  /** 0 to 3 not yet started, 4 running, 5 ended. */
  activity_status: number
  name: string
  thumbnail: string
  /** Unix seconds. */
  start_time: number
  end_time: number
}

const RUNNING = 4
const ENDED = 5

/** Whole days until then; a half counts away from zero. */
function daysUntil(seconds: number, now: number): number {
  const days = (seconds * SECOND - now) / DAY
  return Math.sign(days) * Math.round(Math.abs(days)) || 0
}

export function remainingTime(event: ActivityScheduleRecord, now = Date.now()): string {
  const { activity_status: status, start_time, end_time } = event
  if (status === ENDED) return '活动已结束'
  if (status === RUNNING) return `距离活动结束还有${daysUntil(end_time, now)}天`
  return status >= 0 && status < RUNNING ? `距离活动开始还有${daysUntil(start_time, now)}天` : ''
}

/** The event's own page; nothing for kinds that have none. */
export function eventPage(event: ActivityScheduleRecord): string | undefined {
  const { id, object_id, type, activity_type } = event
  if (type === 1) return pageAddress('/packageA/run/enroll', { id: object_id })
  if (type !== 2) return undefined
  if (activity_type === 1) {
    return pageAddress('/packageA/activity-enroll', { id, type: activity_type })
  }
  return activity_type === 5
    ? pageAddress('/packageA/activity/competition-detail', { id })
    : undefined
}
