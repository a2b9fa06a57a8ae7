import { beforeEach, expect, test, vi } from 'vitest'
import { storage } from '@/runtime/storage'
import { freshRun, type RunPurpose, type RunSession } from './progress'
import { runPage } from './runPage'
import { RUN_KEYS, savedRun } from './savedRun'
import { clearSavedRun, restoreRun, saveRun } from './savingRun'

const logIn = (id?: number) => (id ? storage.set('user_info', { id }) : storage.remove('user_info'))

const runOf = (member: number, miles: number): RunSession => ({
  run: { ...freshRun({} as RunPurpose, member), startTime: 1, miles },
  polylinePoints: [],
  routerlinePoints: [],
  markerPoints: [],
  antiSpamInfo: {},
})

beforeEach(() => storage.clear())

test('members who share a phone keep their own runs, also while one still records', () => {
  logIn(2)
  saveRun(runOf(2, 5))
  logIn(1)
  saveRun(runOf(1, 3))
  logIn(2)
  saveRun(runOf(1, 4))
  saveRun(runOf(1, 4))
  expect(restoreRun()?.run.miles).toBe(5)
  logIn(1)
  expect(savedRun()?.miles).toBe(3)
})

test('a pending run comes before what the run page is opened for, also before the login', () => {
  const marathon = { activityType: 2, id: 7 }
  expect(runPage(marathon)).toContain('id=7')
  logIn(1)
  saveRun(runOf(1, 3))
  expect(runPage(marathon)).not.toContain('id=7')
  logIn()
  expect(runPage(marathon)).not.toContain('id=7')
})

test('a run that begins takes the place of no other one, and leaves none behind', () => {
  logIn(1)
  saveRun(runOf(1, 5))
  const next = runOf(1, 3)
  next.run.startTime = 3
  saveRun(next)
  saveRun(next, false)
  // The phone's clock was set back meanwhile.
  Object.assign(next.run, { startTime: 2, endTime: 4 })
  saveRun(next)
  expect(savedRun()?.miles).toBe(3)
  clearSavedRun({ startTime: 2 })
  expect(savedRun()?.miles).toBe(5)
  clearSavedRun({ startTime: 1 })
  expect(savedRun()).toBeUndefined()
})

test('a run that begins leaves the earlier one alone although its login has ended', () => {
  logIn(1)
  saveRun(runOf(1, 5))
  logIn()
  const next = runOf(1, 3)
  next.run.startTime = 3
  saveRun(next)
  logIn(1)
  expect(savedRun()?.miles).toBe(3)
  clearSavedRun({ startTime: 3 })
  expect(savedRun()?.miles).toBe(5)
})

test('a run that an older version saved keeps its cadence', () => {
  logIn(1)
  const sample = { time: 5, frequency: 2.5, steps: 10, distance: 0.01 }
  storage.set('run_base', { ...runOf(1, 3).run, stepFrequencies: [sample] })
  for (let opening = 0; opening < 2; opening++) {
    const session = restoreRun()!
    expect(session.run.stepFrequencies).toEqual([sample])
    saveRun(session, false)
  }
  expect(storage.get('run_base')).not.toHaveProperty('stepFrequencies')
})

test('the late answer to a former upload leaves the next run alone', () => {
  logIn(1)
  saveRun(runOf(1, 3))
  clearSavedRun({ startTime: 0.5 })
  expect(savedRun()?.miles).toBe(3)
  clearSavedRun({ startTime: 1 })
  expect(savedRun()).toBeUndefined()
})

test.each([
  ['the same member', 2],
  ['somebody else', 1],
])(
  'runs that the phone could not read wait while a new one is under way: that of %s',
  async (_case, runner) => {
    const stored = {
      user_info: { id: 2 },
      run_base: runOf(2, 5).run,
      run_polyline: [{ at: 1 }],
      runs_of_others: { 3: { run_base: runOf(3, 7).run } },
    }
    let answers = false
    const entries = async () => {
      if (!answers) throw new Error('no answer')
      return Object.entries(stored).map(([key, value]) => [key, JSON.stringify(value)])
    }
    vi.resetModules()
    vi.doMock('@/runtime/database', () => ({
      openDatabase: () => ({ entries, write: async () => true }),
    }))
    const { storage, storageRead } = await import('@/runtime/storage')
    const runs = await import('./savingRun')
    await storageRead
    storage.openToAll(RUN_KEYS)
    storage.set('user_info', { id: runner })
    storage.takeOver()
    const begun = runOf(runner, 3)
    runs.saveRun({ ...begun, run: { ...begun.run, startTime: 2 } })
    answers = true
    await storage.written()

    storage.set('user_info', { id: 3 })
    expect(runs.restoreRun()?.run.miles).toBe(7)
    storage.set('user_info', { id: runner })
    expect(runs.restoreRun()?.run.miles).toBe(3)
    runs.clearSavedRun({ startTime: 2 })
    storage.set('user_info', { id: 2 })
    expect(runs.restoreRun()).toMatchObject({ run: { miles: 5 }, polylinePoints: [{ at: 1 }] })
  },
)
