import type { Fields } from '../ServiceBase'
import type {
  ChildDetail,
  ChildRecord,
  HealthExpert,
  HealthReport,
  Id,
  SchoolCategory,
} from './records'
import { youth } from './youth'

const { Teenagers } = youth.ApiInfo

/** The member's students; asked for a club, each tells whether it belongs to it. */
export const ChildrenList = (club_id?: Id): Promise<ChildRecord[]> =>
  youth.read(Teenagers.ChildrenList, { club_id })

export const ChildrenDetail = ({ id }: { id: Id }): Promise<ChildDetail> =>
  youth.read(Teenagers.ChildrenDetail, { id })

/** Resolves the new student's id. */
export const ChildrenAdd = (form: Fields): Promise<Id> =>
  youth.PostData(Teenagers.ChildrenAdd, form)

export const ChildrenDelete = ({ id }: { id: Id }) =>
  youth.PostData(Teenagers.ChildrenDelete, { id })

/** The schools (type 1), the grades of a school (2) or the classes of a grade (3). */
export const Category = ({ pid = 0, type = 1 }: { pid?: Id; type?: number } = {}): Promise<
  SchoolCategory[]
> => youth.read(Teenagers.Category, { pid, type })

/** The member's own record as a parent; empty until it was filled in. */
export async function ChildrenParentInfo(): Promise<Fields> {
  const parent = await youth.read<Fields>(Teenagers.ChildrenParentInfo)
  return Array.isArray(parent) && !parent.length ? {} : parent
}

export const ChildrenParent = (form: Fields) => youth.PostData(Teenagers.ChildrenParent, form)

export const UserCenter = () => youth.read(Teenagers.UserCenter)

export const ChildrenClubList = (children_id: Id) =>
  youth.read(Teenagers.ChildrenClubList, { children_id })

export const ChildrenClubExit = ({
  club_id,
  children_id,
}: { club_id?: Id; children_id?: Id } = {}) =>
  youth.PostData(Teenagers.ChildrenClubExit, { club_id, children_id })

/** Withdraws an application to a club: the given student's, else the current one's. */
export const ChildrenClubUnjoin = ({
  club_id,
  children_id,
  member_id,
}: { club_id?: Id; children_id?: Id; member_id?: Id } = {}) =>
  youth.PostData(Teenagers.ChildrenClubUnjoin, { club_id, children_id, member_id })

export const getMedicalReport = (member_child_id: Id) =>
  youth.read(Teenagers.MedicalReport, { member_child_id })

export const getReportList = (member_child_id: Id): Promise<HealthReport[]> =>
  youth.read(Teenagers.ReportList, { member_child_id })

export const getReportLast = (member_child_id: Id): Promise<HealthReport | null> =>
  youth.read(Teenagers.ReportLast, { member_child_id })

export const getReportDetail = (report_id: Id, member_child_id?: Id): Promise<HealthReport> =>
  youth.read(Teenagers.ReportDetail, { report_id, member_child_id })

export const updateProfile = (
  form: Fields = { member_child_id: '', height: '', weight: '', birthday: '' },
) => youth.PostData(Teenagers.UpdateProfile, form)

export const getExpertList = (report_id: Id = ''): Promise<HealthExpert[]> =>
  youth.read(Teenagers.ExpertList, { report_id })
