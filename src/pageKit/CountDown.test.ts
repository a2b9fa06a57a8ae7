// @vitest-environment happy-dom
import { createApp, h, nextTick, reactive } from 'vue'
import { afterEach, expect, test, vi } from 'vitest'
import { HOUR, MINUTE, SECOND } from '@/values/elapsed'
import CountDown from './CountDown.vue'

// Puts the real clock back even when a test has failed halfway.
afterEach(() => void vi.useRealTimers())

test('counts by the clock, ends once, and starts again for another moment', async () => {
  vi.useFakeTimers()
  const ended = vi.fn()
  const props = reactive({ until: Date.now() + 26 * HOUR, onEnd: ended })
  const element = document.createElement('div')
  const app = createApp({
    // Spreading `props` inside `render` reads them there, so a later change of `until` draws the
    // component again.
    render: () => h(CountDown, { ...props }, { default: ({ text }: { text: string }) => text }),
  })
  app.mount(element)
  expect(element.textContent).toBe('1天 02:00:00')

  // The phone sleeps: its timers stand still while the time goes on.
  vi.setSystemTime(Date.now() + 26 * HOUR - MINUTE)
  // Setting the clock fires no timers. A minute was left, and this one tick must find 59 seconds,
  // not one less than was shown before.
  await vi.advanceTimersByTimeAsync(SECOND)
  expect(element.textContent).toBe('00:00:59')
  // Runs well past the end, so that a second call of `onEnd` would show.
  await vi.advanceTimersByTimeAsync(2 * MINUTE)
  expect(element.textContent).toBe('00:00:00')
  expect(ended).toHaveBeenCalledTimes(1)

  props.until = Date.now() + 5 * SECOND
  await nextTick()
  expect(element.textContent).toBe('00:00:05')
  await vi.advanceTimersByTimeAsync(6 * SECOND)
  expect(ended).toHaveBeenCalledTimes(2)
  app.unmount()
  // A timer that outlived the component would still be counted here.
  expect(vi.getTimerCount()).toBe(0)
})
