import type { Page } from '@playwright/test'
import { requireChromium } from '../scripts/chromium.ts'
import { expect, isConnected, phoneOf, test as appTest, openPage as open } from './appTest.ts'
import { loseAnswer } from './badNetwork.ts'
import { hold } from './finger.ts'
import { endLogin, logInByPassword } from './newLogin.ts'

const device = { permissions: ['geolocation', 'microphone'] }

/** The phone of member 2, who is a friend of the demo member. */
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
    args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
  },
})

const chatWith = (id: number) =>
  `/packageD/onetoonetalk/onetoonetalk?conversationId=${id}&remoteUserId=${id}`
const field = (page: Page) => page.getByPlaceholder('输入消息以发送')
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).tap()

async function say(page: Page, text: string) {
  await field(page).fill(text)
  await press(page, '发送')
}

/** Chooses the chat into which a card is to go. */
async function chooseChat(page: Page, label: string, name: string) {
  const data = JSON.stringify({ type: 2, id: 3, label, image: '' })
  await open(page, `/packageD/latelychat/latelychat?data=${data}`)
  await page.locator('[data-page="packageD/latelychat/latelychat"]').getByText(name).tap()
}

async function pickFile(page: Page, kind: '图片' | '视频', path: string) {
  await press(page, '更多')
  await press(page, '相册')
  const chooser = page.waitForEvent('filechooser')
  await page.getByText(kind, { exact: true }).tap()
  await (await chooser).setFiles(path)
}

test('Two members send each other every kind of message', async ({ page, friend, faults }) => {
  await page.addInitScript(() => {
    const knows = MediaRecorder.isTypeSupported
    MediaRecorder.isTypeSupported = (type) => !type.includes('mp4a') && knows(type)
  })
  await friend.goto('/pages/chat/index')
  await page.goto(chatWith(2))
  await Promise.all([page, friend].map(isConnected))

  await test.step('A text arrives with its blanks, and the list counts it', async () => {
    await say(page, '   ')
    await expect(page.getByText('不能发送空白消息')).toBeVisible()
    await press(page, '确定')
    await say(page, ' 明天见 ')
    const row = friend.getByRole('button', { name: '澜小翎' })
    await expect(row).toContainText('明天见')
    await expect(row).toContainText(/1$/)
    await row.tap()
    const bubble = friend.locator('.chat-bubble__text', { hasText: '明天见' })
    await expect(bubble).toHaveText(' 明天见 ', { useInnerText: true })
    await say(friend, '不见不散')
    await expect(page.getByText('不见不散')).toBeVisible()
  })

  await test.step('A picture and a film', async () => {
    await pickFile(page, '图片', 'public/static/detault-avatar.png')
    await expect(friend.getByAltText('图片').last()).toBeInViewport()
    await pickFile(page, '视频', 'sandbox/pictures/runner.webm')
    await friend.getByLabel('视频').tap()
    const film = friend.locator('video')
    await expect.poll(() => film.evaluate((one: HTMLVideoElement) => one.videoWidth)).toBeTruthy()
    await press(friend, '返回')
  })

  await test.step('A place', async () => {
    await press(page, '更多')
    await press(page, '位置')
    await press(page, '确定')
    await expect(friend.getByLabel('位置').last()).toBeInViewport()
  })

  await test.step('A recording, which the friend plays: an MP3, as this phone writes no AAC', async () => {
    await press(page, '语音')
    const area = page.getByText('按住 说话')
    await hold(page, area, () => page.locator('.voice__length', { hasText: /0[3-9]$/ }).waitFor())
    const voice = friend.getByText(/^00'0\d''$/)
    const played = friend.waitForResponse(
      (answer) => answer.headers()['content-type'] === 'audio/mpeg',
    )
    await voice.tap()
    await played
    await expect.poll(() => friend.locator('.bubble-voice--playing').count()).toBe(1)
    await expect.poll(() => friend.locator('.bubble-voice--playing').count()).toBe(0)
    await press(page, '键盘')
  })

  await test.step('A card, which opens its page', async () => {
    await chooseChat(friend, '一起打球吧', '澜小翎')
    await press(friend, '取消')
    await friend.getByRole('button', { name: '澜小翎' }).tap()
    await press(friend, '确定')
    await expect(page.getByText('一起打球吧')).toHaveCount(1)
    await page.getByText('一起打球吧').tap()
    const address = () => page.evaluate(() => window.lanling!.currentPage()!.address)
    await expect.poll(address).toBe('/packageA/gym/detail?id=3')
    await Promise.all([page.goBack(), friend.goBack()])
  })

  await test.step('A text that is taken back goes on both phones, also when the answer is lost', async () => {
    await loseAnswer(page, '**/msg/recall')
    await say(page, '发错了')
    await expect(friend.getByText('发错了').last()).toBeVisible()
    const recall = page.getByRole('menuitem', { name: '撤回' })
    await hold(page, page.getByText('发错了'), () => recall.waitFor())
    await recall.tap()
    await expect(page.getByText('你撤回了一条消息')).toBeVisible()
    await expect(friend.getByText('"澜小翎" 撤回了一条消息')).toBeVisible()
    faults.length = 0
  })
})

test('A card for a group stands in its chat, and in no member’s', async ({ page }) => {
  await page.goto('/pages/chat/index')
  await isConnected(page)
  await chooseChat(page, '周末来跑步', '海岸线跑团')
  await press(page, '确定')
  const chat = page.locator('[data-page="packageD/onetoonetalk/onetoonetalk"]')
  await expect(chat.getByRole('heading', { name: '海岸线跑团' })).toBeVisible()
  await expect(chat.getByText('周末来跑步')).toBeVisible()
  const kinds = () =>
    window
      .lanling!.im.state.conversationList.filter(({ id }) => id === 9001)
      .map(({ isGroup }) => isGroup)
  expect(await page.evaluate(kinds)).toEqual([true])
})

test('What is written without a network stays, and what was missed comes with the network', async ({
  page,
  friend,
  faults,
  quiet,
}) => {
  await friend.goto(chatWith(1))
  await page.goto(chatWith(2))
  await Promise.all([page, friend].map(isConnected))
  await quiet()
  await page.context().setOffline(true)
  await page.waitForFunction(() => window.lanling!.im.state.socketStatus === 2)
  await expect(page.getByText('非常抱歉 您的网络出现异常')).toBeVisible()
  await page.goBack()
  await say(page, '我快到了')
  await expect(page.getByText('聊天未连接，消息未发送')).toBeVisible()
  await open(page, chatWith(3))
  await page.goBack()
  await expect(field(page)).toHaveValue('我快到了')
  await page.evaluate(() => window.lanling!.relaunch('/pages/index/index'))
  await open(page, chatWith(2))
  await expect(field(page)).toHaveValue('我快到了')
  await say(friend, '你在哪里')
  await expect(friend.getByText('你在哪里')).toBeVisible()

  await page.context().setOffline(false)
  await expect(page.getByText('你在哪里')).toBeVisible()
  await press(page, '发送')
  await expect(friend.getByText('我快到了')).toBeVisible()
  faults.length = 0
})

test('An expert opens a student’s card and sees that student alone', async ({ page, friend }) => {
  await page.goto(`${chatWith(2)}&medical=1&studentId=1`)
  await isConnected(page)
  await press(page, '发送报告')
  await friend.goto(chatWith(1))
  await friend.getByText('体测报告').last().tap()
  const data = friend.locator('[data-page="teenagers/medical-data"]')
  await expect(data).toContainText('134 CM')
  await expect(data.locator('.medical-data__student')).toHaveText(['林小满海鸥小学三年级2班'])
  await expect(data.getByRole('button', { name: /身高/ })).toHaveCount(0)
  await expect(data).not.toContainText('我的作业')
  await open(friend, '/teenagers/medical-data?studentId=2')
  await expect(friend.getByText('您不能查看该学生').last()).toBeVisible()
})

test('Who blocks a friend or leaves a group finds it so, also when the answer is lost', async ({
  page,
  faults,
}) => {
  await page.goto(chatWith(2))
  await press(page, '聊天设置')
  await loseAnswer(page, '**/user/setBlock')
  await press(page, '加入黑名单')
  await press(page, '确定')
  await expect(page.getByRole('button', { name: '移出黑名单' })).toBeVisible()

  await page.goto(`${chatWith(9008)}&isGroup=true`)
  await press(page, '聊天设置')
  await loseAnswer(page, '**/group/logout')
  await press(page, '退出群聊')
  await press(page, '确定')
  await expect(page.getByRole('button', { name: '老船长阿海' })).toBeVisible()
  await expect(page.getByText('澄屿市足球协会')).toHaveCount(0)
  faults.length = 0
})

test('A group that the member left on another phone is off the list', async ({ page }) => {
  await page.goto('/pages/chat/index')
  const group = page.getByText('澄屿市足球协会')
  await expect(group).toBeVisible()
  await page.evaluate(() => {
    const { api, config } = window.lanling!
    return api.post(config.chatGroupExit, { group_id: 9008 })
  })
  await page.reload()
  await expect(page.getByText('海岸线跑团')).toBeVisible()
  await expect(group).toHaveCount(0)
})

test('Whose login ran out finds the chats as they were, and what was to be sent', async ({
  page,
  app,
  quiet,
}) => {
  await page.goto('/pages/chat/index')
  const rows = page.locator('.chats__list li')
  const coach = rows.filter({ hasText: '陈教练（体能）' })
  await coach.tap()
  await field(page).fill('请问几点开始')
  await page.goBack()
  await expect(coach.locator('.chats__unread')).toHaveCount(0)
  const pin = page.getByText('置顶', { exact: true })
  await hold(page, coach, () => pin.waitFor())
  await pin.tap()
  await expect(rows.first()).toContainText('陈教练（体能）')

  await open(page, chatWith(2))
  await isConnected(page)
  await field(page).fill('我到了')
  // What the chat asks for by itself would find it out first.
  const nothing = { code: 0, msg: '', data: null }
  await page.route('**/chat/api/**', (route) => route.fulfill({ json: nothing }))
  await quiet()
  await endLogin(page, app)
  await press(page, '发送')
  await expect(page.getByText('登录已过期，请重新登录')).toBeVisible()
  await page.unroute('**/chat/api/**')
  await press(page, '取消')
  await press(page, '去登录')
  await logInByPassword(page)
  await expect(field(page)).toHaveValue('我到了')
  await isConnected(page)
  await press(page, '发送')
  await expect(page.locator('.chat-bubble__text', { hasText: '我到了' })).toBeVisible()

  await page.goBack()
  await page.evaluate(() => window.lanling!.switchTab('/pages/chat/index'))
  await expect(rows.first()).toContainText('陈教练（体能）')
  await coach.tap()
  await expect(field(page)).toHaveValue('请问几点开始')
})

test('Who logs in next on the phone sees their own chats', async ({ page }) => {
  await page.goto('/pages/chat/index')
  await expect(page.getByText('陈教练（体能）')).toBeVisible()
  await open(page, '/packageE/setting/setting')
  await press(page, '退出登录')
  await press(page, '确定')
  await expect(page.getByRole('button', { name: '登录更精彩' })).toBeVisible()

  await open(page, '/packageE/login/login')
  await logInByPassword(page, '13800000002')
  await expect.poll(() => page.evaluate(() => window.lanling!.im.state.currentUserId)).toBe(2)
  await open(page, chatWith(1))
  await expect(page.getByText('周六早上的场地我约到了')).toBeVisible()
  await page.evaluate(() => window.lanling!.switchTab('/pages/chat/index'))
  await expect(page.getByRole('button', { name: '澜小翎' })).toBeVisible()
  await expect(page.getByText('陈教练（体能）')).toHaveCount(0)
})

test.describe('On a weak line', () => {
  test('a text whose answer is lost is not sent twice', async ({ page, friend, quiet }) => {
    await friend.goto(chatWith(1))
    await page.goto(chatWith(2))
    await Promise.all([page, friend].map(isConnected))
    await quiet()
    let release = () => {}
    const released = new Promise<void>((resolve) => (release = resolve))
    await page.route('**/v1/msg/lists**', (route) => released.then(() => route.continue()))
    await page.evaluate(() => (window.lanling!.im.state.socket!.onmessage = null))
    await say(page, '老地方见')
    await expect(friend.getByText('老地方见')).toBeVisible()
    await expect(page.getByText('正在发送')).toBeVisible()
    release()
    await expect(page.getByText('老地方见')).toBeVisible()
    await expect(page.getByText('正在发送')).toHaveCount(0)
    await expect(field(page)).toHaveValue('')
  })

  test('a text that did not arrive is there again when the chat is opened anew', async ({
    page,
  }) => {
    await page.goto(chatWith(2))
    await isConnected(page)
    await page.evaluate(() => (window.lanling!.im.state.socket!.send = () => {}))
    await say(page, '明天八点')
    await page.evaluate(() => window.lanling!.relaunch('/pages/index/index'))
    await expect(page.getByText('消息未送达')).toBeVisible()
    await open(page, chatWith(2))
    await expect(field(page)).toHaveValue('明天八点')
  })

  test('a card that is on its way says so', async ({ page }) => {
    await page.goto('/pages/chat/index')
    await isConnected(page)
    await page.evaluate(() => (window.lanling!.im.state.socket!.send = () => {}))
    await chooseChat(page, '一起打球吧', '陈教练（体能）')
    await press(page, '确定')
    await expect(page.getByRole('status').getByText('正在发送')).toBeVisible()
  })

  test('what was written is there after the phone has ended the app', async ({ page }) => {
    await page.goto(chatWith(2))
    await isConnected(page)
    await say(page, '周六见')
    await expect(page.getByText('周六见')).toBeVisible()
    await page.evaluate(() => (window.lanling!.im.state.socket!.send = () => {}))
    await say(page, '明天八点')
    await field(page).fill('带上球')
    await page.evaluate(async () => {
      Object.defineProperty(document, 'hidden', { value: true })
      document.dispatchEvent(new Event('visibilitychange'))
      await window.lanling!.storage.written()
    })
    await page.reload()
    await expect(field(page)).toHaveValue('明天八点带上球')
  })
})

test('The mail box shows its letters, and reads them all at one tap', async ({ page }) => {
  await page.goto('/packageB/zqmail/zqmail')
  await expect(page.getByText('未读').first()).toBeVisible()
  await press(page, '全部已读')
  await expect(page.getByText('已读', { exact: true }).first()).toBeVisible()
  await expect(page.getByText('未读')).toHaveCount(0)
})
