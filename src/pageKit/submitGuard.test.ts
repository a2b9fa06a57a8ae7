// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { holdsEntries, noteEntry } from '@/runtime/unsent'
import { type OpenPage, stack } from '@/runtime/pages'
import { submitGuard } from './submitGuard'

test('a submission runs once, however often it is asked for', async () => {
  const guard = submitGuard({ once: true })
  const submit = vi.fn(async () => {})
  // `busy` is set before `run` returns, so the second call gets the first one's promise. With
  // `once` it stays set after the success, and the third call sends nothing either.
  await Promise.all([guard.run(submit), guard.run(submit)])
  await guard.run(submit)
  expect(submit).toHaveBeenCalledTimes(1)
  guard.free()
  await guard.run(submit)
  expect(submit).toHaveBeenCalledTimes(2)
})

test('a second tap does not free what the first one still submits', async () => {
  const guard = submitGuard()
  let answer = () => {}
  // Stays open until the test calls `answer`.
  const submit = vi.fn(() => new Promise<void>((resolve) => (answer = resolve)))
  const tap = () => guard.run(submit)
  const taps = [tap(), tap()]
  // Lets all pending promise steps finish, so that a second tap which wrongly cleared `busy` would
  // let the third one submit.
  await new Promise((resolve) => setTimeout(resolve))
  taps.push(tap())
  expect(submit).toHaveBeenCalledTimes(1)
  answer()
  await Promise.all(taps)
  expect(guard.busy).toBe(false)
})

test('a refusal is told, has the page read anew, and allows another try', async () => {
  const guard = submitGuard()
  const [refused, readAnew] = [vi.fn(), vi.fn()]
  await guard.run(async () => {}, refused, readAnew)
  expect(readAnew).not.toHaveBeenCalled()
  // On a refusal `busy` is cleared first, then `refused` is awaited, then `readAnew` runs; the
  // success above reached neither callback.
  await guard.run(() => Promise.reject('已满'), refused, readAnew)
  expect(refused).toHaveBeenCalledWith('已满')
  expect(readAnew).toHaveBeenCalledTimes(1)
  expect(guard.busy).toBe(false)
})

// The last column says whether entries remain. Only a success with `once` marks them as sent, and
// only those noted before the submission began: the later text in the last row is not among them.
test.each([
  ['a refused form', { once: true }, () => Promise.reject('已满'), true],
  ['a like', {}, async () => {}, true],
  ['a form', { once: true }, async () => {}, false],
  ['a form that changes meanwhile', { once: true }, async () => noteEntry('a later text'), true],
])(
  'whether a page still holds what was entered after %s',
  async (_what, options, submit, holds) => {
    const page = {} as OpenPage
    stack.above = [page]
    noteEntry('a text')
    await submitGuard(options).run(submit, () => {})
    expect(holdsEntries(page)).toBe(holds)
  },
)
