import L from 'leaflet'
import { isPlaced, readPoint } from './coordinates'
import plainArrow from './arrow.svg'
import type { MapCircle, MapLine } from './types'

const ARROW_DISTANCE = 70
const COLOR = '#fa6521'

/** Draws a map's lines with their arrows, which keep their distance on the screen when it zooms. */
export function drawLines(map: L.Map) {
  const strokes = L.layerGroup().addTo(map)
  const arrows = L.layerGroup().addTo(map)
  let lines: MapLine[] = []

  function drawArrows(): void {
    arrows.clearLayers()
    for (const line of lines) if (line.arrowLine) drawArrowsAlong(line)
  }

  function drawArrowsAlong(line: MapLine): void {
    const view = map.getPixelBounds().pad(0.1)
    let untilNext = ARROW_DISTANCE / 2
    const path = line.points.map((point) => map.project(toLatLng(point)))
    for (let index = 1; index < path.length; index++) {
      const [from, to] = [path[index - 1], path[index]]
      const length = from.distanceTo(to)
      for (; untilNext <= length; untilNext += ARROW_DISTANCE) {
        const place = from.add(to.subtract(from).multiplyBy(untilNext / length))
        if (view.contains(place)) arrows.addLayer(makeArrow(map.unproject(place), from, to, line))
      }
      untilNext -= length
    }
  }

  map.on('zoomend moveend resize', drawArrows)

  return (changed: MapLine[]): void => {
    lines = changed.map((line) => ({ ...line, points: line.points.filter(isPlaced) }))
    strokes.clearLayers()
    for (const { points, color = COLOR, width = 6, dottedLine } of lines) {
      L.polyline(points.map(toLatLng), {
        color,
        weight: width,
        dashArray: dottedLine ? `1 ${width * 2}` : undefined,
        interactive: false,
      }).addTo(strokes)
    }
    drawArrows()
  }
}

export function drawCircles(map: L.Map) {
  const layer = L.layerGroup().addTo(map)
  return (circles: MapCircle[]): void => {
    layer.clearLayers()
    for (const { radius, color = COLOR, fillColor = color, ...centre } of circles.filter(
      isPlaced,
    )) {
      L.circle(toLatLng(centre), {
        radius,
        color,
        fillColor,
        weight: 1.5,
        fillOpacity: 0.15,
        interactive: false,
      }).addTo(layer)
    }
  }
}

export function toLatLng(point: Parameters<typeof readPoint>[0]): L.LatLngTuple {
  const { latitude, longitude } = readPoint(point)
  return [latitude, longitude]
}

function makeArrow(at: L.LatLng, from: L.Point, to: L.Point, line: MapLine): L.Marker {
  const size = Math.max(line.width ?? 0, 8)
  const picture = document.createElement('img')
  picture.src = line.arrowIconPath ?? plainArrow
  picture.alt = ''
  const turn = Math.atan2(to.y - from.y, to.x - from.x) + Math.PI / 2
  picture.style.cssText = `display:block;width:${size}px;height:${size}px;rotate:${turn}rad`
  return L.marker(at, {
    icon: L.divIcon({ html: picture, className: '', iconSize: [size, size] }),
    interactive: false,
    keyboard: false,
    zIndexOffset: -2000,
  })
}
