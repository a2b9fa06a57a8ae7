import { firstFault } from '@/domains/applications/checks'
import { noRegion, numbered, type Option, type ServiceRegion } from '@/domains/applications/records'

export const idKinds = numbered('身份证')

/** An application to be certified as outstanding in a sport. */
export interface TalentApplyRecord extends ServiceRegion {
  /** Only where a refused application is filed again. */
  id?: number | string
  name: string
  /** 1 an identity card. */
  id_type: Option['id']
  id_number: string
  organization: string
  title: string
  /** A sport. */
  project: Option['id']
  explain: string
  /** The proof of the profession, the identity card's front and its back. */
  auth: string[]
  type: number
}

type TalentInfo = Omit<TalentApplyRecord, 'id' | 'auth' | 'type'>

export const emptyTalent = (): TalentInfo => ({
  name: '',
  ...noRegion,
  id_type: 1,
  id_number: '',
  organization: '',
  title: '',
  project: '',
  explain: '',
})

/** The review judges what was typed: blanks count as a text here. */
const isTyped = (text: string) => text !== ''

export const talentFault = (info: TalentInfo, [proof, front, back]: string[]) =>
  firstFault(
    [isTyped(info.name), '请输入姓名'],
    [isTyped(info.id_number), '请输入证件号码'],
    [isTyped(info.organization), '请输入组织机构'],
    [isTyped(info.title), '请输入职称或称号'],
    [info.project, '请选择认证项目'],
    [isTyped(info.explain), '请输入认证说明'],
    [proof, '请上传职业证明材料'],
    [front, '请上传身份证正面'],
    [back, '请上传身份证反面'],
  )
