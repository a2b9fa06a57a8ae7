import { expect, it } from 'vitest'
import { dayCells, type WorkTimeRecord } from './dayCells'
import { chooseHour, clearBlocks, type HourBlockRecord } from './hourBlocks'

const day: WorkTimeRecord = {
  time_slot: [
    { start: '08:00', end: '9:10', price: 80 },
    { start: '10:00', end: '12:00', price: '100' },
    { start: '20:00', end: '00:00', price: 120 },
  ],
  used_time: [
    { start: '10:10', end: '10:20' },
    { start: '23:00', end: '00:00' },
  ],
}

/** Each quarter of an hour: o open, x booked, - closed. */
const hour = (h: number, closedUntil = 0, record = day) =>
  dayCells(record, closedUntil)
    .find((row) => row.h === h)!
    .m.map((cell) => (cell.order_select ? 'x' : cell.can_choose ? 'o' : '-'))
    .join('')

it.each([
  ['before the coach works', 6, 0, '----'],
  ['in a period', 8, 0, 'oooo'],
  ['where a period ends within a quarter', 9, 0, 'o---'],
  ['with a short booking over two quarters', 10, 0, 'xxoo'],
  ['up to midnight', 22, 0, 'oooo'],
  ['booked up to midnight', 23, 0, 'xxxx'],
  ['that has begun', 11, 11, '----'],
  ['after the current one', 11, 10, 'oooo'],
])('shows the quarters of an hour %s', (_name, h, closedUntil, quarters) => {
  expect(hour(h, closedUntil)).toBe(quarters)
})

it('writes its times without leading zeros, the last one as 24:00', () => {
  const rows = dayCells(day, 0)
  expect(rows).toHaveLength(18)
  expect(rows[2]!.m[3]).toMatchObject({ start: '8:45', end: '9:00', price: 80 })
  expect(rows.at(-1)!.m[3]).toMatchObject({ start: '23:45', end: '24:00', price: 0 })
})

const prices: WorkTimeRecord = {
  time_slot: [
    { start: '06:00', end: '10:00', price: 80 },
    { start: '10:00', end: '12:00', price: 100 },
    { start: '22:00', end: '00:00', price: 80 },
  ],
  used_time: [{ start: '11:00', end: '11:15' }],
}

it.each([
  ['an hour from any quarter', ['9:00'], '9:00-10:00'],
  ['a neighbour after a chosen hour', ['8:00', '9:00'], '8:00-9:00 9:00-10:00'],
  ['an hour in place of the one that follows it', ['9:00', '8:00'], '8:00-9:00'],
  ['an hour in place of two', ['6:00', '7:00', '6:30'], '6:30-7:30'],
  ['the last hour', ['23:00'], '23:00-24:00'],
  ['no hour beyond the end', ['23:15'], ''],
  ['no hour over a booked quarter', ['10:15'], ''],
  ['no closed quarter', ['13:00'], ''],
  ['no hour at two prices', ['9:30'], '', '这些时间段价格不统一!'],
  ['no hour at two prices, nor the one it touched', ['9:00', '9:15'], '', '这些时间段价格不统一!'],
])('takes %s', (_name, taps, hours, message = undefined) => {
  const cells = dayCells(prices, 0).flatMap(({ m }) => m)
  const open = cells.filter(({ can_choose }) => can_choose)
  let result: { chosen: HourBlockRecord[]; message?: string } = { chosen: [] }
  for (const tap of taps) {
    const cell = cells.find(({ start }) => start === tap)!
    result = chooseHour(result.chosen, cell, open)
  }
  expect(result.chosen.map(({ t }) => t).join(' ')).toBe(hours)
  expect(result.message).toBe(message)
  const marked = cells.filter(({ is_choose }) => is_choose)
  expect(marked).toEqual(result.chosen.flatMap(({ list }) => list))
  clearBlocks(result.chosen)
  expect(cells.some(({ is_choose }) => is_choose)).toBe(false)
})
