// @vitest-environment happy-dom
import { createApp } from 'vue'
import { expect, test, vi } from 'vitest'
import nodata from './nodata.vue'

function show(props: Record<string, string>) {
  const topages = vi.fn()
  const app = createApp(nodata, props)
  app.config.globalProperties.$tool = { topages } as never
  const element = document.createElement('div')
  app.mount(element)
  const picture = () => element.querySelector('img')!.getAttribute('src')
  return { element, picture, topages, button: element.querySelector('button') }
}

test('an empty list shows its picture and text, and no button', () => {
  const { element, picture, button } = show({})
  expect(element.textContent).toBe('这里是一片荒原')
  expect(picture()).toContain('svg')
  expect(button).toBeNull()
})

test('the button opens its page, even without a label', () => {
  const { button, topages } = show({ buttonurl: '/packageA/gym/list?type=1' })
  button!.click()
  expect(topages).toHaveBeenCalledWith('/packageA/gym/list?type=1')
})

test('an address goes before a name, and an unknown name comes from the media host', () => {
  expect(show({ bgUrl: 'https://a.test/b.png', imgName: 'wallet' }).picture()).toBe(
    'https://a.test/b.png',
  )
  expect(show({ imgName: 'rain' }).picture()).toMatch(/\/appimg\/rain\.png$/)
})
