import type { Page, Route } from '@playwright/test'
import { expect, openPage, shownPage, test } from './appTest.ts'
import { pullDown } from './finger.ts'

test.use({ loggedIn: true })

const shown = (page: Page) => page.locator('[data-page]').filter({ visible: true }).last()

const button = (page: Page, name: string) =>
  shownPage(page).getByRole('button', { name, exact: true }).first()
const press = (page: Page, name: string) => button(page, name).tap()
const orderPage = (page: Page) => page.locator('[data-page="packageE/order/detail"]')
const meetUp = (page: Page) =>
  page.locator('[data-page="packageA/activity/trendy-detail"]:not([inert])')

async function chooseCity(page: Page, name: string) {
  await shown(page).getByRole('navigation').getByRole('button').first().tap()
  await shown(page).getByText(name, { exact: true }).tap()
  await expect(shown(page).getByRole('navigation').getByText(name)).toBeVisible()
}

test('Each city has its own page', async ({ page }) => {
  await page.goto('/')
  await expect(page.getByText('场地推荐')).toBeVisible()
  await expect(page.getByText('澄屿市体育中心').first()).toBeVisible()
  await expect(page.getByText('体育资讯')).toHaveCount(0)

  await chooseCity(page, '宁波')
  await expect(page.getByText('甬江体育馆')).toBeVisible()
  await expect(page.getByText('澄屿市体育中心')).toHaveCount(0)

  await chooseCity(page, '上海')
  await expect(page.getByText('上海城市路跑开始预报名')).toBeVisible()
  await expect(page.getByText('场地推荐')).toHaveCount(0)

  await page.reload()
  await expect(page.getByRole('button', { name: '上海', exact: true })).toBeVisible()
  await expect(page.getByText('体育资讯')).toBeVisible()
})

test('What did not come at the start comes when the tab shows, or is pulled', async ({
  page,
  faults,
}) => {
  const first = page.locator('[data-page="pages/index/index"]')
  const lose = (route: Route) => route.abort()
  await page.route('**/new/**', lose)
  await page.route('**/index_frist/**', lose)
  await page.route('**/campaign/lists*', lose)
  await page.goto('/')
  await expect(first.getByText('最近动态')).toBeVisible()
  await pullDown(page)
  await first.getByText('刷新失败').waitFor()
  await expect(first.getByText('场地推荐')).toBeHidden()

  await page.unroute('**/new/**')
  await page.getByRole('button', { name: '消息' }).tap()
  await page.getByRole('button', { name: '首页' }).tap()
  await expect(first.getByText('澄屿市体育中心').first()).toBeVisible()
  await expect(first.getByText('教练精选')).toBeVisible()

  await page.unroute('**/index_frist/**')
  await page.unroute('**/campaign/lists*')
  // While a pull says how it ended, no other one begins.
  await expect(first.getByText('刷新失败')).toBeHidden()
  await pullDown(page)
  await first.getByText('刷新成功').waitFor()
  await expect(first.getByText('全民跳绳不服来战')).toBeAttached()
  faults.length = 0
})

/** Signs up for the first meet-up of the page on top, up to its order. */
async function joinMeetUp(page: Page) {
  await press(page, '立即报名')
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).tap()
  await press(page, '提交订单')
}

/** From its order over its own page. */
async function leaveMeetUp(page: Page) {
  await page.goBack()
  await expect(meetUp(page)).toBeVisible()
  await page.goBack()
}

test('A meet-up that was joined from the first page says so there', async ({ page }) => {
  await page.goto('/')
  await joinMeetUp(page)
  await expect(orderPage(page)).toBeVisible()
  await leaveMeetUp(page)
  await expect(button(page, '已报名')).toBeVisible()
})

test('A meet-up says who has joined it although they went back before it was known', async ({
  page,
}) => {
  await page.goto('/')
  let goOn = () => {}
  const isBack = new Promise<void>((resolve) => (goOn = resolve))
  const delay = async (route: Route) => {
    await isBack
    await route.continue()
  }
  await page.route('**/order/submit', delay, { times: 1 })
  const submitted = page.waitForRequest('**/order/submit')
  await joinMeetUp(page)
  await submitted
  await leaveMeetUp(page)
  await expect(button(page, '立即报名')).toBeVisible()
  goOn()
  await expect(button(page, '已报名')).toBeVisible()
})

test('A club’s page follows a meet-up that is joined first and paid later', async ({ page }) => {
  await page.goto('/packageB/club/detail?id=3')
  await joinMeetUp(page)
  await page.getByRole('button', { name: '关闭' }).tap()
  await expect(orderPage(page)).toBeVisible()
  await leaveMeetUp(page)
  await press(page, '待支付')
  await expect(meetUp(page)).toBeVisible()
  await press(page, '待支付')
  await page.getByRole('button', { name: '确认支付' }).tap()
  await page.getByRole('button', { name: '成功' }).tap()
  await expect(orderPage(page)).toContainText('已支付')
  await leaveMeetUp(page)
  await expect(button(page, '已报名')).toBeVisible()
})

test('An online run that was joined is among the member’s activities', async ({ page }) => {
  await page.goto('/')
  await shown(page).getByRole('button', { name: '活动', exact: true }).tap()
  const own = page.getByRole('button', { name: '我的活动' })
  await expect(own).toContainText('个进行中')
  const before = await own.textContent()
  await openPage(page, '/packageA/activity-enroll?id=4')
  await page.getByRole('button', { name: '马上报名' }).tap()
  await expect(page.getByText('报名成功')).toBeVisible()
  await page.goBack()
  await expect(own).not.toHaveText(before!)
})

test('A phone is located anew although its clock was ahead at the last time', async ({
  page,
  context,
}) => {
  const latitude = () => page.evaluate(() => window.lanling?.storage.get<number>('lat'))
  await page.goto('/')
  await expect.poll(latitude).toBeCloseTo(30, 1)
  await page.evaluate(() => {
    const { storage } = window.lanling!
    storage.set('locationTime', Date.now() + 3_600_000)
    return storage.written()
  })
  await context.setGeolocation({ latitude: 31, longitude: 122 })
  await page.reload()
  await expect.poll(latitude).toBeCloseTo(31, 1)
})

test('What is still answered for the former city does not come into the new one', async ({
  page,
}) => {
  await page.goto('/')
  await expect(page.getByText('场地推荐')).toBeVisible()
  let release = () => {}
  const held = new Promise<void>((resolve) => (release = resolve))
  const isFormer = (headers: Record<string, string>) => headers['xx-city-code'] === '330200'
  await page.route('**/v1/venue/page*', async (route) => {
    if (isFormer(route.request().headers())) await held
    await route.continue().catch(() => {})
  })
  const asked = page.waitForRequest((request) => request.url().includes('/v1/venue/page'))
  await chooseCity(page, '宁波')
  await asked
  await chooseCity(page, '上海')
  await expect(page.getByText('体育资讯')).toBeVisible()
  const answered = page.waitForResponse((response) => response.url().includes('/v1/venue/page'))
  release()
  await answered
  await expect(page.getByText('场地推荐')).toHaveCount(0)
})

test('A news article is liked, discussed and answered', async ({ page }) => {
  await page.goto('/packageB/news/detail?id=3&newsTitle=城市资讯')
  const like = page.getByRole('button', { name: '点赞' }).last()
  await expect(like).toHaveText(/\d/)
  const likes = Number(await like.textContent())
  await like.tap()
  await expect(like).toHaveText(String(likes + 1))

  await page.getByRole('button', { name: '你想说点什么' }).tap()
  const field = page.getByRole('textbox', { name: '评论' })
  await field.fill('周末一起去')
  await page.route(
    '**/comment/doSend',
    (route) => route.fulfill({ json: { code: 0, msg: '太快了' } }),
    {
      times: 1,
    },
  )
  const publish = page.getByRole('button', { name: '发布' })
  const refused = page.waitForResponse('**/comment/doSend')
  await publish.tap()
  await refused
  await expect(publish).toBeEnabled()
  await expect(field).toHaveValue('周末一起去')
  await publish.tap()
  const own = page.locator('li').filter({ hasText: '周末一起去' })
  await expect(own).toBeVisible()

  await own.getByRole('button', { name: '回复' }).tap()
  await field.fill('算我一个')
  await publish.tap()
  await expect(own.getByText('算我一个')).toBeVisible()
})

test('A thread that is opened again shows what has changed meanwhile', async ({ page }) => {
  await page.goto('/packageB/news/detail?id=3&newsTitle=城市资讯')
  const write = async (text: string) => {
    await page.getByRole('textbox', { name: '评论' }).fill(text)
    await page.getByRole('button', { name: '发布' }).tap()
    await expect(page.getByText('发布成功')).toBeVisible()
    await expect(page.getByText('发布成功')).toBeHidden()
  }
  await page.getByRole('button', { name: '你想说点什么' }).tap()
  await write('周末一起去')
  const own = page.locator('li').filter({ hasText: '周末一起去' })
  for (const answer of ['算我一个', '我也来']) {
    await own.getByRole('button', { name: '回复' }).first().tap()
    await write(answer)
  }

  const thread = page.getByRole('dialog')
  const headLike = thread.getByRole('article').first().getByRole('button', { name: '点赞' })
  await own.getByText('查看2条全部回复').tap()
  await expect(headLike).toHaveAttribute('aria-pressed', 'false')
  await thread.getByRole('button', { name: '关闭' }).tap()
  await own.getByRole('button', { name: '点赞' }).tap()
  await own.getByRole('button', { name: '回复' }).first().tap()
  await write('还有位置吗')
  await own.getByText('查看3条全部回复').tap()
  await expect(headLike).toHaveAttribute('aria-pressed', 'true')
  await expect(thread.getByText('还有位置吗')).toBeVisible()
})
