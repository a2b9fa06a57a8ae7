import { appId } from '../settings/appId.ts'
import { expect, openPage, test } from './appTest.ts'

/** The browser passes for an Android phone that has not allowed the app to locate or to count steps. */
function passForAndroid(id: string) {
  const allowed = {
    location: 'prompt',
    activityRecognition: 'prompt',
    camera: 'granted',
    microphone: 'granted',
  }
  const answers: Record<string, object> = {
    App: { id, name: '', version: '4.2.40012', build: '1' },
    Device: { identifier: 'phone', manufacturer: 'Xiaomi', model: '', operatingSystem: 'android' },
    Network: { connected: true, connectionType: 'wifi' },
  }
  const words = (text: string) => text.trim().split(/\s+/)
  const plugins = words(`App Badge Device Geolocation KeepAwake MediaPermissions Network
    ScreenOrientation StatusBar StepCounter`)
  const methods = words(`getInfo getId getStatus getMeasurement checkPermissions requestPermissions
    set setStyle show hide lock keepAwake allowSleep`).map((name) => ({ name, rtype: 'promise' }))
  const listening = ['addListener', 'removeListener'].map((name) => ({ name, rtype: 'callback' }))
  const Capacitor = {
    PluginHeaders: plugins.map((name) => ({ name, methods: [...methods, ...listening] })),
    nativeCallback: async () => 'listener',
    nativePromise: async (plugin: string, method: string) => {
      if (method === 'requestPermissions') {
        allowed[plugin === 'Geolocation' ? 'location' : 'activityRecognition'] = 'granted'
      }
      return method.endsWith('Permissions') ? { ...allowed } : (answers[plugin] ?? {})
    },
  }
  Object.assign(window, { Capacitor, androidBridge: {} })
  // Its web view has no register of permissions.
  Object.defineProperty(navigator, 'permissions', { value: undefined })
}

test.use({ loggedIn: true })

test('A runner allows what an Android phone still withholds, and then can run', async ({
  page,
}) => {
  await page.addInitScript(passForAndroid, appId)
  await page.goto('/packageC/constitution/run-settings')
  await openPage(page, '/packageC/constitution/run')
  const missing = page.getByRole('dialog').getByRole('button', { name: /授予权限/ })
  await expect(missing).toHaveCount(2)
  await missing.filter({ hasText: '定位' }).click()
  await expect(missing).toHaveCount(1)
  await missing.filter({ hasText: '运动与健康' }).click()
  await expect(page.getByRole('button', { name: /运动权限设置/ })).toBeVisible()

  await openPage(page, '/packageC/constitution/run')
  await expect(page.getByRole('button', { name: '开始', exact: true })).toBeVisible()
})
