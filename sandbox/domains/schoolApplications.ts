/*
 * Backs the forms on which a member proves to belong to a school. Lookups fill the choices, most
 * of them for one chosen school, and the student or teacher call then hands the whole form to the
 * register.
 */
import { answers, succeed } from '../answers.ts'
import type { Call } from '../call.ts'
import {
  admitStudent,
  admitTeacher,
  agenciesOf,
  collegesOf,
  schoolsLike,
  yearsOf,
} from '../records/schools/schoolRegister.ts'

const school = (call: Call) => call.number('school_id', '请选择学校')

export default answers({
  main: {
    '/school/auth/schoolList': (call) => schoolsLike(call.text('keyword')),
    '/school/auth/collegeList': (call) => collegesOf(school(call)),
    '/school/auth/agencyList': (call) => agenciesOf(school(call)),
    '/school/auth/enrollList': (call) => yearsOf(school(call)),
    '/school/auth/student': (call) => {
      // The register's result is dropped, so the page gets just the message.
      admitStudent(call)
      return succeed('认证成功')
    },
    '/school/auth/teacher': (call) => {
      admitTeacher(call)
      return succeed('认证成功')
    },
  },
})
