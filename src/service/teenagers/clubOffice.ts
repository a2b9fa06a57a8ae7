import { extraEndpoints } from '@/common/apiInfo/extraEndpoints'
import type { Fields } from '../ServiceBase'
import type {
  Id,
  TeenClubApplicationRecord,
  TeenClubCashRecord,
  TeenClubConsoleRecord,
  TeenClubPayeeRecord,
  TeenClubRecord,
  TeenCourseOrderRecord,
  TeenCourseRecord,
} from './records'
import { youth } from './youth'

const { Teenagers } = youth.ApiInfo
const { Wrapper } = youth

/** What a manager decides about an application. */
const REFUSED = -1

interface ClubPage {
  club_id?: Id
  page?: number
  size?: number
}

/** The clubs that the member manages. */
export const ClubManageList = (): Promise<{ list: TeenClubRecord[] }> =>
  youth.read(Teenagers.ClubManageList)

export const ClubConsole = (id: Id): Promise<TeenClubConsoleRecord> =>
  youth.FindOne(Teenagers.ClubConsole, { id })

export const ClubMemberApplyList = (query: {
  id: Id
  status?: number
  page?: number
  size?: number
  keyword?: string
}): Promise<{ total: number; list: TeenClubApplicationRecord[] }> => {
  const { id, status = 0, page = 1, size = 100, keyword } = query
  return youth.read(Teenagers.ClubMemberApplyList, { club_id: id, status, page, size, keyword })
}

/**
 * Decides about an application once the manager has confirmed it. Resolves true when the decision
 * was sent, false when the manager declined, and nothing while the dues are unpaid.
 */
export async function ClubMemberApply(decision: {
  status?: number
  item: Pick<TeenClubApplicationRecord, 'id' | 'club_id' | 'pay_status'>
}): Promise<boolean | undefined> {
  const { status = REFUSED, item } = decision
  if (status !== REFUSED && Number(item.pay_status) !== 1) {
    await Wrapper.$toast('此用户还没有支付会费')
    return undefined
  }
  const msg = status === REFUSED ? '您真的要拒绝此用户的申请吗？' : '您确定同意此用户的申请吗？'
  if (!(await Wrapper.$confirm({ msg }))) return false
  const { id: member_id, club_id } = item
  await youth.PostData(Teenagers.ClubMemberApply, { status, member_id, club_id })
  return true
}

export const ClubCourseList = ({ page = 1, size = 10, club_id }: ClubPage = {}): Promise<{
  list: TeenCourseRecord[]
}> => youth.read(Teenagers.ClubCourseList, { page, size, club_id })

export const ClubCourseDetail = (course: {
  course_id: Id
  club_id: Id
}): Promise<TeenCourseRecord> => youth.read(Teenagers.ClubCourseDetail, { ...course })

/** Publishes a course, or changes the one that the form names. */
export const ClubCourseRelease = (form: Fields) =>
  youth.PostData(form.id ? Teenagers.ClubCourseEdit : Teenagers.ClubCourseRelease, form)

export const ClubCourseDelete = ({ id, cid }: { id: Id; cid: Id }) =>
  youth.PostData(Teenagers.ClubCoreDelete, { id, cid })

export const ClubCourseOrderList = ({ club_id, page = 1, size = 10 }: ClubPage = {}): Promise<{
  list: TeenCourseOrderRecord[]
}> => youth.read(Teenagers.ClubCourseOrderList, { club_id, page, size })

/** Where the club's money was paid out to before. */
export const GetMyWithdrawData = (club_id: Id): Promise<TeenClubPayeeRecord> =>
  youth.read(Teenagers.GetMyWithdrawData, { club_id })

export const ClubCashAdd = (form: Fields) => youth.PostData(Teenagers.ClubAddCash, form)

export const ClubCashCancel = (id: Id) => youth.PostData(extraEndpoints.ClubCashCancel, { id })

export const ClubCashList = (query: Fields): Promise<{ list: TeenClubCashRecord[] }> =>
  youth.read(Teenagers.ClubCashList, query)

export const ClubCashDetail = (id: Id): Promise<TeenClubCashRecord> =>
  youth.read(Teenagers.ClubCashDetail, { id })
