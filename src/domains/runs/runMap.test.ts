import { expect, test } from 'vitest'
import { RunState, type TrackPoint } from './progress'
import { runnerWay } from './runMap'

const { running, paused } = RunState
const track: TrackPoint[] = []
const go = (count: number, state: number) => {
  for (let step = 0; step < count; step++) {
    track.push({ latitude: 30, longitude: 122, accuracy: 5, state, time: track.length })
  }
}
const times = (points: unknown[]) => (points as TrackPoint[]).map(({ time }) => time)

test('a long way grows by its last piece; stretches of running and of pause lie apart', () => {
  const way = runnerWay(track)
  go(250, running)
  const [first, second] = way()
  expect([first!.points.length, second!.points.length]).toEqual([200, 51])
  expect(times(second!.points)[0]).toBe(199)
  go(2, paused)
  go(1, running)
  const lines = way()
  expect(lines[0]).toBe(first)
  expect(lines[1]).toBe(second)
  expect(lines.slice(2).map(({ points }) => times(points))).toEqual([[250, 251], [252]])
  expect(lines.map(({ goesOn }) => goesOn)).toEqual([false, true, false, false])
  expect(runnerWay(track, true)().map(({ points }) => times(points)[0])).toEqual([0, 199, 249, 251])
})
