/*
 * Builds a face from flat SVG layers, choosing colours, hair and glasses with a generator seeded
 * by the name. The same name and sex therefore give the same face, as long as the lists and the
 * order of the draws stay as they are.
 */
import { Seeded } from '../records/seeded.ts'
import { svg } from './svg.ts'

const GROUNDS = ['#ffd9c7', '#cfe6ff', '#d3f0e3', '#e5dcff', '#ffeab8', '#ffd3dc', '#c9eef0']
const SKINS = ['#f8d0ae', '#f1c19b', '#e6b088']
const HAIR = ['#2a2422', '#3d2c24', '#1f2432', '#5b3f2f']
const SHIRTS = ['#ff6b35', '#2f80ed', '#16a394', '#e4506a', '#7357d6', '#33415c', '#f2a535']

/**
 * The hair shapes have no fill of their own and take it from the group around them; they fit a
 * head that spans 60 to 140 across.
 */
const MALE_HAIR = [
  '<path d="M58 92Q52 42 100 40T142 92Q138 70 122 66Q96 74 74 64Q62 72 58 92z"/>',
  '<path d="M57 96Q48 40 104 38Q150 42 143 96Q140 76 130 68Q104 58 70 70Q60 80 57 96z"/>',
  '<path d="M58 88Q60 46 100 46T142 88L134 72H66z"/>',
]
const FEMALE_HAIR = [
  '<path d="M52 150Q40 42 100 38Q160 42 148 150Q138 152 134 140V86Q104 84 88 62Q82 80 66 88V140Q62 152 52 150z"/>',
  '<circle cx="100" cy="32" r="17"/><path d="M57 98Q50 42 100 40T143 98Q138 74 112 62Q84 82 66 78Q60 86 57 98z"/>',
  '<path d="M54 122Q44 40 100 38Q156 40 146 122Q140 126 136 116L134 80Q100 70 66 80L64 116Q60 126 54 122z"/>',
]

/** A friendly face; `sex` as in the member record. */
export function drawPortrait(name: string, sex: number) {
  const seeded = new Seeded(`portrait ${name}`)
  const [skin, shirt] = [seeded.pick(SKINS), seeded.pick(SHIRTS)]
  // 2 gives female hair and 1 male; with other values the generator decides. That extra draw
  // happens only then, so it also shifts the later choices for the same name.
  const isFemale = sex === 2 || (sex !== 1 && seeded.between(0, 1) === 1)
  const hair = `<g fill="${seeded.pick(HAIR)}">${seeded.pick(isFemale ? FEMALE_HAIR : MALE_HAIR)}</g>`
  // Only a draw of 0 brings glasses.
  const glasses = seeded.between(0, 3)
    ? ''
    : '<g fill="none" stroke="#33415c" stroke-width="3"><circle cx="83" cy="100" r="12"/><circle cx="117" cy="100" r="12"/><path d="M95 100h10"/></g>'
  // Later shapes cover earlier ones: the neck lies over the shirt, the hair over the forehead and
  // ears, and the glasses over the eyes.
  return svg(
    200,
    200,
    `<rect width="200" height="200" fill="${seeded.pick(GROUNDS)}"/>`,
    `<path d="M30 200Q34 154 84 150H116Q166 154 170 200z" fill="${shirt}"/>`,
    `<path d="M84 128H116V152Q100 170 84 152z" fill="${skin}"/><path d="M84 138Q100 152 116 138V146Q100 158 84 146z" fill="#0001"/>`,
    `<path d="M60 92a40 42 0 0 1 80 0q0 50-40 52t-40-52z" fill="${skin}"/>`,
    `<circle cx="58" cy="102" r="7" fill="${skin}"/><circle cx="142" cy="102" r="7" fill="${skin}"/>`,
    hair,
    '<circle cx="84" cy="100" r="4" fill="#2b2420"/><circle cx="116" cy="100" r="4" fill="#2b2420"/>',
    '<path d="M88 120Q100 131 112 120" fill="none" stroke="#b5563f" stroke-width="4" stroke-linecap="round"/>',
    '<circle cx="74" cy="114" r="6" fill="#ff8a70" opacity=".35"/><circle cx="126" cy="114" r="6" fill="#ff8a70" opacity=".35"/>',
    glasses,
  )
}
