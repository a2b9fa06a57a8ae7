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

/** A field with the focus, as a tap leaves it. */
function write(): HTMLElement {
  const field = document.createElement('input')
  // The document of unit tests does not know what can be written into.
  Object.assign(field, { matches: () => true })
  document.body.append(field)
  field.focus()
  return field
}

/** The heights of the keyboard that a page hears of while the window changes. */
function heardIn(act: () => void): number[] {
  const heights: number[] = []
  const stop = watchKeyboard((height) => heights.push(height))
  act()
  stop()
  return heights
}

/** Likewise, while a field has the focus; time passes when the timers are run. */
function heardWhileWriting(act: (field: HTMLElement) => void): number[] {
  vi.useFakeTimers()
  const field = write()
  const heights = heardIn(() => act(field))
  vi.useRealTimers()
  field.remove()
  return heights
}

test('A window that gets lower is no keyboard while nobody writes', () => {
  const heights = heardIn(() => {
    resize(400, 400)
    resize(400, 150)
  })
  expect(heights).toEqual([250])
})

test('A window that gets lower is no keyboard once that was put away, though the field keeps the focus', () => {
  const heights = heardWhileWriting((field) => {
    resize(500, 500)
    resize(800, 800)
    vi.runAllTimers()
    resize(400, 400)
    field.click()
    resize(150, 150)
  })
  expect(heights).toEqual([300, 0, 250])
})

test('Another keyboard may take the place of the first without a tap', () => {
  const shortenedBy = () => document.documentElement.style.getPropertyValue('--shortened-by')
  const heights = heardWhileWriting(() => {
    for (const height of [500, 800, 450]) resize(height, height)
    vi.runAllTimers()
    expect(shortenedBy()).toBe('350px')
    for (const height of [800, 500]) resize(height, height)
  })
  expect(heights).toEqual([300, 0, 350, 0, 300])
})

test('A window that got lower while somebody wrote is known for what it is once they have left the field', () => {
  const heights = heardWhileWriting((field) => {
    resize(500, 500)
    resize(100, 100)
    field.blur()
    resize(400, 400)
    vi.runAllTimers()
  })
  expect(heights).toEqual([300, 700, 400, 0])
})

test('A page that listens keeps its height and hears the keyboard come and go', () => {
  const field = write()
  const heights: number[][] = []
  const stop = watchKeyboard((...height) => heights.push(height))
  resize(740, 740)
  resize(500, 500)
  expect(pageEnd()).toBe('-300px')
  resize(800, 800)
  resize(800, 500)
  resize(800, 800)
  stop()
  field.click()
  resize(500, 500)
  field.remove()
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
