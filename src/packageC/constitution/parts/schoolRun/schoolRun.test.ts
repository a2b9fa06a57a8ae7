// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest'
import { RunState } from '@/domains/runs/progress'
import type { CheckInPoint, SchoolTask } from '@/domains/schoolSport/runRule'
import { askRuns } from '../askRuns'
import { newSession, noPurpose } from '../run/recorder'
import { passPoints } from '../run/track'
import { choosePoints } from './checkPoints'
import { densified, deviationOf, isCrowded, planRoute } from './plannedRoute'

vi.mock('../askRuns', async (original) => ({
  ...(await original<typeof import('../askRuns')>()),
  askRuns: vi.fn(),
}))
beforeEach(() => void vi.mocked(askRuns).mockReset())

/** A position so many metres north of the start. */
const north = (metres: number) => ({ latitude: 30 + metres / 111_319.49, longitude: 122 })
const way = (...places: number[]) => places.map(north)

const points = [100, 450, 900, 1300, 5000].map(
  (metres) => ({ id: metres, name: `${metres}`, ...north(metres) }) as CheckInPoint,
)

test.each([
  ['the first near ones', 3, [0, 0, 0], [100, 450, 900]],
  ['the last near ones', 3, [0.99, 0.99, 0.99], [450, 900, 1300]],
  ['the nearest where none is near', 5, [0, 0, 0, 0, 0], [100, 450, 900, 1300, 5000]],
  [
    'all in any order where there are too few',
    9,
    [0.99, 0.5, 0, 0, 0],
    [5000, 900, 100, 450, 1300],
  ],
  ['none', 0, [], []],
])('the lot chooses %s', (_name, need, lots, chosen) => {
  const draw = [...lots]
  const found = choosePoints(points, need, north(0), () => draw.shift()!)
  expect(found.map(({ id }) => id)).toEqual(chosen)
  expect(found.every(({ index, type }, place) => index === place && type === 0)).toBe(true)
})

test('a point farther than 500 m is taken only where none is nearer', () => {
  const far = [points[2]!, points[3]!, points[4]!]
  expect(choosePoints(far, 2, north(0), () => 0.99).map(({ id }) => id)).toEqual([900, 1300])
})

const there = [0, 20, 40, 60, 80, 100, 120, 140, 160, 180]

test.each([
  ['straight on', way(...there), false],
  ['over a fifth of itself', way(...there.slice(0, 8), 0, 300), false],
  ['there and back', way(...there, ...there.toReversed()), true],
  ['in steps of a metre', way(0, 1, 2, 3, 4), true],
])('a route that leads %s is crowded: %s', (_name, route, crowded) => {
  expect(isCrowded(route)).toBe(crowded)
})

test.each([
  [30, 117],
  [2, 129],
  [100, 100],
  [1, 1],
])('a route of %i points is filled up to %i', (length, filled) => {
  const route = Array.from({ length }, (_, place) => north(place * 20))
  expect(densified(route)).toHaveLength(filled)
})

const answer = (...polylines: string[]) => [{ steps: polylines.map((polyline) => ({ polyline })) }]

test('a route joins its parts in their order, and asks for each of them', async () => {
  vi.mocked(askRuns)
    .mockResolvedValueOnce(answer('122,30;122,30.001', '122,30.002'))
    .mockResolvedValueOnce(answer('122,30.003'))
  const route = await planRoute(way(0, 200, 400))
  expect(route.map(({ latitude }) => latitude)).toEqual([30, 30.001, 30.002, 30.003])
  expect(vi.mocked(askRuns).mock.calls[0]![0].data!.start).toBe('122,30')
})

test.each([
  ['no way', []],
  ['a way without points', answer('')],
  ['a single point', answer('122,30')],
])('%s is no route', async (_name, segment) => {
  vi.mocked(askRuns).mockResolvedValue(segment)
  await expect(planRoute(way(0, 200))).rejects.toBeDefined()
})

function schoolSession(mode: number) {
  const task = { mode } as SchoolTask
  const session = newSession({ ...noPurpose, activityType: 1, task })
  session.run.state = RunState.running
  session.markerPoints = choosePoints(points.slice(0, 3), 3, north(0), () => 0)
  return session
}

test.each([
  ['in their order', 1, [0, 1, 2]],
  ['in any order', 2, [1, 2, 3]],
])('points count %s', (_name, mode, counts) => {
  const session = schoolSession(mode)
  const passed = [450, 100, 450].map((metres) => {
    passPoints(session, north(metres))
    return session.run.points
  })
  expect(passed).toEqual(mode === 1 ? counts : [1, 2, 2])
})

test('the deviation is the share of the route that was not passed', () => {
  const session = schoolSession(1)
  session.routerlinePoints = way(0, 100, 200, 300)
  session.run.points_router = 3
  expect(deviationOf(session)).toBeCloseTo(75, 0)
  session.run.task!.mode = 2
  expect(deviationOf(session)).toBe(0)
})
