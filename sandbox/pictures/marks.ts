import { icon } from './icons.ts'
import { svg } from './svg.ts'

const FONT = `font-family="PingFang SC, Noto Sans CJK SC, sans-serif"`

export const words = (text: string, x: number, y: number, size: number, rest = 'fill="#fff"') =>
  `<text x="${x}" y="${y}" font-size="${size}" font-weight="700" ${FONT} ${rest}>${text}</text>`

/** Two colours from corner to corner; `id` must be unique in the picture. */
export const slope = (id: string, [from, to]: readonly [string, string]) =>
  `<linearGradient id="${id}" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`

/** An icon by itself. */
export const plainIcon = (name: string, color: string, filled = false) =>
  svg(48, 48, `<g transform="scale(2)">${icon(name, color, filled)}</g>`)

/** A white icon on a coloured tile, for entries of a menu. */
export const tileIcon = (name: string, colors: readonly [string, string]) =>
  svg(
    96,
    96,
    slope('tile', colors),
    '<rect width="96" height="96" rx="30" fill="url(#tile)"/>',
    '<circle cx="20" cy="12" r="40" fill="#fff" opacity=".12"/>',
    `<g transform="translate(21 21) scale(2.25)">${icon(name, '#fff')}</g>`,
  )

/** A round plate with a number or a word, for places on a map. */
export const plate = (text: string, color: string) =>
  svg(
    60,
    60,
    `<circle cx="30" cy="30" r="27" fill="${color}" stroke="#fff" stroke-width="5"/>`,
    words(
      text,
      30,
      text.length > 1 ? 38 : 39,
      text.length > 1 ? 22 : 26,
      'fill="#fff" text-anchor="middle"',
    ),
  )

/** A filled pin with a white edge, so that pins that overlap stay apart. */
export const mapPin = (color: string) =>
  svg(
    60,
    60,
    `<path d="M30 57C22 45 10 37 10 23a20 20 0 0 1 40 0C50 37 38 45 30 57Z" fill="${color}" stroke="#fff" stroke-width="4"/>`,
    '<circle cx="30" cy="23" r="7" fill="#fff"/>',
  )

/** The runner on the map, looking north. */
export const runnerMark = () =>
  svg(
    80,
    80,
    '<circle cx="40" cy="40" r="34" fill="#2f6fed" opacity=".2"/>',
    '<path d="M40 2 50 20H30z" fill="#2f6fed"/>',
    '<circle cx="40" cy="40" r="18" fill="#2f6fed" stroke="#fff" stroke-width="6"/>',
  )

/** A round mark for an outcome: passed, refused, waiting. */
export const resultMark = (name: string, color: string) =>
  svg(
    240,
    240,
    `<circle cx="120" cy="120" r="112" fill="${color}" opacity=".1"/>`,
    `<circle cx="120" cy="120" r="84" fill="${color}" opacity=".16"/>`,
    `<circle cx="120" cy="120" r="58" fill="${color}"/>`,
    `<g transform="translate(84 84) scale(3)">${icon(name, '#fff')}</g>`,
  )

/** A round rubber stamp, slightly turned. */
export const stamp = (text: string, color: string) =>
  svg(
    160,
    160,
    `<g transform="rotate(-18 80 80)" opacity=".75" fill="none" stroke="${color}">`,
    '<circle cx="80" cy="80" r="70" stroke-width="4"/><circle cx="80" cy="80" r="60" stroke-width="2"/>',
    words(text, 80, 91, 32, `fill="${color}" stroke="none" text-anchor="middle"`),
    '</g>',
  )

const METALS: Record<number, [string, string]> = {
  1: ['#ffd75e', '#f0a020'],
  2: ['#dfe6ee', '#a3b1c2'],
  3: ['#f0b88a', '#c77c45'],
}

/** The medal of one of the first three places. */
export const medal = (place: number) =>
  svg(
    96,
    96,
    '<path d="M26 4H46L54 40H38zM70 4H50L42 40H58z" fill="#f0623b"/>',
    slope('metal', METALS[place] ?? METALS[1]!),
    '<circle cx="48" cy="60" r="32" fill="url(#metal)"/><circle cx="48" cy="60" r="25" fill="none" stroke="#fff" stroke-width="2.5" opacity=".7"/>',
    words(String(place), 48, 72, 34, 'fill="#fff" text-anchor="middle"'),
  )

/** A gold coin of the platform. */
export const coin = (isDull = false) => {
  const metal: [string, string] = isDull ? ['#e3e6ea', '#c3c9d1'] : ['#ffe07a', '#f5a623']
  return svg(
    96,
    96,
    slope('coin', metal),
    '<circle cx="48" cy="48" r="44" fill="url(#coin)"/><circle cx="48" cy="48" r="35" fill="none" stroke="#fff" stroke-width="3" opacity=".65"/>',
    words('翎', 48, 63, 42, 'fill="#fff" text-anchor="middle"'),
  )
}

/** A six-sided badge with a golden rim. */
export const badge = (name: string, colors: readonly [string, string]) =>
  svg(
    120,
    120,
    slope('rim', METALS[1]!) + slope('badge', colors),
    '<path d="M60 6 106 32V88L60 114 14 88V32z" fill="url(#rim)" stroke="url(#rim)" stroke-width="8" stroke-linejoin="round"/>',
    '<path d="M60 17 96 38V82L60 103 24 82V38z" fill="url(#badge)" stroke="#fff" stroke-opacity=".6" stroke-width="2.5" stroke-linejoin="round"/>',
    `<g transform="translate(33 33) scale(2.25)">${icon(name, '#fff')}</g>`,
  )
