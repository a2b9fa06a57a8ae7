/*
 * Checks the way between a stored activity, the form that edits it and the body that is sent,
 * along with the daily share of a target and the written time span. The cases start from the empty
 * form and name only the fields they vary, so the defaults of emptyActivity take part in each
 * result.
 */
import { expect, it } from 'vitest'
import {
  activityBody,
  type ActivityForm,
  editedActivity,
  emptyActivity,
  expectedPerDay,
  writeTime,
} from './activityForm'

const may = ['2024-05-01 00:00:00', '2024-05-31 23:59:59']
/**
 * Type 3 has to be the total kind, since expectedPerDay answers '0' for other kinds. The values
 * come last, so a case can replace the month.
 */
const form = (values: Partial<ActivityForm>) => ({ ...emptyActivity(3, 7), time: may, ...values })

// Whole elapsed days divide the target: May gives 30, so 100 / 30 is 3.33. A single day floors to
// 0 and is raised to 1, so 10 stays 10.00. A share above 99 is written as 99+.
it.each([
  ['a month', {}, 100, '3.33'],
  ['one day', { time: ['2024-05-01 00:00:00', '2024-05-01 23:59:59'] }, 10, '10.00'],
  ['two days', { time: ['2024-05-01 00:00:00', '2024-05-02 23:59:59'] }, '99.5', '99+'],
  ['no days yet', { time: [] }, 100, '0'],
  ['no target yet', {}, 0, '0'],
  ['a target for each day', { type: 2 }, 5, '0'],
])('a target within %s means so many kilometres a day', (_name, values, need_distance, shown) => {
  expect(expectedPerDay(form({ ...values, need_distance }))).toBe(shown)
})

/**
 * The paces are places in the list, not seconds: place 24 is 180 + 24 * 10 = 420 and place 6 is
 * 240. The prize without a balance keeps its rank.
 */
const typed = {
  pre_day_distance: '10',
  pre_min_distance: '2',
  max_pace: 24,
  min_pace: 6,
  awards: [{ balance: '50' }, { balance: '' }],
}

it.each([
  [
    'all switches on',
    { miles_limit_on: true, min_miles_limit_on: true, pace_limit_on: true, awards_on: true },
    {
      pre_day_distance: '10',
      pre_min_distance: '2',
      max_speed: 420,
      min_speed: 240,
      awards: [
        { balance: '50', rank: 1 },
        { balance: '', rank: 2 },
      ],
    },
  ],
  [
    'all switches off',
    {},
    { pre_day_distance: 0, pre_min_distance: 0, max_speed: 0, min_speed: 0, awards: [] },
  ],
  [
    'a range of paces as it is',
    { pace_limit_on: true, max_pace: 0, min_pace: 0 },
    { max_speed: 180, min_speed: 180 },
  ],
])('%s: what was typed is sent only where it counts', (_name, switches, sent) => {
  const body = activityBody(form({ ...typed, ...switches }))
  expect(body).toMatchObject({ ...sent, begin_time: may[0], end_time: may[1], tenant_id: 7 })
})

it('opens an activity as it was stored, and sends the same again', () => {
  // The stored seconds have to lie on the list's steps of 10 to come back unchanged: 420 becomes
  // place 24, and that becomes 420 again.
  const stored = {
    id: 5,
    type: 3,
    name: '夜跑',
    tenant_id: 7,
    image: '/a.png',
    description: '',
    begin_time: may[0]!,
    end_time: may[1]!,
    join_type: 2,
    can_join_type: 2,
    rank_type: 2,
    need_distance: 50,
    pre_day_distance: 0,
    pre_min_distance: 2,
    is_join_show: 1,
    min_speed: 240,
    max_speed: 420,
    awards: [{ balance: 50, rank: 1 }],
    status: 0,
    status_name: '已下架',
    count: 3,
  }
  const opened = editedActivity(stored)
  expect(opened).toMatchObject({ max_pace: 24, min_pace: 6, join_type_name: '全部男性成员' })
  expect(opened).toMatchObject({ miles_limit_on: false, min_miles_limit_on: true })
  expect(activityBody(opened)).toMatchObject(stored)
})

it.each([
  [may, '2024-05-01 00:00:00 至 05-31 23:59:59'],
  [['2024-12-20 00:00:00', '2025-01-10 23:59:59'], '2024-12-20 00:00:00 至 2025-01-10 23:59:59'],
  [[], ''],
])('writes %s as %s', (time, text) => {
  expect(writeTime(time).join(' ')).toBe(text)
})
