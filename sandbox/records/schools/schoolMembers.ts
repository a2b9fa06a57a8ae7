import type { StudentRecord, TeacherRecord } from '../../../src/domains/schoolSport/authStatus.ts'
import { refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { Collection, type Kept } from '../collection.ts'
import { type Member, members } from '../members/members.ts'
import { runsOf, RunKind } from '../runs/runs.ts'
import { moment } from '../seeded.ts'
import { schoolmates } from './schoolmates.ts'
import { ruleOf } from './schoolRules.ts'

export const schools = new Collection<{ id: number; name: string; logo: string }>(() => [
  { name: '澄屿海洋大学', logo: '' },
  { name: '澄屿职业技术学院', logo: '' },
])

/** A member whom a school knows as its student. */
export interface Student extends Kept<
  StudentRecord,
  'term_id' | 'school_name' | 'term_name' | 'validate_time' | 'all_times' | 'logo'
> {
  member_id: number
  class_name?: string
}

/** A member whom a school knows as one of its staff. */
interface Teacher extends Kept<TeacherRecord, 'school_name' | 'logo'> {
  id: number
  member_id: number
}

export const students = new Collection<Student>(() =>
  schoolmates.map((one) => ({ ...one, cert_time: moment(-80, '10:20') })),
)

export const teachers = new Collection<Teacher>(() => [
  { member_id: 5, school_id: 1, username: '陆鹿鸣', agency_name: '体育部' },
  { member_id: 6, school_id: 1, username: '郑一鸣', agency_name: '学生处' },
])

const TERM = { term_id: 1, term_name: '本学年第一学期' }

export const studentOf = (member?: Pick<Member, 'id'>) =>
  students.find(({ member_id }) => member_id === member?.id)
export const teachingPostsOf = (member?: Member) =>
  teachers.filter(({ member_id }) => member_id === member?.id)

/** What schools know of a member. */
export function schoolIdentity(member: Member) {
  const known = studentOf(member)
  const school = (id: number) => {
    const { name: school_name, logo } = schools.get(id)!
    return { school_name, logo }
  }
  const validRuns = runsOf(member).filter(
    ({ type, is_valid }) => type === RunKind.school && is_valid,
  )
  return {
    student: known
      ? {
          ...known,
          ...TERM,
          ...school(known.school_id),
          validate_time: validRuns.length,
          all_times: ruleOf(known.school_id)?.all_times ?? 0,
        }
      : null,
    teacher: teachingPostsOf(member).map((post) => ({ ...post, ...school(post.school_id) })),
  }
}

/** The school that a call names, as long as the member belongs to it. */
export function ownSchool(call: Call): number {
  const id = call.number('school_id', '请选择学校')
  const own = [studentOf(call.member), ...teachingPostsOf(call.member)]
  return own.some((one) => one?.school_id === id) ? id : refuse('您不是该校成员')
}

/** The school that a call names, for a student of it alone. */
export function ownStudent(call: Call): Student {
  const school = call.number('school_id', '请选择学校')
  const student = studentOf(call.member)
  return student?.school_id === school ? student : refuse('您不是该校学生')
}

/** The school that a call names, for a teacher of it alone. */
export function taughtSchool(call: Call): number {
  const school = call.number('school_id', '请选择学校')
  const teaches = teachingPostsOf(call.member).some(({ school_id }) => school_id === school)
  return teaches ? school : refuse('只有本校教师可以设置打卡点')
}

export type Circle = 'college_name' | 'class_name' | undefined

/** The students of the member's school; of their own college or class alone where that is named. */
export function schoolmatesOf(member?: Member, circle?: Circle): Member[] {
  const own = studentOf(member)
  const school_id = own?.school_id ?? teachingPostsOf(member)[0]?.school_id
  return students
    .filter((one) => one.school_id === school_id && (!circle || one[circle] === own?.[circle]))
    .map(({ member_id }) => members.get(member_id)!)
}
