import type { Page } from '@playwright/test'
import { sandboxOf } from '../scripts/ports.ts'
import { expect, openPage, test } from './appTest.ts'
import { holdAnswer, loseAnswer, loseNetwork, refuseNext } from './badNetwork.ts'

test.use({ loggedIn: true })

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).click()
const opened = (page: Page, path: string) => page.locator(`[data-page="teenagers/${path}"]`)

/** Opens the student manager above the current page and makes a student the current one. */
async function choose(page: Page, name: string) {
  await openPage(page, '/teenagers/binding-children-manager')
  await press(page, new RegExp(name))
  await expect(opened(page, 'binding-children-manager')).toHaveCount(0)
}

/** Pays in the sheet that is open. */
async function pay(page: Page) {
  await press(page, '确认支付')
  await press(page, '成功')
  await expect(page.getByText('支付成功', { exact: true })).toBeVisible()
}

test('A parent adds a student; another school starts its grades anew', async ({ page }) => {
  const form = opened(page, 'binding-children-add')
  const pick = async (line: string, option: string) => {
    await page.getByPlaceholder(line).click()
    const picker = page.locator('.van-picker:visible')
    await picker.getByText(option, { exact: true }).click()
    await picker.getByRole('button', { name: '确认' }).click()
    await expect(page.getByPlaceholder(line)).toHaveValue(option)
    await expect(picker).toHaveCount(0)
  }
  await page.goto('/teenagers/binding-children-manager')
  await press(page, '添加学生')
  await pick('请输入学校名称', '海鸥小学')
  await pick('请输入学生年级', '二年级')
  await pick('请输入学生班级', '3班')
  await pick('请输入学校名称', '澄屿中学')
  await expect(page.getByPlaceholder('请输入学生年级')).toHaveValue('')
  await page.getByPlaceholder('请输入学生姓名').fill('林知夏')
  await press(page, '确定')
  await expect(page.getByText('请选择年级', { exact: true })).toBeVisible()
  await pick('请输入学生年级', '初二')
  await pick('请输入学生班级', '1班')
  await press(page, '确定')
  await expect(form).toHaveCount(0)
  await expect(page.getByRole('button', { name: /林知夏/ })).toBeVisible()
})

test('A student applies to a club and pays its dues', async ({ page }) => {
  await page.goto('/teenagers/club/club')
  await page.getByText('星火少年篮球俱乐部').click()
  await press(page, /申请加入/)
  await press(page, '确认')
  await expect(page.getByText('请填写入会理由')).toBeVisible()
  // The third one is a member already.
  await expect(page.getByRole('radio')).toHaveText(['林小满', '林予安'])
  await page.getByRole('radio', { name: '林小满' }).click()
  await page.getByPlaceholder('介绍一下自己').fill('每天都在练球')
  await press(page, '确认')
  await pay(page)
  await openPage(page, '/teenagers/center-club')
  const club = opened(page, 'center-club').locator('.club-item', { hasText: '星火少年' })
  await expect(club).toContainText('待审核')
  await club.getByRole('button', { name: '取消加入' }).click()
  await press(page, '确定')
  await expect(club).toHaveCount(0)
})

test('The student who is shown leaves a club', async ({ page }) => {
  await page.goto('/teenagers/center')
  await choose(page, '林一舟')
  await page.getByText('我的俱乐部').click()
  const club = page.locator('.club-item', { hasText: '星火少年' })
  await press(page, '退出')
  const sent = page.waitForRequest('**/club_member/quit')
  await press(page, '确定')
  expect((await sent).postDataJSON()).toMatchObject({ club_id: 2, children_id: 2 })
  await expect(club).toHaveCount(0)
})

test('A student is signed up for a camp, withdrawn and signed up again', async ({
  page,
  quiet,
}) => {
  await page.goto('/teenagers/training/training-camp-list')
  await page.getByRole('tab', { name: '训练营' }).click()
  await page.getByText('山野少年徒步营').click()
  await expect(page.getByRole('button', { name: '已结束' })).toBeDisabled()
  await choose(page, '林一舟')
  const camp = opened(page, 'training/training-camp-detail')
  await expect(camp).toContainText('林一舟')
  const refreshed = await holdAnswer(page, '**/camp/details*')
  await openPage(page, '/teenagers/introduction')
  await page.goBack()
  await refreshed.given
  await camp.getByRole('button', { name: /第四期/ }).click()
  refreshed.release()
  await quiet()
  await expect(camp.locator('.zir-foot')).toContainText('￥1280.00')
  await press(page, '立即报名')
  await expect(page.locator('[data-page="packageB/pay/pay"]')).toContainText('1280.00')
  await press(page, '提交订单')
  await pay(page)

  await openPage(page, '/teenagers/center-order-list?tabIndex=2')
  const order = opened(page, 'center-order-list').locator('.order-card', { hasText: '徒步营' })
  await order.getByRole('button', { name: '申请退款' }).click()
  await page.getByPlaceholder('退款原因').fill('临时有事')
  await refuseNext(page, '**/order_camp/refund')
  await press(page, '确认')
  await expect(page.getByText('系统繁忙，请稍后再试')).toBeVisible()
  await expect(page.getByPlaceholder('退款原因')).toHaveValue('临时有事')
  await press(page, '确认')
  await expect(order).toContainText('待退款')
  await order.getByRole('button', { name: '取消退款申请' }).click()
  await press(page, '确定')
  await expect(order).toContainText('已报名')
})

test('A camp that comes while another page covers it still tells which part is read', async ({
  page,
  quiet,
}) => {
  await page.setViewportSize({ width: 390, height: 500 })
  await page.goto('/teenagers/center')
  const answer = await holdAnswer(page, '**/camp/details*')
  await openPage(page, '/teenagers/training/training-camp-detail?id=1')
  await answer.given
  await openPage(page, '/teenagers/introduction')
  const camp = opened(page, 'training/training-camp-detail')
  await expect(camp).toBeHidden()
  answer.release()
  await quiet()
  await page.goBack()
  await camp
    .locator('[data-section]')
    .nth(1)
    .evaluate((section) => section.scrollIntoView())
  await expect(camp.getByRole('tab', { name: '行程安排' })).toHaveAttribute('aria-selected', 'true')
})

test('Orders are those of the student whom a page above has chosen', async ({ page }) => {
  await page.goto('/teenagers/center')
  await expect(page.getByText('未选中')).toBeVisible()
  await page.getByText('我的俱乐部').click()
  await expect(page.getByText('必须先选择一位学生')).toBeVisible()
  await choose(page, '林小满')
  await openPage(page, '/teenagers/center-order-list?tabIndex=1')
  const orders = opened(page, 'center-order-list')
  await expect(orders).toContainText('没有参加赛事')

  await openPage(page, '/teenagers/club/club-detail?id=9')
  await press(page, /申请加入/)
  await page.getByRole('radio', { name: '林一舟' }).click()
  await page.getByPlaceholder('介绍一下自己').fill('想学跆拳道')
  await press(page, '确认')
  await expect(opened(page, 'club/club-detail')).toContainText('林一舟')
  await page.goBack()

  const match = orders.locator('.order-card')
  await match.getByRole('button', { name: '申请退赛' }).click()
  await press(page, '确定')
  await page.getByPlaceholder('退赛原因').fill('受伤了')
  await press(page, '确认')
  await expect(match).toContainText('待退款')
  await match.getByRole('button', { name: '取消退款申请' }).click()
  await press(page, '确定')
  await expect(match).toContainText('已报名')
})

test('Unpaid orders are cancelled and deleted', async ({ app, page }) => {
  const unpaid = [
    { tab: 0, name: '乒乓球入门小班', order: { type: 33, course_id: 9 } },
    { tab: 2, name: '山野少年徒步营', order: { type: 30, camp_id: 2, phase_id: 24 } },
  ]
  for (const { order } of unpaid) {
    await fetch(`${sandboxOf(app)}/new/api/v1/order/submit`, {
      method: 'POST',
      headers: { 'content-type': 'application/json', 'x-api-key': 'sandbox-member-1' },
      body: JSON.stringify({ ...order, children_id: 1, number: 1 }),
    })
  }
  await page.goto('/teenagers/center')
  await choose(page, '林小满')
  for (const { tab, name } of unpaid) {
    await openPage(page, `/teenagers/center-order-list?tabIndex=${tab}`)
    const orders = opened(page, 'center-order-list')
    const card = orders.locator('.order-card', { hasText: name })
    await card.getByRole('button', { name: '取消订单' }).click()
    await press(page, '确定')
    await expect(card).toContainText('已取消')
    await card.getByRole('button', { name: '删除订单' }).click()
    await press(page, '确定')
    await expect(card).toHaveCount(0)
    await page.goBack()
    await expect(orders).toHaveCount(0)
  }
})

test('Late answers neither undo a withdrawal nor show another student', async ({ page, quiet }) => {
  await page.goto('/teenagers/center')
  await choose(page, '林小满')
  const courses = await holdAnswer(page, '**/order_course/lists*')
  await openPage(page, '/teenagers/center-order-list')
  await courses.given
  await page.getByRole('tab', { name: '我的赛事' }).click()
  await choose(page, '林一舟')
  const orders = opened(page, 'center-order-list')
  const match = orders.locator('.order-card', { hasText: '篮球联赛' })
  await expect(match).toBeVisible()

  const matches = await holdAnswer(page, '**/order_match/lists*')
  await openPage(page, '/teenagers/introduction')
  await page.goBack()
  await matches.given
  await match.getByRole('button', { name: '申请退赛' }).click()
  await press(page, '确定')
  await page.getByPlaceholder('退赛原因').fill('受伤了')
  await press(page, '确认')
  await expect(match).toContainText('待退款')
  courses.release()
  matches.release()
  await quiet()
  await expect(match).toContainText('待退款')

  await refuseNext(page, '**/order_course/lists*')
  await page.getByRole('tab', { name: '我的课程' }).click()
  await expect(orders).toContainText('系统繁忙')
  await expect(orders).not.toContainText('快乐足球周末班')
})

const withdrawals = [
  { what: 'a match', tab: 1, student: '林一舟', title: '退赛', address: '**/order_match/refund' },
  { what: 'a camp', tab: 2, student: '林小满', title: '退款', address: '**/order_camp/refund' },
]

for (const { what, tab, student, title, address } of withdrawals) {
  test(`Withdrawing from ${what} ends as after a success although its answer was lost`, async ({
    page,
    faults,
  }) => {
    await page.goto('/teenagers/center')
    await choose(page, student)
    await openPage(page, `/teenagers/center-order-list?tabIndex=${tab}`)
    const order = opened(page, 'center-order-list').locator('.order-card')
    const reason = page.getByPlaceholder(`${title}原因`)
    const ask = async () => {
      await order.getByRole('button', { name: `申请${title}` }).click()
      if (tab === 1) await press(page, '确定')
      await reason.fill('受伤了')
    }
    await ask()
    const bringBack = await loseNetwork(page, address)
    await press(page, '确认')
    await expect(page.getByRole('alert').last()).toHaveText('网络错误')
    await expect(reason).toHaveValue('受伤了')
    await bringBack()
    await reason.fill('受伤了，要休息')
    await press(page, '确认')
    await expect(page.getByText('之后修改的内容没有计入')).toBeVisible()
    await press(page, '确定')
    await expect(page.getByText(`${title}申请已经提交`)).toBeVisible()
    await expect(reason).toHaveCount(0)
    await expect(order).toContainText('待退款')

    await order.getByRole('button', { name: '取消退款申请' }).click()
    await press(page, '确定')
    await ask()
    await loseAnswer(page, address)
    await press(page, '确认')
    await expect(order).toContainText('待退款')
    await expect(reason).toHaveCount(0)
    faults.length = 0
  })
}
