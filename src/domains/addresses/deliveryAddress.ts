import type { DeliveryAddress } from '@/service/MallService'

/** A delivery address as the mall's pages get it. Answers differ in how they spell the names of regions. */
export interface AddressRecord extends DeliveryAddress {
  address_id: number
  provincename?: string
  cityname?: string
  areaname?: string
  province_name?: string
  city_name?: string
  district_name?: string
}

/** The names of province, city and district, as far as they are known. */
export function regionNames(record: Partial<AddressRecord>): string[] {
  const { provincename, cityname, areaname, province_name, city_name, district_name } = record
  return [provincename || province_name, cityname || city_name, areaname || district_name].flatMap(
    (name) => name || [],
  )
}

export const isSameAddress = (one: Partial<AddressRecord>, other: Partial<AddressRecord>) =>
  one.consignee === other.consignee &&
  String(one.mobile) === String(other.mobile) &&
  one.district_code === other.district_code &&
  one.address === other.address
