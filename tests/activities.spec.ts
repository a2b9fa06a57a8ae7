import type { Page } from '@playwright/test'
import { expect, openPage, phoneOf, shownPage, test } from './appTest.ts'
import { holdAnswer } from './badNetwork.ts'
import { scanCode } from './scanCode.ts'

test.use({ loggedIn: true })

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
const shown = (page: Page, path: string) => page.locator(`[data-page="${path}"]`)

test('A member joins a paid group of a meet-up and enters its chat', async ({ page }) => {
  await page.goto('/packageA/trendy-index')
  const card = shownPage(page).locator('article', { hasText: '落日帆船体验' })
  await card.getByRole('button', { name: '立即报名' }).click()
  await page.getByRole('radio', { name: '进阶组' }).click()
  await press(page, '确定')
  await expect(page.locator('.price-foot__price')).toContainText('98')
  await press(page, '提交订单')
  await press(page, '确认支付')
  await press(page, '成功')
  await expect(shown(page, 'packageE/order/detail')).toContainText('已支付')
  await page.goBack()
  await expect(page.getByRole('button', { name: '已报名', exact: true })).toBeDisabled()
  await press(page, '群聊')
  await expect(shown(page, 'packageD/onetoonetalk/onetoonetalk')).toContainText('落日帆船体验')
  await page.goBack()
  await press(page, '返回')
  await expect(card.getByRole('button', { name: '已报名' })).toBeVisible()
})

test('Whoever chooses a group that is full is told before the checkout', async ({ page }) => {
  await page.route('**/tide-play/project-list*', async (route) => {
    const response = await route.fetch()
    const answer = await response.json()
    answer.data[0].max_count = answer.data[0].players.length
    await route.fulfill({ response, json: answer })
  })
  await page.goto('/packageA/activity/trendy-detail?id=2')
  await press(page, '报名')
  await press(page, '确定')
  await expect(page.getByText('该分组已满员，请选择其他分组')).toBeVisible()
  await page.getByRole('radio', { name: '进阶组' }).click()
  await press(page, '确定')
  await expect(page.locator('.price-foot__price')).toContainText('98')
})

test('A group that is chosen while a meet-up is read again stays chosen', async ({
  page,
  quiet,
}) => {
  await page.goto('/packageA/activity/trendy-detail?id=2')
  await press(page, '报名')
  await page.goBack()
  await openPage(page, '/packageA/activity/leave-message?id=2')
  const detail = await holdAnswer(page, '**/tide-play/info/2*')
  await page.goBack()
  await detail.given
  await press(page, '报名')
  await page.getByRole('radio', { name: '进阶组' }).click()
  detail.release()
  await quiet()
  await expect(page.getByRole('radio', { name: '进阶组' })).toBeChecked()
})

test('A host cancels a meet-up, which then can be edited and published again', async ({
  page,
  quiet,
}) => {
  await page.goto('/packageA/activity/trendy-detail?id=5')
  await press(page, '活动管理')
  await page.getByText('取消活动', { exact: true }).click()
  await press(page, '取消')
  await quiet()
  await expect(page.getByRole('button', { name: '报名', exact: true })).toBeEnabled()
  await press(page, '活动管理')
  await page.getByText('取消活动', { exact: true }).click()
  await page.getByText('确定', { exact: true }).click()
  await expect(page.getByRole('button', { name: '已下架' })).toBeDisabled()
  await press(page, '活动管理')
  await page.getByText('编辑活动', { exact: true }).click()
  await expect(page.getByLabel('标题')).toHaveValue('匹克球双打体验')
  await page.goBack()
  await press(page, '活动管理')
  await page.getByText('重新发布', { exact: true }).click()
  await expect(page.getByRole('button', { name: '报名', exact: true })).toBeEnabled()
})

test('A member signs up for a free activity, and at its desk signs in once', async ({ page }) => {
  await page.goto('/packageA/activity/activity-detail?id=9')
  await press(page, '去报名')
  await page.getByRole('textbox', { name: '姓名' }).fill('林晓翎')
  await press(page, '提交报名')
  const newest = shown(page, 'packageE/order/list').locator('.order-card').first()
  await newest.getByText('全民健身日开放体验').click()
  await expect(shown(page, 'packageE/order/detail')).toContainText('已支付')
  await page.goBack()
  await expect(newest).toBeVisible()
  // The form has made way for the orders.
  const paths = () => page.evaluate(() => window.lanling!.openPages().map(({ path }) => path))
  expect(await paths()).toEqual(['packageA/activity/activity-detail', 'packageE/order/list'])
  await page.goBack()
  await expect(page.getByRole('button', { name: '已报名', exact: true })).toBeDisabled()

  const scan = () =>
    page.evaluate(() => void window.lanling!.routeScannedText('zqActivitySign:activity-17'))
  await scan()
  await press(page, '完成')
  await scan()
  const desk = shown(page, 'packageA/activity/signup-confirm')
  await expect(desk.getByText('您已签到，请勿重复签到')).toBeVisible()
  await expect(desk.getByText('加载失败')).toBeHidden()
  await openPage(page, '/packageE/order/complaint?id=9&type=9')
  await page.getByRole('textbox', { name: '投诉内容' }).fill('集合地点临时换了')
  await press(page, '提交')
  await expect(page.getByText('投诉已提交')).toBeVisible()
})

test('An instructor on duty is found on the map and invited once', async ({ page }) => {
  await page.goto('/packageA/social-instructor/list')
  await press(page, '服务站点')
  // Other markers may lie on it.
  await page.getByRole('button', { name: '市民广场健身角' }).dispatchEvent('click')
  await page.locator('.map-callout:visible').dispatchEvent('click')
  const site = shown(page, 'packageA/social-instructor/site')
  const invite = async () => {
    await site.getByRole('button', { name: '申请指导' }).first().click()
    await page.getByRole('dialog').getByRole('button', { name: '确定' }).click()
  }
  await invite()
  await expect(page.getByText('已发送约练邀请待指导员确认！')).toBeVisible()
  await invite()
  await expect(page.getByText('您已发送过邀请，请等待指导员确认')).toBeVisible()
})

test('The instructor who was tapped is invited on a weak network, and nobody else', async ({
  page,
}) => {
  await page.goto('/packageA/social-instructor/list')
  const earlier = await holdAnswer(page, '**/social/reserve/lists**')
  const onDuty = page.getByRole('article').filter({ hasText: '指导中' })
  const invite = (at: number) => onDuty.nth(at).getByRole('button').last()
  await invite(0).click()
  await press(page, '确定')
  await earlier.given
  await expect(invite(0)).toHaveClass(/van-button--loading/)

  const second = page.waitForRequest('**/social/reserve/add')
  await invite(1).click()
  await press(page, '确定')
  await second
  await expect(page.getByText('已发送约练邀请待指导员确认！')).toBeVisible()
  const first = page.waitForRequest('**/social/reserve/add')
  earlier.release()
  expect((await first).postDataJSON()).not.toEqual((await second).postDataJSON())
})

test('The participant is marked, and the entrant disqualified, whose button was tapped', async ({
  page,
}) => {
  await page.goto('/packageA/activity/trendy-sign?id=5')
  const players = shown(page, 'packageA/activity/trendy-sign').getByRole('listitem')
  await players.nth(1).getByRole('button', { name: '签到' }).click()
  await expect(players.getByRole('button', { name: /签到/ })).toHaveText(['签到', '已签到'])

  await page.goto('/packageE/ticketcollection/ticketcollection?id=2')
  await press(page, '登录管理员')
  await page.getByRole('textbox', { name: '账号' }).fill('vote-desk')
  await page.getByPlaceholder('请输入密码').fill('lanling123')
  await press(page, '立即登录')
  const entrants = page.locator('.entrant')
  const approved = entrants.filter({ has: page.getByRole('button', { name: '取消资格' }) })
  const disqualify = entrants.nth(2).getByRole('button', { name: '取消资格' })
  await disqualify.waitFor()
  const third = await entrants.nth(2).locator('b').innerText()
  const before = await approved.locator('b').allInnerTexts()
  await disqualify.click()
  await expect(approved.locator('b')).toHaveText(before.filter((name) => name !== third))
})

test('A member claims a ticket, which the organiser of the campaign checks on a weak network', async ({
  page,
  browser,
  app,
}) => {
  const campaign = '/packageE/ticketcollection/ticketcollection?id=1'
  await page.goto(campaign)
  await page.getByRole('button', { name: /立即领券/ }).click()
  await expect(page.getByText('入场券二维码', { exact: true })).toBeVisible()
  await expect(page.getByRole('button', { name: '扫码核销' })).toHaveCount(0)

  const organiser = await phoneOf(2, browser, app)
  await organiser.goto(campaign)
  await organiser.getByText('登录管理员').click()
  await organiser.getByRole('textbox', { name: '账号' }).fill('ticket-desk')
  await organiser.getByPlaceholder('请输入密码').fill('lanling123')
  await press(organiser, '立即登录')
  await expect(organiser.getByText('登录成功！')).toBeVisible()
  const CHECK = 4
  await organiser.route('**/activity/ticket/opaction', async (route) => {
    if (route.request().postDataJSON().type !== CHECK) return route.fallback()
    await route.fetch()
    await route.abort()
  })
  await scanCode(organiser, '1', () => press(organiser, '扫码核销'))
  await expect(organiser.getByText('核销成功')).toBeVisible()
  await organiser.context().close()

  await page.reload()
  await expect(page.getByText('您的票已被核销')).toBeVisible()
})
