// @vitest-environment happy-dom
import L from 'leaflet'
import { expect, test } from 'vitest'
import { drawMarkers } from './markers'
import type { MapMarker } from './types'

const marker = (id: number, rotate = 0): MapMarker => ({
  id,
  rotate,
  latitude: 30,
  longitude: 122,
  iconPath: '/pin.png',
  width: 40,
  height: 40,
})

test('while one marker turns, the others stay untouched', async () => {
  const map = L.map(document.createElement('div'), { center: [30, 122], zoom: 17 })
  const draw = drawMarkers(map, () => {})
  const points = [marker(1), marker(2)]
  draw([...points, marker(3)])

  const changed = new Set<Node>()
  const observer = new MutationObserver((changes) => {
    for (const { target } of changes) changed.add(target)
  })
  observer.observe(map.getPane('markerPane')!, { attributes: true, childList: true, subtree: true })
  draw([...points, marker(3, 90)])
  await new Promise((resolve) => setTimeout(resolve))
  const elements = [...changed] as HTMLElement[]
  expect(elements.map(({ style }) => style.getPropertyValue('--turn'))).toEqual(['90deg'])
})

test('a marker asks for no picture but its own', async () => {
  const map = L.map(document.createElement('div'), { center: [30, 122], zoom: 17 })
  const added: Node[] = []
  const observer = new MutationObserver((changes) => {
    for (const { addedNodes } of changes) added.push(...addedNodes)
  })
  for (const pane of ['markerPane', 'shadowPane'])
    observer.observe(map.getPane(pane)!, { childList: true })
  drawMarkers(map, () => {})([marker(1)])
  await new Promise((resolve) => setTimeout(resolve))
  expect(added.map(({ nodeName }) => nodeName)).toEqual(['DIV'])
})
