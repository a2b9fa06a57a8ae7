/*
 * Lets students browse their school's courses, join and leave them, and keep favourites. Calls
 * that name a course go through `namedCourse`, which looks it up for the student record of the
 * calling member. Joining creates an order, and the member's own lists are read back from the
 * orders and the favourites.
 */
import { answers, succeed } from '../answers.ts'
import type { Call } from '../call.ts'
import {
  courseDetail,
  courseFavourites,
  courseFor,
  courseMembers,
  courseOrders,
  courseRow,
  followCourse,
  isFull,
  joinCourse,
  leaveCourse,
  markedCourses,
  schoolCourses,
  schoolTerms,
} from '../records/schools/schoolCourses.ts'
import { ownStudent, studentOf } from '../records/schools/schoolMembers.ts'

const namedCourse = (call: Call) =>
  courseFor(studentOf(call.member), call.number('id', '缺少课程编号'))

/**
 * The school comes from `ownStudent`, while term, week and teacher come from the query. An empty
 * week matches all weeks and an empty keyword all teachers, but the term must match exactly.
 */
function courses(call: Call) {
  const { school_id } = ownStudent(call)
  const [term, week, teacher] = [call.number('term_id'), call.text('week'), call.text('keyword')]
  const found = schoolCourses.filter(
    (course) =>
      course.school_id === school_id &&
      course.term_id === term &&
      course.teacher_name.includes(teacher) &&
      (!week || course.week === Number(week)) &&
      !(call.flag('can_join') && isFull(course)),
  )
  // Rows are made after filtering, because `isFull` and the filters work on the stored course.
  return call.page(found.map(courseRow))
}

function ownCourses(call: Call) {
  ownStudent(call)
  const term = call.number('term_id')
  return call.page(
    markedCourses(courseOrders, call.member).filter(({ term_id }) => term_id === term),
  )
}

/**
 * Fixes the direction first and returns the handler, so adding and cancelling share one path.
 */
const follow = (on: boolean) => (call: Call) => followCourse(call.member, namedCourse(call), on)

export default answers({
  new: {
    '/v1/mon/term/list': (call) => {
      const { school_id } = ownStudent(call)
      return schoolTerms.filter((term) => term.school_id === school_id)
    },
    '/v1/mon/course/page': courses,
    '/v1/mon/course/detail': (call) => courseDetail(namedCourse(call), call.member),
    '/v1/mon/course/join': (call) => {
      ownStudent(call)
      joinCourse(call.member, namedCourse(call))
      return succeed('报名成功')
    },
    '/v1/mon/order-course/member': (call) =>
      call.page(courseMembers(namedCourse(call), call.text('username'))),
    '/v1/mon/order-course/page': ownCourses,
    '/v1/mon/order-course/cancel': (call) => {
      ownStudent(call)
      // The id here is that of the sign-up, not of the course as in the join call.
      leaveCourse(call.member, call.number('id', '缺少报名编号'))
      return succeed('退出成功')
    },
    '/v1/mon/order-favorite/page': (call) => {
      ownStudent(call)
      return call.page(markedCourses(courseFavourites, call.member))
    },
    '/v1/mon/order-favorite/add': follow(true),
    '/v1/mon/order-favorite/cancel': follow(false),
  },
})
