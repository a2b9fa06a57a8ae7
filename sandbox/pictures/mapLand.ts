/*
 * Holds the invented geography as longitude and latitude outlines, which the tile drawing projects
 * and joins into smooth curves. Closed outlines do not repeat their first spot, because the curve
 * finds its own way back to the start. The smaller islands, the parks and the lakes come from one
 * formula without chance, so that they look the same in whichever tile they show. Only the houses
 * depend on a generator that the caller hands in.
 */
import type { Seeded } from '../records/seeded.ts'

/** Longitude and latitude. */
export type Spot = [lng: number, lat: number]

/** The home city's main island; every named place lies on it or on the islands beside it. */
const MAIN_ISLAND: Spot[] = [
  [122.03, 30.018],
  [122.045, 30.042],
  [122.078, 30.05],
  [122.102, 30.064],
  [122.135, 30.058],
  [122.158, 30.046],
  [122.188, 30.052],
  [122.214, 30.036],
  [122.232, 30.012],
  [122.246, 29.992],
  [122.24, 29.97],
  [122.218, 29.966],
  [122.196, 29.978],
  [122.166, 29.984],
  [122.138, 29.98],
  [122.108, 29.988],
  [122.08, 29.992],
  [122.05, 29.998],
]

/** A roundish area with three gentle bays. */
const round = (lng: number, lat: number, width: number, height: number): Spot[] =>
  Array.from({ length: 9 }, (_, part) => {
    const turn = (part / 9) * Math.PI * 2
    // Width and height are reaches from the centre, not full extents, and the wave changes them by
    // up to 14 percent: a width of 0.05 ends at most 0.057 degrees away. The longitude shifts the
    // wave, so neighbours do not share one outline.
    const far = 1 + 0.14 * Math.sin(3 * turn + lng * 70)
    return [lng + Math.cos(turn) * width * far, lat + Math.sin(turn) * height * far]
  })

export const ISLANDS: Spot[][] = [
  MAIN_ISLAND,
  round(122.305, 29.945, 0.024, 0.018),
  round(122.2, 30.25, 0.05, 0.022),
  round(122.452, 30.725, 0.03, 0.016),
  round(122.075, 29.962, 0.014, 0.008),
  round(122.16, 29.952, 0.01, 0.006),
  round(122.285, 30.03, 0.012, 0.009),
  round(122.0, 29.95, 0.012, 0.01),
  round(122.02, 30.09, 0.018, 0.009),
]

/** The coast of the mainland, west of the islands. */
export const MAINLAND: Spot[] = [
  [100, 42],
  [121.6, 40],
  [119.5, 35],
  [121.9, 31.6],
  [121.2, 30.4],
  [121.75, 29.95],
  [121.9, 29.6],
  [121.4, 28.6],
  [119.5, 25.5],
  [114, 22.4],
  [108, 21.5],
  [100, 21],
]

export const PARKS: Spot[][] = [
  round(122.1268, 30.032, 0.013, 0.009),
  round(122.1682, 30.0128, 0.008, 0.005),
  round(122.2124, 29.9868, 0.006, 0.0035),
  round(122.06, 30.028, 0.011, 0.008),
  round(122.2, 30.034, 0.009, 0.006),
]

/**
 * The first lake lies inside the second park, so the lakes have to be painted after the parks or
 * it would vanish.
 */
export const LAKES: Spot[][] = [
  round(122.1672, 30.0122, 0.0036, 0.0022),
  round(122.1365, 30.0385, 0.0032, 0.0016),
]

/** The main roads with their names. */
export const ROADS: { name: string; spots: Spot[] }[] = [
  {
    name: '海天大道',
    spots: [
      [122.038, 30.014],
      [122.08, 30.01],
      [122.12, 30.0125],
      [122.16, 30.0065],
      [122.2, 30.0035],
      [122.234, 29.998],
    ],
  },
  {
    name: '滨海路',
    spots: [
      [122.056, 30.0005],
      [122.1, 29.9942],
      [122.14, 29.987],
      [122.18, 29.9875],
      [122.21, 29.9775],
      [122.234, 29.975],
    ],
  },
  {
    name: '环城北路',
    spots: [
      [122.05, 30.035],
      [122.09, 30.044],
      [122.13, 30.047],
      [122.17, 30.036],
      [122.21, 30.026],
    ],
  },
  {
    name: '解放路',
    spots: [
      [122.102, 29.9945],
      [122.106, 30.011],
      [122.103, 30.03],
      [122.109, 30.046],
    ],
  },
  {
    name: '翁山路',
    spots: [
      [122.146, 29.987],
      [122.15, 30.008],
      [122.147, 30.03],
      [122.151, 30.042],
    ],
  },
  {
    name: '千岛路',
    spots: [
      [122.193, 29.984],
      [122.197, 30.004],
      [122.194, 30.031],
    ],
  },
]

/** The houses of one block of the street grid, as shares of the block. */
export function housesOf(
  seeded: Seeded,
): { x: number; y: number; width: number; height: number }[] {
  // Corners 0 to 3 start at a share of 0.1 or 0.54. With a side of at most 0.36 a house ends by
  // 0.46 or 0.9, so the four neither touch each other nor reach the next street.
  return [0, 1, 2, 3].map((corner) => ({
    x: 0.1 + (corner % 2) * 0.44,
    y: 0.1 + Math.floor(corner / 2) * 0.44,
    width: seeded.between(18, 36) / 100,
    height: seeded.between(18, 36) / 100,
  }))
}
