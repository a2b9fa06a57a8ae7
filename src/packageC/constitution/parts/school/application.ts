/*
 * Supplies the choices for an application to a school, checks what was filled in and sends it. A
 * school is found by keyword first, since its id is needed to read colleges, agencies and years of
 * enrolment. `missingIn` is to be asked before `sendApplication`, which checks nothing itself and
 * would send -1 for a gap. Whether the member is a student decides which fields are required,
 * which are sent and to which address; every other role is treated as a teacher.
 */
import { ConstitutionRequest } from '@/common/ConstitutionRequest'
import { SchoolRole } from '@/domains/schoolSport/authStatus'
import { askRuns } from '../askRuns'

export interface SchoolOption {
  id: number
  name: string
}

export type Choice = 'school' | 'college' | 'agency' | 'sex' | 'enroll'

/** What a member says about themselves to be known by a school. */
export interface SchoolApplication {
  userType: number
  username: string
  number: string
  /**
   * Fills up choice by choice, and may still hold some that belong to the other role.
   */
  chosen: Partial<Record<Choice, SchoolOption>>
}

export const SEXES: SchoolOption[] = [
  { id: 1, name: '男' },
  { id: 2, name: '女' },
]

/** What is still missing; nothing when the application can go. */
export function missingIn({ userType, username, number, chosen }: SchoolApplication) {
  // Gives only the first gap, in the order of the checks below.
  const isStudent = userType === SchoolRole.student
  if (!chosen.school) return '请选择学校'
  if (!(isStudent ? chosen.college : chosen.agency)) return '请选择院系'
  // Blanks alone count as empty.
  if (!username.trim() || !number.trim()) return '请输入姓名和学号'
  if (!chosen.sex) return '请选择性别'
  if (isStudent && !chosen.enroll) return '请选择入学年份'
}

const { simpleConfig } = ConstitutionRequest
const NONE = -1

/** Ids of what was chosen; what does not belong to the role is `NONE`. */
interface SchoolAuthRequest {
  school_id: number
  agency_id: number
  number: string
  username: string
  sex: number
  enroll_id: number
  college_id: number
}

function requestOf(application: SchoolApplication): SchoolAuthRequest {
  const { userType, username, number, chosen } = application
  const isStudent = userType === SchoolRole.student
  // A choice left over from the other role is not sent: a teacher who once picked college 5 still
  // sends -1 as `college_id`. A missing choice gives -1 too.
  const idOf = (choice: Choice, belongs = true) => (belongs && chosen[choice]?.id) || NONE
  return {
    school_id: idOf('school'),
    agency_id: idOf('agency', !isStudent),
    number,
    username,
    sex: idOf('sex'),
    enroll_id: idOf('enroll', isStudent),
    college_id: idOf('college', isStudent),
  }
}

export const sendApplication = (application: SchoolApplication) =>
  askRuns({
    url:
      application.userType === SchoolRole.student
        ? simpleConfig.schoolAuthStudent
        : simpleConfig.schoolAuthTeacher,
    method: 'POST',
    data: requestOf(application),
  })

/**
 * An empty answer becomes an empty list, while a failed request still rejects.
 */
const readOptions = (url: string, data: object) =>
  askRuns<SchoolOption[]>({ url, data: { is_all: 1, ...data } }).then((options) => options ?? [])

export const findSchools = (keyword: string) => readOptions(simpleConfig.schoolList, { keyword })

/**
 * Only the choices that depend on the school. The sexes are fixed in `SEXES`, and schools come
 * from `findSchools`.
 */
const lists: Partial<Record<Choice, string>> = {
  college: simpleConfig.schoolCollegeList,
  agency: simpleConfig.schoolDepartmentList,
  enroll: simpleConfig.schoolGradeList,
}

/**
 * Call it only with a choice that has an address in `lists`; the `!` hides from the type check
 * that 'school' and 'sex' have none.
 */
export const readChoices = (choice: Choice, school_id: number) =>
  readOptions(lists[choice]!, { school_id })
