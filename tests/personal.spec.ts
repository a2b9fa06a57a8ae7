import { readFileSync } from 'node:fs'
import type { Locator, Page } from '@playwright/test'
import { sandboxOf } from '../scripts/ports.ts'
import { expect, phoneOf, test } from './appTest.ts'
import { holdAnswer, loseAnswer, loseNetwork } from './badNetwork.ts'

const area = '/packageE/entrancearea'
const picture = {
  name: '1.png',
  mimeType: 'image/png',
  buffer: readFileSync('public/static/detault-avatar.png'),
}

test.use({ loggedIn: true })

test('A member checks in once, does a task and claims it once', async ({ page }) => {
  await page.goto(`${area}/signin/coin-task`)
  await page.getByRole('button', { name: '立即签到' }).dblclick()
  await expect(page.getByText('翎币+10', { exact: true })).toBeVisible()
  await page.getByRole('button', { name: '我知道了' }).click()
  await expect(page.getByRole('button', { name: '今日已签到' })).toBeDisabled()

  const task = page.getByRole('listitem').filter({ hasText: '关注一位新朋友' })
  await task.getByRole('button', { name: '去完成' }).click()
  await expect(page.locator('[data-page="pages/community/new"]')).toBeVisible()
  await page.evaluate(() => window.lanling!.openPage('/packageE/timeline?id=3'))
  await page.getByRole('button', { name: '+关注' }).click()
  await expect(page.getByRole('button', { name: /^(已|互相)关注$/ })).toBeVisible()
  await page.evaluate((path) => window.lanling!.openPage(path), `${area}/signin/coin-task`)
  const claim = task.getByRole('button', { name: '领取' })
  await expect(claim).toBeVisible()
  const coins = page.locator('.coin-tasks__balance .zir-figure')
  const before = Number(await coins.textContent())
  await claim.dblclick()
  await expect(task.getByRole('button', { name: '已完成' })).toBeDisabled()
  await expect(coins).toHaveText(`${before + 5}.00`)
})

test('A member withdraws what the wallet holds at most, and once although the answer is lost', async ({
  page,
  app,
  faults,
}) => {
  const balance = await holdAnswer(page, '**/wallet/balance/index*')
  await page.goto(`${area}/wallet/wallet`)
  const withdraw = page.getByRole('button', { name: '提现', exact: true })
  await expect(withdraw).toBeDisabled()
  balance.release()
  await withdraw.click()
  const amount = page.getByPlaceholder('请输入提现金额')
  await amount.fill('500')
  await amount.blur()
  await expect(amount).toHaveValue('128.50')
  await amount.fill('60')
  await page.getByRole('button', { name: '支付宝' }).click()
  await page.getByPlaceholder('请输入支付宝账号').fill('13800000001')
  await page.getByRole('button', { name: '申请提现' }).click()
  await page.getByRole('button', { name: '发送验证码' }).click()
  await expect(page.getByRole('button', { name: /s后重新获取/ })).toBeDisabled()
  await expect(page.getByPlaceholder('请输入验证码')).toBeFocused()
  const [{ code }] = await (await fetch(`${sandboxOf(app)}/sandbox/sms`)).json()
  await page.getByPlaceholder('请输入验证码').fill('000000')
  await page.getByRole('button', { name: '完成' }).click()
  await expect(page.getByText('验证码错误或已过期')).toBeVisible()
  await page.getByPlaceholder('请输入验证码').fill(code)
  const bringBack = await loseNetwork(page, '**/cash/addCash')
  await page.getByRole('button', { name: '完成' }).click()
  await expect(page.getByText('提现申请可能已经提交')).toBeVisible()
  await bringBack()
  await page.getByRole('button', { name: '完成' }).click()

  await expect(page.getByText('可提现金额(元): 68.50')).toBeVisible()
  await page.getByRole('button', { name: '账单明细' }).click()
  await expect(page.getByText('-60.00')).toHaveCount(1)
  faults.length = 0
})

test('Who buys the super membership holds it, and is offered it no longer', async ({
  browser,
  app,
}) => {
  const address = {
    consignee: '阿海',
    mobile: '13800000002',
    province_code: '330000',
    city_code: '330900',
    district_code: '330902',
    address: '码头路 1 号',
  }
  await fetch(`${sandboxOf(app)}/main/api/user/address/add`, {
    method: 'POST',
    headers: { 'XX-Token': 'sandbox-member-2', 'content-type': 'application/json' },
    body: JSON.stringify(address),
  })
  const page = await phoneOf(2, browser, app)
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click()

  await page.goto(`${area}/mumbercenter/mumbercenter`)
  await expect(page.getByText('特权1', { exact: true })).toBeVisible()
  await page.getByText('立即开通超级会员').click()
  await expect(page.getByText('码头路 1 号')).toBeVisible()
  await press('提交订单')
  await press('确认支付')
  await press('成功')
  await expect(page.locator('[data-page="packageE/order/detail"]')).toBeVisible()
  await page.goBack()
  await expect(page.getByText(/到期丨/)).toBeVisible()
  await expect(page.getByText('立即开通超级会员')).toBeHidden()
  await press('购买记录')
  await expect(page.getByText('使用中')).toBeVisible()
  await page.context().close()
})

test('A refused card code stays in its field, a right one gives its card', async ({ page }) => {
  await page.goto(`${area}/Kabaw/Kabaw`)
  const cards = page.getByText('场馆会员卡', { exact: true })
  await expect(cards).not.toHaveCount(0)
  const before = await cards.count()
  await page.getByRole('button', { name: '卡包兑换中心' }).click()
  const code = page.getByLabel('卡密')
  const redeem = async (text: string, answer = '确定') => {
    await code.fill(text)
    await page.getByRole('button', { name: '确认兑换' }).click()
    await page.getByText(answer, { exact: true }).click()
  }
  await redeem('202600000000000005', '取消')
  await redeem('202600000000000099')
  await expect(page.getByText('卡密不正确，请核对')).toBeVisible()
  await expect(code).toHaveValue('202600000000000099')
  await redeem('202600000000000005')
  await expect(page.getByText('卡号：202600000000000005')).toBeVisible()
  await page.goBack()
  await expect(code).toHaveValue('')
  await page.goBack()
  await expect(cards).toHaveCount(before + 1)
})

/** Opens the followed members in pages of three, of which the first one alone comes before `release`. */
async function openFollowed(page: Page) {
  const rows = page.locator('.member-row')
  const names = async () => (await rows.locator('p:first-child').allInnerTexts()).sort()
  await page.goto(`${area}/follow/follow`)
  await expect(rows).not.toHaveCount(0)
  const everybody = await names()

  let release = () => {}
  const released = new Promise<void>((resolve) => (release = resolve))
  await page.route('**/interactive/followList', async (route) => {
    const values = route.request().postDataJSON()
    if (values.page > 1) await released
    await route.continue({ postData: JSON.stringify({ ...values, size: 3 }) })
  })
  await page.reload()
  return { rows, names, everybody, release }
}

const followButton = (row: Locator) => row.getByRole('button', { name: '关注' })

test('Whoever is unfollowed stays in the list, nobody behind them is passed over, and buttons keep their word', async ({
  page,
}) => {
  const { rows, names, everybody, release } = await openFollowed(page)
  const [first, second] = [rows.nth(0), rows.nth(1)]
  await followButton(first).click()
  await expect(followButton(first)).toHaveText('关注')
  release()
  await expect.poll(names).toEqual(everybody)
  await expect(followButton(first)).toHaveText('关注')

  await second.click()
  const home = page.locator('[data-page="packageE/timeline"]')
  await home.getByRole('button', { name: /^(已|互相)关注$/ }).click()
  await expect(home.getByRole('button', { name: '+关注' })).toBeVisible()
  await page.goBack()
  await expect(followButton(second)).toHaveText('已关注')
  await followButton(second).click()
  await expect(page.getByText('已取消成功')).toBeVisible()
  await expect(followButton(second)).toHaveText('关注')
})

test('Nobody is passed over where the answer to an unfollowing is lost', async ({
  page,
  faults,
}) => {
  const { rows, names, everybody, release } = await openFollowed(page)
  await loseAnswer(page, '**/CollectionDynamic')
  await followButton(rows.first()).click()
  await expect(page.getByText('网络错误')).toBeVisible()
  release()
  await expect.poll(names).toEqual(everybody)
  faults.length = 0
})

test('A fan who is removed follows no longer', async ({ page }) => {
  await page.goto(`${area}/fans/fans`)
  const fans = page.locator('.member-row')
  const first = await fans.first().locator('p').first().innerText()
  const count = await fans.count()
  await fans.first().getByRole('button', { name: '移除粉丝' }).click()
  await page.getByText('确定', { exact: true }).click()
  await expect(page.getByText('已移除该粉丝')).toBeVisible()
  await expect(fans).toHaveCount(count - 1)
  await page.reload()
  await expect(fans).toHaveCount(count - 1)
  await expect(page.getByText(first, { exact: true })).toBeHidden()
})

/** A meet-up of two hours, the day after tomorrow. */
function laterTimes() {
  const day = new Date(Date.now() + 2 * 86_400_000).toISOString().slice(0, 10)
  return {
    start_time: `${day} 15:00`,
    end_time: `${day} 17:00`,
    join_stop_time: `${day} 12:00`,
    cancel_time: `${day} 12:00`,
  }
}

test('A meet-up is published from a draft and edited; its album takes and loses pictures', async ({
  page,
}) => {
  await page.goto(`${area}/trendy/release`)
  await page.getByLabel('标题').fill('海边飞盘')
  await page.getByLabel('描述').fill('一起来玩')
  const adding = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: '添加图片' }).click()
  await (await adding).setFiles([picture])
  await expect(page.getByText('上传图片中')).toBeHidden()
  await page.getByRole('button', { name: '存草稿' }).click()
  await expect(page.getByText('已保存草稿')).toBeVisible()

  await page.evaluate((times) => {
    const { storage } = window.lanling!
    const draft = JSON.parse(storage.get('trendy_draft')!)
    storage.set('trendy_draft', JSON.stringify({ ...draft, ...times, tenant_id: 1 }))
  }, laterTimes())
  await page.evaluate((path) => window.lanling!.relaunch(path), `${area}/trendy/trendy`)
  await page.getByRole('button', { name: '发布活动' }).click()
  await expect(page.getByText('是否导入上一次草稿？')).toBeVisible()
  await page.getByText('确定', { exact: true }).click()
  await expect(page.getByLabel('标题')).toHaveValue('海边飞盘')

  await page.getByText('活动地点').click()
  await page.getByRole('button', { name: '确定' }).click()
  const answer = async (row: string, text: string) => {
    await page.getByText(row, { exact: true }).click({ position: { x: 5, y: 5 } })
    await page.getByRole('textbox', { name: row }).fill(text)
    await page.getByRole('button', { name: '确定' }).click()
  }
  await answer('最低人数', '3')
  await answer('活动人数', '八')
  await page.getByRole('button', { name: '发布' }).click()
  await expect(page.getByText('活动人数应为数字')).toBeVisible()
  await answer('活动人数', '8')
  const requests: string[] = []
  page.on('request', (request) => requests.push(request.url()))
  await page.getByRole('button', { name: '发布' }).dblclick()
  await expect(page.getByText('发布成功')).toBeVisible()
  const card = page.getByRole('article').filter({ hasText: '海边飞盘' })
  await expect(card).toBeVisible()
  expect(requests.filter((url) => url.includes('manage/create'))).toHaveLength(1)

  await card.getByRole('button', { name: '查看影集' }).click()
  await expect(page.getByText('快记录精彩瞬间吧~')).toBeVisible()
  await page.getByRole('button', { name: '上传影集' }).click()
  const choosing = page.waitForEvent('filechooser')
  await page.getByText('选择图片').click()
  await (await choosing).setFiles([picture, { ...picture, name: '2.png' }])
  await expect(page.getByText('已添加 2/30')).toBeVisible()
  await page.getByRole('button', { name: '管理' }).click()
  await page.getByRole('button', { name: '图片', exact: true }).first().click()
  await page.getByRole('button', { name: '删除 1' }).click()
  await page.getByText('确定', { exact: true }).click()
  await expect(page.getByText('已添加 1/30')).toBeVisible()

  const { id } = await page.evaluate(() => window.lanling!.currentPage()!.query)
  await page.evaluate((path) => window.lanling!.openPage(path), `${area}/trendy/release?id=${id}`)
  await expect(page.getByLabel('标题')).toHaveValue('海边飞盘')
  await page.getByLabel('标题').fill('海边飞盘第二场')
  await page.getByRole('button', { name: '发布' }).click()
  await expect(page.getByText('保存成功')).toBeVisible()
})

test('A draft that cannot be sent stays on the phone', async ({ page, faults }) => {
  const draft = {
    name: '每周飞盘局',
    content: '一起来玩',
    imgs: ['/static/detault-avatar.png'],
    projects: [{ name: '', price: '0', max_count: '8' }],
    min_count: '3',
    latitude: 30,
    longitude: 122,
    ...laterTimes(),
  }
  await page.goto(`${area}/trendy/trendy`)
  await page.waitForFunction(() => window.lanling?.currentPage()?.instance)
  await page.evaluate((text) => {
    window.lanling!.storage.set('trendy_draft', text)
  }, JSON.stringify(draft))
  await page.getByRole('button', { name: '发布活动' }).click()
  await page.getByText('确定', { exact: true }).click()
  await page.getByLabel('描述').fill('老地方见')
  await page.route('**/manage/create', (route) => route.abort())
  await page.getByRole('button', { name: '存草稿' }).click()
  await expect(page.getByText('草稿已保存在手机上')).toBeVisible()
  await page.goBack()
  await page.getByRole('button', { name: '发布活动' }).click()
  await page.getByText('确定', { exact: true }).click()
  await expect(page.getByLabel('描述')).toHaveValue('老地方见')
  faults.length = 0
})

test('A manager calls for a meet-up of the organisation, without the fee of an own draft', async ({
  page,
}) => {
  await page.goto('/pages/sport/index')
  await page.waitForFunction(() => window.lanling?.currentPage()?.instance)
  const draft = {
    name: '单位飞盘局',
    content: '一起来玩',
    imgs: ['/static/detault-avatar.png'],
    projects: [{ name: '', price: '20', max_count: '8' }],
    min_count: '3',
    latitude: 30,
    longitude: 122,
    ...laterTimes(),
  }
  await page.evaluate((text) => {
    window.lanling!.storage.set('trendy_draft', text)
  }, JSON.stringify(draft))
  await page.getByText('政企', { exact: true }).click()
  await page.getByText('潮玩管理').click()
  const own = page.locator('[data-page="packageE/entrancearea/trendy/trendy"]')
  await expect(own.getByText('港务集团羽毛球之夜')).toBeVisible()
  await page.getByRole('button', { name: '发布活动' }).click()
  await page.getByText('确定', { exact: true }).click()
  await expect(page.getByText('最多8人')).toBeVisible()
  await expect(page.getByText('单人费用')).toBeHidden()
  const published = page.waitForRequest('**/v1/gov/manage/tide-play/create')
  await page.getByRole('button', { name: '发布', exact: true }).click()
  const { tenant_id, projects } = (await published).postDataJSON()
  expect({ tenant_id, price: projects[0].price }).toEqual({ tenant_id: 1, price: 0 })
  await expect(own.getByText('单位飞盘局')).toBeVisible()
})

test('Followed topics are listed without those that are gone', async ({ page }) => {
  const Topic = { id: 3, name: '环岛骑行' }
  const data = [
    { Topic: null, follow: true },
    { Topic, follow: true },
  ]
  await page.route('**/UserFollowTopiclist', (route) =>
    route.fulfill({ json: { code: 1, msg: '', data: { data } } }),
  )
  await page.goto(`${area}/follow/follow`)
  await page.getByRole('tab', { name: '话题' }).click()
  await expect(page.getByText('环岛骑行')).toBeVisible()
  await expect(page.getByRole('button', { name: '已关注' })).toHaveCount(1)
})
