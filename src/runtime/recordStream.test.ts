// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest'
import { recordFile } from './recordStream'

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

test('a recording ends in time, also when the phone tells late that it has begun', async () => {
  vi.useFakeTimers()
  let length = 0
  class BusyRecorder {
    static isTypeSupported = () => true
    mimeType = 'video/mp4'
    state = 'inactive'
    onstart = () => {}
    onstop = () => {}
    start() {
      this.state = 'recording'
      length = -performance.now()
      setTimeout(() => this.onstart(), 1800)
    }
    stop() {
      this.state = 'inactive'
      length += performance.now()
      this.onstop()
    }
  }
  vi.stubGlobal('MediaRecorder', BusyRecorder)
  const recording = recordFile({} as MediaStream, 'film', { formats: ['video/mp4'], longest: 5000 })
  await vi.advanceTimersByTimeAsync(10_000)
  expect([length, (await (await recording).ended).duration]).toEqual([5000, 5])
})
