import type { BrowserContext, Page, Route } from '@playwright/test'
import { appId } from '../settings/appId.ts'
import { expect, openPage, test } from './appTest.ts'

declare global {
  interface Window {
    /** The phone goes on working while its screen is dark. */
    keptAtWork?: boolean
    /** What the phone has been asked to allow. */
    asked?: string[]
    /** Tells the app a position as the phone does while its screen is dark; absent unless the app wants them. */
    locate?(position: object): void
    /** Tells the app what happens to the phone. */
    happen?(event: string, details?: object): void
    /** What the shell answers about packages of the app's files. */
    liveUpdate?(method: string, options: object): Promise<object>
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
    StepCounter: { numberOfSteps: 4321 },
  }
  const words = (text: string) => text.trim().split(/\s+/)
  const plugins = words(`App BackgroundGeolocation Badge Device Geolocation KeepAwake
    LiveUpdate MediaPermissions Network PushNotifications SafeArea ScreenOrientation StepCounter
    WakeLock`)
  const methods = words(`getInfo getId getStatus getMeasurement checkPermissions requestPermissions
    set setSystemBarsStyle showSystemBars hideSystemBars lock keepAwake allowSleep stop
    removeAllListeners startMeasurementUpdates stopMeasurementUpdates acquire release ready
    getDownloadedBundles getNextBundle downloadBundle setNextBundle`)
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
      { eventName }: { eventName?: string },
      tell: Window['locate'],
    ) => {
      if (plugin === 'BackgroundGeolocation') window.locate = tell
      if (eventName) listeners[eventName] = tell!
      return 'listener'
    },
    nativePromise: async (plugin: string, method: string, options: object) => {
      if (plugin === 'LiveUpdate') return (await window.liveUpdate?.(method, options)) ?? {}
      if (plugin === 'BackgroundGeolocation' && method === 'stop') window.locate = undefined
      if (plugin === 'WakeLock') window.keptAtWork = method === 'acquire'
      if (method === 'requestPermissions') {
        allowed[topics[plugin] ?? 'activityRecognition'] = 'granted'
        asked.push(plugin)
      }
      return method.endsWith('Permissions') ? { ...allowed } : (answers[plugin] ?? {})
    },
  }
  const listeners: Record<string, (details: object) => void> = {}
  const happen = (event: string, details = {}) => listeners[event]?.(details)
  Object.assign(window, { Capacitor, androidBridge: {}, asked, happen })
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

for (const [ranking, address, choices] of [
  ['of runs', '/packageC/rank-all?type=1', []],
  ['of a club', '/packageB/club/detail?id=1', ['周榜', '步数榜']],
] as const) {
  test(`Whoever looks at a whole ranking ${ranking} by steps may have their own counted`, async ({
    page,
  }) => {
    await page.addInitScript(passForAndroid, { id: appId, state: 'prompt' })
    const upload = page.waitForRequest('**/run/upload/step')
    await page.goto(address)
    for (const name of choices) {
      expect(await page.evaluate(() => window.asked)).not.toContain('StepCounter')
      await page.getByText(name, { exact: true }).tap()
    }
    expect((await upload).postDataJSON()).toMatchObject({ step: 4321 })
    expect(await page.evaluate(() => window.asked)).toContain('StepCounter')
  })
}

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const goBack = (page: Page) => page.evaluate(() => window.happen!('backButton'))

/** Makes the screen dark, or lights it up again. */
const lock = (page: Page, isDark = true) =>
  page.evaluate((hidden) => {
    Object.defineProperty(document, 'hidden', { value: hidden, configurable: true })
    document.dispatchEvent(new Event('visibilitychange'))
    window.happen!('appStateChange', { isActive: !hidden })
  }, isDark)

/** Opens the run page on a phone that allows all that a run needs. */
async function openRun(page: Page, context: BrowserContext, query = '') {
  await context.grantPermissions(['geolocation'])
  await context.setGeolocation({ latitude: 30.01, longitude: 122.11, accuracy: 5 })
  await page.addInitScript(passForAndroid, { id: appId, state: 'granted' })
  await page.goto(`/packageC/constitution/run${query}`)
  await page.waitForFunction(() => window.lanling?.currentPage()?.instance?.recorder.currentAddress)
}

async function startRun(page: Page, context: BrowserContext) {
  await openRun(page, context)
  await button(page, '开始').tap()
  await expect(page.getByRole('timer')).toBeVisible()
}

/** Closes the run page as a logout does. */
const leaveAsMember = (page: Page) =>
  page.evaluate(() => {
    window.lanling!.endWork()
    void window.lanling!.relaunch('/pages/index/index')
  })

/** The phone reports positions from one place to the next, some 22 m apart. */
async function run(page: Page, first: number, last: number) {
  await page.waitForFunction(() => window.locate)
  await page.evaluate(
    ([from, to]) => {
      for (let step = from!; step <= to!; step++) {
        const height = { altitude: 4, altitudeAccuracy: 3 }
        const latitude = 30.01 + step * 0.0002
        window.locate!({ latitude, longitude: 122.11, accuracy: 15, ...height })
      }
    },
    [first, last],
  )
}

const isRunning = (page: Page) =>
  page.evaluate(() => window.lanling!.currentPage()!.instance!.recorder.isRunning)

test('A phone that is locked during the countdown records the whole run', async ({
  page,
  context,
}) => {
  await startRun(page, context)
  await lock(page)
  expect(await page.evaluate(() => window.asked)).toContain('PushNotifications')
  await expect(button(page, '暂停')).toBeVisible()
  await run(page, 0, 10)
  await lock(page, false)
  await expect(page.getByText('0.22').first()).toBeVisible()
  const track = await page.evaluate(
    () => window.lanling!.currentPage()!.instance!.recorder.session.polylinePoints,
  )
  expect(track.at(-1)).toMatchObject({ accuracy: 15, altitude: 4, altitudeAccuracy: 3 })
})

test('The phone is kept at work by a run that goes on, and by no other', async ({
  page,
  context,
}) => {
  const isKept = () => page.evaluate(() => window.keptAtWork)
  await startRun(page, context)
  await button(page, '暂停').waitFor()
  await expect.poll(isKept).toBe(true)
  await button(page, '暂停').tap()
  await expect.poll(isKept).toBe(false)
  await button(page, '继续').tap()
  await expect.poll(isKept).toBe(true)
  await leaveAsMember(page)
  await expect.poll(isKept).toBe(false)
})

test('A countdown that is broken off leaves the phone alone', async ({ page, context }) => {
  await startRun(page, context)
  await page.waitForFunction(() => window.locate)
  await goBack(page)
  await page.waitForFunction(() => !window.locate)
  await button(page, '开始').tap()
  await page.waitForFunction(() => window.locate)
  await leaveAsMember(page)
  await page.waitForFunction(() => !window.locate)
})

test('A student who taps once more, and loses one answer, runs with a locked phone, too', async ({
  page,
  context,
  faults,
}) => {
  const asked: Route[] = []
  await page.route('**/canJoinAI*', (route) => void asked.push(route))
  await openRun(page, context, '?activityType=1&id=0')
  await button(page, '确定').tap()
  for (const taps of [1, 2]) {
    await button(page, '开始').tap()
    await expect.poll(() => asked.length).toBe(taps)
  }
  await page.waitForFunction(() => window.locate)
  await lock(page)
  await asked[0]!.abort()
  await expect(page.getByText('网络错误')).toBeVisible()
  await asked[1]!.fulfill({ json: { code: 1, data: { has_face: 1 } } })
  await button(page, '长按结束').waitFor()
  await run(page, 0, 10)
  await lock(page, false)
  await expect(page.getByText('0.22').first()).toBeVisible()
  faults.length = 0
})

test('A run that paused at a standstill goes on in the pocket; one that its runner paused does not', async ({
  page,
  context,
}) => {
  await startRun(page, context)
  await button(page, '设置').tap()
  await page.getByRole('switch', { name: /自动暂停/ }).tap()
  await goBack(page)
  await run(page, 0, 10)
  await page.evaluate(() => {
    for (let sample = 0; sample < 18; sample++) window.lanling!.simulation.accelerate(0)
  })
  await expect(button(page, '继续')).toBeVisible()
  await run(page, 10, 20)
  expect(await isRunning(page)).toBe(false)
  await lock(page)
  await run(page, 10, 11)
  expect(await isRunning(page)).toBe(false)
  await run(page, 12, 22)
  expect(await isRunning(page)).toBe(true)
  await lock(page, false)
  await expect(page.getByText('0.42').first()).toBeVisible()

  await button(page, '暂停').tap()
  await lock(page)
  await run(page, 30, 60)
  expect(await isRunning(page)).toBe(false)
})

/** The shell's part in updates: it gets packages, and starts the app with the next one. */
async function keepPackages(page: Page) {
  const shell = {
    calls: [] as string[],
    current: null as string | null,
    next: null as string | null,
    /** Starts the app again; new files that do not work are taken back at once. */
    async start({ works = true, address = '/' } = {}) {
      Object.assign(shell, { calls: [], previous: shell.current, current: shell.next })
      shell.rollback = !works
      if (!works) Object.assign(shell, { previous: shell.current, current: null, next: null })
      await page.goto(address)
    },
    previous: null as string | null,
    rollback: false,
  }
  await page.exposeFunction('liveUpdate', (method: string, options?: { bundleId: string }) => {
    shell.calls.push(method)
    if (method === 'setNextBundle') shell.next = options!.bundleId
    return {
      bundleIds: [],
      bundleId: shell.next,
      currentBundleId: shell.current,
      previousBundleId: shell.previous,
      rollback: shell.rollback,
    }
  })
  await page.addInitScript(passForAndroid, { id: appId, state: 'granted' })
  return shell
}

test('A silent release runs from the next start on; one that was taken back is left alone', async ({
  page,
  quiet,
}) => {
  const sha256 = 'AB'.repeat(32)
  const release = {
    version: '4.2.40013',
    is_silently: true,
    url: 'https://files.invalid/4.zip',
    sha256,
  }
  await page.route('**/checkVersion', (route) =>
    route.fulfill({ json: { code: 1, data: release } }),
  )
  const reported = async () => (await page.waitForRequest('**/updateNotify')).postDataJSON()
  const shell = await keepPackages(page)

  let report = reported()
  await shell.start()
  expect(await report).toMatchObject({
    result: '热更新安装成功',
    pre_version: '4.2.40012',
    device_info: { appVersion: '4.2.40012' },
  })
  expect(shell.calls).toEqual([
    'ready',
    'getNextBundle',
    'getDownloadedBundles',
    'downloadBundle',
    'setNextBundle',
  ])
  expect(shell.next).toBe('ab'.repeat(32))

  report = reported()
  await shell.start({ works: false })
  expect(await report).toMatchObject({ result: '热更新安装失败' })
  await page.evaluate(async () => {
    window.lanling!.storage.clear()
    await window.lanling!.storage.written()
  })
  await shell.start()
  await quiet()
  expect(shell.calls).toEqual(['ready'])
})

test('Files whose first page fails do not pass for good ones', async ({ page, faults }) => {
  const shell = await keepPackages(page)
  await page.route('**/assets/setting-*.js*', (route) => route.abort())
  await shell.start({ address: '/packageE/setting/setting' })
  await page.getByRole('button', { name: '重试' }).waitFor()
  await lock(page)
  // The app looks at itself meanwhile.
  await page.evaluate(() => new Promise((resolve) => setTimeout(resolve, 200)))
  await lock(page, false)
  await page.unroute('**/assets/setting-*.js*')
  expect(shell.calls).toEqual([])
  await page.getByRole('button', { name: '重试' }).tap()
  await expect.poll(() => shell.calls).toEqual(['ready'])
  faults.length = 0
})

test('An app that is put away while it starts keeps its files', async ({ page }) => {
  const shell = await keepPackages(page)
  await page.route('**/assets/setting-*.js*', () => {})
  await shell.start({ address: '/packageE/setting/setting' })
  await page.waitForFunction(() => window.lanling)
  expect(shell.calls).toEqual([])
  await lock(page)
  await expect.poll(() => shell.calls).toEqual(['ready'])
})

test('A web view that is too old says so instead of staying white', async ({ page }) => {
  await page.addInitScript(() => {
    CSS.supports = () => false
  })
  await page.goto('/')
  await expect(page.getByRole('heading', { name: '应用未能打开' })).toBeVisible()
  await expect(page.getByRole('link', { name: '重新打开' })).toBeVisible()
})
