import type { Page } from '@playwright/test'
import { expect, openPage as open, shownPage, test } from './appTest.ts'
import { holdAnswer } from './badNetwork.ts'

test.use({ loggedIn: true })

const POST = '/packageB/dynamic/publish'
const PROFILE = '/packageE/info/info'
const ADDRESSES = '/packageE/mall/address/address'
const GYM = '/packageA/gym/detail?id=7'
const MESSAGES = '/packageA/activity/leave-message?id=1'
const CHAT = '/packageD/onetoonetalk/onetoonetalk?conversationId=3&remoteUserId=3'
const TAKE_VIDEO = '/packageA/challenge/take-video?challengeId=1'
const VENUE = '/packageA/gym/component/siteDetail/siteDetail?id=1&at=7&index=1'
const SCHOOL = '/packageA/school/site?id=2&vid=5&start=18:00&end=21:00'

const text = (page: Page) => page.getByLabel('正文')
const press = (page: Page, name: string | RegExp) =>
  shownPage(page).getByRole('button', { name }).first().tap()

async function chooseSex(page: Page, answer: string, sex = '男') {
  await press(page, /性别/)
  const sheet = page.getByRole('dialog')
  await sheet.getByText(sex, { exact: true }).tap()
  await sheet.getByRole('button', { name: answer }).tap()
  await expect(sheet).toBeHidden()
}

async function choosePicture(page: Page) {
  await press(page, '图片/视频')
  const chooser = page.waitForEvent('filechooser')
  await page.getByText('选择图片').tap()
  await (await chooser).setFiles('public/static/detault-avatar.png')
  await expect(page.getByRole('button', { name: '图片1' })).toBeVisible()
}

async function removePicture(page: Page) {
  await choosePicture(page)
  await press(page, '删除图片')
  await page.getByRole('dialog').getByText('确定', { exact: true }).tap()
  await expect(page.getByRole('button', { name: '图片1' })).toBeHidden()
}

async function changeBackground(page: Page) {
  await press(page, '换背景')
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: '选择背景图' }).tap()
  await (await chooser).setFiles('public/static/detault-avatar.png')
  const saved = page.waitForResponse('**/setDynamicPic')
  await page.getByRole('button', { name: '确定修改' }).tap()
  await saved
  await expect(page.getByText('修改主页背景')).toBeHidden()
}

async function markSport(page: Page) {
  await press(page, '运动类型')
  const sport = page.getByRole('dialog').locator('.choice-buttons > button').last()
  await sport.tap()
  await expect(sport).toHaveAttribute('aria-pressed', 'true')
}

async function chooseRegion(page: Page) {
  await press(page, '新建收货地址')
  await page.getByRole('textbox', { name: '选择地区' }).tap()
  const sheet = page.getByRole('dialog', { name: '选择地区' })
  await sheet.getByText('确认', { exact: true }).tap()
  await expect(sheet).toBeHidden()
}

async function chooseStart(page: Page) {
  await press(page, '跑步机预约')
  await page.getByRole('dialog').getByText('开始时间', { exact: true }).tap()
  await page.getByRole('button', { name: '确认', exact: true }).tap()
  await expect(page.getByRole('dialog')).toHaveCount(1)
}

async function makeDefault(page: Page) {
  await press(page, '修改')
  const byDefault = page.getByRole('switch', { name: '设为默认地址' })
  const before = await byDefault.getAttribute('aria-checked')
  await byDefault.tap()
  await expect(byDefault).not.toHaveAttribute('aria-checked', before!)
}

async function mute(page: Page) {
  await press(page, '聊天设置')
  const alerts = page.getByRole('switch', { name: '消息免打扰' })
  await alerts.tap()
  await expect(alerts).toBeChecked()
}

async function chooseReaders(page: Page) {
  await press(page, '公开')
  await page.getByText('仅自己可见').tap()
  await expect(shownPage(page)).toContainText('仅自己可见')
}

async function chooseTime(page: Page) {
  await press(page, '定时')
  const sheet = page.getByRole('dialog')
  // What the sheet has opened with is an hour ahead now.
  await page.clock.setFixedTime(Date.now() - 3_600_000)
  await sheet.getByText('下一步').tap()
  await sheet.getByText('确认', { exact: true }).tap()
  await expect(page.getByRole('button', { name: '取消定时' })).toBeVisible()
}

async function chooseRate(page: Page) {
  await page.getByText('播报频率').tap()
  await page.getByRole('dialog').getByText('每一公里').tap()
  await expect(shownPage(page)).toContainText('每一公里')
}

async function goToCheckout(page: Page) {
  await page.locator('.slot-state--free').first().tap()
  await press(page, '立即预定')
  await expect(shownPage(page).getByRole('button', { name: '提交订单' })).toBeEnabled()
}

async function openPaySheet(page: Page) {
  await goToCheckout(page)
  await press(page, /运动基金/)
  await page.getByText('不使用基金支付').tap()
  await page.getByRole('dialog').getByText('确定').tap()
  await press(page, '提交订单')
  await expect(page.getByText('澜翎收银台')).toBeVisible()
}

async function chooseWayToPay(page: Page) {
  await press(page, '立即支付')
  await expect(page.getByRole('dialog', { name: '选择支付方式' })).toBeVisible()
}

/** Writes into the open sheet and closes it. */
async function leaveWords(page: Page, label: string) {
  const sheet = page.getByRole('dialog')
  await sheet.getByRole('textbox', { name: label }).fill('周晚晴')
  await sheet.getByRole('button', { name: '关闭' }).tap()
  await expect(sheet).toBeHidden()
}

async function leaveMessage(page: Page) {
  await press(page, '写留言')
  await leaveWords(page, '请输入留言内容')
}

async function leaveAddress(page: Page) {
  await press(page, '新建收货地址')
  await leaveWords(page, '收货姓名')
}

const COMMENTS = '/packageA/activity/competition-comment-more?id=2'

/** Writes a comment or a reply into its sheet, which closes by a tap beside it. */
async function leaveComment(page: Page, button: RegExp, words = '周六见') {
  await press(page, button)
  const sheet = page.getByRole('dialog')
  await sheet.getByLabel('评论').fill(words)
  // Beside a sheet that has only just come, taps don't count.
  await expect(async () => {
    await page.touchscreen.tap(200, 60)
    await expect(sheet).toBeHidden({ timeout: 500 })
  }).toPass()
}

async function sendComment(page: Page) {
  await press(page, /说点什么吧/)
  await page.getByRole('dialog').getByLabel('评论').fill('我也来')
  await page.getByRole('button', { name: '发送' }).tap()
  await expect(page.getByRole('dialog')).toBeHidden()
  await expect(shownPage(page)).toContainText('我也来')
}

async function deleteComment(page: Page) {
  await press(page, '删除')
  await page.getByRole('dialog').getByText('确定', { exact: true }).tap()
  await expect(shownPage(page)).not.toContainText('我也来')
}

async function leaveThread(page: Page) {
  await page.locator('.post-comment__replies').first().tap()
  await leaveWords(page, '评论')
}

async function saveProof(page: Page) {
  await page.getByRole('button', { name: '领奖认证' }).tap()
  const sheet = page.getByRole('dialog')
  await sheet.getByLabel('姓名').fill('周晚晴')
  const saved = { code: 1, msg: '提交成功', data: null }
  await page.route('**/battle/prove/edit', (route) => route.fulfill({ json: saved }))
  await sheet.getByRole('button', { name: '提交' }).tap()
  await expect(sheet).toBeHidden()
}

async function keepDraft(page: Page) {
  await page.getByLabel('标题').fill('海边飞盘')
  await press(page, '存草稿')
  await expect(page.getByText('已保存草稿')).toBeVisible()
}

async function choosePerson(page: Page) {
  await press(page, /请选择市民信息/)
  await press(page, /周晚晴/)
  await expect(shownPage(page)).toContainText('周晚晴')
}

/** Starts at the home tab. What the user enters is heard from just before the app asks for its next release. */
async function start(page: Page) {
  const asked = page.waitForRequest('**/common/checkVersion')
  await page.goto('/')
  await asked
}

const paths = (page: Page) =>
  page.evaluate(() => window.lanling!.openPages().map(({ path }) => path))

/** A message leads to another tab; tells which pages then lie above it. */
async function pagesAfterMessage(page: Page, event: 'receive' | 'click' = 'receive') {
  const [before] = await paths(page)
  const tab = before === 'pages/user/index' ? 'pages/sport/index' : 'pages/user/index'
  await page.evaluate(
    ([kind, path]) => window.lanling!.simulation.notice(kind, { pathType: 1, url: `/${path}` }),
    [event, tab] as const,
  )
  await expect.poll(async () => (await paths(page))[0]).toBe(tab)
  return (await paths(page)).slice(1)
}

const cases: [
  what: string,
  address: string,
  begin: (page: Page) => Promise<unknown>,
  stays: boolean,
][] = [
  ['a text', POST, (page) => text(page).fill('周三'), true],
  [
    'a text that was deleted',
    POST,
    async (page) => {
      await text(page).fill('周三')
      await text(page).fill('')
    },
    false,
  ],
  [
    'what was chosen on another page',
    POST,
    async (page) => {
      await page.getByText('选话题').tap()
      await press(page, /三分球挑战/)
      await expect(shownPage(page)).toContainText('三分球挑战')
    },
    true,
  ],
  ['a picture', POST, choosePicture, true],
  ['who may read a post', POST, chooseReaders, true],
  ['when a post goes public', POST, chooseTime, true],
  ['a choice from a sheet', PROFILE, (page) => chooseSex(page, '确认'), true],
  [
    'a wheel that was turned',
    PROFILE,
    async (page) => {
      await press(page, /性别/)
      await page.getByRole('dialog').getByText('男', { exact: true }).tap()
    },
    true,
  ],
  ['a sheet that was left', PROFILE, (page) => chooseSex(page, '取消'), false],
  [
    'a choice that was put back',
    PROFILE,
    async (page) => {
      await chooseSex(page, '确认')
      await chooseSex(page, '确认', '女')
    },
    false,
  ],
  ['a picture that was removed again', POST, removePicture, false],
  ['a choice in an open sheet', GYM, chooseStart, true],
  ['a choice in an open form', ADDRESSES, chooseRegion, true],
  [
    'a form that was closed',
    ADDRESSES,
    async (page) => {
      await chooseRegion(page)
      await page.getByRole('dialog').getByRole('button', { name: '关闭' }).tap()
    },
    false,
  ],
  ['a sheet that filters', '/packageA/coach/list', markSport, false],
  ['a switch that is kept at once', CHAT, mute, false],
  ['a switch in an open form that is kept at once', ADDRESSES, makeDefault, false],
  ['a background that is saved', '/packageE/timeline?id=1', changeBackground, false],
  ['a time slot', VENUE, (page) => page.locator('.slot-state--free').first().tap(), true],
  [
    'a time slot that was given back',
    VENUE,
    async (page) => {
      await page.locator('.slot-state--free').first().tap()
      await page.locator('.slot-state--chosen').tap()
    },
    false,
  ],
  [
    'a time slot of another day',
    VENUE,
    async (page) => {
      await page.locator('.slot-state--free').first().tap()
      await press(page, /今天/)
      await expect(page.getByRole('button', { name: '立即预定' })).toBeDisabled()
    },
    false,
  ],
  ['a time slot at the checkout', VENUE, goToCheckout, true],
  ['an open pay sheet', VENUE, openPaySheet, true],
  ['a choice of ways to pay', '/packageE/orderlist/orderlist?status=1', chooseWayToPay, true],
  ['a text that its closed sheet keeps', MESSAGES, leaveMessage, true],
  ['a comment', COMMENTS, (page) => leaveComment(page, /说点什么吧/), true],
  ['a reply to a comment', COMMENTS, (page) => leaveComment(page, /^回复$/), true],
  [
    'a comment that was deleted',
    COMMENTS,
    async (page) => {
      await leaveComment(page, /说点什么吧/)
      await leaveComment(page, /说点什么吧/, '')
    },
    false,
  ],
  ['a comment that is sent', COMMENTS, sendComment, false],
  [
    'a reply that waits while a comment is sent',
    COMMENTS,
    async (page) => {
      await leaveComment(page, /^回复$/)
      await sendComment(page)
    },
    true,
  ],
  [
    'a reply to a comment that is gone',
    COMMENTS,
    async (page) => {
      await sendComment(page)
      await leaveComment(page, /^回复$/)
      await deleteComment(page)
    },
    false,
  ],
  ['a text that its closed sheet forgets', ADDRESSES, leaveAddress, false],
  ['a reply in a thread that was closed', '/packageB/dynamic/detail?id=8', leaveThread, false],
  ['a sheet that is saved', '/packageA/challenge/self-challenge', saveProof, false],
  ['a draft that is kept', '/packageE/entrancearea/trendy/release', keepDraft, false],
  ['a person who was chosen', SCHOOL, choosePerson, true],
  ['a setting that is kept at once', '/packageC/constitution/run-settings', chooseRate, false],
  [
    'a search',
    '/packageB/search/search',
    (page) => shownPage(page).getByRole('searchbox').fill('球'),
    false,
  ],
  ['a like', '/packageB/dynamic/detail?id=1', (page) => press(page, '点赞'), false],
  [
    'a filter',
    '/teenagers/match/score-query?id=1',
    (page) => page.locator('.choice-buttons > button').last().tap(),
    false,
  ],
  [
    'a chat, which keeps its text',
    '/packageD/onetoonetalk/onetoonetalk?conversationId=3&remoteUserId=3',
    (page) => page.getByPlaceholder('输入消息以发送').fill('周六见'),
    false,
  ],
]

for (const [what, address, begin, stays] of cases) {
  test(`${what} ${stays ? 'stays' : 'goes'} when a message leads to a tab`, async ({ page }) => {
    await start(page)
    await open(page, address)
    await begin(page)
    const opened = (await paths(page)).slice(1)
    expect(await pagesAfterMessage(page)).toEqual(stays ? opened : [])
  })
}

test('A film that waits for its upload stays, and goes once it is handed in', async ({ page }) => {
  await start(page)
  await open(page, TAKE_VIDEO)
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: '从相册选择' }).tap()
  await (await chooser).setFiles('sandbox/pictures/runner.webm')
  await expect(page.getByText(/^视频时长/)).toBeVisible()
  const permit = await holdAnswer(page, '**/Other/uploadToken*')
  await press(page, '提交视频')
  await permit.given
  expect(await pagesAfterMessage(page)).toEqual([TAKE_VIDEO.slice(1).split('?')[0]])
  permit.release()
  await expect(page.locator('[data-page="packageA/challenge/video-flow"]')).toBeVisible()
  expect(await pagesAfterMessage(page)).toEqual([])
})

test('Pages above what was begun stay with it, but a tapped notice leads away', async ({
  page,
}) => {
  await start(page)
  await open(page, POST)
  await text(page).fill('周三')
  await open(page, '/packageB/components/select-venue')
  expect(await pagesAfterMessage(page)).toEqual([POST.slice(1), 'packageB/components/select-venue'])
  await page.goBack()
  await expect(text(page)).toHaveValue('周三')
  expect(await pagesAfterMessage(page, 'click')).toEqual([])
})
