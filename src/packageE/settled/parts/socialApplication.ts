import { firstFault } from '@/domains/applications/checks'
import type { CheckInfo, Option } from '@/domains/applications/records'
import type { IdentityCard } from './applicant'

/** A social instructor's application, as it is sent and read back. */
export interface SocialInstructorApplyRecord {
  /** Once there is an application. */
  id?: number
  avatar?: string
  username?: string
  /** 1 male, 2 female. */
  sex?: number
  birthday?: string
  mobile?: string
  description?: string
  /** The number of the identity card. */
  id_card?: string
  level?: Option['id']
  sport_id?: Option['id']
  province?: string
  city?: string
  province_code?: string
  city_code?: string
  /** The names of province and city in one, twice. */
  area?: string
  region?: string
  issue_time?: string
  /** The certificate's cover and inner page. */
  images?: string[]
  /** What the instructor wants to guide towards. */
  direct?: Option['id'][]
  /** -1 refused, 0 under review, 1 approved. */
  status?: number
  update_time?: string
}

/** What must be chosen anew for every submission. */
interface Certificate {
  level: Option['id']
  sport_id: Option['id']
  /** The code of the province. */
  area: string
  issue_time: string
  cover: string
  inner: string
}

export const personFault = (info: SocialInstructorApplyRecord, card: IdentityCard) =>
  firstFault(
    [info.avatar, '请上传头像'],
    [info.username, '请输入姓名'],
    [info.sex, '请选择性别'],
    [info.birthday, '请输入出生日期'],
    [card.idNum.trim() && card.idPic1 && card.idPic2, '请上传身份证'],
    [card.idName, '请上输入身份证姓名'],
  )

export const certificateFault = (certificate: Certificate) =>
  firstFault(
    [certificate.level, '请选择认证等级'],
    [certificate.sport_id, '请选择指导项目'],
    [certificate.area, '请选择指导地区'],
    [certificate.issue_time, '请选择颁证日期'],
    [certificate.cover, '请上传证书正面'],
    [certificate.inner, '请上传证书反面'],
  )

/** The state for the review's panel. */
export function socialCheckInfo({ status, update_time }: SocialInstructorApplyRecord): CheckInfo {
  const codes: Record<number, number> = { 0: 1, 1: 2 }
  return { status, check_status: codes[Number(status)], update_time }
}

/** The entries of a dictionary, in its order. */
export const dictionaryOptions = (dictionary?: Record<string, string>): Option[] =>
  Object.entries(dictionary ?? {}).map(([id, name]) => ({ id, name }))
