import type { Page } from '@playwright/test'
import { expect, openPage, test } from './appTest.ts'
import { loseAnswer } from './badNetwork.ts'

test.use({ loggedIn: true })

const OPEN = '/packageA/activity/competition-detail?id=1'
const TEAM_FORM = '/packageA/activity/competition-signup?match_id=1&name=羽毛球公开赛'
const WITH_SEATS = '/packageA/activity/competition-detail?id=9'

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

const confirm = (page: Page) =>
  page.getByRole('dialog').getByRole('button', { name: '确定' }).click()

async function write(page: Page, text: string) {
  await page.getByRole('textbox').fill(text)
  await press(page, '发送')
}

test('A refused comment stays; one that was published is answered, liked and deleted', async ({
  page,
}) => {
  await page.goto(OPEN)
  let refuses = true
  await page.route('**/home/comment/setComment', (route) =>
    refuses
      ? route.fulfill({ json: { code: 0, msg: '评论含有敏感词', data: null } })
      : route.continue(),
  )
  await press(page, '说点什么吧...')
  await write(page, '现场见！')
  await expect(page.getByText('评论含有敏感词')).toBeVisible()
  await page.goBack()
  await expect(page.getByRole('textbox')).toHaveCount(0)
  await press(page, '说点什么吧...')
  await expect(page.getByRole('textbox')).toHaveValue('现场见！')
  refuses = false
  await press(page, '发送')

  const comment = page.locator('article.comment').filter({ hasText: '现场见！' })
  await expect(page.getByRole('textbox')).toHaveCount(0)
  await comment.getByRole('button', { name: '回复' }).click()
  await write(page, '我也去')
  await expect(comment.getByRole('listitem')).toContainText('我也去')

  const like = comment.getByRole('button', { name: '点赞' })
  await like.click()
  await expect(like).toHaveText('1')

  await comment.getByRole('button', { name: '删除' }).click()
  await confirm(page)
  await expect(comment).toHaveCount(0)
})

async function createTeam(page: Page) {
  const fields = { 队伍名称: '海风队', 领队姓名: '林晓翎', 领队手机: '13800000001' }
  const coach = { 教练员姓名: '陈教练', 教练员手机: '13800000008' }
  for (const [name, text] of Object.entries({ ...fields, ...coach })) {
    await page.getByRole('textbox', { name }).fill(text)
  }
  await page.getByRole('textbox', { name: '认证机构' }).click()
  await page.getByRole('button', { name: '澄屿大学' }).click()
  await press(page, '确认')
  await press(page, '创建队伍')
}

const welcome = (page: Page) => page.getByRole('heading', { name: '欢迎加入 海风队 队伍' })

test('A leader creates a team, joins it and pays', async ({ page }) => {
  await page.goto(TEAM_FORM)
  await press(page, '创建队伍')
  await expect(page.getByText('请输入队伍名称', { exact: true })).toBeVisible()
  await createTeam(page)
  await expect(welcome(page)).toBeVisible()
  await press(page, '青年组')
  await press(page, '女子单打')
  await press(page, '加入队伍')
  await expect(page.getByText('请选择规格', { exact: true })).toBeVisible()
  await press(page, '青年组')
  await press(page, 'L')
  await press(page, '加入队伍')
  await confirm(page)
  await expect(page.locator('.price-foot__price')).toContainText('48')
  await press(page, '提交订单')
  await press(page, '确认支付')
  await press(page, '成功')
  await expect(page.locator('[data-page="packageE/order/detail"]')).toContainText('已支付')
  await page.goBack()
  await expect(page.getByRole('button', { name: '已加入' })).toBeDisabled()
})

test('A team that was created, but not answered, can be joined', async ({ page, faults }) => {
  await page.goto(TEAM_FORM)
  await loseAnswer(page, '**/match/leader/signUp')
  await createTeam(page)
  await expect(welcome(page)).toBeVisible()
  faults.length = 0
})

test('An entry without a team costs what its project costs', async ({ page }) => {
  await page.goto(OPEN)
  await page.getByRole('button', { name: '入队' }).last().click()
  await expect(page.locator('.price-foot__price')).toContainText('100')
})

test('The schedule comes with a second try', async ({ page }) => {
  const projects = '**/match/project/lists*'
  await page.route(projects, (route) =>
    route.fulfill({ json: { code: 0, msg: '系统繁忙', data: null } }),
  )
  await page.goto('/packageA/activity/competition-schedule?id=1&type=1')
  const retry = page.getByRole('button', { name: '重试' })
  await expect(retry).toBeVisible()
  await page.unroute(projects)
  await retry.click()
  await expect(page.getByRole('article').first()).toContainText('男子单打 小组赛')
})

test('A spectator draws one seat for a match and finds the ticket', async ({ page }) => {
  await page.goto(WITH_SEATS)
  await press(page, '抢票')
  const row = page.locator('.folding-row').filter({ hasText: '男子组 决赛' })
  await row.getByRole('button', { name: '抢票' }).click()
  const ticket = page.getByRole('article').filter({ hasText: '男子组 决赛' })
  await expect(ticket).toContainText('东区1排1座')
  await page.goBack()
  await row.getByRole('button', { name: '抢票' }).click()
  await expect(page.getByText('您已领取过本场的座位')).toBeVisible()
})

test('A competition that was taken off sale says so and closes', async ({ page }) => {
  await page.goto('/packageE/help/help')
  await page.waitForFunction(() => window.lanling?.currentPage()?.instance)
  await openPage(page, '/packageA/activity/competition-detail?id=8')
  await expect(page.getByText('该赛事已下架')).toBeVisible()
  await expect(page.locator('[data-page="packageA/activity/competition-detail"]')).toHaveCount(0)
})
