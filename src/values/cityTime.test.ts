import { afterEach, expect, it, vi } from 'vitest'
import { getYMDDateStr } from './calendar'
import { cityMoment, cityNow } from './cityTime'
import { useCityZone } from './cityZone'
import { minutesNow } from './clock'
import { formatDate } from './dates'

afterEach(() => {
  vi.unstubAllEnvs()
  vi.useRealTimers()
})

it.each(['America/Los_Angeles', 'Asia/Shanghai', 'Pacific/Auckland'])(
  'a phone in %s shows the day and the hour of the cities',
  (zone) => {
    vi.stubEnv('TZ', zone)
    const now = Date.parse('2027-01-01T07:30:00+08:00')
    vi.useFakeTimers({ now })
    useCityZone('+08:00')
    expect([getYMDDateStr(), minutesNow()]).toEqual(['2027-01-01', 450])
    expect(cityNow().getFullYear()).toBe(2027)
    expect(formatDate(now / 1000)).toBe('2027/01/01 07:30:00')
    expect(formatDate('2027-01-01 07:30')).toBe('2027/01/01 07:30:00')
    expect(cityMoment('2027-01-01 07:30')).toBe(now)
    expect(cityMoment(now)).toBe(now)
    expect(cityMoment(String(now / 1000))).toBe(now)
  },
)
