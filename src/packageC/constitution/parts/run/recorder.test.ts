// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest'
import { restoreRun } from '@/domains/runs/savingRun'
import { bus } from '@/runtime/bus'
import { storage } from '@/runtime/storage'
import { noPurpose, Recorder, type RunEvents } from './recorder'
import { runRecord } from './runRecord'

const events = {
  say: vi.fn<RunEvents['say']>(),
  ticked() {},
  completed() {},
  arrived() {},
  moved() {},
  weakSignal: vi.fn<RunEvents['weakSignal']>(),
}

/** A position so many metres north of the start. */
const north = (metres: number, accuracy = 5) => ({
  latitude: 30 + metres / 111_319.49,
  longitude: 122,
  accuracy,
})

beforeEach(() => {
  vi.useFakeTimers()
  return () => vi.useRealTimers()
})

test('a position worse than 50 m is told and not counted', () => {
  const recorder = new Recorder(events)
  recorder.dispatchLocation(north(0, 80))
  expect(recorder.currentAddress).toMatchObject({ accuracy: 80 })
  recorder.begin(noPurpose)
  recorder.dispatchLocation(north(0))
  recorder.dispatchLocation(north(400, 51))
  expect(events.weakSignal).toHaveBeenCalledOnce()
  recorder.dispatchLocation(north(10, 50))
  expect(recorder.run.miles).toBeCloseTo(0.01)
  expect(recorder.session.polylinePoints).toHaveLength(2)
})

test('a cadence that is worked out later is saved, too', () => {
  storage.set('user_info', { id: 1 })
  vi.stubGlobal('navigator', { geolocation: { watchPosition() {}, clearWatch() {} } })
  const recorder = new Recorder(events)
  recorder.open()
  recorder.begin(noPurpose)
  const cadences = () => restoreRun()!.run.stepFrequencies.map(({ frequency }) => frequency)
  for (const [steps, currentCadence] of [
    [0, 2],
    [2, 2],
    [4, Infinity],
    [6, 2],
  ]) {
    bus.emit('pedometer_steps', { steps, currentCadence })
    vi.advanceTimersByTime(1000)
  }
  expect(cadences()).toEqual([2, 2, null, 2])
  vi.advanceTimersByTime(3000)
  expect(cadences()).not.toContain(null)
  recorder.close()
})

const times = (recorder: Recorder) => {
  const { begin_time, end_time, duration } = runRecord(recorder.session, 60)
  return { begin_time, duration, lasted: end_time - begin_time }
}

test('a record begins when its run began, and ends after all its pauses', () => {
  vi.setSystemTime(1_790_000_000_000)
  const recorder = new Recorder(events)
  recorder.begin(noPurpose)
  for (let round = 0; round < 7; round++) {
    vi.advanceTimersByTime(10_600)
    recorder.pause()
    vi.advanceTimersByTime(5600)
    recorder.resume()
  }
  recorder.stop()
  expect(times(recorder)).toMatchObject({ begin_time: 1_790_000_000, lasted: 113 })
})

test('a run keeps its length although the clock is set back', () => {
  vi.setSystemTime(1_790_000_000_000)
  const recorder = new Recorder(events)
  recorder.begin(noPurpose)
  vi.advanceTimersByTime(60_000)
  vi.setSystemTime(1_790_000_000_000 - 3_600_000)
  vi.advanceTimersByTime(60_000)
  recorder.stop()
  expect(times(recorder)).toMatchObject({ duration: 120, lasted: 120 })
})
