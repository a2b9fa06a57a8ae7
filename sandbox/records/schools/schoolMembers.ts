import { refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { Collection } from '../collection.ts'
import type { Member } from '../members/members.ts'
import { runsOf, RunKind } from '../runs/runs.ts'
import { moment } from '../seeded.ts'
import { table } from '../table.ts'

export const schools = new Collection<{ id: number; name: string; logo: string }>(() => [
  { name: '澄屿海洋大学', logo: '' },
  { name: '澄屿职业技术学院', logo: '' },
])

/** A member whom a school knows as its student. */
export interface Student {
  id: number
  member_id: number
  school_id: number
  username: string
  sex: number
  college_name: string
  cert_time: string
}

/** A member whom a school knows as one of its staff. */
export interface Teacher {
  id: number
  member_id: number
  school_id: number
  username: string
  agency_name: string
}

/** member|school|name|sex|college */
const STUDENTS = `
1|1|林澜|2|海洋科学学院
4|1|方锐|1|体育学院
6|1|郑一鸣|1|船舶工程学院`

export const students = new Collection<Student>(() =>
  table(STUDENTS).map(([member, school, username, sex, college_name]) => ({
    member_id: Number(member),
    school_id: Number(school),
    username,
    sex: Number(sex),
    college_name,
    cert_time: moment(-80, '10:20'),
  })),
)

export const teachers = new Collection<Teacher>(() => [
  { member_id: 5, school_id: 1, username: '陆鹿鸣', agency_name: '体育部' },
  { member_id: 6, school_id: 1, username: '郑一鸣', agency_name: '学生处' },
])

const TERM = { term_id: 1, term_name: '本学年第一学期' }
/** Runs that a student owes in a term. */
const RUNS_A_TERM = 20

export const studentOf = (member?: Member) =>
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
          all_times: RUNS_A_TERM,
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
