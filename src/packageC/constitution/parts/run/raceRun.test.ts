// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { RunKind } from '@/domains/runs/runKinds'
import { showToast } from '@/runtime/prompts'
import { storage } from '@/runtime/storage'
import { lastPurpose, rememberPurpose } from './activities'
import { activityChoice } from './activityChoice'
import { raceRun } from './raceRun'
import { newSession, noPurpose } from './recorder'

const asked = vi.hoisted(() => vi.fn())
vi.mock('../askRuns', () => ({ askRuns: asked }))
vi.mock('@/runtime/prompts', () => ({ showToast: vi.fn() }))

const race = { marathon_id: 3, marathon_name: '', marathon_thumbnail: '' }

test.each([
  ['names a race', () => Promise.resolve([race])],
  ['names none', () => Promise.resolve([])],
  ['is lost', () => Promise.reject(new Error('lost'))],
])('a page that was closed does nothing when its answer %s', async (_case, answer) => {
  vi.useFakeTimers()
  storage.set('user_info', { id: 1 })
  rememberPurpose({ ...noPurpose, activityType: RunKind.marathon })
  const recorder = { session: newSession(), isActive: false }
  const choice = activityChoice({ recorder, draw() {} })
  choice.open({})
  const races = raceRun({ choice, recorder, draw() {} })
  asked.mockReset().mockImplementation(answer)
  races.load()
  races.clear()
  rememberPurpose(noPurpose)
  await vi.advanceTimersByTimeAsync(60_000)
  expect(asked).toHaveBeenCalledOnce()
  expect(lastPurpose().activityType).toBe(RunKind.free)
  expect(showToast).not.toHaveBeenCalled()
})
