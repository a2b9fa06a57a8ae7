/*
 * Answers the calls about a student's orders for camps, matches and courses, and a few actions
 * around them. orderAnswers builds the same six handlers for each of the three kinds, and the
 * table spreads them in beside the calls that submit an order. Sign-in and renaming work on
 * entrants and teams instead of orders.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { answers, refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { cancelOrder, deleteOrder, orderRecord, submitOrder } from '../../records/orders/orders.ts'
import { camps } from '../../records/youth/camps.ts'
import { entrants, teamOf } from '../../records/youth/entrants.ts'
import {
  ordersOfStudent,
  requestRefund,
  studentOrder,
  studentOrderRow,
  withdrawRefund,
} from '../../records/youth/studentOrders.ts'
import { ownStudent } from '../../records/youth/students.ts'
import '../../records/youth/sellers.ts'

/**
 * Taken from the third parameter of ordersOfStudent, so the kinds allowed here follow that
 * function.
 */
type Kind = Parameters<typeof ordersOfStudent>[2]

/** What a parent does with a student's orders; kinds name the order differently. */
const orderAnswers = (folder: string, kind: Kind, id: string, detail = 'detail') => ({
  [`${folder}/lists`]: (call: Call) =>
    call.listPage(ordersOfStudent(call, ownStudent(call), kind).map(studentOrderRow)),
  [`${folder}/${detail}`]: (call: Call) => {
    const order = studentOrder(call, kind, id)
    // Where both records have a field of the same name, the one from studentOrderRow wins because
    // it is spread last.
    return { ...orderRecord(order), ...studentOrderRow(order) }
  },
  [`${folder}/cancel`]: (call: Call) => cancelOrder(studentOrder(call, kind, id)),
  [`${folder}/delete`]: (call: Call) => deleteOrder(studentOrder(call, kind, id)),
  // Unlike detail, cancel and delete, the two refund calls pass no parameter name, so the default
  // of studentOrder applies.
  [`${folder}/refund`]: (call: Call) =>
    requestRefund(studentOrder(call, kind), call.text('content', '请填写退款原因').slice(0, 500)),
  [`${folder}/cancelRefund`]: (call: Call) => withdrawRefund(studentOrder(call, kind)),
})

/** Signs a student up for a camp's first phase. */
function joinCamp(call: Call): number {
  const camp = camps.get(call.number('id', '选择训练营')) ?? refuse('该训练营不存在')
  // submitOrder gets only the call and the type, so the camp and phase chosen here must be written
  // into the call's values first.
  call.values.camp_id = camp.id
  call.values.phase_id = camp.phases[0]!.phase_id
  return submitOrder(call, ORDER_TYPE.T_CAMP.value).id
}

/** Marks the student as present at the match whose code was scanned. */
function signIn(call: Call) {
  const student = ownStudent(call)
  // The scanned code is the id of the match itself.
  const match = call.number('code', '验证码不能为空')
  const own = entrants.filter(
    ({ match_id, student_id }) => match_id === match && student_id === student.id,
  )
  if (!own.length) refuse('该学生没有报名此赛事')
  // A student may have entered several projects of the match; one scan marks each of these
  // entries.
  for (const entrant of own) entrant.has_signed_in = true
}

function renameTeam(call: Call) {
  const team = teamOf(call.number('team_id', '请选择队伍'))
  const leads = entrants.find(
    ({ team_id, leads_team, member_id }) =>
      team_id === team.id && leads_team && member_id === call.member.id,
  )
  // Two people may rename: the member who signed the team up, and the member behind an entrant
  // that leads it.
  if (!leads && team.member_id !== call.member.id) refuse('只有领队可以修改队伍名称')
  team.team_name = call.text('team_name', '队伍名称不能为空').slice(0, 12)
}

export default answers({
  main: {
    ...orderAnswers('/teens_user/order_camp', 'T_CAMP', 'id'),
    ...orderAnswers('/teens_user/order_match', 'T_MATCH', 'order_id'),
    ...orderAnswers('/teens_user/order_course', 'T_COURSE', 'id', 'details'),
    '/teens_user/order_camp/signup': (call) => submitOrder(call, ORDER_TYPE.T_CAMP.value).id,
    '/teens_user/order_match/submit': (call) => submitOrder(call, ORDER_TYPE.T_MATCH.value).id,
    '/teens_user/order_course/submit': (call) => submitOrder(call, ORDER_TYPE.T_COURSE.value).id,
    '/teens/camp/signup': joinCamp,
    '/teens_user/order_match/doSign': signIn,
    '/teens_user/order_match/setTeam': renameTeam,
  },
})
