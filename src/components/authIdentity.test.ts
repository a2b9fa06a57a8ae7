// @vitest-environment happy-dom
import { createApp, h } from 'vue'
import { expect, it, vi } from 'vitest'
import { bus } from '@/runtime/bus'
import authIdentity from './authIdentity.vue'

it('fills itself from a stored identity and reports each value that changes', () => {
  const update = vi.fn()
  const info = { id: 1, real_name: '林晓翎', auth_card: '1', auth_imgs: [] }
  const app = createApp({ render: () => h(authIdentity, { info, onUpdate: update }) })
  app.component('Icon', { render: () => null })
  app.config.globalProperties.website = ''
  app.mount(document.createElement('div'))
  expect(update.mock.calls).toEqual([
    ['idName', '林晓翎'],
    ['idNum', '1'],
  ])

  update.mockClear()
  bus.emit('updateIdentity', { id: 0, real_name: '无' })
  bus.emit('updateIdentity', undefined)
  expect(update).not.toHaveBeenCalled()

  bus.emit('updateIdentity', { ...info, auth_card: '2', auth_imgs: ['front', 'back'] })
  expect(update.mock.calls).toEqual([
    ['idNum', '2'],
    ['idPic1', 'front'],
    ['idPic2', 'back'],
  ])

  app.unmount()
  update.mockClear()
  bus.emit('updateIdentity', { ...info, auth_card: '3' })
  expect(update).not.toHaveBeenCalled()
})
