/*
 * Makes the stock parts of larger pictures as strings of SVG for a canvas of 800 by 600. Backdrops
 * span the whole width, while boats and trees are set at a point and scaled from there. Callers
 * join the strings in painting order, the farthest first. Parts that vary draw from the generator
 * they are given, so one more draw in a part changes whatever the picture draws after it.
 * Gradients have fixed ids, so a part that brings one fits only once into a picture.
 */
import type { Seeded } from '../records/seeded.ts'

export const WIDTH = 800
export const HEIGHT = 600

/** The colours of an hour of the day. */
interface Light {
  /**
   * Pairs of colours run downwards, as the gradient in shade does.
   */
  sky: [top: string, bottom: string]
  sun: string
  /**
   * The far ridge or row of houses is painted first and the near one over it.
   */
  far: string
  near: string
  sea: [top: string, bottom: string]
  grass: string
}

export const DUSK: Light = {
  sky: ['#f7a072', '#fde8c4'],
  sun: '#fff3cf',
  far: '#e0a58c',
  near: '#8f7f86',
  sea: ['#f0a07c', '#5d7ea8'],
  grass: '#a9b868',
}

const LIGHTS: Light[] = [
  {
    sky: ['#7cc4ee', '#e6f6fb'],
    sun: '#fff6d8',
    far: '#a8d3cf',
    near: '#6fb59a',
    sea: ['#4fb3d4', '#1f86b4'],
    grass: '#8fca7c',
  },
  DUSK,
  {
    sky: ['#a5d8e6', '#fdf1dc'],
    sun: '#ffe9a8',
    far: '#b9d6c2',
    near: '#7fb78d',
    sea: ['#7cc9cf', '#3c98ac'],
    grass: '#9fce85',
  },
  {
    sky: ['#8fa8e8', '#fbd9dc'],
    sun: '#ffe3d0',
    far: '#aab0d8',
    near: '#7d8dbb',
    sea: ['#9db6e6', '#5576b8'],
    grass: '#93bd8f',
  },
]

export const someLight = (seeded: Seeded) => seeded.pick(LIGHTS)

export const rect = (
  x: number,
  y: number,
  width: number,
  height: number,
  fill: string,
  rest = '',
) => `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${fill}" ${rest}/>`

export const polygon = (points: string, fill: string, rest = '') =>
  `<polygon points="${points}" fill="${fill}" ${rest}/>`

/** A vertical run of two colours. */
export function shade(id: string, [top, bottom]: [string, string], y: number, height: number) {
  // The gradient is defined right beside its use. Two runs with the same id in one picture would
  // both refer to that one name, so each needs its own.
  const stops = `<stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/>`
  return (
    `<linearGradient id="${id}" x2="0" y2="1">${stops}</linearGradient>` +
    rect(0, y, WIDTH, height, `url(#${id})`)
  )
}

export function sky(light: Light, seeded: Seeded, height = HEIGHT) {
  const [x, y] = [seeded.between(180, 620), seeded.between(90, 190)]
  // Each cloud has its own stretch, starting at 0, 260 or 520 and up to 200 wide, so the three
  // spread over the sky instead of gathering in one place.
  const clouds = Array.from({ length: 3 }, (_, index) =>
    cloud(
      seeded.between(0, 200) + index * 260,
      seeded.between(50, 200),
      seeded.between(7, 12) / 10,
    ),
  )
  return (
    shade('sky', light.sky, 0, height) +
    `<circle cx="${x}" cy="${y}" r="78" fill="${light.sun}" opacity=".35"/>` +
    `<circle cx="${x}" cy="${y}" r="46" fill="${light.sun}"/>` +
    clouds.join('')
  )
}

const cloud = (x: number, y: number, scale: number) =>
  `<path transform="translate(${x} ${y}) scale(${scale})" fill="#fff" opacity=".75" ` +
  `d="M-60 20a18 18 0 0 1 8-35a30 30 0 0 1 55-12a24 24 0 0 1 40 14a17 17 0 0 1 5 33z"/>`

/** A ridge across the picture, down to its foot. */
export function ridge(seeded: Seeded, y: number, rise: number, fill: string, foot = HEIGHT) {
  // The phase is drawn in hundredths up to 6, nearly a full turn, and the wave is a length in
  // pixels.
  const [phase, wave] = [seeded.between(0, 600) / 100, seeded.between(70, 120)]
  // 41 points, 20 apart, reach from 0 to exactly 800.
  const top = Array.from({ length: 41 }, (_, index) => {
    const x = index * 20
    // The weights 0.6 and 0.4 add up to 1, so the ridge stays within rise above and below y. The
    // second wave is 2.3 times shorter and breaks the regular swing.
    const lift = Math.sin(x / wave + phase) * 0.6 + Math.sin(x / (wave / 2.3) + phase * 2) * 0.4
    return `${x} ${(y - lift * rise).toFixed(1)}`
  })
  return `<path d="M0 ${foot}L${top.join('L')}L800 ${foot}z" fill="${fill}"/>`
}

export function sea(light: Light, seeded: Seeded, y: number) {
  const glints = Array.from({ length: 26 }, () => {
    // Depth 0 is at the horizon and 1 near the lower edge, and glints widen as they come closer.
    // With y = 352 a depth of 0.5 gives a width of 50 at a height of 478.
    const depth = seeded.fraction()
    const width = 20 + depth * 60
    const at = `${seeded.between(0, 780)} ${(y + 12 + depth * (HEIGHT - y - 20)).toFixed(0)}`
    // The second half mirrors the bend of the first, which makes a small wave of one crest and one
    // trough.
    return `M${at}q${width / 4} -5 ${width / 2} 0t${width / 2} 0`
  })
  return (
    shade('sea', light.sea, y, HEIGHT - y) +
    `<path d="${glints.join('')}" fill="none" stroke="#fff" stroke-width="2.5" stroke-linecap="round" opacity=".45"/>`
  )
}

/**
 * The point is the top of the hull: the sails rise above it and the hull reaches 18 units below,
 * before scaling.
 */
export const sail = (x: number, y: number, scale: number, color: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})"><path d="M-4-6V-92L-50-6z" fill="#fff"/>` +
  `<path d="M4-6V-110L58-6z" fill="${color}"/><path d="M-46 0H50L36 18H-34z" fill="#33415c"/></g>`

/**
 * The point is the foot of the trunk, and the crown ends 98 units above it, so a scale of 1.5
 * makes a tree 147 pixels high.
 */
export const tree = (x: number, y: number, scale: number, color: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})"><path d="M-4 0L-2-44H3L5 0z" fill="#8a6a4f"/>` +
  `<circle cy="-66" r="32" fill="${color}"/><circle cx="-22" cy="-48" r="21" fill="${color}"/>` +
  `<circle cx="22" cy="-46" r="22" fill="${color}"/><circle cx="-8" cy="-74" r="12" fill="#fff" opacity=".14"/></g>`

/** Houses along the horizon. */
export function skyline(seeded: Seeded, y: number, fill: string) {
  // Starts outside the picture so that the first house is cut by the edge, and goes on until the
  // right edge is passed.
  let x = -10
  const houses: string[] = []
  while (x < WIDTH) {
    const [width, height] = [seeded.between(34, 70), seeded.between(50, 170)]
    houses.push(rect(x, y - height, width, height, fill, 'rx="3"'))
    // Bands of windows keep 12 pixels from the roof and more than 14 from the ground; a house 50
    // high gets two.
    for (let row = y - height + 12; row < y - 14; row += 18) {
      houses.push(rect(x + 8, row, width - 16, 6, '#fff', 'opacity=".28"'))
    }
    x += width + seeded.between(0, 14)
  }
  return houses.join('')
}

/** A sports hall: wall, windows, lamps and a floor that begins at the given height. */
export function hall(wall: [string, string], floor: [string, string], floorY: number) {
  // Five windows from 28 to 772 leave the same margin on both sides.
  const windows = Array.from({ length: 5 }, (_, index) =>
    rect(28 + index * 155, 92, 124, 112, '#fff', 'rx="6" opacity=".42"'),
  )
  const lamps = Array.from({ length: 4 }, (_, index) =>
    rect(60 + index * 200, 34, 96, 9, '#fff', 'rx="4" opacity=".9"'),
  )
  return (
    shade('wall', wall, 0, floorY) +
    windows.join('') +
    lamps.join('') +
    rect(0, floorY - 14, WIDTH, 14, '#0002') +
    shade('floor', floor, floorY, HEIGHT - floorY)
  )
}

/** A net between two posts. */
export const net = (y: number, height: number, foot: number) =>
  '<pattern id="mesh" width="12" height="12" patternUnits="userSpaceOnUse">' +
  '<path d="M0 0H12M0 0V12" stroke="#fff" stroke-width="1.6" opacity=".75"/></pattern>' +
  rect(70, y, 660, height, 'url(#mesh)') +
  rect(70, y - 4, 660, 7, '#fff') +
  rect(64, y - 10, 8, foot - y + 10, '#33415c', 'rx="3"') +
  rect(728, y - 10, 8, foot - y + 10, '#33415c', 'rx="3"')

/**
 * The width is half the ellipse's extent, and the height is a seventh of it, for a flat look on
 * the ground.
 */
export const shadow = (x: number, y: number, width: number) =>
  `<ellipse cx="${x}" cy="${y}" rx="${width}" ry="${width / 7}" fill="#0a1a2a" opacity=".16"/>`
