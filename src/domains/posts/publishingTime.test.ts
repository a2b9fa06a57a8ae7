/*
 * Checks the ten-minute limit against a fixed 09:00: 09:09 is 540 seconds ahead and refused, 09:10
 * is exactly 600 and passes.
 */
import { expect, it } from 'vitest'
import { readSeconds } from '@/values/dates'
import { publishingTimeFault } from './publishingTime'

const now = readSeconds('2024-05-18 09:00:00')

it.each([
  ['2024-05-18 08:59:00', '不能选择过去的时间'],
  ['2024-05-18 09:09:00', '定时公开时间不能少于10分钟'],
  ['2024-05-18 09:10:00', ''],
  ['2024-5-19 9:5:00', ''],
])('%s: %s', (timing, fault) => {
  expect(publishingTimeFault(timing, now)).toBe(fault)
})
