import { expect, test, vi } from 'vitest'
import { submitGuard } from './submitGuard'

test('a submission runs once, however often it is asked for', async () => {
  const guard = submitGuard()
  const submit = vi.fn(async () => {})
  await Promise.all([guard.run(submit), guard.run(submit)])
  await guard.run(submit)
  expect(submit).toHaveBeenCalledTimes(1)
  guard.free()
  await guard.run(submit)
  expect(submit).toHaveBeenCalledTimes(2)
})

test('a refusal allows another try', async () => {
  const guard = submitGuard()
  const refused = vi.fn()
  await guard.run(() => Promise.reject('已满'), refused)
  expect(refused).toHaveBeenCalledWith('已满')
  expect(guard.busy).toBe(false)
})
