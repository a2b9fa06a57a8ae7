import { firstFault } from '@/domains/applications/checks'
import type { CheckInfo, ServiceRegion } from '@/domains/applications/records'
import { paperChecks, type UnitPapers } from './venueApplication'

/** What an organisation or a school says of itself. */
export interface UnitRecord {
  /** Once there is an application. */
  id?: number
  type: string | number
  logo: string
  name: string
  /** The applicant. */
  username: string
  mobile: string
  captcha: string
  /** The names of province, city and district in one. */
  region: string
  province_code: string
  city_code: string
  district_code: string
  /** The name of the chosen place. */
  address: string
  longitude: number | string
  latitude: number | string
}

export const emptyUnit = (type: string | number): UnitRecord => ({
  type,
  logo: '',
  name: '',
  username: '',
  mobile: '',
  captcha: '',
  region: '',
  province_code: '',
  city_code: '',
  district_code: '',
  address: '',
  longitude: '',
  latitude: '',
})

/** The region counts only when it was chosen in this visit. */
type Chosen = Pick<ServiceRegion, 'province_code'>

export const organisationFault = (unit: UnitRecord, { province_code }: Chosen, title: string) =>
  firstFault(
    [unit.logo, `请上传${title}LOGO`],
    [unit.name, `请输入${title}名称`],
    [province_code, `请选择${title}所在地区`],
    [unit.address, `请选择${title}详细地址`],
    [unit.captcha, '未填写验证码'],
  )

const PROGRAMME = '市民入校'

export const schoolFault = (unit: UnitRecord, { province_code }: Chosen, papers: UnitPapers) => {
  const [license, front, back] = paperChecks(papers)
  return firstFault(
    [unit.name, `请输入${PROGRAMME}名称`],
    [province_code, `请选择${PROGRAMME}所在地区`],
    [unit.address, `请选择${PROGRAMME}详细地址`],
    [unit.captcha, '未填写验证码'],
    front!,
    back!,
    license!,
  )
}

/** 0 under review, 1 approved, -1 refused; the panel numbers them otherwise and shows no time. */
export function organisationCheckInfo(status: number): CheckInfo {
  if (status === -1) return { status }
  return { status, check_status: status === 1 ? 2 : 1 }
}
