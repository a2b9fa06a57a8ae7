// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import { noRegion, type VenueApplyRecord } from '@/domains/applications/records'
import { emptyTalent, talentFault } from '@/packageE/authentication/sporter/parts/talentApplication'
import { storage } from '@/runtime/storage'
import { associationFault, associationRecord, emptyAssociation } from './associationApplication'
import { expectOrder } from './expectOrder'
import { emptyOlderVenue, olderVenueFault, olderVenueFrom } from './olderVenueApplication'
import {
  BY_AGREEMENT,
  BY_AREA,
  emptyRent,
  floorText,
  type RentApplyRecord,
  rentFault,
  rentFrom,
  rentRecord,
} from './rentApplication'
import { BY_AGREEMENT as NO_PRICE, emptySupplier, supplierFault } from './supplierApplication'

/**
 * The association, the venue and the premises are checked by the name in `province`, while an
 * association's record keeps only the codes; the names have to be here for the forms to count as
 * complete.
 */
const region = {
  province: '浙江省',
  city: '澄屿市',
  district: '临港区',
  province_code: '330000',
  city_code: '330900',
  district_code: '330902',
}
/**
 * The mobile check has to accept the prefix '+86-', or the complete supplier and premises would
 * fail at once.
 */
const contact = { contact: '林', phone_number: '+86-13800000001' }
const papers = { front: 'front', back: 'back' }

it('checks a supplier', () => {
  const supplier = {
    ...emptySupplier(),
    ...region,
    ...contact,
    photos: 1,
    location: '海天大道 618号',
    type: 2,
    price_type: NO_PRICE,
    title: '跟',
    describe: '拍',
  }
  // No price is filled in here. That passes while `price_type` is NO_PRICE, and the change to '1'
  // brings up the price's message. The phone gets a malformed number before an empty one, because
  // its presence is checked before its form.
  expectOrder((form) => supplierFault(form, form.photos), supplier, [
    [{ phone_number: '12800000001' }, '手机号不正确'],
    [{ phone_number: '' }, '请输入手机联系方式'],
    [{ contact: '' }, '请输入联系人'],
    [{ describe: '' }, '请输入描述介绍'],
    [{ title: '' }, '请输入标题'],
    [{ price_type: '1' }, '请输入价格'],
    [{ type: '' }, '请选择类型'],
    [{ location: '' }, '请输入地址'],
    [noRegion, '请选择所在地区'],
    [{ photos: 0 }, '请上传图片'],
  ])
})

/**
 * The level stays '' from `emptyAssociation`, which the checks let through. The ID ends in a check
 * digit: the standard weights give 265 for the first seventeen digits, 265 mod 11 is 1, and 1
 * stands for a final 0, so the same number ending in 1 is refused below.
 */
const association = {
  ...emptyAssociation(),
  ...region,
  club_name: '桨板运动协会',
  location: '滨海路 199号',
  mail: 'sup@chengyu.example',
  admin_name: '林晓翎',
  admin_ID: '330902199206150020',
  admin_phone: '13800000001',
  project: 18,
}

it('checks an association', () => {
  const complete = { ...association, ...papers, photos: 1, avatar: 'avatar', proof: 'proof' }
  expectOrder((form) => associationFault(form, form), complete, [
    [{ back: '' }, '请上传身份证反面'],
    [{ front: '' }, '请上传身份证正面'],
    [{ proof: '' }, '请上传机构证明'],
    [{ project: '' }, '请选择认证项目'],
    [{ admin_phone: '12800000001' }, '管理员手机号输入不正确'],
    [{ admin_phone: '' }, '请输入管理员手机号'],
    [{ admin_ID: '330902199206150021' }, '身份证号码格式错误或不正确'],
    [{ admin_ID: '' }, '请输入管理员身份证号'],
    [{ admin_name: '' }, '请输入管理员姓名'],
    [{ mail: '' }, '请输入协会邮箱'],
    [noRegion, '请选择所在区域'],
    [{ location: '' }, '请输入协会地址'],
    [{ avatar: '' }, '请上传协会头像'],
    [{ club_name: '' }, '请输入协会名称'],
    [{ photos: 0 }, '请上传图片'],
  ])
})

it('sends an association’s level only once it is chosen, and its region by the codes', () => {
  const record = associationRecord(association)
  // `Number('')` is 0, which `|| undefined` turns into no level, while a chosen 2 stays 2.
  expect(record).toMatchObject({ province_code: '330000', administrative: undefined })
  expect(record).not.toHaveProperty('province')
  expect(associationRecord({ ...association, administrative: 2 }).administrative).toBe(2)
})

it('checks a venue, whose landmark is left to the applicant', () => {
  // `has_field` is 0, a real answer, since the check is `>= 0`; the -1 of an empty form fails. The
  // landmark stays '' and has no check. The phone is a landline, which `isTel` takes.
  const venue = {
    ...emptyOlderVenue(),
    ...region,
    ...papers,
    photos: 1,
    licenses: 1,
    venue_name: '海风羽毛球馆',
    location: '新桥路 91号',
    venue_type: 3,
    has_field: 0,
    company: '海风体育',
    max_number: '80',
    area: '640',
    contact: '林',
    phone_number: '0580-2020202',
  }
  expectOrder((form) => olderVenueFault(form, form), venue, [
    [{ back: '' }, '请上传身份证反面'],
    [{ front: '' }, '请上传身份证正面'],
    [{ licenses: 0 }, '请上传营业执照等信息'],
    [{ phone_number: '12800000001' }, '请输入正确的联系电话'],
    [{ phone_number: '' }, '请输入联系方式'],
    [{ contact: '' }, '请输入联系人'],
    [{ area: '' }, '请输入占地面积'],
    [{ max_number: '' }, '请输入可容纳人数'],
    [{ company: '' }, '请输入公司名称'],
    [{ has_field: -1 }, '请选择用户入场是否需要预定场地'],
    [{ venue_type: '' }, '请选择场馆类型'],
    [noRegion, '请选择所在区域'],
    [{ location: '' }, '请输入场馆地址'],
    [{ venue_name: '' }, '请输入场馆名称'],
    [{ photos: 0 }, '请上传图片'],
  ])
})

it('opens the map of a new venue where the phone was last', () => {
  // This has to come before the position is stored: with nothing under `my_location`,
  // `lastPosition` gives blanks. The stored address is not taken over afterwards, so `location`
  // stays ''.
  expect(emptyOlderVenue()).toMatchObject({ longitude: '', latitude: '' })
  storage.set('my_location', { longitude: 122.1, latitude: 30, address: '海天大道' })
  expect(emptyOlderVenue()).toMatchObject({ longitude: 122.1, latitude: 30, location: '' })
})

/**
 * Built while the file loads, before a test stores a position, so its coordinates are blank.
 * BY_AGREEMENT excuses the empty `price`; the switch to BY_AREA below ends that excuse.
 */
const premises = {
  ...emptyRent(),
  ...region,
  ...contact,
  photos: 1,
  location: '千岛路 152号',
  floor: '第3层/共12层',
  rent_type: 1,
  venue_type: 6,
  shop_attrs: 2,
  operating: 2,
  area: '260',
  price_type: BY_AGREEMENT,
  title: '商',
  describe: '铺',
}

it('checks premises', () => {
  expectOrder((form) => rentFault(form, form.photos), premises, [
    [{ phone_number: '12800000001' }, '手机号不正确'],
    [{ phone_number: '' }, '请输入联系人手机号'],
    [{ contact: '' }, '请输入联系人姓名'],
    [{ describe: '' }, '请输入场地描述'],
    [{ title: '' }, '请输入标题'],
    [{ price_type: BY_AREA }, '请输入租金'],
    [{ area: '' }, '请输入建筑面积'],
    [{ operating: '' }, '请选择经营状态'],
    [{ shop_attrs: '' }, '请选择商铺性质'],
    [{ venue_type: '' }, '请选择场地类型'],
    [{ rent_type: '' }, '请选择租售类型'],
    [{ floor: '' }, '请输入楼层信息'],
    [{ location: '' }, '请输入场地地址'],
    [noRegion, '请选择所在区域'],
    [{ photos: 0 }, '请上传图片'],
  ])
})

// Numbers left out default to '': a single '3' leaves a gap in '共层', while three blanks give no
// text at all instead of bare units.
it.each([
  [1, ['3', '12'], '第3层/共12层'],
  [1, ['3'], '第3层/共层'],
  [2, ['1', '3', '12'], '1层至3层/共12层'],
  [3, ['5'], '共5层(独栋)'],
  [1, ['', '', ''], ''],
])('writes a floor of the kind %i with %j', (kind, numbers, text) => {
  expect(floorText(kind, numbers)).toBe(text)
})

it('sends facilities with their signs, and knows them again by either name', () => {
  const { fac } = rentRecord({ ...premises, fac: ['电梯'] })
  expect(fac).toEqual([{ icon: 'icon-zulinloucengfuti', content: '电梯', select: true }])
  // The lift is known by `content`, the air conditioning by `name`. '泳池' is not among `facilities`
  // and is dropped. The result follows the order of `facilities`, not that of the stored list, so
  // 空调 comes first.
  const stored = [...fac, { name: '空调' }, { name: '泳池' }]
  expect(rentFrom({ ...premises, image_list: [], fac: stored }).fac).toEqual(['空调', '电梯'])
})

it('does not take the phone’s position for that of a refused venue or of premises', () => {
  // The position is set so that a leak would show: both empty forms start from `lastPosition`,
  // here 122.1 and 30, and `noPosition` must replace it before the record is filled in. An empty
  // record then leaves the blanks standing.
  storage.set('my_location', { longitude: 122.1, latitude: 30 })
  const nowhere = { longitude: '', latitude: '' }
  expect(rentFrom({} as RentApplyRecord)).toMatchObject(nowhere)
  expect(olderVenueFrom({} as VenueApplyRecord)).toMatchObject(nowhere)
})

it('checks a talent, and leaves blanks to the review', () => {
  const auth = { proof: 'proof', ...papers }
  // A single space passes here, whereas `applicantFault` treats one as missing; the steps below
  // therefore empty the fields to ''.
  const talent = {
    ...emptyTalent(),
    ...auth,
    name: ' ',
    id_number: ' ',
    organization: ' ',
    title: ' ',
    project: 8,
    explain: ' ',
  }
  expectOrder((form) => talentFault(form, [form.proof, form.front, form.back]), talent, [
    [{ back: '' }, '请上传身份证反面'],
    [{ front: '' }, '请上传身份证正面'],
    [{ proof: '' }, '请上传职业证明材料'],
    [{ explain: '' }, '请输入认证说明'],
    [{ project: '' }, '请选择认证项目'],
    [{ title: '' }, '请输入职称或称号'],
    [{ organization: '' }, '请输入组织机构'],
    [{ id_number: '' }, '请输入证件号码'],
    [{ name: '' }, '请输入姓名'],
  ])
})
