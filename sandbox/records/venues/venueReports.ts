import { Collection } from '../collection.ts'
import { DEMO_MEMBER } from '../members/members.ts'
import { moment } from '../seeded.ts'

/** A complaint about what a venue says of itself. */
interface VenueReport {
  id: number
  member_id: number
  venue_id: number
  type_text: string
  reason: string
  create_time: string
  /** Empty until somebody has looked into it. */
  reply_text: string
  reply_time: string
}

/** What a venue can be reported for. */
export const reportReasons: Record<number, string> = {
  1: '信息不实',
  2: '价格问题',
  3: '服务态度',
  4: '安全隐患',
  5: '卫生问题',
  6: '其他',
}

export const venueReports = new Collection<VenueReport>(() => [
  {
    member_id: DEMO_MEMBER,
    venue_id: 2,
    type_text: '信息不实',
    reason: '页面写着有淋浴间，到了才知道在维修。',
    create_time: moment(-9, '19:40'),
    reply_text: '已与场馆核实并更新设施说明，感谢您的反馈。',
    reply_time: moment(-8, '11:05'),
  },
  {
    member_id: DEMO_MEMBER,
    venue_id: 3,
    type_text: '价格问题',
    reason: '周末价格与公示的不一致。',
    create_time: moment(-1, '08:30'),
    reply_text: '',
    reply_time: '',
  },
])
