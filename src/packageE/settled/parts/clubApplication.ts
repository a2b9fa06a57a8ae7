import { firstFault } from '@/domains/applications/checks'
import type {
  CheckInfo,
  ClubApplyRecord,
  Option,
  ServiceRegion,
} from '@/domains/applications/records'
import type { ChosenPlace } from '@/runtime/map/placeChooser'
import type { Applicant } from './applicant'

const PAID = 3

export const joinTypes: Option[] = [
  { id: 1, name: '直接加入' },
  { id: 2, name: '需要审核' },
  { id: PAID, name: '支付入会' },
  { id: 4, name: '禁止任何人入会' },
]

export const isPaid = (joinType: Option['id']) => Number(joinType) === PAID

/** What the administrator fills in on the second step. */
export interface ClubInfo {
  sportTypeId: Option['id']
  region: ServiceRegion
  joinType: Option['id']
  fee: string
  address: ChosenPlace | undefined
  clubName: string
  describe: string
}

interface ClubPapers {
  cert: string
  avatar: string
}

/** The texts are the same for clubs and associations. */
export const clubFault = (info: ClubInfo, { cert, avatar }: ClubPapers) =>
  firstFault(
    [cert, '请上传机构证明'],
    [info.sportTypeId, '请选择服务类型'],
    [info.region.province_code, '请选择服务区域'],
    [info.joinType, '请选择入会方式'],
    [info.address, '请选择详细地址'],
    [info.clubName, '请输入俱乐部名称'],
    [avatar, '请选择俱乐部头像'],
  )

/** The body of the application without its pictures. A fee counts only where members pay to join. */
export function clubApplyRecord(
  { member, card }: Pick<Applicant, 'member' | 'card'>,
  info: ClubInfo,
  { cert, avatar }: ClubPapers,
  more: Pick<ClubApplyRecord, 'id' | 'type'>,
): Omit<ClubApplyRecord, 'imgs'> {
  const { province_code, city_code, district_code } = info.region
  return {
    ...more,
    club_name: info.clubName,
    avatar,
    longitude: info.address?.longitude ?? '',
    latitude: info.address?.latitude ?? '',
    province_code,
    city_code,
    district_code,
    location: info.address?.address ?? '',
    address: info.address?.name ?? '',
    mail: '',
    admin_name: card.idName,
    admin_ID: card.idNum,
    admin_phone: member.mobile ?? '',
    dues: isPaid(info.joinType) ? info.fee : '',
    project: info.sportTypeId,
    explain: info.describe,
    agency_prove: cert,
    idcard_front: card.idPic1,
    idcard_reverse: card.idPic2,
    join_type: Number(info.joinType),
  }
}

export interface ClubState {
  id?: number
  /** 0 rejected, 1 under review, 2 approved; what else there may be counts as under review. */
  status: number
}

/** The state for the review's panel, which shows no time for clubs. */
export function clubCheckInfo({ status }: ClubState): CheckInfo {
  const codes: Record<number, number> = { 0: -1, 2: 2 }
  return { check_status: codes[status] ?? 1 }
}
