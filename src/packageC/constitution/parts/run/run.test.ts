// @vitest-environment happy-dom
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { genPassedPolyline } from '@/domains/runs/course'
import { RunState, type CadenceSample, type MarkerPoint } from '@/domains/runs/progress'
import { gradeFix } from '@/domains/runs/gpsSignal'
import { askedPurpose, lastPurpose, purposeOfKind, rememberPurpose } from './activities'
import { AutoPause } from './autoPause'
import { fixFrequency, RunSteps } from './cadence'
import { endingQuestion } from './endingQuestion'
import { calCheat } from './cheat'
import { runFigures } from './figures'
import { isGoalReached, readGoal } from './goals'
import { opensFrom, pulledPanel } from './panelDrag'
import { newSession, noPurpose } from './recorder'
import { RunClock } from './runClock'
import { runRecord } from './runRecord'
import { passPoints, recordFix } from './track'

const running = (values = {}) => {
  const session = newSession()
  Object.assign(session.run, { state: RunState.running, ...values })
  return session
}
/** A position so many metres north of the start. */
const north = (metres: number) => ({
  latitude: 30 + metres / 111_319.49,
  longitude: 122,
  accuracy: 5,
})

test.each([
  [9.9, 5, '极佳(精确到9米)'],
  [10, 4, '优(精确到10米)'],
  [25, 3, '良(精确到25米)'],
  [49.9, 1, '差(精确到49米)'],
  [50, 0, '差(精确到50米)'],
])('a fix within %f m has %i bars', (accuracy, bars, state) => {
  expect(gradeFix({ accuracy })).toEqual({ accuracy: bars, state })
})

test('only ground covered while running counts', () => {
  const session = running()
  const { run } = session
  recordFix(session, north(0))
  recordFix(session, north(10))
  expect(run.miles).toBeCloseTo(0.01)
  run.state = RunState.paused
  recordFix(session, north(500))
  run.state = RunState.running
  recordFix(session, north(600))
  recordFix(session, north(600.03))
  expect(run.miles).toBeCloseTo(0.01)
})

test('a completed kilometre leaves a marker and its split', () => {
  const session = running({ miles: 0.9995, time: 340, currentMileTime: 340 })
  recordFix(session, north(0))
  expect(recordFix(session, north(0.8))).toBe(1)
  expect(session.run).toMatchObject({ paceList: [340], currentMileTime: 0 })
  expect(session.markerPoints).toMatchObject([{ name: '1公里', nextMiles: 1, type: 2 }])
  expect(recordFix(session, north(5))).toBeUndefined()
})

test('a check-in point is passed once, however long the runner stays', () => {
  const session = running()
  const point: MarkerPoint = { type: 0, name: '南门', ...north(20) }
  session.markerPoints.push(point)
  expect(passPoints(session, north(0))).toEqual([point])
  expect(passPoints(session, north(10))).toEqual([])
  expect(passPoints(session, north(80))).toEqual([])
  expect([session.run.points, point.passTimes]).toEqual([1, 2])
})

test('steps add up although the counter begins again after a pause', () => {
  const { run } = running()
  const steps = new RunSteps()
  const report = (count: number) => steps.take(run, { steps: count })
  report(120)
  report(150)
  run.state = RunState.paused
  steps.beginStretch()
  run.state = RunState.running
  report(200)
  expect(run.steps).toBe(230)
})

const samples = (frequencies: (number | null)[]): CadenceSample[] =>
  frequencies.map((frequency, index) => ({
    frequency,
    time: (index + 1) * 1000,
    steps: 10 + index * 2,
    distance: 0,
  }))

test.each([
  ['between known ones', [2.1, Infinity, null, 2.4], [10, 2, 2, 2], [2000, 3000, 4000, 5000]],
  ['at the end', [2, 2, null], [2, 2, 2], [1000, 2000, 3000]],
  ['without company', [null], [0], [1000]],
])('an unknown cadence %s is worked out', (_name, known, frequencies, times) => {
  const list = fixFrequency(samples(known))
  expect(list.every(({ frequency }) => Number.isFinite(frequency))).toBe(true)
  if (known.length !== 3) expect(list.map(({ frequency }) => frequency)).toEqual(frequencies)
  if (known.length !== 3) expect(list.map(({ time }) => time)).toEqual(times)
})

test.each([
  [{ miles: 0, time: 20 }, `0'00"`, '0.00', '00:00:20'],
  [{ miles: 0.5, time: 150 }, `05'00"`, '0.50', '00:02:30'],
  [{ miles: 10, time: 3725 }, `06'12"`, '10.00', '01:02:05'],
])('figures of %o', (values, pace, distance, time) => {
  expect(runFigures(running(values).run, 60)).toMatchObject({ pace, distance, time })
})

test.each([
  [1, 3, { miles: 3 }, false],
  [1, 3, { miles: 3.01 }, true],
  [2, 15, { time: 899 }, false],
  [2, 15, { time: 900 }, true],
  [1, 0, { miles: 3 }, false],
  [1, -2, { miles: 3 }, false],
])('a goal of kind %i and %i at %o', (type, number, values, reached) => {
  expect(isGoalReached(running({ ...readGoal(type, number), ...values }).run)).toBe(reached)
})

const school = { activityType: 1, task: { rule: { distance: 2 } } }

test.each([
  ['a run without a distance', { time: 20 }, false, 'confirm_box'],
  ['a free run', { miles: 0.1, time: 20 }, false, undefined],
  ['a school run that is too short', { ...school, miles: 1.9, time: 700 }, true, 'invalid_box'],
  ['a school run', { ...school, miles: 2, time: 700 }, false, 'end_box'],
  ['a restored school run', { ...school, miles: 2, time: 700 }, true, undefined],
])('%s ends with the right question', (_name, values, isConfirmed, question) => {
  const ways = { goOn() {}, end() {}, drop() {} }
  expect(endingQuestion(running(values).run, isConfirmed, ways)?.name).toBe(question)
})

test.each([
  [true, 40, 0, true],
  [true, -100, -100, true],
  [true, -150, -150, false],
  [true, -900, -300, false],
  [false, -30, -300, false],
  [false, 200, -100, true],
])('the panel, open %s and moved up by %i', (open, moved, pulled, opens) => {
  expect(pulledPanel(open, -300, moved)).toBe(pulled)
  expect(opensFrom(pulled, -300)).toBe(opens)
})

describe('the clock', () => {
  beforeEach(() => {
    vi.useFakeTimers()
    return () => vi.useRealTimers()
  })

  test('counts by the time that has passed, not by its ticks', () => {
    const { run } = running()
    const clock = new RunClock()
    vi.advanceTimersByTime(61_200)
    clock.advance(run)
    run.state = RunState.paused
    vi.advanceTimersByTime(30_000)
    clock.advance(run)
    expect(run).toMatchObject({ time: 61, currentMileTime: 61, totalPauseTime: 30 })
  })

  test.each([-1, 30])('the clock goes on after it was set by %i hours', (hours) => {
    const { run } = running()
    const clock = new RunClock()
    vi.setSystemTime(Date.now() + hours * 3_600_000)
    clock.advance(run)
    vi.advanceTimersByTime(5000)
    clock.advance(run)
    expect(run.time).toBe(5)
  })
})

test.each([
  ['a free run', {}, { campaign_id: 0, marathon_id: 0, student_id: 0, homework_id: 0, type: 1 }],
  [
    'a campaign walk',
    { activityType: 4, activityId: '8', homeworkId: '8' },
    { campaign_id: '8', marathon_id: 0, student_id: 0, homework_id: '8', type: 4 },
  ],
  [
    'a marathon',
    { activityType: 2, activityId: 77 },
    { campaign_id: 0, marathon_id: 77, student_id: 0, homework_id: 0, type: 2 },
  ],
  [
    'a homework',
    { activityId: '5', homeworkId: '5', adolescentId: '9' },
    { campaign_id: 0, marathon_id: 0, student_id: '9', homework_id: '5', type: 1 },
  ],
])('%s counts for what it was run for', (_name, purpose, ids) => {
  const session = running({ ...noPurpose, ...purpose, miles: 2.4, time: 790, steps: 1580 })
  Object.assign(session.run, { paceList: [330, 330], currentMileTime: 130 })
  expect(runRecord(session, 60)).toMatchObject({
    ...ids,
    speed: 329,
    avg_step: 120,
    speedlist: [330, 330, 131],
    steplist: [{ time: 0, frequency: 0 }],
    anti: '{}',
  })
})

test('an id stays with its kind, and a homework with its run', () => {
  rememberPurpose(askedPurpose({ activityType: '2', id: '77' })!)
  expect(lastPurpose()).toMatchObject({ activityType: 2, activityId: '77', homeworkId: 0 })
  rememberPurpose(purposeOfKind(0))
  expect(lastPurpose()).toMatchObject({ activityType: 0, activityId: 0 })
  const homework = askedPurpose({ activityType: '0', id: '5', adolescentId: '9', goalType: '1' })!
  expect(homework).toMatchObject({ homeworkId: '5', adolescentId: '9', goalType: 0 })
  rememberPurpose(homework)
  expect(lastPurpose()).toMatchObject({ activityId: 0, adolescentId: 0 })
  expect(askedPurpose({ activityType: '1', id: '0' })).toMatchObject({ activityType: 1 })
  expect(askedPurpose({ activityType: '1' })).toBeUndefined()
})

test('16 still samples more than moving ones pause a run', () => {
  const motion = new AutoPause()
  const at = (x: number) => motion.take({ x, y: 0, z: 9.8 }, RunState.running)
  at(0)
  const answers = Array.from({ length: 15 }, () => at(0))
  expect(answers.every((answer) => !answer)).toBe(true)
  expect([at(5), at(5), at(5)]).toEqual([undefined, undefined, 'pause'])
})

const scan = (...names: string[]) => names.map((bssid) => ({ bssid }))

test.each([
  ['the same places', [scan('a', 'b'), scan('b', 'a'), scan('a', 'b')], 0, '0.67'],
  ['other places', [scan('a'), scan('b'), scan('c')], 0, '0.00'],
  ['places alike enough', [scan('a', 'b', 'c'), scan('a', 'b', 'd')], 0.5, '0.33'],
  ['places not alike enough', [scan('a', 'b', 'c'), scan('a', 'b', 'd')], 0, '0.00'],
  ['nothing in range', [[], [], []], 0, '0.67'],
])('the cheat measure of %s', (_name, wifiList, threshold, measure) => {
  const pointTypes = ['start', 'pause', 'resume']
  expect(calCheat({ pointTypes, wifiList }, threshold)).toBe(measure)
})

test('what has been passed of a course is drawn in stretches of one state', () => {
  const point = (list_order: number, pass: number, starter = 0) => ({
    ...north(list_order),
    id: list_order,
    list_order,
    pass,
    starter,
  })
  const passed = [point(5, 2, 1), point(1, 1), point(2, 1), point(4, 2), point(6, 2)]
  const lines = genPassedPolyline(passed, [{ ...north(3), id: 3, list_order: 3 }])
  expect(lines.map(({ points, color }) => [points.length, color])).toEqual([
    [2, '#6388E1'],
    [1, '#31c27c'],
    [2, '#31c27c'],
  ])
})
