/*
 * Builds the clubs' courses from a text table and decides whether a student may still sign up for
 * one. Dates are offsets in days, so the published courses fall inside their sign-up window
 * whenever the collection is built. Sign-ups are not stored on the course: joinState reads them
 * from the orders, checkCourse turns its answer into a refusal, and courseRecord puts the same
 * answer into the record that the app reads.
 */
import type { TeenCourseRecord } from '../../../src/service/teenagers/records.ts'
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { refuse } from '../../answers.ts'
import { Collection } from '../collection.ts'
import { isPaid, ordersFor } from '../orders/orders.ts'
import { regionNames } from '../regions.ts'
import { moment, seconds } from '../seeded.ts'
import { table } from '../table.ts'
import { type YouthClub, youthClubs } from './clubs.ts'
import type { Student } from './students.ts'

export const CourseStatus = { review: 0, published: 1, ended: 2 } as const

/** Whether a student may sign up for a course. */
const JoinState = { open: 0, joined: 1, closed: 2 } as const

/**
 * The omitted fields are worked out in courseRecord on each read, so a new order never leaves a
 * stored course out of date.
 */
export type ClubCourse = Omit<
  TeenCourseRecord,
  'thumbnail' | 'time' | 'buy_count' | 'join_status' | 'province' | 'city' | 'district'
> & {
  /** When it was published or changed last. */
  filed_at: string
  /** Why the platform refused it: it stays open to change, and each change is reviewed again. */
  fail_reason: string
}

/** club|name|lessons|price|full price|weekdays|start-end|places|coach|status|description */
const COURSES = `
1|暑期蛙泳启蒙班|12|680|880|1,3,5|09:00-10:00|16|周海生|1|从水中吹泡泡开始，结课能独立游完二十五米。
1|自由泳提高班|16|980|1280|2,4,6|18:30-19:45|12|周海生|1|纠正换气与打腿节奏，为考级做准备。
1|周末亲子水上安全课|2|0|0|0|15:00-16:30|30|梁乐水|1|自救漂浮与施救常识，家长陪同上课。
1|蝶泳小队|10|1200|1500|1,4|19:00-20:00|8|梁乐水|0|面向已掌握两种泳姿的队员。
1|春季公开水域体验|3|360|460|6|08:30-11:00|10|周海生|2|在教练艇护航下体验港湾游泳。
2|篮球基础班（7至9岁）|12|720|900|6,0|09:00-10:30|20|秦砚秋|1|运球、传球与三步上篮，一人一球。
2|青少年对抗训练营|8|560|700|3,5|18:00-19:30|15|秦砚秋|1|攻防转换与小场比赛，穿反光背心分组。
3|快乐足球周末班|10|0|0|6|16:00-17:30|40|罗海燕|1|用游戏学足球，女孩同样欢迎。
4|乒乓球入门小班|12|600|780|2,4|17:30-18:30|8|王建国|1|握拍、站位与正反手攻球。`

export const clubCourses = new Collection<ClubCourse>(() =>
  table(COURSES).map((cells, index) => {
    const [club_id, name, lessons, price, full, weekdays, period, places, coach, status, text] =
      cells
    // Address, position, district and pictures come from the club, so a row whose club is not
    // found fails here on club.id.
    const club = youthClubs.get(club_id!)!
    const [start, end] = period!.split('-')
    // The first row begins in 9 days: its sign-up opened 11 days ago and closes in 7, and 12
    // lessons at three days each end it on day 45. A published row beyond index 10 would begin 20
    // days ahead or later and might not be open yet.
    const begin = Number(status) === CourseStatus.ended ? -40 : 9 + index
    // Picture numbers go in steps of four with three in use, so index 1 gets 404 to 406 and no two
    // courses share one. The description stays plain text while the course is under review and is
    // wrapped in paragraphs otherwise.
    return {
      club_id: club.id,
      name: name!,
      imgs: [0, 1, 2].map((number) =>
        club.avatar.replace(/-\d+\./, `-${400 + index * 4 + number}.`),
      ),
      price: Number(price),
      orign_price: Number(full),
      class_hour: Number(lessons),
      buy_max: Number(places),
      join_start_time: seconds(begin - 20, '09:00'),
      join_end_time: seconds(begin - 2, '18:00'),
      start_time: seconds(begin, start),
      end_time: seconds(begin + Number(lessons) * 3, end),
      times: { start: start!, end: end!, loop: weekdays!.split(',').map(Number) },
      instructor_name: coach!,
      description:
        Number(status) === CourseStatus.review
          ? text!
          : `<p>${text}</p><p>请提前十分钟到场，着运动服装，自备水杯。</p>`,
      address: club.address,
      longitude: club.longitude,
      latitude: club.latitude,
      province_code: '330000',
      city_code: '330900',
      district_code: club.district_code,
      status: Number(status),
      filed_at: moment(-30, '10:00'),
      fail_reason: '',
    }
  }),
)

export const coursesOf = (club: YouthClub) =>
  clubCourses.filter(({ club_id }) => club_id === club.id).reverse()

export const courseOf = (id: number): ClubCourse => clubCourses.get(id) ?? refuse('该课程不存在')

/**
 * Being signed up wins over everything else, so a student with an order still reads as joined
 * after sign-up closes or the places run out.
 */
function joinState(course: ClubCourse, student?: Student): number {
  const places = ordersFor(ORDER_TYPE.T_COURSE, course.id)
  if (student && places.some(({ goodsInfo }) => goodsInfo.children_id === student.id)) {
    return JoinState.joined
  }
  const now = seconds()
  // The window includes its first second and excludes its last. A buy_max of 0 means no limit;
  // with 8 places the eighth order closes the course. Orders are counted here without the isPaid
  // filter that buy_count uses.
  const isOpen =
    course.status === CourseStatus.published &&
    course.join_start_time <= now &&
    now < course.join_end_time &&
    (!course.buy_max || places.length < course.buy_max)
  return isOpen ? JoinState.open : JoinState.closed
}

/** Refuses a student who cannot sign up, with the reason. */
export function checkCourse(course: ClubCourse, student: Student) {
  const state = joinState(course, student)
  if (state === JoinState.joined) refuse('该学生已经报名')
  if (state === JoinState.closed) refuse('该课程不在报名中')
}

export function courseRecord(course: ClubCourse, student?: Student): TeenCourseRecord {
  // These two fields are for the club's own view and are taken out before the rest is spread into
  // the record.
  const { filed_at: _filed, fail_reason: _reason, ...shown } = course
  return {
    ...shown,
    ...regionNames(course.district_code),
    thumbnail: course.imgs?.[0] ?? '',
    time: `${course.class_hour}节`,
    buy_count: ordersFor(ORDER_TYPE.T_COURSE, course.id).filter(isPaid).length,
    join_status: joinState(course, student),
  }
}
