// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest'
import { placesAround } from '@/runtime/map/mapService'
import { CommonService } from '@/service/CommonService'
import { DataService } from '@/service/DataService'
import { emptySettlement, kindOf, placeNow, settlementRecord } from './settlement'

/**
 * The phone's position, which the nearby place of the last cases shares, so that their distance is
 * 0.
 */
const here = { latitude: 30, longitude: 122.1 }

vi.mock('@/runtime/map/location', () => ({ locate: async () => here }))
vi.mock('@/runtime/map/mapService', () => ({
  reverseGeocode: async () => ({
    formatted_address: '浙江省澄屿市临港区解放路1号',
    addressComponent: { street: '解放路', number: '1号' },
  }),
  placesAround: vi.fn(),
}))

// Neither '0' nor an empty type has an entry of its own, so both fall back to the school. School
// and public office share the SMS code 12 and differ only in the stored number.
it.each([
  ['0', '学校', 12, 4],
  ['', '学校', 12, 4],
  ['1', '企业', 11, 1],
  ['2', '单位', 12, 2],
])('knows the kind "%s"', (type, name, code, stored) => {
  expect(kindOf(type)).toEqual({ name, code, stored })
})

// With no region chosen the prompts themselves are sent and the codes become 0. A chosen region is
// joined with slashes, and '330902' becomes the number 330902.
it('sends the region in one text with numbers for its codes, or what asks for it', () => {
  const form = emptySettlement('2')
  expect(settlementRecord(form, '晓翎')).toMatchObject({
    username: '晓翎',
    region: '点击以选择地区',
    province_code: 0,
    address: '点击以选择详细地址',
  })
  const region = {
    province: '浙江省',
    city: '澄屿市',
    district: '临港区',
    province_code: '330000',
    city_code: '330900',
    district_code: '330902',
  }
  expect(settlementRecord({ ...form, region }, '')).toMatchObject({
    region: '浙江省/澄屿市/临港区',
    district_code: 330902,
  })
})

// A place adds its name only within 100 m. The far one lies 0.01 degrees of latitude away, about
// 1.1 km, so street and number stand alone.
it.each([
  ['a place at hand', [{ ...here, id: '1', name: '市民广场', address: '' }], '解放路1号市民广场'],
  ['a far place', [{ ...here, latitude: 30.01, id: '2', name: '码头', address: '' }], '解放路1号'],
  ['no place', [], '解放路1号'],
])('knows the address where the phone is, with %s', async (_which, places, address) => {
  vi.spyOn(DataService, 'RegionList').mockResolvedValue([])
  // An empty result is enough, as only the address is checked and it is built from the geocoder's
  // street and number.
  vi.spyOn(CommonService, 'ParseAddressCode').mockReturnValue({} as never)
  vi.mocked(placesAround).mockResolvedValue(places)
  expect((await placeNow()).address).toBe(address)
})
