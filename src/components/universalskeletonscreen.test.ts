// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createApp } from 'vue'
import { pause } from '@/runtime/pause'
import { storage } from '@/runtime/storage'
import cover from './universalskeletonscreen.vue'

const fetchPicture = vi.fn<typeof fetch>()

beforeEach(() => {
  storage.clear()
  vi.stubGlobal('fetch', fetchPicture.mockReset())
})
afterEach(() => vi.unstubAllGlobals())

function shownPicture() {
  const element = document.createElement('div')
  createApp(cover).mount(element)
  return element.querySelector('img')!.getAttribute('src')
}

test('the first cover saves the picture, later ones show it without a request', async () => {
  fetchPicture.mockResolvedValue(new Response(new Blob(['gif'], { type: 'image/gif' })))
  expect(shownPicture()).toMatch(/\/universalskeletonscreen\.gif$/)
  await vi.waitFor(() => expect(storage.has('loading_pic_local')).toBe(true))
  expect(shownPicture()).toBe(storage.get('loading_pic_local'))
  expect(fetchPicture).toHaveBeenCalledTimes(1)
})

test.each([
  ['no network', () => Promise.reject(new Error('offline'))],
  ['a page in place of the picture', () => Promise.resolve(new Response('<html>'))],
  ['a missing picture', () => Promise.resolve(new Response('', { status: 404 }))],
])('%s leaves nothing saved, and the next cover tries again', async (_, answer) => {
  fetchPicture.mockImplementation(answer)
  shownPicture()
  await pause(30)
  expect(storage.has('loading_pic_local')).toBe(false)
  shownPicture()
  expect(fetchPicture).toHaveBeenCalledTimes(2)
})
