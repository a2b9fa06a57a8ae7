// @vitest-environment happy-dom
import { Image as VanImage, Loading } from 'vant'
import { createApp, nextTick } from 'vue'
import { expect, it, vi } from 'vitest'
import PostPicture from './PostPicture.vue'

let arrive: () => void
vi.mock('@/pageKit/awaitPicture', () => ({
  awaitPicture: (_address: string, _isWanted: unknown, arrived: () => void) => (arrive = arrived),
}))

it('draws a lost picture once it can be had', async () => {
  const host = document.body.appendChild(document.createElement('div'))
  const app = createApp(PostPicture, { of: 'https://files.example/1.jpg' })
  app.use(VanImage).use(Loading).mount(host)
  host.querySelector('img')!.dispatchEvent(new Event('error'))
  await nextTick()
  expect(host.querySelector('img')).toBeNull()
  arrive()
  await nextTick()
  expect(host.querySelector('img')!.src).toBe('https://files.example/1.jpg')
})
