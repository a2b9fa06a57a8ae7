import { nextTick } from 'vue'
import { expect, test, vi } from 'vitest'
import { stack, type OpenPage } from '@/runtime/pages'
import { submitGuard } from './submitGuard'

const openOnTop = (path: string) => {
  stack.above = [...stack.above, { path } as OpenPage]
}

test('a submission runs once until the page is left', async () => {
  openOnTop('form')
  const guard = submitGuard()
  const submit = vi.fn(async () => {})
  await Promise.all([guard.run(submit), guard.run(submit)])
  await guard.run(submit)
  expect(submit).toHaveBeenCalledTimes(1)

  openOnTop('payment')
  await nextTick()
  stack.above = stack.above.slice(0, -1)
  expect(guard.busy).toBe(false)
})

test('a refusal allows another try', async () => {
  const guard = submitGuard()
  const refused = vi.fn()
  await guard.run(() => Promise.reject('已满'), refused)
  expect(refused).toHaveBeenCalledWith('已满')
  expect(guard.busy).toBe(false)
})
