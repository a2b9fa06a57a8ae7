/*
 * Draws square map tiles as SVG from a path that gives zoom, column and row. Those three numbers
 * make one projection from degrees to pixels, which coasts, parks, roads and names all pass
 * through, while the street grid is first cut to the tile's corners. Layers go from the sea
 * upwards, things on land are clipped to the coast, and names come last. Tiles are drawn
 * independently, so whatever crosses an edge must come out the same from both sides.
 */
import { places } from '../records/places.ts'
import { Seeded } from '../records/seeded.ts'
import { housesOf, ISLANDS, LAKES, MAINLAND, PARKS, ROADS, type Spot } from './mapLand.ts'
import { words } from './marks.ts'
import { svg } from './svg.ts'

const SIZE = 256
const COLORS = {
  sea: '#bcdff0',
  shallow: '#cfe9f5',
  land: '#f6f3ec',
  park: '#cfe8c4',
  street: '#ffffff',
  edge: '#e2dccf',
  road: '#ffd98a',
  roadEdge: '#eab95a',
  house: '#e9e3d8',
  text: '#4c5566',
}

/** From this zoom on a tile shows side streets, and houses. */
const STREET_ZOOM = 14
const HOUSE_ZOOM = 16
/** The side of a block of the street grid in degrees of longitude. */
const BLOCK = 0.002

/** A place on the tile in pixels; the tile's corner is 0, 0. */
type Project = (spot: Spot) => [x: number, y: number]

/**
 * This is the Web Mercator projection, less the pixels that lie left of and above the tile. At
 * zoom 14 longitude 122.1 is pixel 3519720.1 of the world, and in column 13748 that leaves x =
 * 232.1.
 */
const projection = (zoom: number, column: number, row: number): Project => {
  const world = SIZE * 2 ** zoom
  return ([lng, lat]) => {
    const sine = Math.sin((lat * Math.PI) / 180)
    const x = (lng / 360 + 0.5) * world - column * SIZE
    // Rows count from the north, so y grows as latitude falls. The logarithm has no finite value
    // at the poles, so spots must stay short of 90 degrees.
    const y = (0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)) * world - row * SIZE
    return [Number(x.toFixed(1)), Number(y.toFixed(1))]
  }
}

/** The position of the tile's corner, for what is drawn only where the tile is. */
const cornerOf = (zoom: number, column: number, row: number): Spot => {
  const tiles = 2 ** zoom
  // Undoes the projection for the north-west corner; asking for column + 1 and row + 1 gives the
  // south-east one. Row 0 starts at about 85.05 degrees north, the upper end of the square world.
  const mercator = Math.PI * (1 - (2 * row) / tiles)
  return [(column / tiles) * 360 - 180, (Math.atan(Math.sinh(mercator)) * 180) / Math.PI]
}

/** A smooth line through the spots. */
function curve(spots: Spot[], project: Project, closed = false): string {
  const dots = spots.map(project)
  // Neighbours beyond the ends: a closed line wraps round, an open one repeats its first or last
  // spot.
  const at = (index: number) =>
    closed
      ? dots[(index + dots.length) % dots.length]!
      : dots[Math.max(0, Math.min(index, dots.length - 1))]!
  const count = closed ? dots.length : dots.length - 1
  const parts = Array.from({ length: count }, (_, index) => {
    const [before, from, to, after] = [at(index - 1), at(index), at(index + 1), at(index + 2)]
    // Each spot's tangent runs parallel to the line between its two neighbours. For 0, 10, 20 and
    // 40 on one axis, the piece from 10 to 20 gets its handles at 10 + 20 / 6 = 13.3 and 20 - 30 /
    // 6 = 15.
    const bend = (axis: 0 | 1) =>
      [
        from[axis] + (to[axis] - before[axis]) / 6,
        to[axis] - (after[axis] - from[axis]) / 6,
      ] as const
    const [[x1, x2], [y1, y2]] = [bend(0), bend(1)]
    return `C${x1.toFixed(1)} ${y1.toFixed(1)} ${x2.toFixed(1)} ${y2.toFixed(1)} ${to.join(' ')}`
  })
  return `M${at(0).join(' ')}${parts.join('')}${closed ? 'z' : ''}`
}

const areas = (shapes: Spot[][], project: Project) =>
  shapes.map((shape) => curve(shape, project, true)).join('')

const stroke = (path: string, color: string, width: number) =>
  `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`

/** The streets bend a little, so that the grid looks grown. */
const crossing = (column: number, row: number): Spot => [
  column * BLOCK + Math.sin(row * 0.7 + column * 0.3) * BLOCK * 0.18,
  row * BLOCK * 0.8 + Math.sin(column * 0.6 - row * 0.2) * BLOCK * 0.16,
]

function streetGrid(zoom: number, column: number, row: number, project: Project) {
  const [west, north] = cornerOf(zoom, column, row)
  const [east, south] = cornerOf(zoom, column + 1, row + 1)
  // One block more on each side, because crossings are shifted by the bend and streets could
  // otherwise break off before the tile's edge. Rows are 0.8 of a block high in degrees, hence the
  // second division.
  const [left, right] = [Math.floor(west / BLOCK) - 1, Math.ceil(east / BLOCK) + 1]
  const [low, high] = [Math.floor(south / BLOCK / 0.8) - 1, Math.ceil(north / BLOCK / 0.8) + 1]
  const streets: string[] = []
  const houses: string[] = []
  for (let x = left; x <= right; x++) {
    for (let y = low; y <= high; y++) {
      const [corner, next, above] = [crossing(x, y), crossing(x + 1, y), crossing(x, y + 1)].map(
        project,
      )
      const [cx, cy] = corner!
      // Each block draws just its lower and left street; the other two belong to its neighbours.
      streets.push(`M${next!.join(' ')}L${cx} ${cy}L${above!.join(' ')}`)
      if (zoom < HOUSE_ZOOM) continue
      const [width, height] = [next![0] - cx, cy - above![1]]
      // The seed is the block's number in the whole world, not in the tile, so a house cut by an
      // edge has the same size on both tiles.
      for (const house of housesOf(new Seeded(`block ${x} ${y}`))) {
        // House shares count upwards from the block's lower left corner, while pixels count
        // downwards, so the top edge needs the house's height as well.
        const [hx, hy] = [cx + house.x * width, cy - (house.y + house.height) * height]
        houses.push(
          `M${hx.toFixed(1)} ${hy.toFixed(1)}h${(house.width * width).toFixed(1)}v${(house.height * height).toFixed(1)}h${(-house.width * width).toFixed(1)}z`,
        )
      }
    }
  }
  // 1.5 pixels at zoom 14 and 2.25 at 15. All edges are painted before all streets, which keeps
  // crossings open.
  const width = 1.5 * 1.5 ** (zoom - STREET_ZOOM)
  return (
    `<path d="${houses.join('')}" fill="${COLORS.house}"/>` +
    stroke(streets.join(''), COLORS.edge, width + 1.4) +
    stroke(streets.join(''), COLORS.street, width)
  )
}

const label = (text: string, x: number, y: number, size: number, color: string) =>
  words(
    text,
    x,
    y,
    size,
    `fill="${color}" stroke="#fff" stroke-width="3" paint-order="stroke" stroke-linejoin="round" text-anchor="middle"`,
  )

function names(zoom: number, project: Project) {
  if (zoom < 8) return ''
  if (zoom < 12) return label('澄屿市', ...project([122.135, 30.02]), 14, COLORS.text)
  // Zooms 12 and 13 show each third place to avoid crowding; from 14 on all places and the roads
  // have names.
  const shown = places.filter((_, index) => zoom >= 14 || index % 3 === 0)
  const placeNames = shown.map(({ title, lng, lat }) => {
    const [x, y] = project([lng, lat])
    return `<circle cx="${x}" cy="${y}" r="4" fill="#fff" stroke="#fa8a52" stroke-width="3"/>${label(title, x, y + 18, 11, COLORS.text)}`
  })
  const roadNames = ROADS.filter(() => zoom >= 14).map(({ name, spots }) => {
    // The name sits midway between the second and third spots, so a road needs at least three.
    const [[x1, y1], [x2, y2]] = [project(spots[1]!), project(spots[2]!)]
    return label(name, (x1 + x2) / 2, (y1 + y2) / 2 + 4, 10, '#9a7434')
  })
  return roadNames.join('') + placeNames.join('')
}

/** Draws one tile, named "zoom/column/row.svg", of an invented map around the home city. */
export function drawMapTile(path: string): string {
  // The dot splits off the ending as a fourth piece, which is ignored; an absent number counts as
  // 0.
  const [zoom = 0, column = 0, row = 0] = path.split(/[/.]/).map(Number)
  const project = projection(zoom, column, row)
  // One outline serves three times: as a wide pale stroke for shallow water, whose inner half the
  // land then covers, as the clip and as the land itself. At zoom 14 the stroke is 32 pixels wide,
  // so 16 show.
  const coast = areas([MAINLAND, ...ISLANDS], project)
  const roads = ROADS.map(({ spots }) => curve(spots, project)).join('')
  const roadWidth = Math.max(1, 3.6 * 1.5 ** (zoom - STREET_ZOOM))
  return svg(
    SIZE,
    SIZE,
    `<rect width="${SIZE}" height="${SIZE}" fill="${COLORS.sea}"/>`,
    stroke(coast, COLORS.shallow, Math.min(40, 2 ** (zoom - 9))),
    `<clipPath id="land"><path d="${coast}"/></clipPath>`,
    `<path d="${coast}" fill="${COLORS.land}"/><g clip-path="url(#land)">`,
    zoom >= STREET_ZOOM ? streetGrid(zoom, column, row, project) : '',
    `<path d="${areas(PARKS, project)}" fill="${COLORS.park}"/>`,
    `<path d="${areas(LAKES, project)}" fill="${COLORS.sea}"/>`,
    zoom >= 10
      ? stroke(roads, COLORS.roadEdge, roadWidth + 2) + stroke(roads, COLORS.road, roadWidth)
      : '',
    '</g>',
    names(zoom, project),
  )
}
