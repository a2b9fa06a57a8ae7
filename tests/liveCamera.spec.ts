import type { Page } from '@playwright/test'
import { requireChromium } from '../scripts/chromium.ts'
import { phoneScreen } from '../scripts/phone.ts'
import { sandboxOf } from '../scripts/ports.ts'
import { expect, isConnected, openPage, phoneOf, test as appTest } from './appTest.ts'
import { tapTwice } from './finger.ts'

const device = {
  permissions: ['geolocation', 'camera', 'microphone', 'clipboard-read', 'clipboard-write'],
}

/** The phone of member 2, who watches. */
const test = appTest.extend<{ friend: Page }>({
  friend: async ({ browser, app }, use) => {
    const phone = await phoneOf(2, browser, app, device)
    await use(phone)
    await phone.context().close()
  },
})

test.use({
  loggedIn: true,
  ...device,
  launchOptions: {
    executablePath: requireChromium(),
    args: [
      // Few pictures a second: a busy machine has to send and film them all.
      '--use-fake-device-for-media-stream=fps=5',
      '--use-fake-ui-for-media-stream',
      '--autoplay-policy=no-user-gesture-required',
      // Two pages on a machine without a network would not find each other.
      '--allow-loopback-in-peer-connection',
      '--disable-features=WebRtcHideLocalIpsWithMdns',
    ],
  },
})

// A broadcast waits for count-downs and rounds of news, and takes much of a busy machine.
test.slow(() => true)

const ROOM = 2
const WATCH = `/packageA/live/player?roomId=${ROOM}`
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).tap()

/** The picture moves. */
async function seesPicture(page: Page) {
  const time = () =>
    page
      .locator('.player video')
      .evaluate((film: HTMLVideoElement) => (film.videoWidth ? film.currentTime : 0))
  await expect.poll(time).toBeGreaterThan(0)
  const before = await time()
  await expect.poll(time).not.toBe(before)
}

async function goLive(page: Page) {
  await page.goto(`/packageA/live/pusher?roomId=${ROOM}`)
  await isConnected(page)
  await press(page, '开始视频直播')
  await expect(page.getByRole('button', { name: '暂停直播' })).toBeVisible()
}

/** From now on a page's web sockets can be found by their addresses. */
const noteLines = (page: Page) =>
  page.addInitScript(() => {
    const lines: WebSocket[] = []
    const Line = class extends WebSocket {
      constructor(address: string) {
        super(address)
        lines.push(this)
      }
    }
    Object.assign(window, { lines, WebSocket: Line })
  })

/** Ends the line on which the camera's phone speaks with the service, as a bad network does. */
const cutLine = (page: Page) =>
  page.evaluate(() => {
    const { lines } = window as unknown as { lines: WebSocket[] }
    lines.find(({ url }) => url.includes('/live/push'))!.close()
  })

test('One member streams, another watches, comments and likes, and sees it again afterwards', async ({
  page,
  friend,
}) => {
  await noteLines(page)
  await goLive(page)
  await expect(page.getByText('澜小翎 来了')).toBeVisible()
  await friend.goto('/packageA/live/index')
  await isConnected(friend)
  await openPage(friend, WATCH)
  await seesPicture(friend)
  await expect(page.getByText('老船长阿海 来了')).toBeVisible()
  await cutLine(page)
  await seesPicture(friend)
  await friend.goto(WATCH)
  await seesPicture(friend)

  await isConnected(friend)
  await friend.getByPlaceholder('聊几句吧...').fill('画面很清楚')
  await press(friend, '发送')
  await expect(page.getByText('老船长阿海：画面很清楚')).toBeVisible()
  // Only the latest notice is seen, and somebody may come at the same time.
  await expect(async () => {
    await tapTwice(friend)
    await expect(page.getByText('老船长阿海 给主播点赞')).toBeVisible({ timeout: 5000 })
  }).toPass()

  await press(page, '暂停直播')
  await expect(friend.getByText('主播暂时离开')).toBeVisible()
  await page.getByRole('dialog').getByRole('button', { name: '继续直播' }).tap()
  await expect(friend.getByText('主播暂时离开')).toBeHidden()
  await seesPicture(friend)

  await press(page, '关闭直播')
  await press(page, '确认关闭')
  await expect(friend.getByText('主播已结束直播')).toBeVisible()
  await expect(async () => {
    await friend.goto(WATCH)
    await expect(friend.locator('video')).toHaveAttribute('src', /\/files\/upload\//, {
      timeout: 3000,
    })
  }).toPass()
  await seesPicture(friend)
})

test('An invited guest adds a camera, and a ban ends the picture for all', async ({
  page,
  friend,
  app,
}) => {
  await goLive(page)
  await press(page, '邀请')
  await page.waitForFunction(() => window.lanling!.storage.get('selfClipboardContent'))
  // The browser's pages share their clipboard.
  await friend.goto('/')
  await press(friend, '修改镜头名称')
  await friend.getByRole('textbox', { name: '镜头名称' }).fill('看台机位')
  await press(friend, '开始视频直播')
  await expect(friend.getByRole('button', { name: '暂停直播' })).toBeVisible()
  await expect(friend.getByPlaceholder('聊几句吧...')).toHaveCount(0)

  const viewer = await friend.context().newPage()
  await viewer.goto(WATCH)
  await press(viewer, '切换视角')
  await press(viewer, '看台机位')
  await seesPicture(viewer)

  await fetch(`${sandboxOf(app)}/sandbox/ban`, {
    method: 'POST',
    headers: { 'XX-Token': 'sandbox-member-1' },
  })
  for (const camera of [page, friend]) {
    await expect(camera.getByText('直播内容涉及违规信息')).toBeVisible()
  }
  await expect(viewer.locator('video')).toHaveCount(0)
  await press(page, '我知道了')
  await expect(page.locator('[data-page="packageA/live/pusher"]')).toHaveCount(0)
})

test('The camera of a guest stops when the anchor ends the broadcast', async ({ page, friend }) => {
  const opened = page.waitForResponse('**/live/open')
  await goLive(page)
  const { data } = await (await opened).json()
  await friend.goto(`/packageA/live/pusher?roomId=${ROOM}&sessionId=${data.session_id}&roleType=2`)
  await press(friend, '开始视频直播')
  await expect(friend.getByRole('button', { name: '暂停直播' })).toBeVisible()

  await press(page, '关闭直播')
  await press(page, '确认关闭')
  await expect(friend.getByText('主播已结束直播')).toBeVisible()
  await expect(friend.locator('.pusher video')).toHaveCount(0)
  // The notice takes the first press of the back key.
  await friend.goBack()
  await friend.goBack()
  await expect(friend.locator('[data-page="packageA/live/pusher"]')).toHaveCount(0)
})

test('Who watches is told when the phone that films has gone', async ({ page, friend }) => {
  await goLive(page)
  await friend.goto(WATCH)
  await seesPicture(friend)
  await page.context().close()
  const trouble = friend.getByText('播放遇到问题，请稍候查看')
  await expect(trouble).toBeVisible()
  // The time of the picture that stands still runs on.
  await friend
    .locator('video')
    .evaluate(
      (film) => new Promise((on) => film.addEventListener('timeupdate', on, { once: true })),
    )
  await expect(trouble).toBeVisible()
})

test('What keeps an anchor from streaming is told, and can be tried again', async ({
  page,
  faults,
}) => {
  const refusal = (msg: string) => ({ json: { code: 0, msg, data: null } })
  await page.route('**/live/detail*', (route) => route.fulfill(refusal('直播服务繁忙')))
  await page.goto(`/packageA/live/pusher?roomId=${ROOM}`)
  await expect(page.getByRole('alert')).toContainText('直播服务繁忙')
  await expect(page.getByRole('button', { name: '返回' })).toBeVisible()
  await page.unroute('**/live/detail*')
  await press(page, '重试')

  const { width, height } = phoneScreen.viewport!
  await press(page, '修改标题')
  await page.getByRole('textbox', { name: '标题' }).fill('今晚的飞盘')
  await press(page, '横屏')
  await page.setViewportSize({ width: height, height: width })
  await press(page, '竖屏')
  await page.setViewportSize({ width, height })
  await expect(page.getByRole('button', { name: '横屏' })).toBeVisible()
  await expect(page.getByRole('button', { name: '今晚的飞盘' })).toBeVisible()

  await page.route('**/live/open', (route) => route.fulfill(refusal('推流地址已用完')))
  await expect(page.getByRole('button', { name: '邀请' })).toHaveCount(0)
  await press(page, '开始视频直播')
  await expect(page.getByText('推流地址已用完')).toBeVisible()
  await expect(page.getByRole('timer')).toHaveCount(0)
  await page.unroute('**/live/open')

  await page.route('**/live/open', (route) => route.abort(), { times: 1 })
  await press(page, '开始视频直播')
  await expect(page.getByText('网络错误')).toBeVisible()
  faults.length = 0
  await press(page, '开始视频直播')
  await expect(page.getByRole('button', { name: '暂停直播' })).toBeVisible()
})

test('An anchor who looks at the competition and starts again comes back to the camera', async ({
  page,
}) => {
  await goLive(page)
  await press(page, '主播主页')
  await page.getByRole('button', { name: '点击即可发起直播' }).tap()
  await expect(page.locator('[data-page]')).toHaveCount(1)
  await page.getByRole('dialog').getByRole('button', { name: '继续直播' }).tap()
  await expect(page.getByRole('button', { name: '暂停直播' })).toBeVisible()
})

test('A broadcast outlasts the back key, and pauses while its page is not seen', async ({
  page,
}) => {
  const paused = page.getByText('你已暂停直播，观众无法看到画面')
  const elsewhere = () => openPage(page, '/packageA/live/index')
  const comeBack = () => page.evaluate(() => window.lanling!.goBack())
  await page.goto(`/packageA/live/pusher?roomId=${ROOM}`)
  const [opened, reported] = ['open', 'changeStatus'].map((name) =>
    page.waitForResponse(`**/live/${name}`),
  )
  await press(page, '开始视频直播')
  await opened
  await elsewhere()
  await reported
  await comeBack()
  await expect(paused).toBeVisible()
  await expect(page.locator('.pusher video')).toHaveCount(0)

  await page.getByRole('dialog').getByRole('button', { name: '继续直播' }).tap()
  await expect(paused).toBeHidden()
  await page.evaluate(() => {
    const { simulation } = window.lanling!
    simulation.network(false)
    simulation.notice('receive', { pathType: 2, url: '/packageE/help/help' })
    simulation.network(true)
  })
  await page.goBack()
  const pause = page.getByRole('button', { name: '暂停直播' })
  await expect(pause).toBeVisible()
  await pause.evaluate(async (button: HTMLElement) => {
    button.click()
    void window.lanling!.openPage('/packageA/live/index')
    // The button answers after as long a time, and before this one.
    await new Promise((resolve) => setTimeout(resolve, 300))
  })
  await comeBack()
  await expect(pause).toBeHidden()
  await expect(paused).toBeVisible()
})
