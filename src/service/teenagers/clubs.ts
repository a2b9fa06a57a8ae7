import type { Fields } from '../ServiceBase'
import type { Id, TeenClubMemberRecord, TeenClubRecord, TeenCourseRecord } from './records'
import { youth } from './youth'

const { Teenagers } = youth.ApiInfo

interface ClubPage {
  id?: Id
  page?: number
  size?: number
  keyword?: string
}

export const Club = (query: Fields): Promise<{ list: TeenClubRecord[] }> =>
  youth.read(Teenagers.ClubList, query)

/** The club with a student's membership: the given student's, else the current one's. */
export const ClubDetail = (id: Id, children_id?: Id): Promise<TeenClubRecord> =>
  youth.FindOne(Teenagers.ClubDetail, { id, children_id })

export const ClubMember = (query: ClubPage = {}): Promise<{ list: TeenClubMemberRecord[] }> => {
  const { id, page = 1, size = 20, keyword = '' } = query
  return youth.read(Teenagers.ClubMember, { club_id: id, page, size, keyword })
}

/** Applies for a student; resolves the id of the order of the dues. */
export const JoinClub = (form: {
  club_id: Id
  children_id?: Id
  /** Why the student wants to join. */
  reamark: string
  doNotTip?: boolean
}): Promise<Id> => youth.PostData(Teenagers.JoinClub, { ...form })

/** Brings a club onto the platform, or changes the one that the form names. */
export const ClubApply = (form: Fields) =>
  youth.PostData(Number(form.club_id) > 0 ? Teenagers.ClubEdit : Teenagers.ClubApply, form)

export const CourseList = ({ page = 1, size = 10, club_id }: ClubPage & { club_id?: Id } = {}) =>
  youth.read(Teenagers.CourseList, { page, size, club_id })

/** The course, and whether the current student may sign up. */
export const CourseDetail = (course_id: Id): Promise<TeenCourseRecord> =>
  youth.FindOne(Teenagers.CourseDetail, { course_id })

/** Signs a student up, else the current one; resolves the order's id. */
export const CourseSignUp = (
  course_id: Id,
  options?: { children_id?: Id; doNotTip?: boolean },
): Promise<Id> => youth.PostData(Teenagers.CourseSignUp, { course_id, ...options })
