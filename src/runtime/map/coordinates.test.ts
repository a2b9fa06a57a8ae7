import { expect, it } from 'vitest'
import { fromChineseMap, isPlaced, toChineseMap } from './coordinates'

const moved = [
  { place: 'Beijing', from: [39.908692, 116.397477], to: [39.910096, 116.40372] },
  { place: 'Shanghai', from: [31.1774276, 121.5272106], to: [31.17530398364597, 121.531541859215] },
  { place: 'Shenzhen', from: [22.543847, 113.912316], to: [22.540796131694766, 113.9171764808363] },
  { place: 'Tokyo', from: [35.6812, 139.7671], to: [35.6812, 139.7671] },
]

it.each(moved)('moves a position in $place to the map and back', ({ from, to }) => {
  const [latitude, longitude] = from
  const onMap = toChineseMap({ latitude, longitude })
  expect(onMap.latitude).toBeCloseTo(to[0], 5)
  expect(onMap.longitude).toBeCloseTo(to[1], 5)
  const back = fromChineseMap(onMap)
  expect(back.latitude).toBeCloseTo(latitude, 4)
  expect(back.longitude).toBeCloseTo(longitude, 4)
})

it.each([
  ['30.01', '122.1', true],
  [-90, 180, true],
  [0, 0, false],
  [undefined, '', false],
  [30, 1e20, false],
  [-91, 122, false],
  ['Infinity', 122, false],
])('latitude %s and longitude %s are a place: %s', (latitude, longitude, expected) => {
  expect(isPlaced({ latitude, longitude })).toBe(expected)
})
