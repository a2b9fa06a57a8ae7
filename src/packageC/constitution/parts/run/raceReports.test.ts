// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { sendProgress } from './activities'
import { RaceReports } from './raceReports'
import { newSession, noPurpose } from './recorder'

vi.mock('./activities', () => ({ sendProgress: vi.fn<typeof sendProgress>() }))
vi.spyOn(console, 'log').mockImplementation(() => {})

test('a race hears of its runner every fifth second, but of nothing while a report is under way', async () => {
  const answers: { arrive(): void; fail(): void }[] = []
  vi.mocked(sendProgress).mockImplementation(
    () => new Promise((arrive, fail) => answers.push({ arrive: () => arrive(undefined), fail })),
  )
  const reports = new RaceReports()
  const marathon = newSession({ ...noPurpose, activityType: 2, activityId: 7 })
  const pass = async (seconds: number, session = marathon) => {
    for (let second = 0; second < seconds; second++) reports.tick(session)
    await new Promise((resolve) => setTimeout(resolve))
    return answers.length
  }
  expect(await pass(4)).toBe(0)
  expect(await pass(1)).toBe(1)
  expect(await pass(20)).toBe(1)
  answers[0]!.fail()
  await pass(0)
  expect(await pass(5)).toBe(2)
  answers[1]!.arrive()
  await pass(0)
  expect(await pass(5, newSession())).toBe(2)
  expect(await pass(5)).toBe(3)
})
