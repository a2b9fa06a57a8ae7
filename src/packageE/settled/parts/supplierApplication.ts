import { firstFault } from '@/domains/applications/checks'
import { noRegion, numbered, type Option, type ServiceRegion } from '@/domains/applications/records'
import { $isMobilePhone } from '@/values/checks'

/** The price is typed; the other way is to agree on one in person. */
export const PER_TIME = '1'
export const BY_AGREEMENT = '2'

export const supplierTypes = numbered('活动策划', '摄影摄像', '主持人')

/** An application to offer a service for events. */
export interface SupplierApplyRecord extends ServiceRegion {
  /** Only where a refused application is filed again. */
  id?: number | string
  image_list: string[]
  location: string
  /** 1 plans events, 2 takes pictures and films, 3 hosts. */
  type: Option['id']
  /** In yuan; may be empty where it is agreed on. */
  price: string
  price_type: string
  title: string
  describe: string
  contact: string
  phone_number: string
}

type SupplierInfo = Omit<SupplierApplyRecord, 'id' | 'image_list'>

export const emptySupplier = (): SupplierInfo => ({
  ...noRegion,
  location: '',
  type: '',
  price: '',
  price_type: PER_TIME,
  title: '',
  describe: '',
  contact: '',
  phone_number: '',
})

export const supplierFault = (info: SupplierInfo, photos: number) =>
  firstFault(
    [photos, '请上传图片'],
    [info.province, '请选择所在地区'],
    [info.location, '请输入地址'],
    [info.type, '请选择类型'],
    [info.price || info.price_type !== PER_TIME, '请输入价格'],
    [info.title, '请输入标题'],
    [info.describe, '请输入描述介绍'],
    [info.contact, '请输入联系人'],
    [info.phone_number, '请输入手机联系方式'],
    [$isMobilePhone(info.phone_number), '手机号不正确'],
  )
