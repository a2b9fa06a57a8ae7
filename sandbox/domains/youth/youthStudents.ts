/*
 * Answers the calls about a member's students: adding and removing them, body data, face photos,
 * health reports and homework, along with the parent's own details. Most handlers start from
 * ownStudent, which ties the student to the member who calls. Reports may also be open to others,
 * so examinedStudent and readReport ask mayExamineStudent and mayReadReport instead. Parent
 * details live in a collection of this module, with one record for a member.
 */
import { answers, refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { Collection } from '../../records/collection.ts'
import { facePhoto } from '../../records/members/facePhotos.ts'
import { managedClubs, membershipOf, memberships } from '../../records/youth/clubs.ts'
import { mayExamineStudent, mayReadReport } from '../../records/health/sentReports.ts'
import { experts, reportOf, reportsOf } from '../../records/youth/health.ts'
import { homeworkOf } from '../../records/youth/homework.ts'
import { classesOf, classNames, gradesOf, schoolList } from '../../records/youth/schools.ts'
import {
  childDetail,
  childRow,
  ownStudent,
  students,
  studentsOf,
} from '../../records/youth/students.ts'

interface Parent {
  id: number
  member_id: number
  username: string
  province_code: string
  city_code: string
  district_code: string
  address: string
}

/**
 * Starts empty, so parent_info/index answers with an empty array until setParent has run for the
 * member.
 */
const parents = new Collection<Parent>()

const parentOf = (call: Call) => parents.find(({ member_id }) => member_id === call.member.id)

function category(call: Call) {
  const pid = call.number('pid')
  // The entries are functions so that only the chosen list is worked out.
  const lists = [schoolList, () => gradesOf(pid), () => classesOf(pid)]
  // Types count from 1 and a missing one becomes 1. Type 2 gives index 1, the grades under pid;
  // type 4 gives index 3, where there is nothing, and is refused.
  return (lists[(call.number('type') || 1) - 1] ?? refuse('没有该分类'))()
}

function addStudent(call: Call) {
  const { member } = call
  const full_name = call.text('username', '请填写学生姓名').slice(0, 20)
  const class_id = call.number('class_id', '请选择班级')
  if (!classNames(class_id)) refuse('请选择班级')
  // Names are unique among one member's students, which lets a match sign-up find the student by
  // name. Another member may use the same name.
  if (studentsOf(member).some((student) => student.full_name === full_name)) {
    refuse('您已经添加过该学生')
  }
  // Only name, class and number are known at this point. Height, weight and birthday are filled by
  // setBody, and has_face by addFace.
  const student = students.add({
    member_id: member.id,
    full_name,
    sex: 0,
    avatar: '',
    class_id,
    no: call.text('no'),
    id_card: '',
    height: null,
    weight: null,
    birthday: '',
    has_face: 0,
  })
  return student.id
}

function setParent(call: Call) {
  // The fields are read before the stored record is touched, so a refusal leaves the earlier
  // details as they were.
  const values = {
    member_id: call.member.id,
    username: call.text('username', '真实姓名不能为空'),
    province_code: call.text('province_code', '省份不能为空'),
    city_code: call.text('city_code', '城市不能为空'),
    district_code: call.text('district_code', '区（县）不能为空'),
    address: call.text('address', '家庭住址不能为空'),
  }
  const known = parentOf(call)
  // Assigning into the known record keeps its id and prevents a second record for the member.
  if (known) Object.assign(known, values)
  else parents.add(values)
}

function setBody(call: Call) {
  const student = ownStudent(call, 'member_child_id')
  const height = call.number('height')
  const weight = call.number('weight')
  // The limits themselves are allowed: 40 and 230 pass, 39 and 231 do not. Zero means not given
  // and skips the check. Both checks come before the first write, so a refused weight does not
  // leave a new height behind.
  if (height && (height < 40 || height > 230)) refuse('身高异常')
  if (weight && (weight < 5 || weight > 200)) refuse('体重异常')
  // A zero or empty value keeps what was stored, so a call can update one field alone.
  student.height = height || student.height
  student.weight = weight || student.weight
  student.birthday = call.text('birthday') || student.birthday
}

/** The student whom the call names: the member's own, or one whose card the parent has sent. */
function examinedStudent(call: Call, name = 'id') {
  const student = students.get(call.number(name, '请选择学生'))
  // An unknown student and one the member may not see get the same refusal.
  return student && mayExamineStudent(call.member, student) ? student : refuse('您不能查看该学生')
}

/** A report with its student; from then on it counts as read. */
function readReport(call: Call) {
  const report = reportOf(call.number('report_id', '请选择报告'))
  const student = students.get(report.student_id)
  if (!student || !mayReadReport(call.member, report.id, student)) return refuse('您不能查看该报告')
  // This copy is made before is_read is set, so the answer still shows whether the report had been
  // read before this call. The student_id is left out because member_child takes its place.
  const { student_id: _student, ...answer } = report
  report.is_read = 1
  return { ...answer, member_child: childDetail(student) }
}

export default answers({
  main: {
    '/teens_user/member_child/lists': (call) => {
      const club = call.number('club_id')
      // in_club is added only when a club is named, since spreading 0 adds nothing. It is 1 for a
      // membership of status 1, and 0 for another status or none.
      return studentsOf(call.member).map((student) => ({
        ...childRow(student),
        ...(club && { in_club: membershipOf(club, student)?.status === 1 ? 1 : 0 }),
      }))
    },
    '/teens_user/member_child/details': (call) => childDetail(examinedStudent(call)),
    '/teens_user/member_child/addChild': addStudent,
    '/teens_user/member_child/delete': (call) => {
      const { id } = ownStudent(call, 'id')
      // Memberships go before the student, so that none is left pointing to a student who no
      // longer exists.
      for (const own of memberships.filter(({ student_id }) => student_id === id)) {
        memberships.remove(own.id)
      }
      students.remove(id)
    },
    '/teens_user/member_child/category': category,
    '/teens_user/member_child/addFace': async (call) => {
      const student = ownStudent(call, 'member_child_id')
      // Awaited before the flag is set: if the photo fails, has_face stays as it was.
      await facePhoto(call.files)
      student.has_face = 1
    },
    '/teens_user/member_child/getReport': (call) =>
      reportsOf(ownStudent(call, 'member_child_id'))[0],
    '/teens_user/parent_info/index': (call) => parentOf(call) ?? [],
    '/teens_user/parent_info/upTinfo': setParent,
    '/teens_user/index/index': (call) => ({
      children: studentsOf(call.member).length,
      club: managedClubs(call.member).length,
    }),
    '/v1/teen_user/report/lists': (call) => reportsOf(ownStudent(call, 'member_child_id')),
    '/v1/teen_user/report/getLast': (call) =>
      reportsOf(examinedStudent(call, 'member_child_id'))[0],
    '/v1/teen_user/report/detail': readReport,
    '/v1/teen_user/report/expertList': experts,
    '/v1/teen_user/member_child/updateProfile': setBody,
  },
  new: {
    '/v1/tj/homework/sportList': (call) =>
      homeworkOf(ownStudent(call, 'student_id'), call.flag('is_all')),
  },
})
