import { beforeEach, expect, it, vi } from 'vitest'
import { awaitPicture } from './awaitPicture'

const MINUTE = 60_000
let tries: number
let hasPicture: boolean

beforeEach(() => {
  tries = 0
  hasPicture = false
  vi.useFakeTimers()
  vi.stubGlobal(
    'Image',
    class {
      onload!: () => void
      onerror!: () => void
      set src(_address: string) {
        tries++
        queueMicrotask(() => (hasPicture ? this.onload() : this.onerror()))
      }
    },
  )
})

it.each([
  ['a bad line is tried again soon', () => Promise.reject(new Error('lost')), 5],
  ['a server without the picture is left alone', () => Promise.resolve(new Response()), 3],
])('%s, and the picture still comes', async (_name, answer, triesAtFirst) => {
  vi.stubGlobal('fetch', answer)
  const arrived = vi.fn()
  awaitPicture('https://files.example/1.jpg', () => true, arrived)
  await vi.advanceTimersByTimeAsync(10 * MINUTE)
  expect(tries).toBe(triesAtFirst)

  hasPicture = true
  await vi.advanceTimersByTimeAsync(20 * MINUTE)
  expect(arrived).toHaveBeenCalledOnce()
})

it('nobody asks for a picture that is no longer wanted', async () => {
  awaitPicture(
    'https://files.example/1.jpg',
    () => false,
    () => {},
  )
  await vi.advanceTimersByTimeAsync(10 * MINUTE)
  expect(tries).toBe(0)
})
