import { areaList } from '@vant/area-data'

export interface Region {
  label: string
  /** The six-digit administrative code. */
  value: string
  children?: Region[]
}

/** The districts of the home city, each with its middle. */
export const HOME_DISTRICTS = [
  { value: '330902', label: '临港区', lat: 30.0162, lng: 122.1069 },
  { value: '330903', label: '望潮区', lat: 29.9475, lng: 122.3012 },
  { value: '330921', label: '衢屿县', lat: 30.2494, lng: 122.2013 },
  { value: '330922', label: '云汀县', lat: 30.7257, lng: 122.4514 },
]

const HOME_CITY: Region = {
  label: '澄屿市',
  value: '330900',
  children: HOME_DISTRICTS.map(({ value, label }) => ({ value, label })),
}

const under = (names: Record<string, string>, prefix: string) =>
  Object.entries(names)
    .filter(([value]) => value.startsWith(prefix))
    .map(([value, label]): Region => ({ value, label }))

/** Provinces with their cities and districts. */
export const regionTree: Region[] = under(areaList.province_list, '').map((province) => ({
  ...province,
  children: under(areaList.city_list, province.value.slice(0, 2)).map((city) =>
    city.value === HOME_CITY.value
      ? HOME_CITY
      : { ...city, children: under(areaList.county_list, city.value.slice(0, 4)) },
  ),
}))

/** A district of the province, by its name. */
export const districtNamed = (name: string): Region =>
  regionTree
    .find(({ value }) => value.startsWith(HOME_CITY.value.slice(0, 2)))!
    .children!.flatMap(({ children = [] }) => children)
    .find(({ label }) => label === name)!

/** The city that a district lies in. */
export const cityOfDistrict = (district_code: string) => `${district_code.slice(0, 4)}00`

/** The names of a district and of what it lies in. */
export function regionNames(district_code: string) {
  const within = (regions: Region[] | undefined, digits: number) =>
    regions?.find(({ value }) => value.slice(0, digits) === district_code.slice(0, digits))
  const province = within(regionTree, 2)
  const city = within(province?.children, 4)
  const district = within(city?.children, 6)
  return {
    province: province?.label ?? '',
    city: city?.label ?? '',
    district: district?.label ?? '',
  }
}
