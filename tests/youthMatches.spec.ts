import type { Page } from '@playwright/test'
import { expect, test } from './appTest.ts'

test.use({ loggedIn: true })

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
const pageAt = (page: Page, path: string) => page.locator(`[data-page="teenagers/match/${path}"]`)

test('A parent follows a match from the list to its results', async ({ page }) => {
  await page.goto('/teenagers/match/match')
  await page.getByRole('article').filter({ hasText: '青少年乒乓球等级赛' }).click()
  await press(page, '成绩册')
  const results = pageAt(page, 'match-result')
  await expect(results.getByRole('row', { name: '第十二名' })).toBeVisible()
  await press(page, '女子')
  await expect(results.getByRole('button', { name: '甲组' })).toHaveCount(0)
  await expect(results.getByRole('heading', { name: '乙组/女子' })).toBeVisible()
  await expect(results.getByRole('heading', { name: '甲组/男子' })).toHaveCount(0)
  await press(page, '团体')
  await expect(results.getByRole('columnheader', { name: '胜/负' }).first()).toBeVisible()
  await expect(results.getByRole('row', { name: '第二名' }).first()).toContainText('4/1')

  await page.goBack()
  await press(page, '赛程')
  const schedule = pageAt(page, 'match-course')
  await schedule.getByRole('button', { name: '3场' }).first().click()
  await expect(schedule.getByRole('article').first()).toContainText('单打预赛')
})

test('A refused comment stays, also when its sheet was closed; a published one is answered', async ({
  page,
}) => {
  await page.goto('/teenagers/match/match-detail?id=1')
  let refuses = true
  await page.route('**/teens/match_comment/setComment', (route) =>
    refuses
      ? route.fulfill({ json: { code: 0, msg: '评论含有敏感词', data: null } })
      : route.continue(),
  )
  await press(page, '说点什么吧...')
  await page.getByRole('textbox').fill('孩子们加油')
  await press(page, '发送')
  await expect(page.getByText('评论含有敏感词')).toBeVisible()
  await page.goBack()
  await expect(page.getByRole('textbox')).toHaveCount(0)
  await press(page, '说点什么吧...')
  await expect(page.getByRole('textbox')).toHaveValue('孩子们加油')
  refuses = false
  await press(page, '发送')
  await expect(page.getByRole('textbox')).toHaveCount(0)
  await press(page, '按时间')

  const comment = page.locator('article.comment').filter({ hasText: '孩子们加油' })
  await comment.getByRole('button', { name: '回复' }).click()
  await page.getByRole('textbox').fill('我们也来')
  await press(page, '发送')
  await expect(comment.getByRole('listitem')).toContainText('我们也来')
  const like = comment.getByRole('button', { name: '点赞' })
  await like.click()
  await expect(like).toHaveText('1')
})

test('A leader signs a team up, and mends what was refused', async ({ page }) => {
  await page.goto('/teenagers/match/match-detail?id=1')
  await press(page, '立即报名')
  await press(page, '创建队伍')
  await expect(page.getByText('必须选择机构')).toBeVisible()
  await page.getByRole('textbox', { name: '认证机构' }).click()
  await page.getByRole('button', { name: '澄屿中学' }).click()
  await press(page, '确认')
  const fields = { 队伍名称: '海鸥一队', 领队姓名: '林晓翎', 领队手机: '13800000001' }
  const coach = { 教练员姓名: '秦砚秋', 教练员手机: '13800000008' }
  for (const [name, text] of Object.entries({ ...fields, ...coach })) {
    await page.getByRole('textbox', { name }).fill(text)
  }
  await press(page, '创建队伍')
  await expect(page.getByText('该队伍名称已被使用')).toBeVisible()
  await page.getByRole('textbox', { name: '队伍名称' }).fill('海鸥二队')
  const sent = page.waitForRequest('**/teens/match_leader/signUp')
  await press(page, '创建队伍')
  expect((await sent).postDataJSON()).toMatchObject({
    match_id: '1',
    team_name: '海鸥二队',
    unit_id: 3,
  })
  await expect(page.getByText('报名成功')).toBeVisible()
  await expect(pageAt(page, 'match-sign')).toHaveCount(0)
})

test('Scores are those of the chosen student', async ({ page }) => {
  await page.goto('/teenagers/match/score-query')
  const match = page.getByText('青少年乒乓球等级赛').first()
  await expect(match).toBeVisible()
  await press(page, '林予安')
  await expect(page.getByText('该生还未参加过赛事')).toBeVisible()
  await press(page, '林一舟')
  await expect(match).toBeVisible()
})

test.describe('A visitor', () => {
  test.use({ loggedIn: false })

  test('keeps a comment that waits for the login', async ({ page }) => {
    await page.goto('/teenagers/match/match-detail?id=1')
    const openInput = () => page.locator('.comment-board__foot button').click()
    const input = page.getByRole('textbox').last()
    await openInput()
    await input.fill('加油，小海豚队')
    await page.getByRole('button', { name: '发送' }).click()
    await page.getByRole('button', { name: '确定' }).click()
    await page.getByRole('button', { name: '密码登录' }).click()
    await page.getByPlaceholder('请输入手机号码').fill('13800000001')
    await page.getByPlaceholder('请输入登录密码').fill('lanling123')
    await page.getByText('我已阅读并同意').click()
    await page.getByRole('button', { name: '立即登录' }).click()
    await openInput()
    await expect(input).toHaveValue('加油，小海豚队')
  })
})
