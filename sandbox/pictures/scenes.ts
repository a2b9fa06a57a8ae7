/*
 * Composes whole pictures from the scenery parts, figures and article signs, with one function for
 * each kind of scene. A scene returns only its contents, and drawScene puts them into the frame.
 * The strings are joined from back to front, and since they are also evaluated in that order, the
 * painting order decides which random values each part gets. Moving or adding a part that draws
 * from the generator thus changes the rest of that scene.
 */
import type { Scene } from '../records/pictures.ts'
import type { Seeded } from '../records/seeded.ts'
import { articleSign } from './articles.ts'
import { figure, type PoseName } from './figures.ts'
import {
  DUSK,
  hall,
  HEIGHT,
  net,
  polygon,
  rect,
  ridge,
  sail,
  sea,
  shade,
  shadow,
  sky,
  skyline,
  someLight,
  tree,
  WIDTH,
} from './scenery.ts'
import { svg } from './svg.ts'

/** Wide frames cut off what lies lower, and nobody stands without feet. */
const LOWEST = 462

const athlete = (pose: PoseName, x: number, depth: number, scale: number, seeded: Seeded) => {
  // Depths from 400 to 550 are pressed into 400 to 462, and smaller ones stay as they are: 550
  // becomes 462 and 520 about 450. Nearer figures still stand lower, but their feet remain above
  // the limit.
  const y = Math.min(depth, 400 + ((depth - 400) / 150) * (LOWEST - 400))
  // The shadow comes first so that the feet cover it, and it lies slightly to the right and below.
  return shadow(x + 8 * scale, y + 4, 44 * scale) + figure(pose, x, y, scale, seeded)
}

/**
 * All strokes share one path, so its opacity applies once and crossings do not look brighter.
 */
const lines = (path: string, width = 5) =>
  `<path d="${path}" fill="none" stroke="#fff" stroke-width="${width}" opacity=".85"/>`

/**
 * The light is handed back along with the backdrop, so that grass and trees can take their colours
 * from the same hour. The sky ends at 400, but both ridges reach down to the lower edge and leave
 * no gap.
 */
const countryside = (seeded: Seeded) => {
  const light = someLight(seeded)
  return {
    light,
    back:
      sky(light, seeded, 400) +
      ridge(seeded, 300, 46, light.far) +
      ridge(seeded, 350, 26, light.near),
  }
}

/**
 * Two trees stand on each side, which keeps the middle free for figures; they move by up to 20
 * pixels.
 */
const trees = (seeded: Seeded, y: number, color: string) =>
  [40, 150, 640, 750]
    .map((x) => tree(x + seeded.between(-20, 20), y, seeded.between(12, 18) / 10, color))
    .join('')

const FLOORS: [string, string][] = [
  ['#e9c08d', '#d9a468'],
  ['#5fb3a1', '#3f9484'],
  ['#6d9fe0', '#4a7cc4'],
]
const WALLS: [string, string][] = [
  ['#dcebf5', '#c3d9e8'],
  ['#f3e9dc', '#e6d6c0'],
  ['#d8eee6', '#bcded2'],
]
/**
 * The floor begins at 360, and the courts drawn over it rely on that height.
 */
const someHall = (seeded: Seeded) => hall(seeded.pick(WALLS), seeded.pick(FLOORS), 360)

/**
 * The net is painted before the near player, who stands in front of it; the second player is
 * smaller and higher up, and so seems farther away.
 */
function racketHall(seeded: Seeded) {
  return (
    someHall(seeded) +
    lines('M150 400H650L760 590H40ZM400 400V590M95 490H705') +
    net(250, 70, 420) +
    athlete('smash', 300, 520, 2.1, seeded) +
    athlete('smash', 560, 400, 1.15, seeded)
  )
}

function track(seeded: Seeded) {
  const { light, back } = countryside(seeded)
  // The square term widens the lanes towards the viewer: the lines lie at 432, 473, 520 and 573,
  // with gaps of 41, 47 and 53.
  const lanes = [0, 1, 2, 3, 4].map((lane) => `M0 ${432 + lane * 38 + lane * lane * 3}H800`)
  // The grass reaches 420 and the track starts at 415, so no backdrop shows between them.
  return (
    back +
    rect(0, 380, WIDTH, 40, light.grass) +
    trees(seeded, 392, light.near) +
    shade('track', ['#e2765a', '#c95a42'], 415, 185) +
    lines(lanes.join(''), 4)
  )
}

const GOODS = [
  'shoe',
  'ball-basketball',
  'barbell',
  'bottle',
  'backpack',
  'shirt-sport',
  'device-watch',
]
const SOFT: [string, string][] = [
  ['#ffe3d3', '#ffc3a6'],
  ['#d8ecff', '#aed2fa'],
  ['#dcf5e9', '#aee0c8'],
  ['#ece4ff', '#cdbcf7'],
  ['#fff0c9', '#ffd98a'],
]
const SALAD = ['#ff8a5c', '#ffd166', '#7cc576', '#4fa35f', '#e4506a', '#f6f1e4']
const POSTER_POSES: PoseName[] = ['run', 'shoot', 'smash', 'kick', 'ride', 'spike']
const DEEP: [string, string][] = [
  ['#ff7a45', '#d9363e'],
  ['#2f80ed', '#1b3f94'],
  ['#13a89e', '#0b5f78'],
  ['#7357d6', '#3a2a86'],
]

/**
 * The shift fits a sign drawn on a square of 24 units: 262 + 12 * 11.5 = 400, the middle of the
 * disc.
 */
const article = (sign: string, seeded: Seeded) =>
  shade('paper', seeded.pick(SOFT), 0, HEIGHT) +
  '<circle cx="400" cy="290" r="220" fill="#fff" opacity=".6"/>' +
  shadow(400, 452, 110) +
  `<g transform="translate(262 160) scale(11.5)">${articleSign(sign, '#33415c')}</g>`

/**
 * The record type demands an entry for each scene, so a new scene name does not compile until it
 * can be drawn here.
 */
const SCENES: Record<Scene, (seeded: Seeded) => string> = {
  // The ridge may dip to 356 and has its foot at 372, but the sea is painted later from 352 on and
  // gives both a straight waterline.
  sea(seeded) {
    const light = someLight(seeded)
    return (
      sky(light, seeded, 360) +
      ridge(seeded, 330, 26, light.far, 372) +
      sea(light, seeded, 352) +
      sail(seeded.between(260, 330), 440, 1.5, '#ff6b35') +
      sail(seeded.between(500, 580), 390, 0.8, '#f2b035')
    )
  },
  hills(seeded) {
    const { light, back } = countryside(seeded)
    return (
      back +
      ridge(seeded, 430, 24, light.grass) +
      '<path d="M360 600Q420 520 380 470T430 405" fill="none" stroke="#f4e3c3" stroke-width="26" stroke-linecap="round"/>' +
      trees(seeded, 470, light.near) +
      athlete('walk', 390, 540, 1.5, seeded)
    )
  },
  park(seeded) {
    const { light, back } = countryside(seeded)
    return (
      back +
      ridge(seeded, 400, 10, light.grass) +
      trees(seeded, 440, light.near) +
      '<ellipse cx="400" cy="560" rx="520" ry="70" fill="#f1e2c6"/>' +
      athlete('warrior', 300, 550, 1.8, seeded) +
      athlete('warrior', 520, 530, 1.5, seeded)
    )
  },
  // The near houses stand on 430 and the sea starts at 425, so the water hides their lower edge.
  city(seeded) {
    const light = someLight(seeded)
    return (
      sky(light, seeded, 420) +
      skyline(seeded, 400, light.far) +
      skyline(seeded, 430, light.near) +
      sea(light, seeded, 425) +
      sail(420, 456, 0.9, '#ff6b35')
    )
  },
  // The second arch lies inside the first and leaves a pale rim, 30 pixels high in the middle,
  // where the arches peak at 275 and 305.
  stadium(seeded) {
    const light = someLight(seeded)
    return (
      sky(light, seeded, 420) +
      '<path d="M30 400Q400 150 770 400z" fill="#f5f8fb"/>' +
      '<path d="M30 400Q400 210 770 400z" fill="#cfdde8"/>' +
      lines('M120 352L170 400M240 296L270 400M400 276V400M560 296L530 400M680 352L630 400', 7) +
      rect(30, 396, 740, 34, '#8fa6b8') +
      rect(0, 424, WIDTH, 180, light.grass) +
      polygon('340,424 460,424 560,600 240,600', '#efe3cd') +
      trees(seeded, 440, light.near)
    )
  },
  football(seeded) {
    const { back } = countryside(seeded)
    return (
      back +
      shade('pitch', ['#78bf67', '#4f9c4b'], 380, 220) +
      lines('M0 430H800M120 600L200 430M680 600L600 430') +
      lines('M300 400V300H560V400', 8) +
      athlete('kick', 330, 545, 2, seeded)
    )
  },
  // The board and post come before the ring and its strings, which hang in front, and the player
  // is last.
  basketball: (seeded) =>
    someHall(seeded) +
    lines('M0 430H800M250 430L190 600M550 430L610 600') +
    rect(560, 130, 120, 84, '#fff', 'rx="6" stroke="#f0623b" stroke-width="6"') +
    rect(614, 214, 12, 190, '#56657f') +
    '<ellipse cx="566" cy="206" rx="30" ry="7" fill="none" stroke="#f0623b" stroke-width="6"/>' +
    lines('M540 210L552 250M566 213V254M592 210L580 250', 3) +
    athlete('shoot', 340, 540, 1.85, seeded),
  badminton: racketHall,
  // The net hangs from 360 to 422 and its posts end at 430, well above the feet of the near
  // player, who is painted over it.
  tennis(seeded) {
    const { back } = countryside(seeded)
    return (
      back +
      shade('court', ['#4f8fd0', '#3272b4'], 385, 215) +
      lines('M160 410H640L770 590H30ZM400 410V590M100 495H700') +
      net(360, 62, 430) +
      athlete('smash', 320, 545, 1.85, seeded)
    )
  },
  'table-tennis': (seeded) =>
    someHall(seeded) +
    athlete('smash', 250, 520, 1.7, seeded) +
    athlete('walk', 590, 470, 1.4, seeded) +
    polygon('240,420 600,420 680,490 180,490', '#2b6cb0') +
    lines('M240 420H600L680 490H180ZM420 420L430 490', 4) +
    rect(180, 490, 500, 10, '#1f4e80') +
    lines('M220 500V590M640 500V590', 8) +
    rect(416, 396, 8, 70, '#ffffffbb'),
  // Sky, sea and sand each overlap the layer before, by 20 pixels at the horizon. The sea is drawn
  // down to the lower edge, and the sand hides what lies below 390.
  volleyball(seeded) {
    const light = someLight(seeded)
    return (
      sky(light, seeded, 330) +
      sea(light, seeded, 310) +
      shade('sand', ['#f8e3b5', '#ecca8c'], 390, 210) +
      net(230, 86, 470) +
      athlete('spike', 340, 540, 1.7, seeded)
    )
  },
  pool(seeded) {
    // The point is the centre of the swimmer's head; the white wave lies just below it and hides
    // where the body would begin.
    const swimmer = (x: number, y: number, cap: string) =>
      `<g transform="translate(${x} ${y})"><path d="M-14 0Q-40-54-84-34" fill="none" stroke="#f0c09a" stroke-width="15" stroke-linecap="round"/>` +
      `<circle r="23" fill="#f0c09a"/><path d="M-23 0a23 23 0 0 1 46-4q-24-8-46 4z" fill="${cap}"/>` +
      `<path d="M-110 24q28-14 56 0t56 0t56 0" fill="none" stroke="#fff" stroke-width="8" stroke-linecap="round"/></g>`
    // Ropes get thicker and farther apart towards the viewer, at 7, 9 and 11 pixels. The swimmers'
    // heights of 402 and 456 fall between them.
    const ropes = [378, 426, 500].map(
      (y, index) =>
        `<path d="M0 ${y}H800" stroke="${index % 2 ? '#ffd45e' : '#ff7a59'}" stroke-width="${7 + index * 2}" stroke-dasharray="20 8"/>`,
    )
    return (
      hall(seeded.pick(WALLS), ['#66cbe2', '#1f93c0'], 340) +
      rect(0, 326, WIDTH, 22, '#fff') +
      ropes.join('') +
      swimmer(seeded.between(360, 440), 456, '#ff6b35') +
      swimmer(seeded.between(560, 640), 402, '#7357d6')
    )
  },
  gym: (seeded) =>
    hall(seeded.pick(WALLS), ['#6c7a92', '#4e5b73'], 400) +
    rect(70, 230, 190, 150, '#fff', 'rx="8" opacity=".5"') +
    lines('M560 400V240M700 400V240M550 290H710M550 345H710', 9) +
    '<path d="M575 276v28M600 276v28M660 276v28M685 276v28M590 331v28M670 331v28" stroke="#33415c" stroke-width="15" stroke-linecap="round"/>' +
    athlete('lift', 400, 545, 1.85, seeded),
  // The figures are placed without athlete, because the mats serve as their ground: each stands at
  // exactly its mat's height, 460 and 432, both above the lowest line.
  yoga: (seeded) =>
    hall(seeded.pick(WALLS), ['#ecd3ab', '#dcb988'], 400) +
    '<ellipse cx="340" cy="460" rx="150" ry="20" fill="#8f7fd6"/><ellipse cx="590" cy="432" rx="110" ry="14" fill="#6cc0ae"/>' +
    tree(110, 430, 1.2, '#69b08a') +
    figure('tree', 340, 460, 2.1, seeded) +
    figure('tree', 590, 432, 1.5, seeded),
  // The farther runner is painted first, so that the nearer one covers him where they meet.
  running: (seeded) =>
    track(seeded) + athlete('run', 560, 460, 1.4, seeded) + athlete('run', 320, 545, 2, seeded),
  // The white strip from 436 to 452 covers the seam between the sea and the road, which begins at
  // 450.
  cycling(seeded) {
    const light = someLight(seeded)
    return (
      sky(light, seeded, 360) +
      ridge(seeded, 330, 20, light.far, 360) +
      sea(light, seeded, 345) +
      rect(0, 450, WIDTH, 150, '#8b97a8') +
      rect(0, 436, WIDTH, 16, '#fff') +
      '<path d="M0 572H800" stroke="#fff" stroke-width="6" stroke-dasharray="60 40" opacity=".8"/>' +
      athlete('ride', 560, 500, 1.2, seeded) +
      athlete('ride', 310, 545, 1.8, seeded)
    )
  },
  // The windows fill two rows of eight: index 10 is column 2 of row 1, at 302 and 312. The grass
  // starts at 405 and covers the foot of the wall and the door.
  school(seeded) {
    const { light, back } = countryside(seeded)
    return (
      back +
      rect(170, 220, 460, 190, '#f7efe2', 'rx="4"') +
      polygon('350,220 400,160 450,220', '#e4795a') +
      rect(160, 212, 480, 16, '#e4795a') +
      Array.from({ length: 16 }, (_, index) =>
        rect(196 + (index % 8) * 53, 250 + Math.floor(index / 8) * 62, 34, 36, '#9cc7de', 'rx="3"'),
      ).join('') +
      rect(372, 356, 56, 54, '#8a6a4f', 'rx="4"') +
      rect(0, 405, WIDTH, 195, light.grass) +
      polygon('372,405 428,405 560,600 240,600', '#e2765a') +
      trees(seeded, 440, light.near)
    )
  },
  food(seeded) {
    const pieces = Array.from({ length: 34 }, () => {
      // The root spreads the pieces evenly over the plate; without it they would crowd in the
      // middle. A fraction of 0.25 gives a distance of 69. The farthest centre is 138 out and the
      // largest piece reaches 36 more, which stays inside the inner plate of 176.
      const [turn, far] = [seeded.fraction() * 6.28, Math.sqrt(seeded.fraction()) * 138]
      const at = `cx="${(400 + Math.cos(turn) * far).toFixed(0)}" cy="${(300 + Math.sin(turn) * far).toFixed(0)}"`
      return `<ellipse ${at} rx="${seeded.between(18, 36)}" ry="${seeded.between(14, 26)}" fill="${seeded.pick(SALAD)}"/>`
    })
    return (
      shade('table', seeded.pick(SOFT), 0, HEIGHT) +
      '<ellipse cx="408" cy="318" rx="216" ry="212" fill="#0001"/><circle cx="400" cy="300" r="208" fill="#fff"/>' +
      '<circle cx="400" cy="300" r="176" fill="#f2f4f6"/>' +
      pieces.join('') +
      '<path d="M116 180V420M96 180V250Q116 280 136 250V180M684 180V420M684 180Q656 230 684 300" fill="none" stroke="#b9c4d0" stroke-width="12" stroke-linecap="round"/>'
    )
  },
  // The sign is drawn from the generator before the article picks its background.
  goods: (seeded) => article(seeded.pick(GOODS), seeded),
  // The figure gets its height directly, as there is no ground to cast a shadow on, and 452 keeps
  // it above the lowest line.
  poster: (seeded) =>
    shade('poster', seeded.pick(DEEP), 0, HEIGHT) +
    polygon('0,420 800,160 800,300 0,560', '#fff', 'opacity=".12"') +
    polygon('0,540 800,280 800,330 0,590', '#fff', 'opacity=".18"') +
    '<circle cx="400" cy="300" r="190" fill="#fff" opacity=".14"/>' +
    figure(seeded.pick(POSTER_POSES), 390, 452, 1.75, seeded),
}

/**
 * The names follow the order in which the scenes are written above.
 */
export const sceneNames = Object.keys(SCENES) as Scene[]

export const drawScene = (scene: Scene, seeded: Seeded) => svg(WIDTH, HEIGHT, SCENES[scene](seeded))

/** A picture of an article by its sign. */
export const drawArticle = (sign: string, seeded: Seeded) =>
  svg(WIDTH, HEIGHT, article(sign, seeded))

/** A scene at dusk for a whole phone screen; its lower half is calm, for the login page's form. */
export function drawLoginBackground(seeded: Seeded): string {
  // The frame is a narrow window on the wide canvas: the shift shows 262 to 539 across and 240 to
  // 840 down. The sea ends at 600, so the dark hill, drawn down to 840, has to fill the rest. The
  // sun at 455 and 318 appears at 193 and 78.
  const light = DUSK
  return svg(
    277,
    600,
    '<g transform="translate(-262 -240)">',
    shade('sky', light.sky, 240, 140),
    `<circle cx="455" cy="318" r="34" fill="${light.sun}"/>`,
    ridge(seeded, 345, 18, light.far, 372),
    sea(light, seeded, 360),
    sail(340, 430, 0.45, '#ff6b35'),
    '<path d="M0 540Q400 490 800 530V840H0z" fill="#4a4560"/>',
    figure('run', 410, 536, 0.95, seeded),
    '</g>',
  )
}
