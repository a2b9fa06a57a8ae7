/*
 * Builds a fixed set of notices from a table and picks out those that a member may read at one
 * school. The choice rests on the member's standing there, looked up among students and teaching
 * posts on each call; somebody who is both gets both kinds.
 */
import type { SchoolNotice as SchoolNoticeRecord } from '../../../src/domains/schoolSport/notice.ts'
import { Collection } from '../collection.ts'
import { photo, type Scene } from '../pictures.ts'
import type { Member } from '../members/members.ts'
import { moment } from '../seeded.ts'
import { table } from '../table.ts'
import { studentOf, teachingPostsOf } from './schoolMembers.ts'

/** What a school tells its students or its teachers. */
interface SchoolNotice extends Required<SchoolNoticeRecord> {
  school_id: number
  /** 1 for students, 2 for teachers. */
  type: number
}

/** readers|scene|days ago|title|text */
const NOTICES = `
1|running|1|本学期校园跑有效时间调整|校园跑有效时间调整为每天 6:00 至 21:30，请合理安排。
1|pool|5|体育选修课补选开放三天|游泳、帆船和羽毛球仍有余位，请在运动页的在线选课中补选。
1|stadium|12|校运会报名开始|每人限报两项，接力不计入，报名截至本月底。
1|gym|30|体测补测安排|因病缓测的同学请携带证明到体育馆一楼登记。
2|school|2|打卡点巡检提醒|请各打卡点负责老师本周内确认点位和开放时间。
2|stadium|15|教职工运动会组队通知|以部门为单位组队，可跨部门混编。`

const write = (text: string) =>
  `<p><strong>各位：</strong></p><p>${text}</p><ul><li>咨询时间：工作日 8:30–17:00</li><li>咨询地点：体育部一楼</li></ul>`

/**
 * The row's position picks its picture, so a row put in the middle shifts the pictures of those
 * after it. The age is negated because moment takes days from today.
 */
const schoolNotices = new Collection<SchoolNotice>(() =>
  table(NOTICES).map(([type, scene, age, title, content], index) => ({
    school_id: 1,
    type: Number(type),
    title,
    content: write(content!),
    image: photo(scene as Scene, 1150 + index),
    create_time: moment(-Number(age), '09:00'),
  })),
)

/** What a school tells the member: each notice is for its students or for its teachers. */
export function noticesFor(member: Member, school: number): SchoolNotice[] {
  // A standing that the member lacks leaves false in the list, which equals no notice type. With
  // neither standing the result is empty.
  const readers = [
    studentOf(member)?.school_id === school && 1,
    teachingPostsOf(member).some(({ school_id }) => school_id === school) && 2,
  ]
  return schoolNotices.filter(
    ({ school_id, type }) => school_id === school && readers.includes(type),
  )
}
