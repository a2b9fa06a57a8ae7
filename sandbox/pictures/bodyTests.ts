/*
 * Draws simple bodies in SVG and marks on them what a body test found. A name is looked up first
 * among the findings, which combine a front or side view with the plumb line and their marks, and
 * then among the other pictures, which are functions that draw on demand. The views are built from
 * thick rounded strokes around one middle line, and page or detail puts the result on a ground.
 */
import { svg } from './svg.ts'

/**
 * The marks of the findings and many heights are written as plain numbers for a page of 300 by
 * 460. Changing the size here moves the body but not those marks.
 */
const WIDTH = 300
const HEIGHT = 460
const MIDDLE = WIDTH / 2
const SKIN = '#b9cfe4'
const MARK = '#fa6521'
const GUIDE = '#2f7de1'

/** Half the widths of a body seen from the front. */
interface Build {
  /**
   * Distances from the middle line, not full widths: a shoulder of 46 puts the edges at 104 and
   * 196.
   */
  shoulder: number
  waist: number
  hip: number
}

/**
 * Stands for the body in every front view of a finding, and for a body type that has no entry in
 * BUILDS.
 */
const average: Build = { shoulder: 46, waist: 32, hip: 40 }

/** Body types: the first row are men, the second women. */
const BUILDS: Record<string, Build> = {
  '1_1': { shoulder: 60, waist: 38, hip: 34 },
  '1_2': { shoulder: 58, waist: 34, hip: 38 },
  '1_3': { shoulder: 42, waist: 41, hip: 42 },
  '1_4': { shoulder: 40, waist: 46, hip: 52 },
  '1_5': { shoulder: 50, waist: 60, hip: 52 },
  '1_6': { shoulder: 50, waist: 38, hip: 42 },
  '2_1': { shoulder: 52, waist: 36, hip: 36 },
  '2_2': { shoulder: 38, waist: 34, hip: 54 },
  '2_3': { shoulder: 48, waist: 54, hip: 50 },
  '2_4': { shoulder: 46, waist: 26, hip: 46 },
  '2_5': { shoulder: 36, waist: 32, hip: 36 },
  '2_6': { shoulder: 42, waist: 32, hip: 42 },
}

const limb = (path: string, width: number) =>
  `<path d="${path}" fill="none" stroke="${SKIN}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`

function frontView({ shoulder, waist, hip }: Build): string {
  // Draws one arm and one leg; the sign mirrors them around the middle. Only the upper ends of the
  // legs follow the hip, while knees and feet stay 24 and 22 from the middle. With a hip of 40 the
  // right leg runs through x 173, 174 and 172.
  const side = (sign: 1 | -1) => {
    const x = (half: number) => MIDDLE + sign * half
    return (
      limb(`M${x(shoulder - 8)} 118 L${x(shoulder + 14)} 178 L${x(shoulder + 18)} 240`, 17) +
      limb(`M${x(hip - 17)} 250 L${x(24)} 340 L${x(22)} 430`, 27)
    )
  }
  const edge = (sign: 1 | -1) => {
    const x = (half: number) => MIDDLE + sign * half
    return [x(shoulder), x(waist), x(hip)] as const
  }
  // Left and right are those of the picture, not of the person: the sign -1 gives the smaller x.
  const [leftShoulder, leftWaist, leftHip] = edge(-1)
  const [rightShoulder, rightWaist, rightHip] = edge(1)
  // In the outline of the trunk, S mirrors the control point before it, which keeps the waist
  // smooth. Going down the left side that point is at height 160 and its mirror at 220, around the
  // waist at 190; the right side goes up with 220 written and 160 mirrored, so both sides match.
  return (
    side(-1) +
    side(1) +
    `<circle cx="${MIDDLE}" cy="58" r="27" fill="${SKIN}"/>` +
    limb(`M${MIDDLE} 80 V110`, 20) +
    `<path fill="${SKIN}" d="M${leftShoulder} 110 C${leftShoulder} 150 ${leftWaist} 160 ${leftWaist} 190 S${leftHip} 225 ${leftHip} 262 H${rightHip} C${rightHip} 225 ${rightWaist} 220 ${rightWaist} 190 S${rightShoulder} 150 ${rightShoulder} 110 Q${MIDDLE} 88 ${leftShoulder} 110Z"/>`
  )
}

/**
 * The body faces right, as the head and the foot show. T mirrors the control point of the back,
 * from 138 120 to 162 220, so the trunk bends one way above and the other way below.
 */
const sideView = () =>
  `<circle cx="${MIDDLE + 8}" cy="58" r="27" fill="${SKIN}"/>` +
  limb(`M${MIDDLE} 84 Q${MIDDLE - 12} 120 ${MIDDLE} 170 T${MIDDLE - 4} 250`, 46) +
  limb(`M${MIDDLE - 4} 250 L${MIDDLE + 4} 340 L${MIDDLE - 4} 430 H${MIDDLE + 18}`, 28)

/**
 * The points come without their leading M, which is added here; rest takes further attributes,
 * such as the dashes of the plumb line.
 */
const line = (points: string, color = MARK, rest = '') =>
  `<path d="M${points}" fill="none" stroke="${color}" stroke-width="3" ${rest}/>`
const plumb = line(`${MIDDLE} 20 V446`, GUIDE, 'stroke-dasharray="6 6"')

/** What is marked on the picture of each finding, and at what height. */
const FINDINGS: Record<string, { isSide?: boolean; y: number; marks: string }> = {
  uneven_shoulders: { y: 110, marks: line('96 106 L204 116') },
  leg_type: { y: 340, marks: line('126 262 L130 340 L128 430 M174 262 L170 340 L172 430') },
  neck_forward: { isSide: true, y: 80, marks: line('146 116 L160 58') },
  round_shouldered_hunchback: { isSide: true, y: 130, marks: line('150 84 Q118 128 146 176') },
  pelvic_obliquity: { y: 240, marks: line('104 236 L196 244') },
  pelvis_flank: { isSide: true, y: 240, marks: line('118 234 L182 248') },
  knee_overextension: { isSide: true, y: 340, marks: line('146 250 L160 340 L144 430') },
  cervical_scoliosis: { y: 80, marks: line('150 110 Q158 92 152 66') },
  scoliosis: { y: 170, marks: line('150 110 Q164 150 148 190 T150 250') },
}

const page = (content: string) =>
  svg(WIDTH, HEIGHT, `<rect width="${WIDTH}" height="${HEIGHT}" fill="#f2f6fa"/>`, content)

/** The part of a picture around a height, as wide as the whole. */
const detail = (y: number, content: string) =>
  svg(
    WIDTH,
    200,
    `<rect width="${WIDTH}" height="200" fill="#f2f6fa"/>`,
    `<g transform="translate(0 ${100 - y})">${content}</g>`,
  )

const spine = (isSide: boolean) =>
  Array.from({ length: 17 }, (_, index) => {
    // From the side the 17 bones swing nearly 13 to each side in almost one full wave; from the
    // back they stray by 4 at most. The bones are 7 high and 10 apart, from 84 down to 244.
    const bend = isSide ? Math.sin(index / 2.6) * 13 : Math.sin(index / 4) * 4
    return `<rect x="${MIDDLE - 11 + bend}" y="${84 + index * 10}" width="22" height="7" rx="3" fill="${MARK}"/>`
  }).join('')

/** How the body swayed around its centre. */
function sway(): string {
  // Uses no random numbers, so the picture is the same each time. The two angles grow at different
  // rates, which makes the path cross itself instead of circling. The reach grows from 30 to about
  // 117, which stays inside the outer ring of 120.
  const points = Array.from({ length: 160 }, (_, index) => {
    const reach = 30 + index * 0.55
    return `${300 + Math.sin(index * 0.9) * reach} ${150 + Math.cos(index * 1.37) * reach * 0.8}`
  })
  const rings = [40, 80, 120].map(
    (radius) => `<circle cx="300" cy="150" r="${radius}" fill="none" stroke="#c9d6e3"/>`,
  )
  return svg(
    600,
    300,
    '<rect width="600" height="300" fill="#f2f6fa"/>',
    ...rings,
    `<path d="M${points.join(' L')}" fill="none" stroke="${GUIDE}" stroke-width="1.5"/>`,
  )
}

/** Somebody on one leg, leaning by so many degrees. */
const onOneLeg = (lean: number) =>
  page(
    `<g transform="rotate(${lean} ${MIDDLE} 440)">` +
      `<circle cx="${MIDDLE}" cy="58" r="27" fill="${SKIN}"/>` +
      limb(`M${MIDDLE} 104 V250`, 60) +
      limb(`M${MIDDLE - 34} 108 L62 150 M${MIDDLE + 34} 108 L238 150`, 17) +
      limb(`M${MIDDLE - 12} 256 V430`, 27) +
      limb(`M${MIDDLE + 14} 256 L212 292 L190 366`, 27) +
      `</g>${plumb}`,
  )

const girthLine = (y: number, half: number) =>
  `<ellipse cx="${MIDDLE}" cy="${y}" rx="${half}" ry="9" fill="none" stroke="${MARK}" stroke-width="3"/>`

/**
 * Keys are whole names, hyphen included. The part before the hyphen must not be the name of a
 * finding, because drawBodyTest would then draw the finding instead.
 */
const OTHERS: Record<string, () => string> = {
  'spine-left': () => page(sideView() + spine(true)),
  'spine-back': () => page(frontView(average) + spine(false)),
  sway,
  'stage-balance': () => onOneLeg(0),
  'stage-fluctuation': () => onOneLeg(5),
  'stage-imbalance': () => onOneLeg(-14),
  'girth-differ': () =>
    page(frontView(average) + girthLine(116, 50) + girthLine(190, 36) + girthLine(248, 46)),
  'girth-head': () => page(frontView(average) + line('60 31 H240 M60 85 H240') + plumb),
  'girth-leg': () => page(frontView(average) + line('60 250 H240 M60 444 H240') + plumb),
  'girth-ratio': () => page(frontView(average) + girthLine(116, 50) + girthLine(248, 46)),
}

/** Draws what a body test device took, by its name: `uneven_shoulders`, `uneven_shoulders-focus`, `sway`. */
export function drawBodyTest(name: string): string {
  // Any text after the hyphen asks for the close view. For uneven_shoulders-focus the height is
  // 110, so detail moves the body up by 10 and shows heights 10 to 210.
  const [key, focus] = name.split('-') as [string, string?]
  const finding = FINDINGS[key]
  // A name found in neither table gets the sway picture instead of an error.
  if (!finding) return (OTHERS[name] ?? OTHERS.sway!)()
  // Later markup is painted over earlier, so the marks come last and stay visible on the body and
  // the plumb line.
  const content = (finding.isSide ? sideView() : frontView(average)) + plumb + finding.marks
  return focus ? detail(finding.y, content) : page(content)
}

/** A body by itself, for what is told around it. */
export const bodyOutline = () =>
  svg(156, 424, `<g transform="translate(-72 -26)">${frontView(average)}</g>`)

export const bodyTypePicture = (type: string) => page(frontView(BUILDS[type] ?? average))
