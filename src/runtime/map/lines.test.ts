// @vitest-environment happy-dom
import L from 'leaflet'
import { beforeEach, expect, test } from 'vitest'
import { drawLines } from './lines'
import type { MapLine } from './types'

let map: L.Map
let draw: (lines: MapLine[]) => void

beforeEach(() => {
  const element = document.createElement('div')
  Object.defineProperties(element, { clientWidth: { value: 400 }, clientHeight: { value: 800 } })
  map = L.map(element, { center: [30, 122], zoom: 17, zoomAnimation: false })
  draw = drawLines(map)
})

/** A position so many px south of the map's middle. */
const south = (px: number) => {
  const { lat, lng } = map.containerPointToLatLng([200, 400 + px])
  return { latitude: lat, longitude: lng }
}
const way = (...pixels: number[]): MapLine => ({ points: pixels.map(south), arrowLine: true })

/** How far south of the middle the arrows stand, in px. */
function arrows(): number[] {
  const found: number[] = []
  map.eachLayer((layer) => {
    if (layer instanceof L.Marker)
      found.push(Math.round(map.latLngToContainerPoint(layer.getLatLng()).y) - 400)
  })
  return found.sort((one, other) => one - other)
}
const strokes = () => [...map.getPane('overlayPane')!.querySelectorAll('path')]

test('arrows keep their distance along a way that is drawn in pieces', () => {
  const last = { ...way(100, 150), goesOn: true }
  draw([way(0, 30, 100), last])
  expect(arrows()).toEqual([35, 105])
  const before = strokes()
  last.points.push(south(200))
  draw([way(0, 30, 100), last])
  expect(arrows()).toEqual([35, 105, 175])
  expect(strokes()).toContain(before[1])
})

test('a way that is run again has the same arrows, and others for the way back', () => {
  draw([way(0, 140), way(5, 145)])
  expect(arrows()).toEqual([35, 105])
  draw([way(0, 140), way(5, 145), way(140, 0)])
  expect(arrows()).toEqual([35, 35, 105, 105])
})

test('a stretch round half the world has no arrows, the way after it has', () => {
  draw([{ points: [{ latitude: 30, longitude: -50 }, south(0), south(100)], arrowLine: true }])
  expect(arrows()).toEqual([35])
})

test('a new line lies where its list has it', () => {
  const [low, high] = [way(0, 50), way(50, 99)]
  draw([low, high])
  const [lowest, highest] = strokes()
  draw([low, { ...way(0, 99), color: 'blue' }, high])
  expect(strokes().map((stroke) => stroke.getAttribute('stroke'))[1]).toBe('blue')
  expect(strokes()).toEqual([lowest, expect.anything(), highest])
})
