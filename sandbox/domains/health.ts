/*
 * Keeps a member's health profile and gives access to body scans and the reports made from them.
 * The profile is open to its owner alone, whereas reports and shape pictures go through examined,
 * which decides whose results the caller may see. A scan starts without an owner and is bound
 * once, to a member or a student; the shape pictures are then found only through that owner.
 */
import { answers, refuse, succeed } from '../answers.ts'
import type { Call } from '../call.ts'
import { bodyReportOf, bodyScans, type Person } from '../records/health/bodyMeasures.ts'
import { healthProfileOf, saveHealthProfile } from '../records/health/healthProfiles.ts'
import { mayExamineMember, mayExamineStudent } from '../records/health/sentReports.ts'
import { members, ownRecord } from '../records/members/members.ts'
import { treadmillSummary } from '../records/venues/treadmillFigures.ts'
import { experts } from '../records/youth/health.ts'
import { ownStudent, students } from '../records/youth/students.ts'

/**
 * The call must name the caller's own id; a different one is refused, not silently replaced.
 */
function ownId(call: Call): number {
  const { id } = call.member
  return call.number('userid') === id ? id : refuse('只能查看和修改自己的健康资料')
}

function saveProfile(call: Call) {
  const id = ownId(call)
  const sex = call.number('sex', '请选择您的性别')
  const height = call.number('height', '请选择您的身高')
  const weight = call.number('weight', '请选择您的体重')
  const birthday = call.text('birthday', '请选择您的生日')
  const sportaim = call.number('sportaim', '请选择您的运动初衷')
  const sporttimeid = call.number('sporttimeid', '请选择您的运动频率')
  if (sex !== 1 && sex !== 2) refuse('请选择您的性别')
  // The limits themselves are allowed: 50 and 250 pass for the height, 20 and 300 for the weight.
  if (height < 50 || height > 250 || weight < 20 || weight > 300) refuse('身高或体重异常')
  saveHealthProfile({ id, sex, height, weight, birthday, sportaim, sporttimeid })
  // Sex and birthday are also part of the member's own record, so they are written there too and
  // the two stay in step.
  Object.assign(call.member, { sex, birthday })
  return succeed('保存成功')
}

/** The person whom the call names, if the member may see the results. */
function examined(call: Call): Person {
  const { member } = call
  const student = students.get(call.number('student_id'))
  // A student the caller may not examine does not end the call; the member_id is tried next. When
  // both are given and allowed, the student wins.
  if (student && mayExamineStudent(member, student)) return { student_id: student.id }
  const person = members.get(call.number('member_id'))
  if (person && mayExamineMember(member, person.id)) return { member_id: person.id }
  return refuse('您不能查看该体测报告')
}

function shapeFile(call: Call) {
  const person = examined(call)
  const scan = bodyScans.get(call.number('scan_id', '缺少体测编号'))
  // Both ids are compared because a person carries just one of them. For student 4 the scan must
  // have student_id 4 and no member_id. A scan that does not exist fails as well, since its
  // undefined never equals the id that is set.
  const isTheirs = scan?.member_id === person.member_id && scan?.student_id === person.student_id
  if (!isTheirs) refuse('没有找到该次体测')
  const picture = (side: string) => `/pictures/tj/shape-${side}.png`
  return {
    pic_front_url: picture('front'),
    pic_left_url: picture('left'),
    pic_right_url: picture('right'),
    pic_top_url: '',
  }
}

/** A scan belongs to whoever claims it first. */
function bindScan(call: Call, person: Person) {
  const scan = bodyScans.get(call.number('scan_id', '缺少体测编号'))
  // Covers an unknown scan too, whose device_id is undefined and so differs from the number given.
  // Both cases get the same answer.
  if (scan?.device_id !== call.number('device_id', '缺少设备编号')) {
    return refuse('没有找到该次体测')
  }
  // Binding is final: even the person who already owns the scan is refused a second time.
  if (scan.member_id || scan.student_id) refuse('该次体测已被绑定')
  Object.assign(scan, person)
  return succeed('绑定成功')
}

export default answers({
  main: {
    '/user/body/getUserHealthyData': (call) => {
      // Called only for its refusal, as the answer is built from the member.
      ownId(call)
      return { healthyinfo: healthProfileOf(call.member), runrecord: treadmillSummary(call.member) }
    },
    '/user/body/setUserHealthyData': saveProfile,
    '/user/Profile/userInfo': ({ member }) => ({
      ...ownRecord(member),
      weight: healthProfileOf(member)?.weight ?? 0,
    }),
  },
  new: {
    '/v1/tj/body-measure/getReport': (call) => bodyReportOf(examined(call)),
    '/v1/tj/body-measure/getShapeFile': shapeFile,
    '/v1/tj/body-measure/memberBindRecord': (call) => bindScan(call, { member_id: call.member.id }),
    '/v1/tj/body-measure/studentBindRecord': (call) =>
      bindScan(call, { student_id: ownStudent(call, 'student_id').id }),
  },
  chat: {
    '/v1/expert/list': () =>
      experts().map((expert, index) => ({ ...expert, is_online: index < 2 ? 1 : 0 })),
  },
})
