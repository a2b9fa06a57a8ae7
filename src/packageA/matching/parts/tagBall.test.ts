/*
 * Checks the geometry of the tag ball: where tags lie, how depth changes their look, which names
 * stay readable and how a drag becomes a turn. The shared size is for a screen 400 wide: a
 * `radius` of 300, which is the diameter, so tags lie 150 from the middle.
 */
import { expect, it } from 'vitest'
import {
  ballSize,
  dragAngles,
  getDirection,
  readableNames,
  spreadTags,
  tagName,
  tagStyle,
  turnTags,
} from './tagBall'

const size = ballSize(400)
const length = ({ x, y, z }: { x: number; y: number; z: number }) => Math.hypot(x, y, z)

it('spreads the tags over the ball, on which they stay when it turns', () => {
  const tags = turnTags(spreadTags(40, size.radius), 0.3, -0.2)
  for (const tag of tags) expect(length(tag)).toBeCloseTo(size.radius / 2)
  const middle = (axis: 'x' | 'y' | 'z') => tags.reduce((sum, tag) => sum + tag[axis], 0) / 40
  for (const axis of ['x', 'y', 'z'] as const) expect(Math.abs(middle(axis))).toBeLessThan(12)
})

// For the front, opacity is 450 / 600 + 0.2 = 0.95 and the order is 100 * 400 / 205, cut to 195.
it.each([
  ['a single tag', spreadTags(1, 300)[0]!, 0.7, 100],
  ['the front', { x: 0, y: 0, z: 150 }, 0.95, 195],
  ['the back', { x: 0, y: 0, z: -150 }, 0.45, 67],
])('draws %s with opacity and order', (_where, tag, opacity, zIndex) => {
  const style = tagStyle(tag, size)
  expect(style.opacity).toBeCloseTo(opacity)
  expect(style.zIndex).toBe(zIndex)
})

// The second name touches the first and is hidden, so it takes no room and the third stays
// readable; the fourth touches the first tag's picture.
it('hides the names at the back, and those that another tag before them touches', () => {
  const tags = [
    { x: 0, y: 0, z: 90 },
    { x: 50, y: 0, z: 80 },
    { x: 100, y: 0, z: 70 },
    { x: 0, y: 25, z: 60 },
    { x: -100, y: 0, z: -10 },
  ]
  const widths = tags.map(() => 60)
  expect(readableNames(tags, widths, 18)).toEqual([true, false, true, false, false])
})

// Exact diagonals belong to one side only: 45 degrees is right, -135 is up and 135 is left.
it.each([
  [1, 1, 0],
  [0, -9, 1],
  [0, 9, 2],
  [-9, 0, 3],
  [9, 0, 4],
  [9, 9, 4],
  [-9, -9, 1],
  [-9, 9, 3],
])('a drag by %i, %i has direction %i', (x, y, direction) => {
  expect(getDirection(100, 100, 100 + x, 100 + y)).toBe(direction)
})

it.each([
  ['up', [100, 60], -190, 0],
  ['down', [100, 140], 290, 0],
  ['left', [60, 100], -50, -190],
  ['right', [140, 100], -150, -190],
  ['nowhere', [101, 100], -150, -151],
])('a drag %s turns the ball on', (_where, point, down, across) => {
  // Scaled back to pixels, as angles this small would all pass as close to each other.
  const { angleX, angleY } = dragAngles([100, 100], point as [number, number], 150)
  expect(angleX * 10_000).toBeCloseTo(down)
  expect(angleY * 10_000).toBeCloseTo(across)
})

it.each([
  ['六个字的名字', '六个字的名字'],
  ['七个字的名字啊', '七个字的名...'],
])('shortens %s', (name, shown) => expect(tagName(name)).toBe(shown))
