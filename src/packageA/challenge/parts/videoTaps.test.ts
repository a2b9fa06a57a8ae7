import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { videoTaps } from './videoTaps'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

it.each([
  ['one on a playing video', true, [0], ['pause 500']],
  ['two on a playing video', true, [0, 400], ['like 400']],
  ['two slow ones on a playing video', true, [0, 600], ['pause 500', 'play 600']],
  ['one on a paused video', false, [0], ['play 0']],
  ['two on a paused video', false, [0, 300], ['play 0', 'like 300']],
])('%s', (_case, playing, taps, done) => {
  const begin = Date.now()
  const log: string[] = []
  const note = (what: string) => void log.push(`${what} ${Date.now() - begin}`)
  const video = {
    playing,
    start() {
      this.playing = true
      note('play')
    },
    pause() {
      this.playing = false
      note('pause')
    },
    praise: () => note('like'),
  }
  const { tap } = videoTaps()
  for (const time of taps) setTimeout(() => tap(video), time)
  vi.runAllTimers()
  expect(log).toEqual(done)
})
