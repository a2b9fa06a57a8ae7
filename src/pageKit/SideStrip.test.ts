// @vitest-environment happy-dom
import { createApp, h } from 'vue'
import { expect, test } from 'vitest'
import SideStrip from './SideStrip.vue'

type Point = [clientX: number, clientY: number]

const touch = (type: string, [clientX, clientY]: Point) =>
  Object.assign(new Event(type, { bubbles: true }), { touches: [{ clientX, clientY }] })

test.each<[name: string, heard: boolean, ...moves: Point[]]>([
  ['goes down after a first tremble aside', true, [1, 0], [2, 20], [2, 60]],
  ['goes aside after a first tremble down', false, [0, 1], [20, 2], [60, 2]],
  ['has gone aside and then turns down', false, [20, 0], [30, 90]],
])('a page hears of a finger that %s: %s', (_name, heard, ...moves) => {
  const page = document.createElement('div')
  createApp({ render: () => h(SideStrip) }).mount(page)
  const strip = page.querySelector('.side-strip')!
  strip.dispatchEvent(touch('touchstart', [0, 0]))
  for (const move of moves.slice(0, -1)) strip.dispatchEvent(touch('touchmove', move))
  let isHeard = false
  page.addEventListener('touchmove', () => (isHeard = true))
  strip.dispatchEvent(touch('touchmove', moves.at(-1)!))
  expect(isHeard).toBe(heard)
})
