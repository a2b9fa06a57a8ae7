/*
 * Drives the light with fake timers through a whole run and through runs sent to places that the
 * ring lacks, so each pace can be checked to the millisecond.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { RingLight } from './ringLight'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

it('runs on from where it is, slows down and rests on the cell that was won', () => {
  const settled = vi.fn()
  const light = new RingLight(settled)
  light.start()
  vi.advanceTimersByTime(5 * 125)
  expect(light.currentOn).toBe(8)
  // The total becomes 4 * 8 + 0 + 1 = 33 while the step stays at 5, so the light goes on without a
  // jump.
  light.setResult(0)
  // Ticks 5 to 30 come at the old pace; the last three intervals are 375, 625 and 875 ms.
  vi.advanceTimersByTime(26 * 125 + 375 + 625 - 1)
  expect(light.currentOn).toBe(3)
  vi.advanceTimersByTime(1)
  expect(light.currentOn).toBe(0)
  vi.advanceTimersByTime(874)
  expect(settled).not.toHaveBeenCalled()
  vi.advanceTimersByTime(1)
  expect(settled).toHaveBeenCalledOnce()
  expect([light.currentOn, light.running]).toEqual([0, true])
  vi.advanceTimersByTime(1000)
  expect(light.running).toBe(false)
})

// The ring's places are 0 to 7; for these `RING[place]` is undefined, so the pending timer is
// cleared.
it.each([8, -1, NaN])('does not run for ever when it is sent to %d', (place) => {
  const light = new RingLight(() => {})
  light.start()
  light.setResult(place)
  expect(vi.getTimerCount()).toBe(0)
  expect(light.running).toBe(false)
})
