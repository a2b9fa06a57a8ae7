// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest'

/** The plugin as the phone has it: one watch, whose positions and refusals come to its callback. */
const phone = vi.hoisted(() => ({
  platform: 'android',
  locates: true,
  tell: undefined as ((position?: object, error?: object) => void) | undefined,
  calls: [] as string[],
}))

vi.mock('@capacitor/core', () => ({
  registerPlugin: () => ({
    async start(_options: object, callback: typeof phone.tell) {
      phone.calls.push('start')
      if (phone.locates) phone.tell = callback
      else callback!(undefined, { code: 'NOT_AUTHORIZED' })
    },
    async stop() {
      phone.calls.push('stop')
      phone.tell = undefined
    },
  }),
}))
vi.mock('@capacitor/geolocation', () => ({ Geolocation: {} }))
vi.mock('../system.ts', () => ({ isPhone: true, platform: phone.platform }))

/** The web view's own positions. */
const usual = new Set<(position: object) => void>()
let lastId = 0
const watches = new Map<number, (position: object) => void>()
Object.defineProperty(navigator, 'geolocation', {
  value: {
    watchPosition(moved: (position: object) => void) {
      usual.add(moved)
      watches.set(++lastId, moved)
      return lastId
    },
    clearWatch: (id: number) => usual.delete(watches.get(id)!),
  },
})
const moveTo = (latitude: number) => {
  for (const moved of usual) moved({ coords: { latitude } })
}

const { positionSource } = await import('./positionSource')
const { locateAsUsual, locateSteadily } = await import('./steadyPositions')

let seen: number[] = []
let stopWatching = () => {}

beforeEach(() => {
  vi.useFakeTimers()
  Object.assign(phone, { locates: true, calls: [] })
  seen = []
  stopWatching = positionSource.watch(
    ({ latitude }) => seen.push(latitude),
    () => {},
  )
  return async () => {
    stopWatching()
    locateAsUsual()
    await vi.advanceTimersByTimeAsync(20_000)
    vi.useRealTimers()
  }
})

test('the usual positions serve until the first steady one comes, and after the last', async () => {
  moveTo(1)
  locateSteadily('跑步')
  await vi.advanceTimersByTimeAsync(0)
  moveTo(2)
  phone.tell!({ latitude: 3 })
  moveTo(4)
  phone.tell!({ latitude: 5 })
  locateAsUsual()
  await vi.advanceTimersByTimeAsync(5000)
  moveTo(6)
  expect(seen).toEqual([1, 2, 3, 5, 6])
  expect(phone.calls).toEqual(['start', 'stop'])
})

test('a refused watch is tried again once the phone locates, also by a wrong clock, and never stopped', async () => {
  phone.locates = false
  locateSteadily('跑步')
  await vi.advanceTimersByTimeAsync(0)
  moveTo(1)
  expect(phone.calls).toEqual(['start'])
  phone.locates = true
  vi.setSystemTime(Date.now() - 3_600_000)
  await vi.advanceTimersByTimeAsync(10_000)
  moveTo(2)
  await vi.advanceTimersByTimeAsync(0)
  phone.tell!({ latitude: 3 })
  expect(seen).toEqual([1, 2, 3])
  expect(phone.calls).toEqual(['start', 'start'])
})
