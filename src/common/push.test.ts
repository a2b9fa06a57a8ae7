// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { waitToInterrupt } from '@/runtime/interruption'
import { openPage } from '@/runtime/pages'
import { simulation } from '@/runtime/simulation'
import { storage } from '@/runtime/storage'
import { push } from './push'

vi.mock('@/runtime/interruption', () => ({ waitToInterrupt: vi.fn() }))
vi.mock('@/runtime/pages', () => ({ currentPage: vi.fn(), openPage: vi.fn(async () => {}) }))

// Runs once for the whole file: the listeners, and the message that push.ts holds as the latest,
// outlive each test.
push.init()

let leaveCamera = () => {}

beforeEach(() => {
  vi.mocked(openPage).mockClear()
  storage.set('user_info', { id: 1 })
  // A received message stays waiting on this promise until the test calls leaveCamera.
  const filming = new Promise<void>((resolve) => (leaveCamera = resolve))
  vi.mocked(waitToInterrupt).mockReturnValue(filming)
})

const notice = (event: 'click' | 'receive', url: string) =>
  simulation.notice(event, { pathType: 2, url })

/** What opens once the member has left the camera. */
async function opened(): Promise<string[]> {
  leaveCamera()
  // The timer lets the waiting listener run on to its dynamic import, which the next line then
  // waits for.
  await new Promise((resolve) => setTimeout(resolve))
  await vi.dynamicImportSettled()
  return vi.mocked(openPage).mock.calls.map(([address]) => address)
}

it('opens the last of the messages that had to wait', async () => {
  notice('receive', '/packageE/help/help')
  notice('receive', '/packageE/setting/setting')
  expect(openPage).not.toHaveBeenCalled()
  expect(await opened()).toEqual(['/packageE/setting/setting'])
})

it('opens a tapped notice at once, and none that came before it', async () => {
  notice('receive', '/packageE/help/help')
  // The tap becomes the latest message, so the earlier one no longer matches when its wait ends.
  notice('click', '/packageE/setting/setting')
  await vi.dynamicImportSettled()
  expect(openPage).toHaveBeenCalledOnce()
  expect(await opened()).toEqual(['/packageE/setting/setting'])
})

it('opens no message that came to another member', async () => {
  notice('receive', '/packageE/help/help')
  // The member was remembered on receipt, so changing the id before the wait ends makes the check
  // fail.
  storage.set('user_info', { id: 2 })
  expect(await opened()).toEqual([])
})
