/*
 * Registers, as a side effect of being imported, how dues, courses, camps and matches are sold.
 * Each offer function first makes sure that the student belongs to the caller, then checks the
 * goods and returns the Offer built in offers.ts. Dues and matches also pass functions for payment
 * and cancellation, which keep memberships and entries in step with the order. endDues goes the
 * other way and settles the order when an application fails.
 */
import { $isMobilePhone } from '../../../src/values/checks.ts'
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { refuse } from '../../answers.ts'
import {
  cancelOrder,
  type Order,
  orders,
  ordersFor,
  OrderStatus,
  revokeOrder,
  sell,
} from '../orders/orders.ts'
import { campOf, phaseToJoin } from './camps.ts'
import { clubNamed, type Membership, memberships, MembershipStatus } from './clubs.ts'
import { checkCourse, courseOf } from './courses.ts'
import { enterProject, entryOf, leaveProject, openMatch, teamOf } from './entrants.ts'
import { matchNamed, projectNamed } from './matches.ts'
import { campOffer, courseOffer, duesOffer, matchOffer } from './offers.ts'
import { ownStudent } from './students.ts'

/**
 * The arguments are unknown because goodsInfo values come in untyped; strict equality means that
 * an id held as text finds nothing.
 */
const applicationOf = (club: unknown, student: unknown) =>
  memberships.find(({ club_id, student_id }) => club_id === club && student_id === student)

/**
 * Reads back what duesOffer stored: goodsInfo.id is the club, children_id the student.
 */
const paidApplication = ({ goodsInfo }: Order) => applicationOf(goodsInfo.id, goodsInfo.children_id)

/** The dues of a club, once a student has applied. */
sell(ORDER_TYPE.T_CLUB_MEMBER, {
  offer(call) {
    const student = ownStudent(call)
    const club = clubNamed(call)
    const application = applicationOf(club.id, student.id)
    // Dues can be bought only after applying, and only once.
    if (!application || application.is_pay) return refuse('没有待支付的会费')
    // An application that already has an order must not get a second one.
    if (application.order_id) refuse('您有一笔会费待支付')
    return duesOffer(club, student)
  },
  // If the application is gone, the mark lands on a throwaway object and nothing changes.
  paid(order) {
    Object.assign(paidApplication(order) ?? {}, { is_pay: 1 })
  },
  // Removing a pending application means that applicationOf no longer finds one for this student
  // and club.
  cancelled(order) {
    const application = paidApplication(order)
    // The parent still sees a refused one.
    if (application?.status === MembershipStatus.pending) memberships.remove(application.id)
  },
})

/** Who does not become a member owes no dues, and gets back what was paid. */
export function endDues(application: Membership) {
  // An application without an order gives undefined here, and neither branch runs.
  const dues = orders.get(application.order_id)
  if (dues?.status === OrderStatus.unpaid) cancelOrder(dues)
  if (dues?.status === OrderStatus.paid) revokeOrder(dues, ORDER_TYPE.T_CLUB_MEMBER.value)
}

sell(ORDER_TYPE.T_COURSE, {
  offer(call) {
    const student = ownStudent(call)
    const course = courseOf(call.number('course_id', '请选择课程'))
    checkCourse(course, student)
    return courseOffer(course, student)
  },
})

sell(ORDER_TYPE.T_CAMP, {
  offer(call) {
    const student = ownStudent(call)
    const camp = campOf(call.number('camp_id', '请选择训练营'))
    return campOffer(
      camp,
      phaseToJoin(camp, call.number('phase_id', '请选择期数'), student),
      student,
    )
  },
})

sell(ORDER_TYPE.T_MATCH, {
  offer(call) {
    const student = ownStudent(call)
    const match = openMatch(matchNamed(call))
    const project = projectNamed(call)
    // Match and project are named separately in the call, so a project of another match has to be
    // turned down.
    if (project.match_id !== match.id) refuse('请选择项目')
    // Looks for an order of this project for the same student; entryOf below covers entries
    // already made.
    const waits = ordersFor(ORDER_TYPE.T_MATCH, project.id).some(
      ({ goodsInfo }) => goodsInfo.children_id === student.id,
    )
    if (waits || entryOf(project, student)) refuse('该学生已经报名')
    const mobile = call.text('mobile', '请选填写手机号')
    if (!$isMobilePhone(mobile)) refuse('请输入正确的手机号')
    const team_id = call.number('team_id')
    // A team_id of 0 means no team and skips the check; any other must belong to this match.
    if (team_id && teamOf(team_id).match_id !== match.id) refuse('该队伍不存在')
    return matchOffer(match, project, student, { mobile, team_id })
  },
  paid: enterProject,
  cancelled: leaveProject,
})
