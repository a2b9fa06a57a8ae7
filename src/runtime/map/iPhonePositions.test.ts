// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest'

type Hear = (position: object | null, error?: object) => void

/** The plugin as it is: after a failure it tells nothing more until it has no watch left. */
const plugin = vi.hoisted(() => ({
  watches: new Map<string, Hear>(),
  isSilent: false,
  answer: 'granted',
  last: 0,
}))

vi.mock('@capacitor/geolocation', () => ({
  Geolocation: {
    requestPermissions: async () => ({ location: plugin.answer }),
    async watchPosition(_options: object, hear: Hear) {
      plugin.watches.set(String(++plugin.last), hear)
      return String(plugin.last)
    },
    async clearWatch({ id }: { id: string }) {
      plugin.watches.delete(id)
      if (!plugin.watches.size) plugin.isSilent = false
    },
  },
}))

// A watch that is left from before the phone loaded the web view anew.
plugin.watches.set('left', () => {})
sessionStorage.setItem('position-watch', 'left')
const { iPhonePositions } = await import('./iPhonePositions')

const tell = (position: object | null, error?: object) => {
  if (!plugin.isSilent) for (const hear of plugin.watches.values()) hear(position, error)
  if (error) plugin.isSilent = true
}
const moveTo = (latitude: number, timestamp = Date.now()) =>
  tell({ timestamp, coords: { latitude } })
const settled = () => vi.advanceTimersByTimeAsync(0)

const FRESH = 10_000
/** Between a failure and the next try. */
const REST = 1000

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('after a failure positions go on for all who listen, by one watch', async () => {
  const seen: number[] = []
  const failed = vi.fn()
  const stops = [1, 2].map(() =>
    iPhonePositions.watch(({ latitude }) => seen.push(latitude), failed),
  )
  await settled()
  moveTo(1)
  tell(null, { code: 'OS-PLUG-GLOC-0002' })
  await vi.advanceTimersByTimeAsync(REST)
  moveTo(2)
  expect(seen).toEqual([1, 1, 2, 2])
  expect(failed).toHaveBeenCalledTimes(2)
  expect(plugin.watches.size).toBe(1)
  for (const stop of stops) stop()
  await settled()
  expect(plugin.watches.size).toBe(0)
})

test('who stops while the watch is started again leaves it to the others', async () => {
  const seen: number[] = []
  const stops = [1, 2].map(() =>
    iPhonePositions.watch(({ latitude }) => seen.push(latitude), vi.fn()),
  )
  await settled()
  tell(null, { code: 'OS-PLUG-GLOC-0002' })
  stops[0]!()
  await vi.advanceTimersByTimeAsync(REST)
  moveTo(1)
  tell(null, { code: 'OS-PLUG-GLOC-0002' })
  stops[1]!()
  await vi.advanceTimersByTimeAsync(REST)
  expect(seen).toEqual([1])
  expect(plugin.watches.size).toBe(0)
})

test('the current position is one of the last seconds, or the next that is measured, or none', async () => {
  await vi.advanceTimersByTimeAsync(2 * FRESH)
  const first = iPhonePositions.current()
  await settled()
  // Where the phone was when it last looked.
  moveTo(2, Date.now() - 60_000)
  moveTo(3)
  expect(await first).toEqual({ latitude: 3 })
  moveTo(4)
  expect(await iPhonePositions.current()).toEqual({ latitude: 4 })

  await vi.advanceTimersByTimeAsync(FRESH + 1)
  const late = iPhonePositions.current().catch((error: Error) => error.message)
  await vi.advanceTimersByTimeAsync(FRESH)
  expect(await late).toBe('定位超时')
  expect(plugin.watches.size).toBe(0)

  plugin.answer = 'denied'
  await expect(iPhonePositions.current()).rejects.toThrow('没有定位权限')
})

test('a phone whose clock is wrong has positions, too', async () => {
  const seen: number[] = []
  const stop = iPhonePositions.watch(({ latitude }) => seen.push(latitude), vi.fn())
  await settled()
  for (let step = 1; step <= 4; step++) moveTo(step, Date.now() - 60_000)
  expect(seen).toEqual([2, 4])
  stop()
  await settled()
})
