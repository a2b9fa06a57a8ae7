import { IdCardCheck } from '@/common/IdCardCheck'
import { firstFault } from '@/domains/applications/checks'
import {
  type ClubApplyRecord,
  noRegion,
  numbered,
  type Option,
  type ServiceRegion,
} from '@/domains/applications/records'
import { $isMobilePhone } from '@/values/checks'

export const ASSOCIATION = 2

export const levels = numbered('省级', '市级', '区县级')

/** What the form takes pictures of. */
type Picture = 'imgs' | 'avatar' | 'agency_prove' | 'idcard_front' | 'idcard_reverse'

/** What an administrator types and chooses; the region also by its names. */
interface AssociationInfo
  extends
    Omit<ClubApplyRecord, Picture | 'id' | 'type' | 'join_type' | 'administrative'>,
    ServiceRegion {
  administrative: Option['id']
}

/** The application as it was refused. */
export interface RefusedClub extends Partial<Omit<ClubApplyRecord, 'imgs'>> {
  /** JSON text. */
  imgs?: string
}

export const emptyAssociation = (): AssociationInfo => ({
  club_name: '',
  administrative: '',
  longitude: '',
  latitude: '',
  ...noRegion,
  location: '',
  address: '',
  mail: '',
  admin_name: '',
  admin_ID: '',
  admin_phone: '',
  dues: '',
  project: '',
  explain: '',
})

interface AssociationPictures {
  photos: number
  avatar: string
  proof: string
  front: string
  back: string
}

export const associationFault = (info: AssociationInfo, pictures: AssociationPictures) =>
  firstFault(
    [pictures.photos, '请上传图片'],
    [info.club_name, '请输入协会名称'],
    [pictures.avatar, '请上传协会头像'],
    [info.location, '请输入协会地址'],
    [info.province, '请选择所在区域'],
    [info.mail, '请输入协会邮箱'],
    [info.admin_name, '请输入管理员姓名'],
    [info.admin_ID, '请输入管理员身份证号'],
    [new IdCardCheck().Check(info.admin_ID), '身份证号码格式错误或不正确'],
    [info.admin_phone, '请输入管理员手机号'],
    [$isMobilePhone(info.admin_phone), '管理员手机号输入不正确'],
    [info.project, '请选择认证项目'],
    [pictures.proof, '请上传机构证明'],
    [pictures.front, '请上传身份证正面'],
    [pictures.back, '请上传身份证反面'],
  )

/** The body without its pictures: no level while none is chosen, and the region by its codes alone. */
export function associationRecord(info: AssociationInfo) {
  const { province: _province, city: _city, district: _district, administrative, ...record } = info
  return { ...record, administrative: Number(administrative) || undefined }
}
