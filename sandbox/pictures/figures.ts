/*
 * Draws athletes as SVG groups made of thick rounded lines between joints. A pose comes either
 * from the fixed table, by name, or from stride, which works out the joints for one moment of a
 * run. Both go to athlete, which picks the colours from the given Seeded, moves the feet to the
 * wanted place and paints from the far limbs to the near ones. Figures face right, and joints are
 * measured from the hip.
 */
import type { Seeded } from '../records/seeded.ts'

/**
 * As usual in SVG, y grows downwards: negative values lie above the hip, positive ones below.
 */
type Spot = [x: number, y: number]
/** The middle joint and the end of an arm or leg. */
type Limb = [bend: Spot, end: Spot]

interface Pose {
  neck: Spot
  /**
   * The middle of the head, not its top; the circle around it has a radius of 10.5.
   */
  head: Spot
  /** The far limb first, so that the near one covers it. */
  arms: [Limb, Limb]
  /**
   * Far leg first, as with the arms. Both start at the hip, so only knee and ankle are given.
   */
  legs: [Limb, Limb]
  /** What the figure holds or stands on. */
  gear?: string
}

/**
 * The grip is at x, y, so these should lie near the hand that holds it: in smash the hand is at 22
 * -85 and the racket at 22 -87. The turn is in degrees, clockwise from upright.
 */
const racket = (x: number, y: number, turn: number) =>
  `<g transform="translate(${x} ${y}) rotate(${turn})" fill="none" stroke="#33415c" stroke-width="3">` +
  `<path d="M0 4V-16"/><ellipse cx="0" cy="-29" rx="10" ry="13" fill="#ffffff66"/></g>`

const ball = (x: number, y: number, radius: number, color: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${color}"/>` +
  `<path d="M${x - radius} ${y}q${radius} ${radius / 2} ${radius * 2} 0M${x} ${y - radius}v${radius * 2}" fill="none" stroke="#0003" stroke-width="1.5"/>`

/**
 * A centre at 38 and a radius of 24 put the bottom of the wheel at 62, on the ground.
 */
const wheel = (x: number) =>
  `<circle cx="${x}" cy="38" r="24" fill="#ffffff33" stroke="#33415c" stroke-width="4"/>` +
  `<circle cx="${x}" cy="38" r="3" fill="#33415c"/>`

/** Joints around the hip at 0, 0; the ground is at 62. */
const POSES = {
  run: {
    neck: [11, -42],
    head: [17, -59],
    arms: [
      [
        [-10, -30],
        [-4, -9],
      ],
      [
        [20, -20],
        [38, -33],
      ],
    ],
    legs: [
      [
        [-7, 29],
        [-37, 35],
      ],
      [
        [26, 8],
        [24, 41],
      ],
    ],
  },
  smash: {
    neck: [-1, -43],
    head: [5, -60],
    arms: [
      [
        [-22, -46],
        [-31, -67],
      ],
      [
        [17, -60],
        [22, -85],
      ],
    ],
    legs: [
      [
        [-18, 20],
        [-40, 36],
      ],
      [
        [13, 26],
        [4, 55],
      ],
    ],
    gear: racket(22, -87, 24),
  },
  shoot: {
    neck: [1, -43],
    head: [4, -60],
    arms: [
      [
        [-9, -62],
        [6, -84],
      ],
      [
        [19, -60],
        [16, -84],
      ],
    ],
    legs: [
      [
        [-10, 27],
        [-20, 54],
      ],
      [
        [9, 27],
        [2, 57],
      ],
    ],
    gear: ball(13, -98, 12, '#f0853b'),
  },
  kick: {
    neck: [-9, -41],
    head: [-9, -59],
    arms: [
      [
        [14, -38],
        [30, -50],
      ],
      [
        [-30, -34],
        [-45, -20],
      ],
    ],
    legs: [
      [
        [-4, 30],
        [-9, 61],
      ],
      [
        [21, 18],
        [49, 14],
      ],
    ],
    gear: ball(66, 20, 11, '#ffffff'),
  },
  spike: {
    neck: [2, -43],
    head: [6, -60],
    arms: [
      [
        [-20, -50],
        [-28, -72],
      ],
      [
        [18, -62],
        [28, -86],
      ],
    ],
    legs: [
      [
        [-16, 22],
        [-34, 42],
      ],
      [
        [10, 26],
        [-6, 50],
      ],
    ],
    gear: ball(44, -100, 11, '#ffd45e'),
  },
  tree: {
    neck: [0, -43],
    head: [0, -60],
    arms: [
      [
        [-17, -64],
        [-2, -90],
      ],
      [
        [17, -64],
        [2, -90],
      ],
    ],
    legs: [
      [
        [0, 31],
        [0, 61],
      ],
      [
        [25, 13],
        [5, 25],
      ],
    ],
  },
  warrior: {
    neck: [2, -42],
    head: [4, -59],
    arms: [
      [
        [-22, -40],
        [-46, -40],
      ],
      [
        [25, -40],
        [50, -40],
      ],
    ],
    legs: [
      [
        [-26, 26],
        [-52, 58],
      ],
      [
        [30, 20],
        [32, 58],
      ],
    ],
  },
  lift: {
    neck: [0, -43],
    head: [0, -60],
    arms: [
      [
        [-23, -56],
        [-24, -84],
      ],
      [
        [23, -56],
        [24, -84],
      ],
    ],
    legs: [
      [
        [-15, 28],
        [-17, 60],
      ],
      [
        [15, 28],
        [17, 60],
      ],
    ],
    gear:
      '<path d="M-62-88H62" stroke="#56657f" stroke-width="5"/>' +
      '<path d="M-52-106v36M52-106v36" stroke="#f0623b" stroke-width="10" stroke-linecap="round"/>' +
      '<path d="M-62-100v24M62-100v24" stroke="#33415c" stroke-width="8" stroke-linecap="round"/>',
  },
  ride: {
    neck: [25, -34],
    head: [35, -49],
    arms: [
      [
        [36, -16],
        [50, -6],
      ],
      [
        [33, -14],
        [49, -6],
      ],
    ],
    legs: [
      [
        [22, 4],
        [14, 30],
      ],
      [
        [20, 16],
        [4, 36],
      ],
    ],
    gear:
      wheel(-30) +
      wheel(60) +
      '<path d="M-30 38L-4 8L44 6L8 38ZM8 38L-6 0M60 38L48-6" fill="none" stroke="#f0623b" stroke-width="5" stroke-linejoin="round"/>',
  },
  walk: {
    neck: [3, -43],
    head: [6, -60],
    arms: [
      [
        [-11, -24],
        [-14, -3],
      ],
      [
        [14, -23],
        [24, -5],
      ],
    ],
    legs: [
      [
        [-7, 30],
        [-22, 58],
      ],
      [
        [12, 28],
        [17, 60],
      ],
    ],
  },
} satisfies Record<string, Pose>

/**
 * POSES is checked with satisfies rather than given a type, so its keys stay exact and a new pose
 * is added to this type by itself.
 */
export type PoseName = keyof typeof POSES

const SHIRTS = ['#ff6b35', '#2f80ed', '#16b1a3', '#f2b035', '#e4506a', '#7357d6', '#ffffff']
const SHORTS = ['#26324a', '#33415c', '#4a3f63', '#1f4e5f']
const SKINS = ['#f6c9a5', '#eebb94', '#e2a87e']
const HAIR = ['#2b2420', '#3b2c25', '#1f2330']

const line = (spots: Spot[], color: string, width: number) =>
  `<path d="M${spots.map((spot) => spot.join(' ')).join('L')}" fill="none" stroke="${color}" ` +
  `stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`

/**
 * A part of 0 gives the first spot and 1 the second; athlete uses it to end sleeves and shorts
 * partway along a limb.
 */
const between = (from: Spot, to: Spot, part: number): Spot => [
  from[0] + (to[0] - from[0]) * part,
  from[1] + (to[1] - from[1]) * part,
]

/** A limb of two parts that hangs from a joint; angles in radians, forward from straight down. */
function swing([x, y]: Spot, lengths: [number, number], angle: number, bend: number): Limb {
  const [upper, lower] = lengths
  // Sine goes with x and cosine with y because angle 0 points straight down. The bend is added to
  // the angle of the upper part, so it is measured from that part and not from the vertical. An
  // arm at 9 -35 with angle 0 and bend 1.5 has its elbow at 9 -14 and its hand at about 29 -13.
  const joint: Spot = [x + upper * Math.sin(angle), y + upper * Math.cos(angle)]
  return [
    joint,
    [joint[0] + lower * Math.sin(angle + bend), joint[1] + lower * Math.cos(angle + bend)],
  ]
}

/** One moment of a stride; a phase of 1 is two steps. */
function stride(phase: number): Pose {
  // The knee bends backwards, hence the minus. The thigh swings forward while the cosine is
  // positive, and just then the knee folds further, from 0.3 up to 1.4 radians, which lifts the
  // foot. At turn 0 the foot is at about -31 36; half a turn later it is at about -9 61, close to
  // the ground at 62.
  const leg = (turn: number) =>
    swing([0, 0], [31, 31], 0.75 * Math.sin(turn), -0.3 - 1.1 * Math.max(0, Math.cos(turn)))
  // The arm must hang from the shoulder that athlete works out, the neck plus 7 downwards. If the
  // neck below changes, change this spot too, or the upper arm will no longer keep its length.
  const arm = (turn: number) => swing([9, -35], [21, 20], 0.85 * Math.sin(turn), 1.5)
  // A whole phase is a full turn, so 0 and 1 give the same pose and a run can be repeated without
  // a jump.
  const turn = phase * 2 * Math.PI
  // The limbs of a pair are half a turn apart, and the near arm is also half a turn from the near
  // leg, so that arm and leg of one side swing against each other.
  return {
    neck: [9, -42],
    head: [15, -59],
    arms: [arm(turn), arm(turn + Math.PI)],
    legs: [leg(turn + Math.PI), leg(turn)],
  }
}

/** An athlete in one of the poses. */
export const figure = (name: PoseName, x: number, y: number, scale: number, seeded: Seeded) =>
  athlete(POSES[name], x, y, scale, seeded, name === 'ride')

/** An athlete who runs, at a phase of the stride. */
export const runner = (phase: number, x: number, y: number, scale: number, seeded: Seeded) =>
  athlete(stride(phase), x, y, scale, seeded)

/** Feet stand at x, y; a scale of 1 is about 130 high. */
function athlete(
  { neck, head, arms, legs, gear = '' }: Pose,
  x: number,
  y: number,
  scale: number,
  seeded: Seeded,
  sitsOnGear = false,
) {
  // The looks are drawn in a fixed order: skin, shirt, shorts, hair and, further down, the bun.
  // Moving or adding a draw can change how the figure looks for the same seed.
  const [skin, shirt] = [seeded.pick(SKINS), seeded.pick(SHIRTS)]
  const [shorts, hair] = [seeded.pick(SHORTS), seeded.pick(HAIR)]
  const shoulder: Spot = [neck[0], neck[1] + 7]

  // The bare arm comes first and the wider sleeve over it, along 60% of the upper arm. In run the
  // near sleeve goes from the shoulder at 11 -35 to about 16 -26.
  const arm = ([bend, end]: Limb) =>
    line([shoulder, bend, end], skin, 8) + line([shoulder, between(shoulder, bend, 0.6)], shirt, 12)
  const leg = ([bend, end]: Limb) => {
    // The foot points right whatever the angle of the shin.
    const toe: Spot = [end[0] + 7, end[1] + 1]
    return (
      line([[0, 0], bend, end], skin, 10) +
      line([[0, 0], between([0, 0], bend, 0.7)], shorts, 15) +
      line([end, toe], '#fff', 8) +
      line(
        [
          [end[0] - 1, end[1] + 4],
          [toe[0], toe[1] + 3],
        ],
        '#f0623b',
        2,
      )
    )
  }
  const [hx, hy] = head
  // A draw of 0 leaves the bun out. It sits at the back of the head, and the head is painted over
  // its inner edge.
  const bun = seeded.between(0, 1)
    ? `<circle cx="${hx - 11}" cy="${hy - 4}" r="5" fill="${hair}"/>`
    : ''
  const face =
    line([neck, head], skin, 7) +
    `${bun}<circle cx="${hx}" cy="${hy}" r="10.5" fill="${skin}"/>` +
    `<path d="M${hx - 10.5} ${hy + 3}a11 11 0 0 1 20-8q-7 4-13 2q-2 4-7 6z" fill="${hair}"/>`
  // The bicycle has to lie under the rider, while a ball, racket or bar is painted last, over the
  // hands. The gear is written in just one of the two places.
  const behind = sitsOnGear ? gear : ''
  // The origin is the hip, and the ground lies 62 below it before scaling, so the group moves up
  // by 62 times the scale. In a banner 200 high the feet belong at 184 and the scale is about
  // 0.91, which puts the hip at about 128. The order of the parts decides what covers what: the
  // trunk hides the far shoulder, and the near arm crosses the trunk.
  return (
    `<g transform="translate(${x} ${y - 62 * scale}) scale(${scale})">${behind}` +
    arm(arms[0]) +
    leg(legs[0]) +
    leg(legs[1]) +
    line([between(shoulder, [0, 0], 0.1), [0, -4]], shirt, 21) +
    line(
      [
        [-2, 0],
        [2, 0],
      ],
      shorts,
      17,
    ) +
    face +
    arm(arms[1]) +
    `${behind ? '' : gear}</g>`
  )
}
