import { expect, it } from 'vitest'
import { genPassedPolyline, routeLines } from './course'

const points = (passed: number[], starters: number[] = []) =>
  passed.map((pass, index) => ({
    id: index + 1,
    list_order: index + 1,
    latitude: '30.01',
    longitude: 122 + index / 100,
    pass,
    starter: starters.includes(index + 1) ? 1 : 0,
  }))

it('draws the sections of a way apart', () => {
  const way = points(Array(12).fill(0), [1, 7])
  expect(routeLines(way).map((line) => line.points.length)).toEqual([6, 6])
})

it('marks a way whose direction counts otherwise', () => {
  const [signs, marks] = [true, false].map((isOrdered) =>
    routeLines(points([0, 0]), isOrdered).map(({ arrowIconPath }) => arrowIconPath),
  )
  expect(signs).not.toEqual(marks)
})

it.each([
  ['a gap', [1, 1, 0, 1, 1], [], [2, 2]],
  ['a new section', [1, 1, 1], [3], [2, 1]],
  ['another state', [1, 1, 2, 2, 2], [], [2, 3]],
  ['nothing passed', [0, 0], [], []],
])('what is passed ends at %s', (_name, passed, starters, lengths) => {
  const way = points(passed, starters)
  const known = way.filter(({ pass }) => pass)
  const unknown = way.map((point) => ({ ...point, id: String(point.id), pass: 0 }))
  const lines = genPassedPolyline(known.toReversed(), unknown, 'orange')
  expect(lines.map((line) => line.points.length)).toEqual(lengths)
  expect(lines[1]?.color).toBe(passed.includes(2) ? 'orange' : lines[0]?.color)
})
