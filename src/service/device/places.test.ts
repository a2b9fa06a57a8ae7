// @vitest-environment happy-dom
import settings from '@settings'
import { beforeEach, expect, it, vi } from 'vitest'
import { locate } from '@/runtime/map/location'
import { storage } from '@/runtime/storage'
import { Wrapper } from '../Wrapper'
import { GetLocation, refreshGps } from './places'

vi.mock('@/runtime/map/location', () => ({ locate: vi.fn() }))
// Address lookup fails throughout, which shows that a position is stored even without an address.
vi.mock('@/runtime/map/mapService', () => ({
  reverseGeocode: vi.fn().mockRejectedValue('offline'),
}))

const lastFix = () => Wrapper.$getContent('CurrentGpsLocation')

beforeEach(() => {
  // Only `Date` is faked: advancing moves the clock that the throttle reads, while real timers let
  // `vi.waitFor` poll.
  vi.useFakeTimers({ now: 1_700_000_000_000, toFake: ['Date'] })
  storage.clear()
  vi.mocked(locate).mockReset()
})

it('fills each unknown coordinate from the default point', async () => {
  // A stored 0 counts as unknown, so only the latitude falls back.
  storage.set('lat', 0)
  storage.set('lng', 121.5)
  expect(await GetLocation()).toEqual({ latitude: settings.defaultPoint.lat, longitude: 121.5 })
})

it('asks for one position in 10 s, and again at once after a failure', async () => {
  vi.mocked(locate).mockResolvedValueOnce({ latitude: 30, longitude: 122, accuracy: 5 })
  refreshGps()
  // The time is stored before the position arrives, which holds back the second call 3 s later.
  expect(lastFix()).toEqual({ currentTime: Date.now() })
  vi.advanceTimersByTime(3000)
  refreshGps()
  await vi.waitFor(() => expect(lastFix()).toMatchObject({ latitude: 30 }))
  expect(Wrapper.$getContent('my_location')).toMatchObject({ longitude: 122 })
  expect(locate).toHaveBeenCalledOnce()

  // 3 s and 7 s make exactly 10 s, which is no longer below the limit. The failure then stores a
  // point without `currentTime`, so the next call asks again.
  vi.advanceTimersByTime(7000)
  vi.mocked(locate).mockRejectedValue('refused')
  refreshGps()
  await vi.waitFor(() => expect(lastFix()).not.toHaveProperty('currentTime'))
  refreshGps()
  expect(locate).toHaveBeenCalledTimes(3)
})

it('asks at once when the clock was ahead at the last position', () => {
  vi.mocked(locate).mockResolvedValue({ latitude: 30, longitude: 122, accuracy: 5 })
  refreshGps()
  // The stored time now lies an hour ahead; a plain difference would be negative and count as
  // within the 10 s.
  vi.setSystemTime(Date.now() - 3_600_000)
  refreshGps()
  expect(locate).toHaveBeenCalledTimes(2)
})
