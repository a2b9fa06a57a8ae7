// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { pickPictures } from './media'

const showPicker = vi.fn()
HTMLInputElement.prototype.showPicker = showPicker

const inputs = () => document.querySelectorAll('input')

test('an album that may not open without a tap leaves the next tap its own', async () => {
  showPicker.mockImplementationOnce(() => {
    throw new DOMException('requires a user gesture', 'NotAllowedError')
  })
  await expect(pickPictures({ sources: ['album'] })).rejects.toThrow()
  const next = pickPictures({ sources: ['album'] })
  await expect.poll(inputs).toHaveLength(1)
  inputs()[0]!.oncancel!(new Event('cancel'))
  await expect(next).rejects.toThrow('取消')
})

test('two taps open one album; it opens again once it has closed, also where nothing tells of that', async () => {
  const first = pickPictures({ sources: ['album'] })
  await expect(pickPictures({ sources: ['album'] })).rejects.toThrow('取消')
  await expect.poll(inputs).toHaveLength(1)

  inputs()[0]!.oncancel!(new Event('cancel'))
  await expect(first).rejects.toThrow('取消')
  void pickPictures({ sources: ['album'] })
  await expect.poll(inputs).toHaveLength(1)
  window.dispatchEvent(new Event('focus'))
  void pickPictures({ sources: ['album'] })
  await expect.poll(inputs).toHaveLength(2)
})
