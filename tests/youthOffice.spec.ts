import type { Page } from '@playwright/test'
import { sandboxOf } from '../scripts/ports.ts'
import { expect, openPage, phoneOf, test } from './appTest.ts'
import { choosePlace, review, upload } from './applying.ts'
import { holdAnswer, loseAnswer, loseNetwork, refuseNext } from './badNetwork.ts'
import { push } from './finger.ts'

test.use({ loggedIn: true })

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).click()
const opened = (page: Page, path: string) => page.locator(`[data-page="teenagers/${path}"]`)

/** Confirms what a field's picker stands at. */
async function pick(page: Page, label: string) {
  await page.getByRole('textbox', { name: label }).click()
  await page.getByRole('dialog').getByRole('button', { name: '确认' }).click()
  await expect(page.getByRole('textbox', { name: label })).not.toHaveValue('')
}

/** Asks the back end as another member does. */
const asMember = async (app: string, member: number, path: string, body: object) =>
  (
    await fetch(`${sandboxOf(app)}/main/api${path}`, {
      method: 'POST',
      headers: { 'XX-Token': `sandbox-member-${member}`, 'content-type': 'application/json' },
      body: JSON.stringify(body),
    })
  ).json()

test('A club is applied for, reviewed and edited, and takes its first member', async ({
  page,
  app,
}) => {
  await page.goto('/teenagers/club/manage-club-list')
  await press(page, '入驻')
  await press(page, '提交申请')
  await expect(page.getByText('请选择俱乐部图片')).toBeVisible()
  await upload(page, page.getByRole('button', { name: '添加照片' }))
  for (const [label, text] of Object.entries({
    俱乐部名称: '浪花少年冲浪俱乐部',
    管理员姓名: '林晓翎',
    管理员身份证号: '330902199206150021',
    管理员手机号: '13800000001',
    会费: '0',
    简介: '每周末在东沙下水',
  })) {
    await page.getByLabel(label, { exact: true }).fill(text)
  }
  await pick(page, '俱乐类型')
  await pick(page, '认证项目')
  await upload(page, page.getByRole('button', { name: '选择俱乐部头像' }))
  await choosePlace(page, '详细地址')
  const papers: string[] = []
  for (const paper of ['机构证明', '身份证正面', '身份证反面']) {
    const stored = page.waitForResponse(/\/upload$/)
    await upload(page, page.getByRole('button', { name: paper }))
    papers.push((await (await stored).json()).key)
  }
  await press(page, '提交申请')
  await expect(page.getByText('请填写正确的管理员身份证号')).toBeVisible()
  await page.getByLabel('管理员身份证号').fill('330902199206150020')
  const sent = page.waitForRequest('**/tclub/index/settleIn')
  await press(page, '提交申请')
  expect((await sent).postDataJSON()).toMatchObject({
    club_type: 1,
    dues: '0',
    district_code: '330902',
    imgs: [expect.any(String)],
    agency_prove: expect.stringContaining(papers[0]!),
    idcard_front: expect.stringContaining(papers[1]!),
    idcard_reverse: expect.stringContaining(papers[2]!),
  })
  await expect(page.getByText('你的申请已提交,请耐心等待。')).toBeVisible()
  await expect(opened(page, 'club/club-apply')).toHaveCount(0)

  await review(app, 1)
  await page.reload()
  await page.getByText('浪花少年冲浪俱乐部').click()
  await press(page, '编辑信息')
  await expect(page.getByLabel('俱乐部名称')).toHaveValue('浪花少年冲浪俱乐部')
  await page.getByLabel('简介').fill('每周六下水')
  await page
    .locator('.van-field', { hasText: '详细地址' })
    .locator('.van-field__right-icon')
    .click()
  await page.locator('.place-chooser__place').nth(1).click()
  await press(page, '确定')
  const changed = page.waitForRequest('**/tclub/index/edit')
  await press(page, '保存')
  const { latitude } = (await sent).postDataJSON()
  expect((await changed).postDataJSON().latitude).toEqual(expect.any(Number))
  expect((await changed).postDataJSON().latitude).not.toBe(latitude)
  await expect(opened(page, 'club/club-modify')).toHaveCount(0)
  const office = opened(page, 'club/center-club-console')
  await expect(office).toContainText('每周六下水')
  await expect(office).not.toContainText('钱包管理')

  const club_id = 13
  await asMember(app, 4, '/teens/club_member/join', { club_id, children_id: 4, reamark: '想冲浪' })
  await openPage(page, `/teenagers/club/club-member?id=${club_id}`)
  await expect(opened(page, 'club/club-member')).toContainText('搜索不到相关人员')
  await page.goBack()
  await press(page, /^有1个新的会员申请加入/)
  await press(page, '同意')
  await press(page, '确定')
  await expect(page.getByText('通过陈沐阳入会申请')).toBeVisible()
  await expect(opened(page, 'club/club-member-apply')).toContainText('搜索不到相关人员')
  await page.goBack()
  await expect(office).not.toContainText('申请加入')
  await press(page, '会员列表')
  await expect(opened(page, 'club/club-member')).toContainText('陈沐阳')
})

test('Only who manages a club is led to its office', async ({ page, browser, app }) => {
  const settings = (phone: Page) => phone.getByRole('button', { name: '设置' })
  const office = (phone: Page) => phone.getByText('俱乐部控制台')
  const stranger = await phoneOf(2, browser, app)
  for (const phone of [page, stranger]) {
    await phone.goto('/teenagers/club/club-detail?id=1')
    await expect(phone.getByText('官方认证')).toBeVisible()
  }
  await expect(settings(page)).toBeVisible()
  await expect(settings(stranger)).toHaveCount(0)

  const summary = stranger.waitForResponse('**/teens_user/index/index*')
  await openPage(page, '/teenagers/center')
  await openPage(stranger, '/teenagers/center')
  await expect(office(page)).toBeVisible()
  await (await summary).finished()
  await expect(office(stranger)).toHaveCount(0)
  await stranger.context().close()
})

test('Applicants are decided on page by page, and each once', async ({ page, app, faults }) => {
  const list = page.waitForResponse('**/tclub/member/lists*')
  await page.goto('/teenagers/club/club-member-apply?id=2')
  const applicants = (await (await list).json()).data.list
  const rows = page.locator('.member-row')
  await expect(rows).toHaveCount(20)
  const search = page.getByPlaceholder('请输入关键字以搜索')
  await search.fill('查无此人')
  await press(page, '搜索')
  await expect(page.getByText('搜索不到相关人员')).toBeVisible()
  await search.tap()
  await page.locator('.van-field__clear').tap()
  await expect(rows).toHaveCount(20)
  const first = await rows.first().textContent()
  await rows.first().getByRole('button', { name: '拒绝' }).click()
  await press(page, '取消')
  await expect(rows).toHaveCount(20)

  // The back end decides, and its answer is lost.
  await loseAnswer(page, '**/tclub/member/approve')
  await rows.first().getByRole('button', { name: '拒绝' }).click()
  await press(page, '确定')
  await expect(rows.filter({ hasText: first! })).toHaveCount(0)
  faults.length = 0

  // Another manager has been faster.
  const [, , { id: member_id, child_name }] = applicants
  await asMember(app, 1, '/tclub/member/approve', { club_id: 2, member_id, status: -1 })
  const decided = rows.filter({ hasText: child_name })
  await decided.getByRole('button', { name: '同意' }).click()
  await press(page, '确定')
  await expect(page.getByText('该申请已处理')).toBeVisible()
  await expect(decided).toHaveCount(0)

  const unpaid = rows.filter({ hasText: '待支付' })
  await rows.last().scrollIntoViewIfNeeded()
  await expect(rows).toHaveCount(21)
  await unpaid.getByRole('button', { name: '同意' }).click()
  await expect(page.getByText('此用户还没有支付会费')).toBeVisible()
})

test('A club’s money is asked for once, though the answer is lost, and not wanted after all', async ({
  page,
  app,
  faults,
}) => {
  await page.goto('/teenagers/club/club-wallet?id=1')
  const amount = page.getByLabel('提现金额')
  await amount.fill('500')
  await expect(page.getByText('超出余额啦！')).toBeVisible()
  await press(page, '确定')
  await expect(amount).toHaveValue('178.50')
  await amount.fill('100')
  await page.getByRole('textbox', { name: '收款方式' }).click()
  await page.getByRole('dialog').getByRole('button', { name: '确认' }).click()
  await expect(page.getByLabel('支付宝账号')).toHaveValue('13800000001')
  await press(page, '获取验证码')
  await expect(page.getByRole('button', { name: "'s" })).toBeDisabled()
  const code = page.getByPlaceholder('请输入手机验证码')
  const [sent] = await (await fetch(`${sandboxOf(app)}/sandbox/sms`)).json()
  await code.fill(sent.code)

  await loseAnswer(page, '**/tclub/cash/addCash')
  await press(page, '提现')
  await expect(page.getByText('提交提现记录成功')).toBeVisible()
  faults.length = 0
  await expect(code).toHaveValue('')
  await press(page, '提现')
  await expect(page.getByText('请填写验证码')).toBeVisible()
  await press(page, '确定')

  await press(page, '提现列表')
  const requests = page.locator('.cash-item')
  await expect(requests).toHaveCount(4)
  await expect(requests.first()).toContainText('￥100')
  await push(page, requests.first(), -120)
  await page.getByRole('button', { name: '取消' }).first().click()
  await press(page, '确定')
  await expect(requests.first()).toContainText('已取消')

  await press(page, '开始')
  await press(page, '确认')
  await press(page, '查询')
  await expect(requests).toHaveCount(1)
  await page.goBack()
  await expect(page.getByText('冻结金额：50.00')).toBeVisible()
})

test('A club publishes, edits and sells a course', async ({ page, app, faults }) => {
  // The regions don't load with the app, but when a place is chosen.
  const regions = /\/region\/treeLists?/
  await page.route(regions, (route) => route.abort())
  await page.goto('/teenagers/club/club-course-manage?id=1')
  const list = opened(page, 'club/club-course-manage')
  const form = opened(page, 'club/club-course-release')
  await press(page, '发布课程')
  await upload(page, page.getByRole('button', { name: '添加照片' }))
  for (const [label, text] of Object.entries({
    课程名称: '亲子冲浪课',
    课程节数: '4',
    教练姓名: '周海生',
    课程描述: '一人一板',
    课程原价: '0',
    课程价格: '0',
  })) {
    await page.getByLabel(label, { exact: true }).fill(text)
  }
  await page.unroute(regions)
  await choosePlace(page, '详细地址')
  await page.getByRole('textbox', { name: '循环规则' }).click()
  for (const day of ['周六', '周日', '确认']) await page.getByText(day, { exact: true }).click()
  await expect(page.getByRole('textbox', { name: '循环规则' })).toHaveValue('周日,周六')

  // The back end takes the course, and its answer is lost. A picture that comes later joins the same course.
  const bringBack = await loseNetwork(page, '**/tclub/course/addCourse')
  await press(page, '发布')
  await expect(page.getByText('课程可能已经发布，请先查看课程管理')).toBeVisible()
  await bringBack()
  await upload(page, form.getByRole('button', { name: '1 / 9' }))
  await press(page, '发布')
  await expect(page.getByText('课程发布成功,等待后台审核通过。')).toBeVisible()
  await expect(form).toHaveCount(0)
  faults.length = 0
  await list.getByText('春季公开水域体验').click()
  const course = list.locator('article', { hasText: '亲子冲浪课' })
  await expect(course).toContainText('￥0')

  // What cannot be read is not published anew.
  await refuseNext(page, '**/tclub/course/detail*')
  await course.getByRole('button', { name: '修改' }).click()
  await expect(form).toContainText('系统繁忙')
  await expect(page.getByRole('button', { name: '发布', exact: true })).toHaveCount(0)
  await form.getByRole('button').last().click()
  await expect(form.getByRole('button', { name: /^图片\d$/ })).toHaveCount(2)
  const end = await page.getByLabel('课程结束时间').inputValue()
  await page.getByLabel('课程价格').fill('88')
  const sent = page.waitForRequest('**/tclub/course/editCourse')
  await press(page, '发布')
  expect((await sent).postDataJSON()).toMatchObject({ coachEndtime: end, originalPrice: '0' })
  await expect(course).toHaveCount(1)
  await expect(course).toContainText('￥88')

  await review(app, 1)
  await openPage(page, '/teenagers/binding-children-manager')
  await press(page, /林小满/)
  await expect(course.getByRole('button', { name: '修改' })).toHaveCount(0)
  await course.click()
  await press(page, '报名')
  await press(page, '确认支付')
  await press(page, '成功')
  await expect(page.getByText('支付成功', { exact: true })).toBeVisible()
  await openPage(page, '/teenagers/club/club-course-order-list?club_id=1')
  await expect(
    opened(page, 'club/club-course-order-list').locator('article').first(),
  ).toContainText(/亲子冲浪课.*林小满.*￥88.00/)
})

test('A free course is joined once, and asks for no payment', async ({ page }) => {
  await page.goto('/teenagers/club/club-course-detail?id=3')
  const course = opened(page, 'club/club-course-detail')
  await press(page, '报名')
  await expect(page.getByText('请选择要报的学生')).toBeVisible()
  await press(page, '切换学生')
  await press(page, /林小满/)
  await expect(course).toContainText('林小满')
  await page.getByRole('button', { name: '报名', exact: true }).dblclick()
  const orders = opened(page, 'center-order-list').locator('.order-card')
  await expect(orders.filter({ hasText: '周末亲子水上安全课' })).toHaveCount(1)
  await page.goBack()
  await expect(course.getByRole('button', { name: '报名', exact: true })).toHaveCount(0)
})

test('A sign-up is for the student who was shown, though another is chosen and the answer is lost', async ({
  page,
  faults,
}) => {
  await page.goto('/teenagers/binding-children-manager')
  await press(page, /林小满/)
  await openPage(page, '/teenagers/club/club-course-detail?id=2')
  const earlier = await holdAnswer(page, '**/order_course/lists*')
  await loseAnswer(page, '**/order_course/submit')
  const sent = page.waitForRequest('**/order_course/submit')
  await press(page, '报名')
  await earlier.given
  await press(page, '切换学生')
  await press(page, /林一舟/)
  await expect(opened(page, 'club/club-course-detail')).toContainText('林一舟')
  earlier.release()
  expect((await sent).postDataJSON()).toMatchObject({ course_id: 2, children_id: 1 })
  await expect(page.getByText('已为林小满报名，现在去支付吗？')).toBeVisible()
  await press(page, '确定')
  await expect(page.getByRole('button', { name: '确认支付' })).toBeVisible()
  faults.length = 0
})
