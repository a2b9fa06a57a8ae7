// @vitest-environment happy-dom
import { afterEach, expect, it, vi } from 'vitest'
import { periodLength } from '@/values/clock'
import { gateOpening, schoolInAddress, schoolInCode } from './gate'
import { openDays } from './schoolVenue'

afterEach(() => void vi.useRealTimers())

const address = 'https://sports.invalid/open-mp/index.html?name=scan&id='

it.each([
  [`${address}5`, '5', '5'],
  [`${address}5&from=gate`, '5', '5'],
  ['VenueAdmissionTicket:5', undefined, '5'],
  [`${address}`, undefined, undefined],
  ['a VenueAdmissionTicket:5', undefined, undefined],
  ['https://sports.invalid/index.html?name=venue&id=5', undefined, undefined],
])('finds the school in the gate code %s', (text, inAddress, inCode) => {
  expect([schoolInAddress(text), schoolInCode(text)]).toEqual([inAddress, inCode])
})

it.each([
  ['17:54:59', '17:55:00'],
  ['17:55:00', undefined],
  ['18:30:00', undefined],
])('at %s the gate for a booking from 18:00 opens at %s', (now, opening) => {
  const at = (clock: string) => new Date(`2026-05-18T${clock}`).getTime()
  vi.useFakeTimers({ now: at(now) })
  expect(gateOpening(at('18:00:00'))).toBe(opening && at(opening))
})

it.each([
  ['08:30', '10:15', '1小时'],
  ['8:00', '8:45', '45分钟'],
  ['18:30', '19:10', '40分钟'],
  ['18:00', '18:00', '0分钟'],
])('says how long it is from %s to %s', (start, end, length) => {
  expect(periodLength(start, end)).toBe(length)
})

it('lists the open days, Sunday last', () => {
  const open = { start_time: '18:00:00', end_time: '21:00:00' }
  const closed = { start_time: '', end_time: '' }
  expect(openDays([open, closed, open, closed, closed, closed, closed])).toEqual([
    '周二：18:00~21:00',
    '周日：18:00~21:00',
  ])
  expect(openDays()).toEqual([])
})
