// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest'
import { savedRun } from '@/domains/runs/savedRun'
import { clearSavedRun } from '@/domains/runs/savingRun'
import { storage } from '@/runtime/storage'
import type { Question } from './questions'
import { newSession, noPurpose, Recorder } from './recorder'
import { runEnding } from './runEnding'
import { sendRun } from './upload'

// Replaces the upload for the whole module, so each test decides with its own mock what the back
// end made of the run.
vi.mock('./upload', () => ({ sendRun: vi.fn<typeof sendRun>() }))

const nothing = () => {}
const events = {
  say: nothing,
  ticked: nothing,
  completed: nothing,
  arrived: nothing,
  moved: nothing,
  weakSignal: nothing,
}

/**
 * Begins a run, gives it 2 kilometres in 700 seconds and finishes it. With these figures no
 * question comes before the upload, so the first one collected is the offer to try again.
 */
function endedRun() {
  const recorder = new Recorder(events)
  recorder.begin(noPurpose)
  Object.assign(recorder.run, { miles: 2, time: 700 })
  const questions: Question[] = []
  const page = {
    recorder,
    // Questions are only collected; a test plays the runner by calling their `cancel` or
    // `confirm`.
    ask: (question: Question) => void questions.push(question),
    weight: () => 60,
    askForLogin: vi.fn<() => void>(),
    leave: vi.fn<() => void>(),
    open: vi.fn<(address: string) => void>(),
  }
  runEnding(page).finish()
  return { page, questions }
}

beforeEach(() => {
  storage.clear()
  storage.set('user_info', { id: 1 })
})

test.each([
  ['stays when its runner waits for a better network', 'cancel', true],
  ['goes when its runner gives it up', 'confirm', false],
] as const)('a run that cannot be uploaded %s', async (_name, answer, stays) => {
  vi.mocked(sendRun).mockResolvedValue({ reason: '网络异常' })
  const { page, questions } = endedRun()
  // `finish` starts the upload without waiting for it, so the question turns up some time later.
  await vi.waitFor(() => expect(questions).toHaveLength(1))
  // Cancelling the retry only leads to a second question, and until that is answered the run must
  // still be stored.
  questions[0]!.cancel!()
  expect(savedRun()).toBeDefined()
  questions[1]![answer]!()
  expect(page.leave).toHaveBeenCalledOnce()
  // Both answers leave the page, so only the stored run tells waiting from giving up.
  expect(Boolean(savedRun())).toBe(stays)
})

test('a stored run opens its record and leaves a run alone that has begun meanwhile', async () => {
  vi.mocked(sendRun).mockImplementation(async ({ run }) => {
    clearSavedRun(run)
    // Puts another run, started one millisecond later, in the place of the sent one while the
    // upload is still under way. Discarding the sent run afterwards must not take this one with
    // it.
    storage.set('run_base', { ...newSession().run, startTime: run.startTime + 1 })
    return { page: '/record?id=7' }
  })
  const { page } = endedRun()
  await vi.waitFor(() => expect(page.open).toHaveBeenCalledOnce())
  expect(page.open).toHaveBeenCalledWith('/record?id=7')
  expect(savedRun()).toBeDefined()
})
