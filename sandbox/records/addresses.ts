/*
 * Stores delivery addresses and prepares them for forms, lists and the checkout. Addresses hold
 * only region codes; the names are looked up in the region tree when a record is made. Lookups
 * start from the member, so nobody reaches another's address by its id.
 */
import type { DeliveryAddress } from '../../src/service/MallService.ts'
import { refuse } from '../answers.ts'
import type { Call } from '../call.ts'
import { Collection, type Kept } from './collection.ts'
import type { Member } from './members/members.ts'
import { type Region, regionTree } from './regions.ts'

/** Where a member's goods are delivered. */
interface Address extends Kept<DeliveryAddress, 'address_id'> {
  id: number
  member_id: number
  mobile: string
}

/**
 * These codes have to exist in regionTree, each below the one before, or the names come out empty.
 */
const home = { province_code: '330000', city_code: '330900', district_code: '330902' }

export const addresses = new Collection<Address>(() => [
  {
    ...home,
    member_id: 1,
    consignee: '林晓翎',
    mobile: '13800000001',
    address: '滨海路 88 号 3 幢 602 室',
    is_default: 1,
    latitude: 29.9868,
    longitude: 122.2124,
  },
  {
    ...home,
    member_id: 1,
    consignee: '林晓翎（公司）',
    mobile: '13800000001',
    address: '市府路 9 号市民中心 2 号楼前台',
    is_default: 0,
    latitude: 29.9892,
    longitude: 122.2052,
  },
])

/** The default address comes first. */
export const addressesOf = (member: Member): Address[] =>
  addresses
    .filter(({ member_id }) => member_id === member.id)
    .toSorted((one, other) => other.is_default - one.is_default)

/**
 * An address of another member is refused just like an unknown one. The id may come as text: "2"
 * finds 2.
 */
export const ownAddress = (member: Member, id: number | string): Address =>
  addressesOf(member).find((address) => address.id === Number(id)) ?? refuse('没有找到该收货地址')

/**
 * Sets one flag and clears the others in the same pass, so one default remains. The comparison is
 * by identity: pass the stored address, since a copy would leave the member without a default.
 */
export function makeDefault(chosen: Address) {
  const own = addresses.filter(({ member_id }) => member_id === chosen.member_id)
  for (const address of own) address.is_default = Number(address === chosen)
}

/** The fields of an address form, checked. */
export function addressFields(call: Call) {
  const mobile = call.text('mobile', '请填写手机号')
  // Eleven digits, 1 and then 3 to 9 in front: 13800000001 passes, 12800000001 does not.
  if (!/^1[3-9]\d{9}$/.test(mobile)) refuse('手机号格式不正确')
  return {
    consignee: call.text('consignee', '请填写收货人姓名'),
    mobile,
    province_code: call.text('province_code', '请选择所在地区'),
    city_code: call.text('city_code'),
    district_code: call.text('district_code'),
    address: call.text('address', '请填写详细地址'),
    latitude: call.number('latitude'),
    longitude: call.number('longitude'),
  }
}

const named = (regions: Region[] | undefined, code: string) =>
  regions?.find(({ value }) => value === code)

/** The address as lists and the checkout show it. */
export function addressRecord({ member_id: _member, ...address }: Address) {
  // Each level is searched only within the one above, so an unknown province leaves city and
  // district empty as well.
  const province = named(regionTree, address.province_code)
  const city = named(province?.children, address.city_code)
  const district = named(city?.children, address.district_code)
  const names = [province, city, district].map((region) => region?.label ?? '')
  const [province_name, city_name, district_name] = names
  return {
    ...address,
    address_id: address.id,
    province_name,
    city_name,
    district_name,
    provincename: province_name,
    cityname: city_name,
    areaname: district_name,
  }
}
