// @vitest-environment happy-dom
import settings from '@settings'
import { beforeEach, expect, it, vi } from 'vitest'
import { locate } from '@/runtime/map/location'
import { reverseGeocode } from '@/runtime/map/mapService'
import { storage } from '@/runtime/storage'
import { getlocation, getscdnumber } from './location'

vi.mock('@/runtime/map/location', () => ({ locate: vi.fn() }))
vi.mock('@/runtime/map/mapService', () => ({ reverseGeocode: vi.fn(), placesNear: vi.fn() }))

const fix = { latitude: 30.1, longitude: 122.2, accuracy: 5 }
/**
 * The order matters: the expectations below compare by position, with the province at index 1.
 */
const keptKeys = [
  'locationnumber',
  'province',
  'city',
  'district',
  'addressmore',
  'locationCityCode',
]
const kept = () => keptKeys.map((key) => storage.get(key))

const outcomeOf = () => new Promise<number>((resolve) => void getlocation(resolve))

beforeEach(() => {
  // Only the clock is faked, so promises settle as usual while the tests move `Date` by hand.
  vi.useFakeTimers({ now: 1_700_000_000_000, toFake: ['Date'] })
  storage.clear()
  vi.mocked(locate).mockReset().mockResolvedValue(fix)
  vi.mocked(reverseGeocode).mockResolvedValue({
    formatted_address: '甲省乙市丙区丁路1号',
    addressComponent: { adcode: '330902', street: '丁路', number: '1号' },
  })
})

it('keeps the position with its regions, and takes it at most every 20 s', async () => {
  expect(await outcomeOf()).toBe(1)
  expect([storage.get('lat'), storage.get('lng')]).toEqual([30.1, 122.2])
  // The last value is the city's code, the first four digits of 330902 followed by 00.
  expect(kept()).toEqual(['330902', '甲省', '乙市', '丙区', '丁路1号', '330900'])
  expect(getscdnumber()).toEqual({
    province_code: '330000',
    city_code: '330900',
    district_code: '330902',
  })
  // At 19,999 ms the difference is still below the throttle of 20,000; one more millisecond
  // reaches it, and the position is taken again.
  vi.advanceTimersByTime(19_999)
  expect(await outcomeOf()).toBe(0)
  vi.advanceTimersByTime(1)
  expect(await outcomeOf()).toBe(1)
  expect(locate).toHaveBeenCalledTimes(2)
})

it('takes a new position when the clock was ahead at the last one', async () => {
  await outcomeOf()
  vi.setSystemTime(Date.now() - 3_600_000)
  // A stored time that lies ahead counts as none, so the first call stores the current time before
  // it waits for the position. The second call finds that time and is skipped, which leaves two
  // calls of `locate` with the one before.
  expect(await Promise.all([outcomeOf(), outcomeOf()])).toEqual([1, 0])
  expect(locate).toHaveBeenCalledTimes(2)
})

it('falls back to the home city when there is no position', async () => {
  vi.mocked(locate).mockRejectedValue(new Error('refused'))
  expect(await outcomeOf()).toBe(2)
  expect(storage.get('lat')).toBe(settings.fallbackPosition.lat)
  expect(getscdnumber()).toEqual(settings.defaultRegion)
  // The time was stored before the attempt, so a failed one holds back the next call as well.
  expect(await outcomeOf()).toBe(0)
})

it('keeps the earlier regions when the address is not known', async () => {
  await outcomeOf()
  vi.advanceTimersByTime(20_000)
  // The address is looked up after the point is stored, and its failure is caught, so the outcome
  // is still 1.
  vi.mocked(reverseGeocode).mockRejectedValue({ statusCode: 500 })
  expect(await outcomeOf()).toBe(1)
  expect(kept()[1]).toBe('甲省')
})
