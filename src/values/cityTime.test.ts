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

it('where the cities name no time zone, the phone’s own clock counts', () => {
  vi.stubEnv('TZ', 'Pacific/Auckland')
  vi.useFakeTimers({ now: Date.parse('2027-01-01T07:30:00+13:00') })
  useCityZone(undefined)
  expect([getYMDDateStr(), minutesNow()]).toEqual(['2027-01-01', 450])
})

it('a phone whose clocks change in spring shows the same hour of a day before and after it', () => {
  vi.stubEnv('TZ', 'America/Los_Angeles')
  useCityZone('+08:00')
  for (const day of ['2027-01-10', '2027-03-14', '2027-03-15', '2027-07-10']) {
    const moment = Date.parse(`${day}T00:30:00+08:00`)
    vi.useFakeTimers({ now: moment })
    expect(formatDate(moment)).toBe(`${day.replaceAll('-', '/')} 00:30:00`)
    expect([getYMDDateStr(), minutesNow()]).toEqual([day, 30])
    vi.setSystemTime(new Date('2027-01-01T12:00Z'))
    expect(cityMoment(`${day} 00:30`)).toBe(moment)
    expect(formatDate(moment)).toBe(`${day.replaceAll('-', '/')} 00:30:00`)
  }
})
