import L from 'leaflet'
import plainArrow from './arrow.svg'
import { isPlaced, toLatLng, type LoosePoint } from './coordinates'
import type { MapLine } from './types'

/** Px on the screen between two arrows of a line, whatever the zoom. */
const DISTANCE = 70
/** Where a way is run again, an arrow nearer to another one says nothing new. */
const NEAREST = 35
/** Nobody has run a longer stretch between two positions; arrows all the way round the world would never end. */
const LONGEST = 20_000

interface Arrow {
  line: MapLine
  at: L.Point
  /** Radians clockwise from upright. */
  turn: number
}

/** The arrows along a line at one zoom; they go on when the line does. */
interface Row {
  zoom: number
  first: number
  arrows: Arrow[]
  /** So many points have been passed, the last of them here. */
  count: number
  end?: L.Point
  untilNext: number
}

/** Shows the direction of a map's lines by arrows, which keep their distance on the screen when it zooms. */
export function drawArrows(map: L.Map) {
  const layer = L.layerGroup().addTo(map)
  const rows = new WeakMap<MapLine, Row>()
  let lines: MapLine[] = []
  let shown = new Map<Arrow, L.Marker>()

  function rowOf(line: MapLine, first: number): Row {
    const zoom = map.getZoom()
    const known = rows.get(line)
    const isRight = known?.zoom === zoom && known.first === first
    const row = isRight ? known : { zoom, first, arrows: [], count: 0, untilNext: first }
    rows.set(line, row)
    for (; row.count < line.points.length; row.count++) goOn(row, line, line.points[row.count]!)
    return row
  }

  function goOn(row: Row, line: MapLine, point: LoosePoint): void {
    if (!isPlaced(point)) return
    const to = map.project(toLatLng(point))
    const from = row.end ?? to
    row.end = to
    const length = from.distanceTo(to)
    if (length > LONGEST) return
    const turn = Math.atan2(to.y - from.y, to.x - from.x) + Math.PI / 2
    for (; row.untilNext <= length; row.untilNext += DISTANCE) {
      const at = from.add(to.subtract(from).multiplyBy(row.untilNext / length))
      row.arrows.push({ line, at, turn })
    }
    row.untilNext -= length
  }

  function draw(): void {
    const view = map.getPixelBounds().pad(0.1)
    const seen: Arrow[] = []
    let untilNext = 0
    for (const line of lines) {
      const row = rowOf(line, line.goesOn ? untilNext : DISTANCE / 2)
      untilNext = row.untilNext
      for (const arrow of row.arrows) {
        if (!view.contains(arrow.at)) continue
        if (!seen.some((other) => saysTheSame(arrow, other))) seen.push(arrow)
      }
    }
    for (const [arrow, marker] of shown) if (!seen.includes(arrow)) marker.remove()
    const markerOf = (arrow: Arrow) => shown.get(arrow) ?? makeArrow(map, arrow).addTo(layer)
    shown = new Map(seen.map((arrow) => [arrow, markerOf(arrow)]))
  }

  map.on('zoomend moveend resize', draw)

  return (changed: MapLine[]): void => {
    lines = changed.filter(({ arrowLine }) => arrowLine)
    draw()
  }
}

const saysTheSame = (one: Arrow, other: Arrow): boolean =>
  one.line.arrowIconPath === other.line.arrowIconPath &&
  one.at.distanceTo(other.at) < NEAREST &&
  Math.cos(one.turn - other.turn) > Math.SQRT1_2

function makeArrow(map: L.Map, { line, at, turn }: Arrow): L.Marker {
  const size = Math.max(line.width ?? 0, 8)
  const picture = document.createElement('img')
  picture.src = line.arrowIconPath ?? plainArrow
  picture.alt = ''
  picture.style.cssText = `display:block;width:${size}px;height:${size}px;rotate:${turn}rad`
  return L.marker(map.unproject(at), {
    icon: L.divIcon({ html: picture, className: '', iconSize: [size, size] }),
    interactive: false,
    keyboard: false,
    zIndexOffset: -2000,
  })
}
