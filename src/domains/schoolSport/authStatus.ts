import { answered } from '@/common/answers'
import { simpleConfig } from '@/common/endpoints/simpleConfig'
import { request } from '@/common/request'

export const SchoolRole = { none: 0, student: 1, teacher: 2 } as const

export interface StudentRecord {
  id: number
  school_id: number
  /** 1 male, 2 female. */
  sex: number
  term_id: number
  username: string
  school_name: string
  college_name?: string
  term_name?: string
  cert_time?: string
  /** Valid runs of this term, and how many it asks for. */
  validate_time?: number | string
  all_times?: number | string
  logo?: string
}

export interface TeacherRecord {
  school_id: number
  school_name: string
  agency_name?: string
  username: string
  logo?: string
}

/** What schools know of the member, as the back end answers it. */
export interface UserAuthStatus {
  student?: StudentRecord | null
  teacher?: TeacherRecord[]
}

/** Who the member is at which school. */
export interface SchoolIdentity {
  userType: (typeof SchoolRole)[keyof typeof SchoolRole]
  /** -1 without a school. */
  schoolId: number
  student?: StudentRecord
  teacher?: TeacherRecord
}

/** Whoever is both counts as a student. */
export function identityOf(status?: UserAuthStatus | null): SchoolIdentity {
  const student = status?.student ?? undefined
  const teacher = status?.teacher?.[0]
  const userType = student ? SchoolRole.student : teacher ? SchoolRole.teacher : SchoolRole.none
  return { userType, schoolId: (student ?? teacher)?.school_id ?? -1, student, teacher }
}

/** Asks anew, since a school may give or take the status at any time; rejects without an answer. */
export async function readSchoolIdentity(): Promise<SchoolIdentity> {
  const response = await request.request({ url: simpleConfig.userAuthStatus })
  return identityOf(await answered<UserAuthStatus>(response))
}
