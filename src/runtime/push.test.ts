// @vitest-environment happy-dom
import settings from '@settings'
import { expect, it, vi } from 'vitest'
import { storage } from './storage'

const registered = vi.hoisted(() => ({ tell: (_registration: { value: string }) => {} }))

vi.mock('./system.ts', () => ({ isPhone: true, deviceId: () => 'device' }))
vi.mock('@capacitor/push-notifications', () => ({
  PushNotifications: {
    addListener: async (event: string, listener: typeof registered.tell) => {
      if (event === 'registration') registered.tell = listener
    },
    requestPermissions: async () => ({ receive: 'granted' }),
    register: async () => registered.tell({ value: 'registration' }),
  },
}))

it('reaches whoever logs in after an account was cancelled, also after another start', async () => {
  vi.spyOn(settings, 'pushService', 'get').mockReturnValue(true)
  const push = await import('./push')
  expect(push.pushClientId()).toBe('device')
  await push.startPush({ click: () => {}, receive: () => {} })
  storage.clear()
  expect(push.pushClientId()).toBe('registration')
  vi.resetModules()
  const { pushClientId } = await import('./push')
  expect(pushClientId()).toBe('registration')
})
