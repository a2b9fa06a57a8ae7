// @vitest-environment happy-dom
import { createApp, h, nextTick, reactive } from 'vue'
import { expect, it, vi } from 'vitest'
import Picture from './Picture.vue'

let approach: () => void
vi.mock('@/runtime/nearScreen', () => ({
  whenNear: (_element: Element, arrived: () => void) => (approach = arrived),
  forgetNear: () => {},
}))

/** The pictures that were asked for beside the one that is shown. */
const copies: { onload(): void; onerror(): void }[] = []
vi.stubGlobal(
  'Image',
  class {
    constructor() {
      copies.push(this as never)
    }
  },
)
vi.useFakeTimers()

it('waits for the screen, stands in for what fails until it comes, and tries the next address', async () => {
  const props = reactive({ of: 'https://files.example/1.jpg', standIn: '/static/own.png' })
  const host = document.body.appendChild(document.createElement('div'))
  createApp({ render: () => h(Picture, props) }).mount(host)
  const picture = host.querySelector('img')!
  expect(picture.src).toMatch(/^data:/)

  approach()
  await nextTick()
  expect(picture.src).toBe('https://files.example/1.jpg')

  picture.dispatchEvent(new Event('error'))
  await nextTick()
  expect(picture.src).toContain('/static/own.png')

  await vi.advanceTimersByTimeAsync(10_000)
  copies[0].onerror()
  await vi.advanceTimersByTimeAsync(20_000)
  expect(picture.src).toContain('/static/own.png')
  copies[1].onload()
  await nextTick()
  expect(picture.src).toBe('https://files.example/1.jpg')

  props.of = 'https://files.example/2.jpg'
  await nextTick()
  expect(picture.src).toBe('https://files.example/2.jpg')

  props.of = ''
  await nextTick()
  expect(picture.src).toContain('/static/own.png')
})
