import type { Page } from '@playwright/test'
import { become, expect, openPage, test } from './appTest.ts'
import { upload } from './applying.ts'
import { holdAnswer, loseAnswer, loseNetwork } from './badNetwork.ts'

test.use({ loggedIn: true })

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).filter({ visible: true }).last().tap()

const row = (page: Page, name: string) => page.getByRole('listitem').filter({ hasText: name })

test('New staff accept their invitation, move to another department and resign', async ({
  page,
}) => {
  const GUEST = 2
  await page.goto('/packageC/gov/edit-group-info')
  await press(page, '新增部门')
  await page.getByPlaceholder('请输入新部门的名称').fill('宣传部')
  await press(page, '添加')
  await press(page, /^宣传部/)
  await expect(page.getByText('没有部门员工')).toBeVisible()

  await press(page, '新增人员')
  await press(page, '添加员工')
  await expect(page.getByText('请输入手机号', { exact: true })).toBeVisible()
  await page.getByPlaceholder('请输入员工名称').fill('阿海')
  await page.getByPlaceholder('请输入工号').fill('GW0300')
  await page.getByPlaceholder('请输入手机号').fill('13800000002')
  await press(page, '添加员工')
  await expect(page.getByText('宣传部(1人)')).toBeVisible()

  await become(page, GUEST)
  await page.goto('/pages/sport/index')
  await expect(page.getByText('工号 GW0300，姓名 阿海')).toBeVisible()
  await press(page, '加入')
  await expect(page.getByText('您已加入单位')).toBeVisible()

  await become(page, 1)
  await page.goto('/packageC/gov/edit-group-info')
  await row(page, '宣传部').getByRole('button', { name: '删除' }).tap()
  await press(page, '确认')
  await expect(page.getByText('该部门还有员工，不能删除')).toBeVisible()
  await press(page, /^宣传部/)
  await press(page, '操作')
  await press(page, '调部门')
  await press(page, '安全部')
  await expect(page.getByText('没有部门员工')).toBeVisible()

  await openPage(page, '/packageC/gov/edit-member-info?id=6&tenant_id=1')
  await row(page, '阿海').getByRole('button', { name: '操作' }).tap()
  await press(page, '离职')
  await press(page, '确认')
  await expect(row(page, '阿海')).toHaveCount(0)
})

test('A refused change leaves the staff as they are, and what was typed', async ({ page }) => {
  await page.goto('/packageC/gov/edit-member-info?id=2&tenant_id=1')
  await row(page, '沈追浪').getByRole('button', { name: '操作' }).tap()
  await press(page, '删除')
  await expect(page.getByText('是否确认对沈追浪进行删除?')).toBeVisible()
  await press(page, '取消')
  await row(page, '沈追浪').getByRole('button', { name: '操作' }).tap()
  await press(page, '编辑')
  await page.getByPlaceholder('请输入员工名称').fill('沈浪')
  await page.getByPlaceholder('请输入手机号').fill('13800000001')
  await press(page, '编辑员工')
  await expect(page.getByText('该手机号的员工已存在')).toBeVisible()
  await expect(page.getByPlaceholder('请输入员工名称')).toHaveValue('沈浪')
  await press(page, '关闭')
  await expect(row(page, '沈追浪')).toBeVisible()
})

test('A change whose answer is lost is not undone by the next one', async ({
  page,
  quiet,
  faults,
}) => {
  await page.goto('/packageC/gov/edit-member-info?id=2&tenant_id=1')
  const edit = async () => {
    await row(page, '沈追浪').getByRole('button', { name: '操作' }).tap()
    await press(page, '编辑')
  }
  await edit()
  await page.getByPlaceholder('请输入手机号').fill('13800000777')
  const bringBack = await loseNetwork(page, '**/staff/edit')
  await press(page, '编辑员工')
  await expect(page.getByText('网络错误')).toBeVisible()
  await bringBack()
  await press(page, '关闭')
  await quiet()
  await edit()
  await expect(page.getByPlaceholder('请输入手机号')).toHaveValue('13800000777')
  faults.length = 0
})

test('While one of the staff is changed, another one can move', async ({ page }) => {
  await page.goto('/packageC/gov/edit-member-info?id=2&tenant_id=1')
  await row(page, '沈追浪').getByRole('button', { name: '操作' }).tap()
  await press(page, '编辑')
  await page.getByPlaceholder('请输入员工名称').fill('沈浪')
  const change = await holdAnswer(page, '**/staff/edit')
  await press(page, '编辑员工')
  await change.given
  await press(page, '关闭')
  await row(page, '许骁').getByRole('button', { name: '操作' }).tap()
  await press(page, '调部门')
  await press(page, '安全部')
  // The list may be without them sooner, and this text would then take the place of the next one.
  await expect(page.getByText('操作成功')).toBeVisible()
  await expect(row(page, '许骁')).toHaveCount(0)
  change.release()
  await expect(page.getByText('修改成功')).toBeVisible()
})

test('A department is deleted only after the question, and added once though the answer was lost', async ({
  page,
  faults,
}) => {
  await page.goto('/packageC/gov/edit-group-info')
  await row(page, '后勤保障部').getByRole('button', { name: '删除' }).tap()
  await press(page, '取消')
  await press(page, '新增部门')
  await page.getByPlaceholder('请输入新部门的名称').fill('信息部')
  await loseAnswer(page, '**/dept/add')
  await press(page, '添加')
  await expect(row(page, '信息部')).toHaveCount(1)
  await expect(page.getByPlaceholder('请输入新部门的名称')).toBeHidden()
  await expect(row(page, '后勤保障部')).toBeVisible()
  faults.length = 0
})

test("An organisation's profile is edited with the back office's regions", async ({ page }) => {
  await page.goto('/packageC/gov/edit-gov-info')
  await expect(page.getByRole('textbox', { name: '所在地区' })).toHaveValue('浙江省澄屿市临港区')
  await page.getByPlaceholder('请输入企业名称').fill('')
  await press(page, '确定')
  await expect(page.getByText('请输入名称', { exact: true })).toBeVisible()
  await page.getByPlaceholder('请输入企业名称').fill('澄屿港务')
  await page.getByRole('textbox', { name: '所在地区' }).tap()
  await page.getByText('台州市').tap()
  await press(page, '确认')
  await expect(page.getByRole('textbox', { name: '所在地区' })).toHaveValue('浙江省/台州市/椒江区')
  const saved = page.waitForRequest('**/tenant/edit')
  await press(page, '确定')
  expect((await saved).postDataJSON()).toMatchObject({
    logo: expect.stringMatching(/\/gov\/gov_t1\.png$/),
    name: '澄屿港务',
    province_code: 330000,
    city_code: 331000,
    district_code: 331002,
  })
  await expect(page.getByText('编辑成功')).toBeVisible()
})

/** The card of an activity in the manager's list. */
const card = (page: Page, name: string) =>
  page.getByRole('article').filter({ hasText: name, visible: true })

async function openMenu(page: Page, name: string) {
  await card(page, name).getByRole('button', { name: '更多操作' }).tap()
}

async function fillActivity(page: Page, name: string) {
  await press(page, '发起活动')
  await press(page, /跑步目标赛/)
  await page.getByPlaceholder('请输入活动名称').fill(name)
  await page.getByText('活动时间', { exact: true }).last().tap()
  const days = page.locator('.van-calendar__day:not(.van-calendar__day--disabled)')
  // A calendar that is still coming up forgets a tap.
  await expect(async () => {
    await days.nth(3).tap()
    await expect(page.locator('.van-calendar__day--start')).toBeVisible({ timeout: 1000 })
  }).toPass()
  await days.nth(9).tap()
  await press(page, '确认')
  await page.getByText('活动参与成员', { exact: true }).tap()
  await page.getByText('所有成员').tap()
}

test('A full name that is longer than the editor asks for stays whole', async ({ page }) => {
  const name = '澄屿市公共体育设施与全民健身服务保障中心'.padEnd(30, '临港')
  await page.route('**/tenant/detail**', async (route) => {
    const response = await route.fetch()
    const { data, ...answer } = await response.json()
    await route.fulfill({ json: { ...answer, data: { ...data, name } } })
  })
  await page.goto('/packageC/gov/edit-gov-info')
  await expect(page.getByPlaceholder('请输入企业名称')).toHaveValue(name)
  const saved = page.waitForRequest('**/tenant/edit')
  await press(page, '确定')
  expect((await saved).postDataJSON()).toMatchObject({ name })
})

test('A running activity with prizes is set up, taken off, edited and put on again', async ({
  page,
}) => {
  await page.goto('/packageC/gov/activity-manage')
  await fillActivity(page, '港湾接力跑')
  await press(page, '发起活动')
  await expect(page.getByText('请填写目标里程')).toBeVisible()
  await page.getByPlaceholder('请填写', { exact: true }).fill('60')
  await expect(page.getByText('预计平均每日需达到10.00公里')).toBeVisible()
  await page.getByRole('switch', { name: '活动排名奖励' }).tap()
  await page.getByLabel('第1名：').fill('200')
  await press(page, '发起活动')
  await expect(page.getByText('请填写第2名的奖金，或删除该名次')).toBeVisible()
  await press(page, '删除第3名')
  await press(page, '删除第2名')
  await press(page, '发起活动')
  await expect(card(page, '港湾接力跑')).toContainText('未开始')

  await openMenu(page, '港湾接力跑')
  await press(page, '编辑活动')
  await expect(page.getByText('请下架活动再进行编辑')).toBeVisible()
  await openMenu(page, '港湾接力跑')
  await press(page, '下架活动')
  await expect(card(page, '港湾接力跑')).toContainText('已下架')
  await openMenu(page, '港湾接力跑')
  await press(page, '编辑活动')
  await expect(page.getByLabel('第1名：')).toHaveValue('200')
  await page.getByPlaceholder('请输入活动名称').fill('港湾晨跑')
  await press(page, '确定修改')
  await openMenu(page, '港湾晨跑')
  await press(page, '上架活动')
  await expect(card(page, '港湾晨跑')).toContainText('未开始')
})

test('An activity that could not be put on is not made a second time', async ({ page }) => {
  await page.goto('/packageC/gov/activity-manage')
  await fillActivity(page, '灯塔夜跑')
  await page.getByPlaceholder('请填写', { exact: true }).fill('30')
  await page.route('**/activity/changeStatus', (route) =>
    route.fulfill({ json: { code: 0, msg: '系统繁忙', data: null } }),
  )
  await press(page, '发起活动')
  await expect(page.getByText('活动已创建，但未能上架：系统繁忙')).toBeVisible()
  await page.unroute('**/activity/changeStatus')
  await page.getByPlaceholder('请输入活动名称').fill('灯塔晨跑')
  await press(page, '发起活动')
  await expect(card(page, '灯塔晨跑')).toContainText('未开始')
  await expect(card(page, '灯塔夜跑')).toHaveCount(0)
})

test('An activity whose answer was lost is made once, and put on', async ({ page, faults }) => {
  await page.goto('/packageC/gov/activity-manage')
  await fillActivity(page, '栈桥夜跑')
  await page.getByPlaceholder('请填写', { exact: true }).fill('30')
  await loseAnswer(page, '**/activity/activity/add')
  await press(page, '发起活动')
  await expect(card(page, '栈桥夜跑')).toContainText('未开始')
  await expect(card(page, '栈桥夜跑')).toHaveCount(1)
  faults.length = 0
})

test('An activity that is changed after a lost answer is not made a second time', async ({
  page,
  faults,
}) => {
  await page.goto('/packageC/gov/activity-manage')
  await fillActivity(page, '栈桥夜跑')
  await page.getByPlaceholder('请填写', { exact: true }).fill('30')
  const bringBack = await loseNetwork(page, '**/activity/activity/add')
  await press(page, '发起活动')
  await expect(page.getByText('活动可能已创建')).toBeVisible()
  await bringBack()
  await page.getByPlaceholder('请输入活动名称').fill('栈桥晨跑')
  await press(page, '发起活动')
  await expect(card(page, '栈桥晨跑')).toContainText('未开始')
  await expect(card(page, '栈桥夜跑')).toHaveCount(0)
  faults.length = 0
})

test('Who leaves before an activity is put on finds it on in the list', async ({ page }) => {
  await page.goto('/packageC/gov/activity-manage')
  await fillActivity(page, '月光跑')
  await page.getByPlaceholder('请填写', { exact: true }).fill('30')
  let putOn = () => {}
  const left = new Promise<void>((resolve) => (putOn = resolve))
  await page.route('**/activity/changeStatus', async (route) => {
    await left
    await route.continue()
  })
  const asked = page.waitForRequest('**/activity/changeStatus')
  await press(page, '发起活动')
  await asked
  await page.goBack()
  await expect(card(page, '月光跑')).toContainText('已下架')
  putOn()
  await expect(card(page, '月光跑')).toContainText('未开始')
})

test('Only the menu of an activity with scores says that it has some', async ({ page }) => {
  await page.goto('/packageC/gov/activity-manage')
  const answer = (distance: number) => ({
    code: 1,
    msg: '',
    data: [{ id: 1, total_distance: distance }],
  })
  let tellScores = () => {}
  const told = new Promise<void>((resolve) => (tellScores = resolve))
  await page.route('**/gov/activity/rank?*', async (route) => {
    const isFirst = route.request().url().includes('id=13')
    if (isFirst) await told
    await route.fulfill({ json: answer(isFirst ? 5 : 0) })
  })
  await openMenu(page, '三十天两百公里')
  await press(page, '取消')
  await openMenu(page, '午休快走计划')
  const late = page.waitForResponse(/activity\/rank\?id=13/)
  tellScores()
  await late
  await press(page, '编辑活动')
  await expect(page.getByPlaceholder('请输入活动名称')).toHaveValue('午休快走计划')

  await page.goBack()
  await openMenu(page, '三十天两百公里')
  const greyed = page.getByRole('button', { name: '编辑活动' })
  await expect(greyed).toHaveAttribute('style', /text-disabled/)
  await press(page, '编辑活动')
  await expect(page.getByText('已有员工有成绩，无法编辑')).toBeVisible()
  await openMenu(page, '码头折返跑')
  await press(page, '编辑活动')
  await expect(page.getByText('活动已删除，无法编辑')).toBeVisible()
})

test('What is chosen while the spending loads is read next, and nothing else', async ({ page }) => {
  const asked: string[] = []
  let answerFirst = () => {}
  const first = new Promise<void>((resolve) => (answerFirst = resolve))
  await page.route('**/record/staff/lists?*', async (route) => {
    const { searchParams } = new URL(route.request().url())
    asked.push(['page', 'way', 'username'].map((name) => searchParams.get(name)).join())
    if (asked.length === 1) await first
    await route.continue()
  })
  await page.goto('/packageC/gov/fund-use-record')
  await press(page, '全部消费')
  await press(page, '订场')
  await page.getByPlaceholder('输入搜索关键词').fill('叶海')
  answerFirst()
  await expect(page.getByText('订单1笔 消费￥80.00')).toBeVisible()
  await expect(page.getByRole('main').getByRole('listitem')).toHaveText([/网球场/])
  expect(asked.slice(0, 2)).toEqual(['1,,', '1,49,叶海'])
})

test('Spending is shown of the month and of the year that were chosen', async ({ page }) => {
  const lastYear = new Date().getFullYear() - 1
  await page.goto('/packageC/gov/fund-use-record')
  await press(page, /^\d{4}-\d\d$/)
  await page.getByText(String(lastYear), { exact: true }).tap()
  await page.getByText('11', { exact: true }).tap()
  await press(page, '确认')
  const records = page.getByRole('main').getByRole('listitem')
  await expect(records.filter({ hasText: `${lastYear}-11-21` })).toHaveText([/-128\.00/])
  await expect(records.filter({ hasNotText: `${lastYear}-11` })).toHaveCount(0)

  await press(page, '统计分析')
  await press(page, /^\d{4}年$/)
  await press(page, String(lastYear))
  await press(page, '确认')
  await expect(page.getByText('￥554.00')).toBeVisible()
})

test.describe('On a phone that lives in another time zone', () => {
  test.use({ timezoneId: 'Pacific/Kiritimati' })

  test('spending is shown of the month and of the year that it is in the city', async ({
    page,
  }) => {
    await page.clock.setFixedTime('2026-12-31T20:30:00+08:00')
    await page.goto('/packageC/gov/fund-use-record')
    await expect(page.getByRole('button', { name: '2026-12' })).toBeVisible()
    await press(page, '统计分析')
    await expect(page.getByRole('button', { name: '2026年' })).toBeVisible()
  })
})

test('The fund hides its figures until the eye is pressed, and tells its years', async ({
  page,
}) => {
  await page.goto('/packageC/gov/fund-manage')
  await expect(page.getByText('*****')).toHaveCount(4)
  await press(page, '显示金额')
  await expect(page.getByText('3400.00', { exact: true })).toBeVisible()
  await press(page, '全部')
  const changes = page.getByRole('listitem').filter({ visible: true, hasText: '操作类型-' })
  await expect(changes).toHaveCount(20)
  await changes.last().scrollIntoViewIfNeeded()
  await expect(changes).toHaveCount(23)
  await openPage(page, '/packageC/gov/fund-distribution-record')
  await page
    .getByRole('button', { name: /^\d{4}年/ })
    .last()
    .tap()
  await expect(page.getByText(`${new Date().getFullYear() - 1}年度分配使用情况`)).toBeVisible()
  await expect(page.getByText('3000.00', { exact: true })).toBeVisible()
})

async function confirmTime(page: Page) {
  await press(page, '下一步')
  await press(page, '确认')
}

test('A vote is published, cast by one of the staff, and changed without losing votes', async ({
  page,
  faults,
}) => {
  const COLLEAGUE = 7
  await page.goto('/packageC/vote/list')
  await press(page, '发布投票')
  await upload(page, page.getByRole('button', { name: '上传封面' }))
  const title = page.getByPlaceholder('投票标题 30字以内')
  await title.fill('年会投票')
  await page.getByPlaceholder('投票说明').fill('选出最喜欢的节目')
  await page.getByPlaceholder('投票规则').fill('每人一票')
  await page.getByText('投票开始时间').tap()
  await confirmTime(page)
  await page.getByText('投票结束时间').tap()
  await page.getByText(String(new Date().getFullYear() + 1), { exact: true }).tap()
  await confirmTime(page)
  for (const name of ['合唱', '小品', '魔术']) {
    await press(page, /添加选项/)
    await page
      .getByPlaceholder(/^选项\d$/)
      .last()
      .fill(name)
  }
  const submit = page.getByRole('button', { name: '发起投票' })
  await expect(submit).toBeDisabled()
  await page.getByText('总共1次').tap()
  await press(page, '确认')
  // It is there although its answer is lost, and takes what is changed then.
  const bringBack = await loseNetwork(page, '**/manage/vote/create')
  await submit.tap()
  await expect(page.getByText('投票可能已发布')).toBeVisible()
  await bringBack()
  faults.length = 0
  await title.fill('年会节目评选')
  await submit.tap()
  await expect(page.getByRole('article').first()).toContainText('年会节目评选')
  await expect(page.getByRole('article').filter({ hasText: '年会' })).toHaveCount(1)

  await become(page, COLLEAGUE)
  await page.goto('/pages/sport/index')
  await page.getByRole('navigation').first().getByRole('button', { name: '政企' }).tap()
  await expect(page.getByText('客运部').first()).toBeVisible()
  await openPage(page, '/packageC/gov/vote-list')
  await press(page, /年会节目评选/)
  await press(page, '魔术')
  await press(page, '投票(1)')
  await expect(page.getByText('已投票', { exact: true })).toBeVisible()

  await become(page, 1)
  await page.goto('/packageC/vote/list')
  const vote = page.getByRole('article').filter({ hasText: '年会节目评选' })
  await vote.getByRole('button', { name: '编辑' }).tap()
  await press(page, '删除选项1')
  await press(page, '编辑投票')
  await expect(vote).toContainText('1人已参与了投票')
  await vote.getByRole('button', { name: /年会节目评选/ }).tap()
  await expect(page.getByRole('button', { name: '魔术' })).toBeVisible()
  await expect(page.getByRole('button', { name: '合唱' })).toHaveCount(0)
})

test('A manager whose login is new finds the meet-ups of the organisation', async ({ page }) => {
  await page.goto('/packageE/entrancearea/trendy/trendy?type=2')
  await expect(page.getByText('港务集团羽毛球之夜')).toBeVisible()
})
