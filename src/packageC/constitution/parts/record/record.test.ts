import { expect, test } from 'vitest'
import type { CadenceSample, TrackPoint } from '@/domains/runs/progress'
import {
  checksOf,
  fastPace,
  isEnableApply,
  paceComment,
  pointsOf,
  splitsOf,
  totalsOf,
  type RunRecordDetail,
} from './runDetail'
import { cadenceSeries, strideSeries } from './samples'

const run = (values: Partial<RunRecordDetail> = {}): RunRecordDetail => ({
  id: 1,
  type: 3,
  distance: '2.4',
  duration: 790,
  speed: 329,
  step: 0,
  is_valid: 0,
  member_id: 1,
  create_time: '',
  record_id: 1,
  rule: {
    distance: 2,
    point_times: 4,
    day_times: 0,
    max_speed: 300,
    max_speed_m: 5,
    max_speed_s: 0,
    min_speed: 510,
    min_speed_m: 8,
    min_speed_s: 30,
  },
  ...values,
})

test.each([
  [1200, '步调一致'],
  [900, '大步流星'],
  [329, '健步如飞'],
  [180, '风驰电挚'],
  [5000, '步行缓缓'],
  [-1, ''],
])('a pace of %i seconds is called %s', (speed, comment) => {
  expect(paceComment(speed)).toBe(comment)
})

test('the checks tell the rule, and which of them failed', () => {
  const checks = checksOf(run({ fail_types: ['6', 8] }))
  expect(checks.filter(({ failed }) => failed).map(({ id }) => id)).toEqual([6, 8])
  expect(checks.map(({ text }) => text)).toEqual(
    expect.arrayContaining([
      '跑步次数在当日记录成绩范围内(1次)',
      '里程最少2公里',
      "平均配速控制在5'0''~8'30''",
    ]),
  )
})

test.each([
  ['on the slow bound', { speed: 510 }, true],
  ['too slow', { speed: 511 }, false],
  ['too short', { distance: 1.99 }, false],
  ['without a rule', { rule: null }, false],
])('a run %s may be appealed for: %o', (_name, values, may) => {
  expect(isEnableApply(run(values))).toBe(may)
})

test('the last part kilometre is no split, and counts for the widest bar', () => {
  const speedlist = [330, '345', 40]
  expect(fastPace(speedlist)).toBe(`05'30"`)
  expect(splitsOf(run({ speedlist }))).toMatchObject([
    { pace: `05'30"`, isFastest: true },
    { share: 345 / 355, isFastest: false },
  ])
  expect([fastPace([]), fastPace([95])]).toEqual(["00'00''", `01'35"`])
})

test('totals that are not there show a dash', () => {
  const values = totalsOf(run({ type: 1, cal: '12.5' })).map(({ value }) => value)
  expect(values).toEqual(['00:13:10', `05'29"`, '12.5', 0, '-', '-'])
})

test('kilometres are marked where they are completed, also right after a pause', () => {
  const at = (metres: number, state = 1) =>
    ({ latitude: 30 + metres / 111_319.49, longitude: 122, state }) as TrackPoint
  const tracklist = [at(0), at(600), at(900, 2), at(1500), at(3700), at(3800)]
  const names = pointsOf(run({ tracklist })).map(({ name }) => name)
  expect(names).toEqual(['起点', '1公里', '3公里', '终点'])
  const leaps = pointsOf(run({ tracklist: [at(0), at(400_000), at(800_000), at(1_200_000)] }))
  expect(leaps.map(({ name }) => name)).toEqual(['起点', '400公里', '终点'])
})

const samples = (count: number, values: Partial<CadenceSample> = {}): CadenceSample[] =>
  Array.from({ length: count }, (_, index) => ({
    time: 5000 + index * 1000,
    frequency: 2.5,
    steps: index * 3,
    distance: index * 0.003,
    ...values,
  }))
const measured = { avg_step: 150, step: 300, distance: 0.3 }

test.each([
  [59, 59],
  [119, 119],
  [120, 60],
  [180, 60],
])('of %i samples %i are drawn', (count, drawn) => {
  const { categories, values } = cadenceSeries(run({ ...measured, steplist: samples(count) }))
  expect(values).toEqual(Array.from({ length: drawn }, () => 150))
  expect(categories[0]).toBe('0s')
})

test('what was measured wrongly is drawn at the average, what was not measured not at all', () => {
  const wild = samples(3, { frequency: 9 })
  expect(cadenceSeries(run({ ...measured, steplist: wild })).values).toEqual([150, 150, 150])
  expect(cadenceSeries(run({ steplist: wild })).values).toEqual([])
  const still = [...samples(3), ...samples(1, { time: 9000, steps: 6, distance: 0.05 })]
  expect(strideSeries(run({ ...measured, steplist: still })).values).toEqual([100, 100, 100])
  const none = [{ time: 0, frequency: 0, steps: 0, distance: 0 }]
  expect(strideSeries(run({ steplist: none })).values).toEqual([])
})
