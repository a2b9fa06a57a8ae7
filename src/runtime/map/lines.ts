import L from 'leaflet'
import { drawArrows } from './arrows'
import { isPlaced, toLatLng } from './coordinates'
import type { MapCircle, MapLine } from './types'

const COLOR = '#fa6521'

interface DrawnLine {
  stroke: L.Polyline
  /** How many points it was drawn with. */
  count: number
}

/** Draws a map's lines, the first one lowest. Those that are there already stay, and grow with their points. */
export function drawLines(map: L.Map) {
  const strokes = L.layerGroup().addTo(map)
  const showArrows = drawArrows(map)
  let drawn = new Map<MapLine, DrawnLine>()

  function draw(line: MapLine): DrawnLine {
    const count = line.points.length
    const known = drawn.get(line)
    if (known?.count === count) return known
    const path = line.points.filter(isPlaced).map(toLatLng)
    const stroke = known?.stroke.setLatLngs(path) ?? makeStroke(path, line).addTo(strokes)
    return { stroke, count }
  }

  return (lines: MapLine[]): void => {
    const next = new Map<MapLine, DrawnLine>()
    let liesAboveNew = false
    for (const line of lines) {
      next.set(line, draw(line))
      if (!drawn.has(line)) liesAboveNew = true
      else if (liesAboveNew) next.get(line)!.stroke.bringToFront()
    }
    for (const [line, { stroke }] of drawn) if (!next.has(line)) strokes.removeLayer(stroke)
    drawn = next
    showArrows(lines)
  }
}

const makeStroke = (path: L.LatLngTuple[], { color = COLOR, width = 6, dottedLine }: MapLine) =>
  L.polyline(path, {
    color,
    weight: width,
    dashArray: dottedLine ? `1 ${width * 2}` : undefined,
    interactive: false,
  })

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
