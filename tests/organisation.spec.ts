import type { Page } from '@playwright/test'
import { expect, openPage, test } from './appTest.ts'

test.use({ loggedIn: true })

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).filter({ visible: true }).last().tap()

/** Opens the organisation's part of the sport tab, which says who the member is. */
async function openOrganisation(page: Page) {
  await page.goto('/pages/sport/index')
  await page.getByRole('navigation').first().getByRole('button', { name: '政企' }).tap()
  await expect(page.getByText('客运部').first()).toBeVisible()
}

/** Runs some 0.9 km north in six minutes that have just passed. */
async function run(page: Page) {
  const walk = (first: number, last: number) =>
    page.evaluate(
      ([from, to]) => {
        const { simulation } = window.lanling!
        simulation.setClock()
        simulation.setClock(Date.now() - (from ? 240_000 : 600_000))
        for (let step = from!; step <= to!; step++) {
          simulation.moveTo(30.01 + step * 0.0002, 122.11)
          simulation.walk(30)
        }
      },
      [first, last],
    )
  await page.getByRole('button', { name: '开始', exact: true }).waitFor()
  await walk(0, 0)
  await press(page, /^开始$/)
  await page.getByRole('button', { name: '暂停', exact: true }).waitFor()
  await walk(1, 40)
  await expect(page.getByText(/^00:0[67]:\d\d$/).first()).toBeVisible()
  await press(page, /^暂停$/)
  await page.getByRole('button', { name: '长按结束' }).hover()
  await page.mouse.down()
  await page.locator('[data-page="packageC/constitution/run-detail"]').waitFor()
  await page.mouse.up()
}

test('One of the staff joins an activity, runs and finds the run in the ranking', async ({
  page,
}) => {
  await openOrganisation(page)
  await openPage(page, '/packageC/gov/activity-list')
  await press(page, /滨海五十公里挑战/)
  await expect(page.getByText('共7人参与')).toBeVisible()
  await expect(page.getByLabel('我的排名')).toHaveCount(0)
  const terms = '**/gov/activity/detail*'
  await page.route(terms, (route) => route.fulfill({ json: { code: 0, msg: '系统繁忙' } }))
  await press(page, '马上报名')
  await page.getByRole('button', { name: '重新加载' }).waitFor()
  await page.unroute(terms)
  await press(page, '重新加载')
  await expect(page.getByText('共8人参与')).toBeVisible()
  const own = page.getByLabel('我的排名')
  await expect(own).toContainText('林澜')
  const before = (await own.textContent())!
  await press(page, '开始运动')
  await run(page)

  await page.goBack()
  await expect(own).not.toHaveText(before)
  await own.getByText('林澜').tap()
  const record = page.locator('[data-page="packageC/gov/activity-user-detail"]')
  await expect(record.getByText('目标赛：个人累计目标50公里')).toBeVisible()
  await record.getByRole('button', { name: /公里/ }).first().tap()
  await expect(record.getByText('有效').first()).toBeVisible()
  await expect(record.getByText(/^0\.[89]\d公里$/).last()).toBeVisible()
})

test('One of the staff who comes by a link finds their own place', async ({ page }) => {
  await page.goto('/packageC/gov/activity-detail?id=1')
  await expect(page.getByLabel('我的排名')).toContainText('林澜')
})

test('Votes are cast until the results show', async ({ page }) => {
  await openOrganisation(page)
  await openPage(page, '/packageC/gov/vote-list')
  await press(page, /年度运动之星/)
  for (const left of [3, 2, 1]) {
    await press(page, /王国强/)
    await press(page, `投票(${left})`)
    const next = left > 1 ? `投票(${left - 1})` : '已投票'
    await expect(page.getByText(next, { exact: true })).toBeVisible()
  }
  const shares = await page.getByText(/^\d+%$/).allInnerTexts()
  expect(shares.map(parseFloat).reduce((sum, share) => sum + share)).toBeLessThanOrEqual(101)
})

test('Codes that come as texts count as the numbers that they are', async ({ page }) => {
  const change = (address: string, values: object) =>
    page.route(address, async (route) => {
      const response = await route.fetch()
      const { data, ...answer } = await response.json()
      await route.fulfill({ json: { ...answer, data: { ...data, ...values } } })
    })
  await change('**/gov/activity/detail*', { join_type: '4', is_join: '0', rank_type: '1' })
  await page.goto('/packageC/gov/activity-detail?id=6')
  await expect(page.getByRole('button', { name: '马上报名' })).toBeVisible()
  await expect(page.getByText('完成目标先后顺序排名')).toBeVisible()

  const vote = '**/v1/gov/vote/detail*'
  await change(vote, { member_lave_num: '0', is_checkbox: '0' })
  await openPage(page, '/packageC/vote/detail?id=6&type=2&cid=1')
  await expect(page.getByText('已投票', { exact: true })).toBeVisible()
  await expect(page.getByText(/最少选/)).toHaveCount(0)
  await page.unroute(vote)
  await change(vote, { member_lave_num: null })
  await openPage(page, '/packageC/vote/detail?id=6&type=2&cid=1')
  await expect(page.getByRole('button', { name: '投票', exact: true })).toBeVisible()
})

test("A competition's vote opens from its card", async ({ page }) => {
  await page.goto('/packageA/activity/competition-vote?id=1')
  await press(page, /你心中的最佳球队/)
  await expect(page.getByRole('button', { name: '翎动一队' })).toBeVisible()
})

test('Who has cast the votes of a day finds new ones on the next', async ({ page }) => {
  await page.clock.install()
  const detail = '**/v1/match/vote/detail*'
  await page.route(detail, async (route) => {
    const response = await route.fetch()
    const { data, ...answer } = await response.json()
    await route.fulfill({ json: { ...answer, data: { ...data, member_lave_num: 0 } } })
  })
  await page.goto('/packageA/activity/competition-vote?id=1')
  await press(page, /你心中的最佳球队/)
  await expect(page.getByText('已投票', { exact: true })).toBeVisible()
  await page.unroute(detail)
  await page.clock.fastForward('24:00:00')
  await expect(page.getByRole('button', { name: /^投票/ })).toBeVisible()
})

test('A refused vote keeps what was picked', async ({ page }) => {
  await openOrganisation(page)
  await openPage(page, '/packageC/gov/vote-detail?id=101')
  const option = (name: string) => page.getByRole('button', { name })
  await option('瑜伽').tap()
  await press(page, /^投票/)
  await expect(page.getByText('少于最小选项投票数')).toBeVisible()
  await option('普拉提').tap()
  await page.route('**/vote/member/doVote', (route) =>
    route.fulfill({ json: { code: 0, msg: '投票已结束', data: null } }),
  )
  await press(page, /^投票/)
  await expect(page.getByText('投票已结束')).toBeVisible()
  await expect(option('普拉提')).toHaveAttribute('aria-pressed', 'true')
  await page.unroute('**/vote/member/doVote')
  await press(page, /^投票/)
  await expect(page.getByText('已投票', { exact: true })).toBeVisible()
})

test('Each year of the fund tells its own changes', async ({ page }) => {
  await page.goto('/packageC/gov/fund-detail')
  await press(page, `${new Date().getFullYear() - 1}年基金记录`)
  await expect(page.getByRole('listitem')).toHaveText([
    /临城体育中心网球场/,
    /海滨游泳馆单次票/,
    /临城体育中心羽毛球场/,
    /年度运动基金/,
  ])
})

test('The fund is topped up with a card', async ({ page }) => {
  await openOrganisation(page)
  await openPage(page, '/packageC/gov/fund-detail')
  await expect(page.getByText('*****')).toHaveCount(4)
  await press(page, '显示金额')
  await expect(page.getByText('260.00')).toBeVisible()
  await press(page, '基金充值')
  const password = page.getByPlaceholder('请输入6位卡密')
  await password.fill('99999')
  await press(page, '立即充值')
  await expect(page.getByText('请输入完整卡密')).toBeVisible()
  await password.fill('999999')
  await press(page, '立即充值')
  await expect(page.getByText('卡密不正确，请核对')).toBeVisible()
  await password.fill('260815')
  await press(page, '立即充值')
  await expect(page.getByText('360.00')).toBeVisible()
  await page
    .getByRole('button', { name: /年基金记录/ })
    .first()
    .tap()
  await expect(page.getByText('基金充值卡')).toBeVisible()
})
