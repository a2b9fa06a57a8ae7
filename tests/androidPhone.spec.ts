import { appId } from '../settings/appId.ts'
import { expect, openPage, test } from './appTest.ts'

declare global {
  interface Window {
    /** What the phone has been asked to allow. */
    asked?: string[]
    /** Tells the app a position as the phone does while its screen is dark. */
    locate?(position: object): void
  }
}

/** The browser passes for an Android phone that allows the app so much. */
function passForAndroid({ id, state }: { id: string; state: string }) {
  const allowed: Record<string, string> = {
    location: state,
    activityRecognition: state,
    receive: 'prompt',
    camera: 'granted',
    microphone: 'granted',
  }
  const topics: Record<string, string> = { Geolocation: 'location', PushNotifications: 'receive' }
  const asked: string[] = []
  const answers: Record<string, object> = {
    App: { id, name: '', version: '4.2.40012', build: '1' },
    Device: { identifier: 'phone', manufacturer: 'Xiaomi', model: '', operatingSystem: 'android' },
    Network: { connected: true, connectionType: 'wifi' },
  }
  const words = (text: string) => text.trim().split(/\s+/)
  const plugins = words(`App BackgroundGeolocation Badge Device Geolocation KeepAwake
    MediaPermissions Network PushNotifications SafeArea ScreenOrientation StepCounter`)
  const methods = words(`getInfo getId getStatus getMeasurement checkPermissions requestPermissions
    set setSystemBarsStyle showSystemBars hideSystemBars lock keepAwake allowSleep stop
    removeAllListeners startMeasurementUpdates stopMeasurementUpdates`)
  const listening = ['addListener', 'removeListener', 'start']
  const described = [
    ...methods.map((name) => ({ name, rtype: 'promise' })),
    ...listening.map((name) => ({ name, rtype: 'callback' })),
  ]
  const Capacitor = {
    PluginHeaders: plugins.map((name) => ({ name, methods: described })),
    nativeCallback: async (
      plugin: string,
      _method: string,
      _options: object,
      tell: Window['locate'],
    ) => {
      if (plugin === 'BackgroundGeolocation') window.locate = tell
      return 'listener'
    },
    nativePromise: async (plugin: string, method: string) => {
      if (method === 'requestPermissions') {
        allowed[topics[plugin] ?? 'activityRecognition'] = 'granted'
        asked.push(plugin)
      }
      return method.endsWith('Permissions') ? { ...allowed } : (answers[plugin] ?? {})
    },
  }
  Object.assign(window, { Capacitor, androidBridge: {}, asked })
  // Its web view has no register of permissions.
  Object.defineProperty(navigator, 'permissions', { value: undefined })
}

test.use({ loggedIn: true })

test('A runner allows what an Android phone still withholds, and then can run', async ({
  page,
}) => {
  await page.addInitScript(passForAndroid, { id: appId, state: 'prompt' })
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

test('A run goes on by the positions that come while the screen is dark', async ({
  page,
  context,
}) => {
  await context.grantPermissions(['geolocation'])
  await context.setGeolocation({ latitude: 30.01, longitude: 122.11, accuracy: 5 })
  await page.addInitScript(passForAndroid, { id: appId, state: 'granted' })
  await page.goto('/packageC/constitution/run')
  await page.waitForFunction(() => window.lanling?.currentPage()?.instance?.recorder.currentAddress)
  await page.getByRole('button', { name: '开始', exact: true }).tap()
  await expect(page.getByRole('timer')).toBeVisible()
  expect(await page.evaluate(() => window.asked)).toContain('PushNotifications')
  await page.waitForFunction(() => window.locate)
  await page.evaluate(() => {
    for (let step = 0; step <= 10; step++) {
      window.locate!({ latitude: 30.01 + step * 0.0002, longitude: 122.11, accuracy: 5 })
    }
  })
  await expect(page.getByText('0.22').first()).toBeVisible()
})

test('A web view that is too old says so instead of staying white', async ({ page }) => {
  await page.addInitScript(() => {
    CSS.supports = () => false
  })
  await page.goto('/')
  await expect(page.getByRole('heading', { name: '应用未能打开' })).toBeVisible()
  await expect(page.getByRole('link', { name: '重新打开' })).toBeVisible()
})
