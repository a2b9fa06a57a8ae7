import { afterEach, expect, test, vi } from 'vitest'
import { seconds2Pace, seconds2Pacestring, seconds2TimeString } from './runTimes'
import {
  ifKnown,
  writeCount,
  writeDistance,
  writeDuration,
  writeMoment,
  writePace,
  writePeriod,
  writePrice,
} from './writers'

afterEach(() => void vi.useRealTimers())

test.each([
  [writePrice, 0, '0'],
  [writePrice, '45.00', '45'],
  [writePrice, 45.5, '45.50'],
  [writePrice, 100, '100'],
  [writeCount, 0, '0'],
  [writeCount, 9999, '9999'],
  [writeCount, 10_000, '1万'],
  [writeCount, 99_999, '9.9万'],
  [writeCount, '23000', '2.3万'],
  [writeCount, 300_000_000, '3亿'],
  [writeDistance, 999.9, '999m'],
  [writeDistance, 1250, '1.2km'],
  [writeDistance, 36_900, '36km'],
  [writeDuration, 3725.9, '01:02:05'],
  [writeDuration, 0, '00:00:00'],
  [writePace, 329.6, `05'29"`],
  [writePace, 0, '–'],
])('%o writes %s as %s', (write, value, text) => expect(write(value)).toBe(text))

test('a value that is not known is never 0', () => {
  for (const write of [writePrice, writeCount, writeDistance, writeDuration, writePace]) {
    expect([undefined, null, '', 'abc', NaN, Infinity].map(write)).toEqual(Array(6).fill('–'))
  }
  expect([writeMoment(undefined), writeMoment(0), writeMoment('?')]).toEqual(['–', '–', '–'])
})

test('a period names the ends that are known', () => {
  expect([
    writePeriod('08:00', '22:00'),
    writePeriod('5月1日', '5月3日', ' - '),
    writePeriod('08:00', undefined),
    writePeriod('', '22:00'),
    writePeriod(undefined, null),
  ]).toEqual(['08:00-22:00', '5月1日 - 5月3日', '08:00起', '22:00止', ''])
})

test('a text is empty while a value in it is not known', () => {
  const write = (count?: number | string | null) => ifKnown`剩余${count}张`
  expect([0, 3, '12', undefined, null, '', NaN].map(write)).toEqual([
    '剩余0张',
    '剩余3张',
    '剩余12张',
    ...Array(4).fill(''),
  ])
})

test('moments are named from today', () => {
  vi.useFakeTimers({ now: new Date(2024, 11, 31, 23, 50) })
  expect(
    [
      '2024-12-31 12:11:00',
      '2024-12-30 23:59:00',
      '2025-01-01 00:05:00',
      '2024-05-18 09:05:00',
      '2025-01-02 08:00:00',
    ].map(writeMoment),
  ).toEqual(['今天 12:11', '昨天 23:59', '明天 00:05', '5月18日 09:05', '2025年1月2日 08:00'])
})

test.each([
  [0, '00:00:00', `00'00"`, '0秒'],
  [45, '00:00:45', `00'45"`, '45秒'],
  [60, '00:01:00', `01'00"`, '1分'],
  [3725, '01:02:05', `62'05"`, '62分5秒'],
  ['360000', '100:00:00', `6000'00"`, '6000分'],
])('%s seconds of a run', (seconds, time, pace, spoken) => {
  expect([seconds2TimeString(seconds), seconds2Pace(seconds), seconds2Pacestring(seconds)]).toEqual(
    [time, pace, spoken],
  )
})
