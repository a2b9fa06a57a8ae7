/*
 * Answers the calls about youth clubs, their members, courses and posts through a table that leads
 * from path to handler. A handler finds what the call names, refuses when a rule is broken, and
 * then shapes records for the answer. Memberships are the shared state: join adds one as pending,
 * withdrawApplication takes back one that is not yet granted, and leave ends one that is. Lists go
 * through call.listPage after they have been filtered.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { answers, refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { submitOrder } from '../../records/orders/orders.ts'
import { setMark } from '../../records/marks.ts'
import { clubPosts, postFigures, postRecord, postsOf } from '../../records/youth/clubPosts.ts'
import {
  clubNamed,
  clubRecord,
  isAdmitted,
  memberRow,
  type Membership,
  membershipOf,
  memberships,
  MembershipStatus,
  membersOf,
  youthClubs,
} from '../../records/youth/clubs.ts'
import { clubCourses, courseOf, courseRecord, CourseStatus } from '../../records/youth/courses.ts'
import { endDues } from '../../records/youth/sellers.ts'
import { ownStudent, studentIfNamed } from '../../records/youth/students.ts'

const COLLECTION = 2

function clubList(call: Call) {
  const [district, programme] = [call.text('district_code'), call.number('program_id')]
  // An empty district or a zero programme drops its condition, so a call with neither gets the
  // admitted clubs of all districts and programmes.
  const found = youthClubs.filter(
    (club) =>
      isAdmitted(club) &&
      (!district || club.district_code === district) &&
      (!programme || club.programme_id === programme),
  )
  return call.listPage(found.map((club) => clubRecord(club, postFigures(club))))
}

/** Applies for a student. Dues are an order of their own, whose id the app goes on with. */
function join(call: Call): number {
  const student = ownStudent(call)
  const club = clubNamed(call)
  const reason = call.text('reamark', '请输入加入俱乐部原因').slice(0, 500)
  const earlier = membershipOf(club.id, student)
  if (earlier?.status === MembershipStatus.member) refuse('该学生已经加入俱乐部')
  if (earlier?.status === MembershipStatus.pending) refuse('该学生的申请正在处理')
  // What is left here is neither member nor pending. It goes before the new application is added,
  // so that membershipOf does not meet two records for the same club and student.
  if (earlier) memberships.remove(earlier.id)
  // A club without dues has nothing to pay, so is_pay is 1 from the start; with dues it starts at
  // 0.
  const application = memberships.add({
    club_id: club.id,
    student_id: student.id,
    status: MembershipStatus.pending,
    is_pay: club.dues ? 0 : 1,
    order_id: 0,
    reason,
  })
  if (club.dues) application.order_id = submitOrder(call, ORDER_TYPE.T_CLUB_MEMBER.value).id
  // This is 0 for a club without dues, since no order was submitted.
  return application.order_id
}

/**
 * Finds the membership by student and club, whatever its status. It refuses when there is none, so
 * callers only have to check the status.
 */
function ownMembership(call: Call): Membership {
  const student = ownStudent(call)
  return membershipOf(clubNamed(call).id, student) ?? refuse('该学生没有加入俱乐部')
}

function withdrawApplication(call: Call) {
  const own = ownMembership(call)
  // The parameter member_id holds the id of the membership record, not of a member. It must match
  // the record found by club and student.
  if (own.id !== call.number('member_id', '请选择记录')) refuse('没有找到该申请')
  if (own.status === MembershipStatus.member) refuse('该学生已经加入俱乐部')
  endDues(own)
  memberships.remove(own.id)
}

function leave(call: Call) {
  const own = ownMembership(call)
  if (own.status !== MembershipStatus.member) refuse('该学生没有加入俱乐部')
  memberships.remove(own.id)
}

const postNamed = (call: Call, name: string) =>
  clubPosts.get(call.number(name, '动态ID不能为空')) ?? refuse('该动态不存在或已删除')

function markPost(call: Call, on: boolean) {
  const post = postNamed(call, 'tdynamic_id')
  // Only type 2 picks the collections; a missing or different type counts as a like.
  const marks = call.number('type') === COLLECTION ? post.collected_by : post.liked_by
  setMark(marks, call.member, on)
  // The length is read after setMark has changed this same list, so the count includes the change.
  return { count: marks.length }
}

export default answers({
  main: {
    '/teens/club/lists': clubList,
    '/teens/club/details': (call) => {
      const club = clubNamed(call, 'id')
      return clubRecord(club, postFigures(club), studentIfNamed(call))
    },
    '/teens/club_member/lists': (call) => {
      const rows = membersOf(clubNamed(call)).map(memberRow)
      const keyword = call.text('keyword')
      // Both names are joined, so one keyword finds a row by parent or by child; an empty keyword
      // keeps each row.
      return call.listPage(
        rows.filter((row) => `${row.parent_nickname}${row.child_name}`.includes(keyword)),
      )
    },
    '/teens/club_member/join': join,
    '/teens/club_member/unjoin': withdrawApplication,
    '/teens/club_member/quit': leave,
    '/teens_user/club/lists': (call) => {
      const student = ownStudent(call)
      // The status is not looked at, so a club with a pending application is listed too.
      const own = youthClubs.filter((club) => membershipOf(club.id, student))
      return { list: own.map((club) => clubRecord(club, postFigures(club), student)) }
    },

    '/teens/course/lists': (call) => {
      const club = call.number('club_id')
      const found = clubCourses.filter(
        ({ club_id, status }) => status === CourseStatus.published && (!club || club_id === club),
      )
      return call.listPage(found.map((course) => courseRecord(course)))
    },
    '/teens/course/detail': (call) => {
      const course = courseOf(call.number('course_id', '请选择课程'))
      return courseRecord(course, studentIfNamed(call))
    },

    '/teens/dynamic/lists': (call) => {
      const posts = postsOf(clubNamed(call)).map((post) => postRecord(post, call.visitor))
      return call.listPage(posts.filter(({ content }) => content.includes(call.text('keyword'))))
    },
    '/teens/dynamic/detail': (call) => {
      const post = postNamed(call, 'id')
      // Counted before the record is built, so that the answer can include this view.
      post.hit_count += 1
      return postRecord(post, call.visitor)
    },
    '/teens/dynamic/setRecord': (call) => markPost(call, true),
    '/teens/dynamic/cancelRecord': (call) => markPost(call, false),
  },
})
