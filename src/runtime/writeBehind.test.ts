import { expect, test, vi } from 'vitest'
import { writeBehind } from './writeBehind.ts'

test('what comes during a writing follows at once where somebody waits for it', async () => {
  vi.useFakeTimers()
  let left = 1
  let end = () => {}
  const write = vi.fn(
    () =>
      new Promise<void>((resolve) => {
        left = 0
        end = resolve
      }),
  )
  const writing = writeBehind(() => left > 0, write)
  writing.begin()
  await vi.runAllTimersAsync()
  left = 1
  void writing.finish()
  end()
  for (let step = 0; step < 10; step++) await Promise.resolve()
  expect(write).toHaveBeenCalledTimes(2)
})
