/*
 * Turns a member's certification form into a student or teacher entry in the school registers.
 * Both admissions first read the shared part of the form, then match the posted option ids against
 * the school's own lists, then check the number's pattern and earlier certifications, and add the
 * entry last, so a refusal leaves the registers unchanged.
 */
import { refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { moment } from '../seeded.ts'
import { schools, studentOf, students, teachers, teachingPostsOf } from './schoolMembers.ts'

const COLLEGES = ['海洋科学学院', '体育学院', '经济管理学院', '船舶工程学院']
const AGENCIES = ['体育部', '学生处', '图书馆', '后勤保障部']
const YEARS = 4

/**
 * Ids carry the school: the second name of school 3 gets 3 * 100 + 2 = 302. An id picked for one
 * school is therefore not found in another's list.
 */
const options = (names: string[], school: number) =>
  names.map((name, index) => ({ id: school * 100 + index + 1, name }))

export const collegesOf = (school: number) => options(COLLEGES, school)
export const agenciesOf = (school: number) => options(AGENCIES, school)
export const yearsOf = (school: number) => {
  const latest = new Date().getFullYear()
  return options(
    Array.from({ length: YEARS }, (_, index) => String(latest - index)),
    school,
  )
}

export const schoolsLike = (keyword: string) =>
  schools.filter(({ name }) => name.includes(keyword)).map(({ id, name }) => ({ id, name }))

/** Numbers as the schools give them: the year of entry and four digits; staff have a letter before. */
const STUDENT_NUMBER = /^20\d{6}$/
const STAFF_NUMBER = /^T\d{4}$/i

function applicant(call: Call) {
  const school = schools.get(call.number('school_id')) ?? refuse('请选择学校')
  const username = call.text('username', '请输入姓名')
  const sex = call.number('sex')
  if (sex !== 1 && sex !== 2) refuse('请选择性别')
  return { member_id: call.member.id, school_id: school.id, username, sex }
}

const chosen = (list: { id: number; name: string }[], id: number, missing: string) =>
  list.find((option) => option.id === id)?.name ?? refuse(missing)

export function admitStudent(call: Call): void {
  const person = applicant(call)
  const college_name = chosen(collegesOf(person.school_id), call.number('college_id'), '请选择院系')
  const year = chosen(yearsOf(person.school_id), call.number('enroll_id'), '请选择入学年份')
  const number = call.text('number')
  // The number must begin with the chosen year of entry, so 20230001 passes for 2023 and is
  // refused for 2024.
  if (!STUDENT_NUMBER.test(number) || !number.startsWith(year)) {
    refuse('学校没有该学号，请核对姓名和学号')
  }
  if (studentOf(call.member)) refuse('您已通过学生认证')
  students.add({ ...person, college_name, cert_time: moment() })
}

export function admitTeacher(call: Call): void {
  const { sex: _sex, ...person } = applicant(call)
  const agency_name = chosen(agenciesOf(person.school_id), call.number('agency_id'), '请选择院系')
  if (!STAFF_NUMBER.test(call.text('number'))) refuse('学校没有该工号，请核对姓名和工号')
  // Teachers may hold posts at several schools, one at each, whereas a student is refused after
  // any certification.
  const known = teachingPostsOf(call.member).some((post) => post.school_id === person.school_id)
  if (known) refuse('您已通过教师认证')
  teachers.add({ ...person, agency_name })
}
