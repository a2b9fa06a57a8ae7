/*
 * Holds the sports courses of a school by term, with two lists of marks on them: sign-ups and
 * favourites. Nothing on a course changes when somebody joins; head counts, fullness and a
 * member's own flags are worked out from the marks whenever a row is built. Callers obtain a
 * course through courseFor, which ties it to the student's school, and pass it on to join or
 * follow it. The starting sign-ups are drawn from the courses and the students, so they depend on
 * both collections.
 */
import type { SchoolCourseDetail } from '../../../src/domains/schoolSport/course.ts'
import { refuse } from '../../answers.ts'
import { avatar } from '../pictures.ts'
import { Collection, type Kept } from '../collection.ts'
import { type Member, members } from '../members/members.ts'
import { Seeded, seconds } from '../seeded.ts'
import { table } from '../table.ts'
import { type Student, studentOf, students } from './schoolMembers.ts'

/**
 * The order matters: the courses below take their term_id from the position in ROUNDS plus one, so
 * the first term here goes with the first count there.
 */
export const schoolTerms = new Collection<{ id: number; school_id: number; name: string }>(() => [
  { school_id: 1, name: '本学年第一学期' },
  { school_id: 1, name: '上学年第二学期' },
])

/** A sports course that students sign up for. */
interface SchoolCourse extends Kept<
  SchoolCourseDetail,
  'is_join' | 'order_id' | 'is_favorite' | 'count_join'
> {
  school_id: number
  term_id: number
}

/** name|teacher|place|days until sign-up begins|until it ends|places */
const COURSES = `
游泳初级班|陆鹿鸣|游泳馆|-3|9|12
帆船入门|陈海生|海上训练基地|-3|9|3
羽毛球提高班|吴敏|体育馆二楼|-3|9|10
太极拳|徐长青|北广场|2|12|20
网球初级班|顾南|网球场|-20|-6|8
越野跑|周东港|南门集合|-3|9|15
篮球裁判|陈立|篮球场|2|12|12
瑜伽与普拉提|苏苏|形体房|-20|-6|14`

const HOURS = ['08:00-09:30', '10:00-11:30', '14:00-15:30', '16:00-17:30']
const WEEKDAYS = 7
/** Rounds through the table: the running term has more than one page, the former a few. */
const ROUNDS = [3, 1]
/**
 * Sign-ups for this name are drawn up to its quota, so that a full course exists. Later rounds add
 * a number to the name and no longer match, so in each term only the first round is filled.
 */
const FULL = '帆船入门'

export const schoolCourses = new Collection<SchoolCourse>(() =>
  ROUNDS.flatMap((rounds, term) =>
    Array.from({ length: rounds }, (_, round) =>
      table(COURSES).map(([name, teacher, address, begins, ends, quota], index) => {
        // Moves a repeated course to another day and hour. The first row gets places 0, 3 and 6 in
        // its three rounds, which gives weekdays 0, 3 and 6 and the hours at positions 0, 3 and 2.
        const place = index + round * 3
        // The former term lies 180 days back: a sign-up from day -3 to 9 becomes -183 to -171. Its
        // sign-ups have therefore all ended, and joinCourse refuses them.
        const offset = term * -180
        return {
          school_id: 1,
          term_id: term + 1,
          name: round ? `${name}（${round + 1}）` : name!,
          week: place % WEEKDAYS,
          class_time: HOURS[place % HOURS.length]!,
          begin_time: seconds(Number(begins) + offset, '08:00'),
          end_time: seconds(Number(ends) + offset, '20:00'),
          quota: Number(quota),
          teacher_name: teacher!,
          teacher_avatar: index % 3 ? avatar(40 + index, 1 + (index % 2)) : '',
          address: address!,
          description: `${name}面向全校学生开设，每周一次，共十六次课。\n请穿运动服和运动鞋，提前十分钟到${address}集合。`,
        }
      }),
    ).flat(),
  ),
)

/**
 * One shape serves both lists, so markOf and markedCourses work on either. In courseOrders the id
 * is also the order_id that courseDetail reports and leaveCourse expects.
 */
interface CourseMark {
  id: number
  member_id: number
  course_id: number
}

/** Who has joined which course; the demo member has one of the former term, and none yet of this. */
export const courseOrders = new Collection<CourseMark>(() => [
  ...schoolCourses.all.flatMap(({ id, name, quota }) => {
    // The demo member is left out of the draw, since the entry added below would otherwise be able
    // to double.
    const others = students.filter(({ member_id }) => member_id !== 1)
    const seeded = new Seeded(`course ${id}`)
    // Drawing at most one below the quota leaves a place for the demo member: a quota of 8 gets 7
    // sign-ups at the most. The number of other students is a second limit, as nobody can be drawn
    // who does not exist.
    const count = name === FULL ? quota : seeded.between(0, Math.min(quota - 1, others.length))
    return seeded.some(others, count).map(({ member_id }) => ({ member_id, course_id: id }))
  }),
  { member_id: 1, course_id: schoolCourses.find(({ term_id }) => term_id === 2)!.id },
])

export const courseFavourites = new Collection<CourseMark>()

const ordersOf = (course: SchoolCourse) =>
  courseOrders.filter(({ course_id }) => course_id === course.id)

export const isFull = (course: SchoolCourse) => ordersOf(course).length >= course.quota

export const courseRow = (course: SchoolCourse) => ({
  ...course,
  count_join: ordersOf(course).length,
})

const markOf = (marks: Collection<CourseMark>, member: Member, course: SchoolCourse) =>
  marks.find(({ member_id, course_id }) => member_id === member.id && course_id === course.id)

/**
 * Flags go out as 0 or 1, and an order_id of 0 means that the member has not joined.
 */
export const courseDetail = (course: SchoolCourse, member: Member) => ({
  ...courseRow(course),
  is_join: Number(Boolean(markOf(courseOrders, member, course))),
  order_id: markOf(courseOrders, member, course)?.id ?? 0,
  is_favorite: Number(Boolean(markOf(courseFavourites, member, course))),
})

/** The courses that a member has marked, under the mark's own number, the latest first. */
export const markedCourses = (marks: Collection<CourseMark>, member: Member) =>
  marks
    .filter(({ member_id }) => member_id === member.id)
    .toReversed()
    .map(({ id, course_id }) => ({ ...courseRow(schoolCourses.get(course_id)!), id, course_id }))

/** A course of the student's own school. */
export const courseFor = (student: Student | undefined, id: number): SchoolCourse =>
  schoolCourses.find((course) => course.id === id && course.school_id === student?.school_id) ??
  refuse('没有找到该课程')

/**
 * The checks run from the sign-up window to the member to the free places, so a member who already
 * has a place in a full course hears of that and not of the missing places. Both ends of the
 * window still count as open.
 */
export function joinCourse(member: Member, course: SchoolCourse): void {
  const now = Date.now() / 1000
  if (now < course.begin_time) refuse('报名尚未开始')
  if (now > course.end_time) refuse('报名已结束')
  if (markOf(courseOrders, member, course)) refuse('您已报名该课程')
  if (isFull(course)) refuse('该课程名额已满')
  courseOrders.add({ member_id: member.id, course_id: course.id })
}

export function leaveCourse(member: Member, order: number): void {
  const own = courseOrders.get(order)
  // Takes care of an unknown number too: own is then undefined and matches no member, so it is
  // refused just like somebody else's order.
  if (own?.member_id !== member.id) refuse('您未报名该课程')
  courseOrders.remove(order)
}

/**
 * Asking twice for the same state changes nothing, so a member has at most one favourite mark for
 * a course.
 */
export function followCourse(member: Member, course: SchoolCourse, on: boolean): void {
  const known = markOf(courseFavourites, member, course)
  if (on && !known) courseFavourites.add({ member_id: member.id, course_id: course.id })
  if (!on && known) courseFavourites.remove(known.id)
}

/** Who has joined, by their names at school. */
export const courseMembers = (course: SchoolCourse, name: string) =>
  ordersOf(course)
    .map(({ member_id }) => ({
      member: members.get(member_id)!,
      student: studentOf({ id: member_id }),
    }))
    .map(({ member, student }) => ({
      member_id: member.id,
      avatar: member.avatar,
      username: student?.username ?? member.user_nickname,
      college_name: student?.college_name ?? '',
    }))
    .filter(({ username }) => username.includes(name))
