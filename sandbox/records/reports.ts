/*
 * Offers the numbered reasons for a complaint and stores the complaints that members file.
 */
import { Collection } from './collection.ts'
import { moment } from './seeded.ts'

export const reportReasons = [
  '广告骚扰',
  '色情低俗',
  '辱骂攻击',
  '虚假信息',
  '侵犯权益',
  '违法违规',
  '其他',
].map((name, index) => ({ id: index + 1, name }))

/** A complaint of a member, for the platform to look into. */
interface Report {
  id: number
  member_id: number
  kind: 'post' | 'comment'
  /**
   * The id of a post or of a comment, as "kind" says.
   */
  object_id: number
  reason_id: number
  content: string
  create_time: string
}

const reports = new Collection<Report>()

/**
 * The time is set after the spread, so the caller can't supply another.
 */
export const addReport = (report: Omit<Report, 'id' | 'create_time'>) =>
  reports.add({ ...report, create_time: moment() })
