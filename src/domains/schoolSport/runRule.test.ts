import { expect, test } from 'vitest'
import { isWithinHours, type RunRule, type SchoolTask, shortcomingOf, taskFor } from './runRule'

const rule: RunRule = {
  type: 1,
  begin_date: '2026-09-01',
  end_date: '2026-12-31',
  begin_time: '06:00',
  end_time: '21:30:00',
  all_times: 20,
  day_times: 1,
  female_rule: { distance: 2, point_times: 4, max_speed: '240', min_speed: 545 },
}

test.each([
  ['2026/08/31 12:00', false],
  ['2026/09/01 06:00:00', false],
  ['2026/09/01 06:00:01', true],
  ['2026/12/31 21:29:59', true],
  ['2026/12/31 21:30:00', false],
  ['2027/01/01 12:00', false],
])('at %s the school is open for runs: %s', (now, isOpen) => {
  expect(isWithinHours(rule, new Date(now))).toBe(isOpen)
})

test('a student has the rule of their sex, or none', () => {
  expect(taskFor(rule, { sex: 2 })).toMatchObject({ mode: 1, isMale: false, threshold: 0 })
  expect(taskFor(rule, { sex: 1 })).toBeUndefined()
})

test.each([
  [{ miles: 1.5, time: 540 }, '您未达到女生所需的最小里程2.00km，'],
  [{ miles: 2, time: 400 }, `您未达到女生规定配速4'0"-9'5"，`],
  [{ miles: 2, time: 1092 }, `您未达到女生规定配速4'0"-9'5"，`],
  [{ miles: 2, time: 480 }, undefined],
  [{ miles: 2, time: 1090 }, undefined],
])('a run of %o falls short by %s', (run, shortcoming) => {
  const text = shortcomingOf(run, taskFor(rule, { sex: 2 })!)
  expect(text?.startsWith(shortcoming!)).toBe(shortcoming && true)
})

test('a rule without limits lets every run count', () => {
  expect(shortcomingOf({ miles: 0.1, time: 9 }, { rule: {} } as SchoolTask)).toBeUndefined()
})
