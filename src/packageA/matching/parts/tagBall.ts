/** A tag on the ball; the axes start in its middle, and z points to the viewer. */
export interface TagPoint {
  x: number
  y: number
  z: number
}

/** The ball's width as a share of the screen's. */
const PERCENT = 0.75
const TAGS_IN_WIDTH = 8
const FALL_LENGTH = 400

interface BallSize {
  radius: number
  /** Of a tag. */
  side: number
  /** Of the ball in its box, from the left and from the top. */
  middle: number
}

export function ballSize(screenWidth: number): BallSize {
  const radius = screenWidth * PERCENT
  return { radius, side: radius / TAGS_IN_WIDTH, middle: radius / 2 }
}

/** Spreads tags evenly over the ball, whose diameter is `radius`. */
export function spreadTags(count: number, radius: number): TagPoint[] {
  return Array.from({ length: count }, (_, index) => {
    const polar = Math.acos((2 * index + 1) / count - 1)
    const turn = polar * Math.sqrt(count * Math.PI)
    return {
      x: (radius * Math.sin(polar) * Math.cos(turn)) / 2,
      y: (radius * Math.sin(polar) * Math.sin(turn)) / 2,
      z: (radius * Math.cos(polar)) / 2,
    }
  })
}

/** Tags at the front are clear and lie over those at the back. */
export function tagStyle({ x, y, z }: TagPoint, { radius, side, middle }: BallSize) {
  const scale = FALL_LENGTH / (FALL_LENGTH - 1.3 * z)
  const opacity = (z + radius) / (2 * radius) + 0.2
  return {
    opacity,
    filter: `alpha(opacity = ${100 * opacity})`,
    zIndex: Math.trunc(100 * scale),
    left: `${x + middle - side / 2}px`,
    top: `${y + middle - side / 2}px`,
  }
}

/** Of a picture in its white ring. */
const PICTURE = 16
const NAME_GAP = 2

/**
 * Which names can be read: those at the front that neither a name nor a picture before them touches. A name
 * stands above its picture.
 */
export function readableNames(tags: TagPoint[], widths: number[], height: number): boolean[] {
  const readable = tags.map(() => false)
  const taken: Box[] = []
  const byDepth = [...tags.keys()].sort((one, other) => tags[other]!.z - tags[one]!.z)
  for (const index of byDepth) {
    const { x, y, z } = tags[index]!
    if (z < 0) break
    const name = { x, y: y - (PICTURE + NAME_GAP) / 2, width: widths[index] ?? 0, height }
    readable[index] = !taken.some((box) => touch(box, name))
    if (readable[index]) taken.push(name)
    taken.push({ x, y: y + (height + NAME_GAP) / 2, width: PICTURE, height: PICTURE })
  }
  return readable
}

/** Around its middle. */
interface Box {
  x: number
  y: number
  width: number
  height: number
}

const touch = (one: Box, other: Box) =>
  Math.abs(one.x - other.x) < (one.width + other.width) / 2 &&
  Math.abs(one.y - other.y) < (one.height + other.height) / 2

/** Turns the ball about its horizontal and then its vertical axis, in radians. */
export function turnTags(tags: TagPoint[], aboutX: number, aboutY: number): TagPoint[] {
  const [cosX, sinX, cosY, sinY] = [
    Math.cos(aboutX),
    Math.sin(aboutX),
    Math.cos(aboutY),
    Math.sin(aboutY),
  ]
  return tags.map(({ x, y, z }) => {
    const depth = z * cosX + y * sinX
    return {
      x: x * cosY - depth * sinY,
      y: y * cosX - z * sinX,
      z: depth * cosY + x * sinY,
    }
  })
}

const Direction = { none: 0, up: 1, down: 2, left: 3, right: 4 } as const

/** Where a finger has moved; less than two pixels are no move. */
export function getDirection(x0: number, y0: number, x1: number, y1: number): number {
  const [dx, dy] = [x1 - x0, y1 - y0]
  if (Math.abs(dx) < 2 && Math.abs(dy) < 2) return Direction.none
  const degrees = (Math.atan2(dy, dx) * 180) / Math.PI
  if (degrees >= -135 && degrees <= -45) return Direction.up
  if (degrees > 45 && degrees < 135) return Direction.down
  return degrees >= -45 && degrees <= 45 ? Direction.right : Direction.left
}

const ANGLE_BY_PIXEL = 0.0001

/** How fast the ball turns after a finger has come from the start to a point. */
export function dragAngles(start: [number, number], [x, y]: [number, number], middle: number) {
  const [x0, y0] = start
  const drags: Record<number, [across: number, down: number]> = {
    [Direction.up]: [x - x0, y - y0 - middle],
    [Direction.down]: [x - x0, y + middle],
    [Direction.left]: [x - middle - x0, y - middle],
  }
  const [across, down] = drags[getDirection(x0, y0, x, y)] ?? [x0 - x - middle, y0 - y - middle]
  return { angleX: ANGLE_BY_PIXEL * down, angleY: ANGLE_BY_PIXEL * across }
}

/** Six characters at most: "慢慢跑的鹿...". */
export const tagName = (name = '--') => (name.length > 6 ? `${name.slice(0, 5)}...` : name)
