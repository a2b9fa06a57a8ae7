// @vitest-environment happy-dom
import { createApp, h, nextTick, reactive } from 'vue'
import { expect, it, vi } from 'vitest'
import Picture from './Picture.vue'

let approach: () => void
vi.mock('@/runtime/nearScreen', () => ({
  whenNear: (_element: Element, arrived: () => void) => (approach = arrived),
  forgetNear: () => {},
}))

it('waits for the screen, stands in for what fails, and tries the next address', async () => {
  const props = reactive({ of: 'https://files.example/1.jpg', standIn: '/static/own.png' })
  const host = document.createElement('div')
  createApp({ render: () => h(Picture, props) }).mount(host)
  const picture = host.querySelector('img')!
  expect(picture.src).toMatch(/^data:/)

  approach()
  await nextTick()
  expect(picture.src).toBe('https://files.example/1.jpg')

  picture.dispatchEvent(new Event('error'))
  await nextTick()
  expect(picture.src).toContain('/static/own.png')

  props.of = 'https://files.example/2.jpg'
  await nextTick()
  expect(picture.src).toBe('https://files.example/2.jpg')

  props.of = ''
  await nextTick()
  expect(picture.src).toContain('/static/own.png')
})
