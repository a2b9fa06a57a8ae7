import { listOf, recordOf } from '@/common/answers'
import { firstFault } from '@/domains/applications/checks'
import {
  filledFrom,
  noRegion,
  numbered,
  type Option,
  type ServiceRegion,
} from '@/domains/applications/records'
import { $isMobilePhone } from '@/values/checks'
import { lastPosition, noPosition } from './olderVenueApplication'

export const rentChoices = {
  rent_type: numbered('租赁', '转让', '出售'),
  venue_type: numbered('商业街商铺', '写字楼配套', '社区底商', '临街门面', '购物百货中心', '其他'),
  shop_attrs: numbered('商铺新房', '二手商铺'),
  operating: numbered('营业中', '空置中'),
}

const named = (...names: string[]): Option[] => names.map((name) => ({ id: name, name }))

/** What speaks for the premises. */
export const merits = named(
  '上水',
  '下水',
  '办公人群',
  '学生人群',
  '居民人群',
  '旅游人群',
  '外摆区',
  '临街',
)

/** A facility as it is sent, with the sign that listings give it. */
interface Facility {
  icon: string
  content: string
  select: boolean
}

const signs: Record<string, string> = {
  空调: 'icon-zhongyangkongtiao',
  停车位: 'icon-zulintingchechang',
  电梯: 'icon-zulinloucengfuti',
  网络: 'icon-zulinwangluo',
  电话: 'icon-zulindianhua',
  排烟: 'icon-zulinpaiyan',
  排污: 'icon-zulinpaiwu',
  天然气: 'icon-zulintianranqi',
  可明火: 'icon-keminghuo',
  管煤: 'icon-meiqifa',
}

export const facilities = named(...Object.keys(signs))

const facilityOf = (content: string): Facility => ({ icon: signs[content]!, content, select: true })

/** The name of a stored facility comes in one of two fields. */
function facilityName(stored: unknown): string {
  const { content, name } = recordOf<{ content?: string; name?: string }>(stored) ?? {}
  return content ?? name ?? ''
}

/** The names of those options that a stored list holds. */
const chosenOf = (options: Option[], stored: string[]) =>
  options.map(({ name }) => name).filter((name) => stored.includes(name))

export const BY_MONTH = '1'
export const BY_AREA = '2'
export const BY_AGREEMENT = '3'

/** An application to offer premises for rent, transfer or sale. */
export interface RentApplyRecord extends ServiceRegion {
  /** Only where a refused application is filed again. */
  id?: number | string
  image_list: string[]
  location: string
  address: string
  longitude: number | string
  latitude: number | string
  /** 1 one floor, 2 several, 3 a whole building; and which, in words. */
  floors: number
  floor: string
  rent_type: Option['id']
  venue_type: Option['id']
  shop_attrs: Option['id']
  operating: Option['id']
  mer: string[]
  /** In square metres. */
  area: string
  /** In metres. */
  wide: string
  high: string
  deep: string
  /** In yuan, a month or a square metre and month; empty where it is agreed on. */
  price: string
  price_type: string
  pledge_model: string
  tenancy: string
  /** In yuan, a square metre and day. */
  property: string
  contact: string
  phone_number: string
  title: string
  describe: string
  fac: unknown[]
}

/** As the member fills it in: the facilities by their names. */
type RentInfo = Omit<RentApplyRecord, 'id' | 'image_list' | 'fac'> & { fac: string[] }

export const emptyRent = (): RentInfo => ({
  ...noRegion,
  location: '',
  address: '',
  ...lastPosition(),
  floors: 1,
  floor: '',
  rent_type: '',
  venue_type: '',
  shop_attrs: '',
  operating: '',
  mer: [],
  area: '',
  wide: '',
  high: '',
  deep: '',
  price: '',
  price_type: BY_MONTH,
  pledge_model: '',
  tenancy: '',
  property: '',
  contact: '',
  phone_number: '',
  title: '',
  describe: '',
  fac: [],
})

/** The form of a refused application; the phone may be far from the premises. */
export function rentFrom(found: RentApplyRecord): RentInfo {
  return {
    ...filledFrom({ ...emptyRent(), ...noPosition }, found),
    floors: Number(found.floors) || 1,
    price_type: String(found.price_type ?? BY_MONTH),
    mer: chosenOf(merits, listOf<string>(found.mer)),
    fac: chosenOf(facilities, listOf(found.fac).map(facilityName)),
  }
}

export const rentFault = (info: RentInfo, photos: number) =>
  firstFault(
    [photos, '请上传图片'],
    [info.province, '请选择所在区域'],
    [info.location, '请输入场地地址'],
    [info.floor, '请输入楼层信息'],
    [info.rent_type, '请选择租售类型'],
    [info.venue_type, '请选择场地类型'],
    [info.shop_attrs, '请选择商铺性质'],
    [info.operating, '请选择经营状态'],
    [info.area, '请输入建筑面积'],
    [info.price || info.price_type === BY_AGREEMENT, '请输入租金'],
    [info.title, '请输入标题'],
    [info.describe, '请输入场地描述'],
    [info.contact, '请输入联系人姓名'],
    [info.phone_number, '请输入联系人手机号'],
    [$isMobilePhone(info.phone_number), '手机号不正确'],
  )

/** The body without its pictures. */
export const rentRecord = ({ fac, ...info }: RentInfo) => ({ ...info, fac: fac.map(facilityOf) })

export const floorKinds = numbered('单层', '多层', '独栋')

/** What stands before and after each number that a kind of floor asks for. */
export const floorLines: Record<number, string[]> = {
  1: ['第', '层 ;建筑共', '层'],
  2: ['', '层 至', '层 ;建筑共', '层'],
  3: ['建筑共', '层'],
}

/** The floor in words; nothing while no number is known. */
export function floorText(kind: number, [first = '', second = '', third = '']: string[]): string {
  if (!first && !second && !third) return ''
  if (kind === 1) return `第${first}层/共${second}层`
  return kind === 2 ? `${first}层至${second}层/共${third}层` : `共${first}层(独栋)`
}
