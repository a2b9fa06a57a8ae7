// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest'
import { followKeyboard, watchKeyboard } from './keyboard.ts'

interface TestPage {
  row: { keyboard?: string }
}

const pages = vi.hoisted(() => ({ open: [] as TestPage[] }))
vi.mock('./pages.ts', () => ({ currentPage: () => pages.open.at(-1) }))

const viewport = Object.assign(new EventTarget(), { scale: 1, height: 800 })

let layoutHeight = 800
Object.defineProperty(document.documentElement, 'clientHeight', { get: () => layoutHeight })

/** The height that pages are laid out in, and how much of it can be seen. */
function resize(layout: number, visible: number): void {
  layoutHeight = layout
  viewport.height = visible
  viewport.dispatchEvent(new Event('resize'))
}

const pageEnd = () => document.documentElement.style.getPropertyValue('--page-end')

vi.stubGlobal('innerWidth', 390)
vi.stubGlobal('visualViewport', viewport)
const scrollTo = vi.fn()
vi.stubGlobal('scrollTo', scrollTo)
followKeyboard()

beforeEach(() => {
  pages.open = [{ row: {} }]
  resize(800, 800)
})

test.each([
  { page: 'resize', keyboard: 'lies over the window', sizes: [800, 500], end: '300px' },
  { page: 'resize', keyboard: 'shrinks the window', sizes: [500, 500], end: '0px' },
  { page: 'pan', keyboard: 'lies over the window', sizes: [800, 500], end: '0px' },
])('A "$page" page ends $end from the window when the keyboard $keyboard', (example) => {
  pages.open = [{ row: { keyboard: example.page } }]
  resize(example.sizes[0], example.sizes[1])
  expect(pageEnd()).toBe(example.end)
})

test('A page that listens keeps its height and hears the keyboard come and go', () => {
  const heights: number[][] = []
  const stop = watchKeyboard((...height) => heights.push(height))
  resize(740, 740)
  resize(500, 500)
  expect(pageEnd()).toBe('-300px')
  resize(800, 800)
  resize(800, 500)
  resize(800, 800)
  stop()
  resize(500, 500)
  expect(heights).toEqual([
    [300, 0],
    [0, 0],
    [300, 300],
    [0, 0],
  ])
  expect(pageEnd()).toBe('0px')
})

test('A page above one that listens ends at the keyboard', () => {
  const stop = watchKeyboard(() => {})
  pages.open.push({ row: { keyboard: 'resize' } })
  resize(800, 500)
  expect(pageEnd()).toBe('300px')
  stop()
})

test('A window that an iPhone has moved up for the focused field goes back once the page makes room', () => {
  const field = document.createElement('input')
  document.body.append(field)
  let bottom = 460
  field.getBoundingClientRect = () => ({ bottom }) as DOMRect
  field.focus()
  pages.open = [{ row: { keyboard: 'resize' } }]
  resize(800, 500)
  const moveUp = () => {
    scrollTo.mockClear()
    viewport.dispatchEvent(new Event('scroll'))
  }
  moveUp()
  expect(scrollTo).toHaveBeenCalledWith(0, 0)
  bottom = 700
  moveUp()
  expect(scrollTo).not.toHaveBeenCalled()
})

test('Who has enlarged the app can look at each part of it', () => {
  scrollTo.mockClear()
  viewport.scale = 2
  viewport.dispatchEvent(new Event('scroll'))
  viewport.scale = 1
  expect(scrollTo).not.toHaveBeenCalled()
})
