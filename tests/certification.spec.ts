import type { Page } from '@playwright/test'
import { sandboxOf } from '../scripts/ports.ts'
import { expect, openPage, test } from './appTest.ts'
import { choosePlace, review, upload } from './applying.ts'
import { holdAnswer, refuseNext } from './badNetwork.ts'

test.use({ loggedIn: true })

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

async function chooseRegion(page: Page, label: string) {
  await page.getByRole('textbox', { name: label }).click()
  await page.getByRole('dialog').getByRole('button', { name: '确认' }).click()
  await expect(page.getByRole('textbox', { name: label })).toHaveValue('浙江省-澄屿市-临港区')
}

test('A region is chosen once the regions are there', async ({ page }) => {
  await holdAnswer(page, '**/common/region/treeList?*')
  const regions = await holdAnswer(page, '**/home/region/treeLists*')
  await page.goto('/packageE/settled/smrx')
  await page.getByRole('textbox', { name: '所在地区' }).click()
  await regions.given
  await expect(page.getByRole('dialog')).toBeVisible()
  await expect(page.getByRole('button', { name: '确认' })).toHaveCount(0)
  regions.release()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page.getByRole('textbox', { name: '所在地区' })).toHaveValue('浙江省-澄屿市-临港区')
})

test('A venue applies, step by step, and is approved', async ({ page, app }) => {
  await page.goto('/packageE/settled/venue')
  await press(page, '下一步')
  await expect(page.getByText('请上传图片')).toBeVisible()
  await upload(page, page.getByRole('button', { name: '添加图片' }))
  for (const [label, text] of Object.entries({
    场馆名称: '浪花游泳馆',
    公司信息: '澄屿浪花体育有限公司',
    可容纳人数: '200',
    占地面积: '1800',
    联系人: '林晓翎',
    联系电话: '13800000001',
  })) {
    await page.getByLabel(label).fill(text)
  }
  await page.getByRole('textbox', { name: '场馆类型' }).click()
  await page.getByRole('dialog').getByRole('button', { name: '确认' }).click()
  await chooseRegion(page, '服务区域')
  await choosePlace(page, '详细地址')
  await page.getByRole('radio', { name: '无场地' }).click()
  await press(page, '下一步')

  await page.getByRole('button', { name: '淋浴' }).click()
  for (const paper of ['营业执照', '身份证正面', '身份证反面']) {
    await upload(page, page.getByRole('button', { name: paper }))
  }
  const sent = page.waitForRequest('**/user/Auth/venue')
  await press(page, '提交认证审核')
  expect((await sent).postDataJSON()).toMatchObject({
    venue_name: '浪花游泳馆',
    facility_list: [2],
    has_field: 0,
    landmark: '',
  })
  await expect(page.getByText('审核时间在周一~周六 请耐心等待')).toBeVisible()

  await review(app, 1)
  await openPage(page, '/packageD/messages/service-message')
  await expect(page.getByText('您的场馆申请已通过审核')).toBeVisible()
})

test('The notice of a refusal opens the venue’s form, which keeps what it does not ask', async ({
  page,
}) => {
  await page.goto('/packageD/messages/service-message')
  const notice = page.locator('article', { hasText: '您的场馆申请未通过审核' })
  await notice.getByRole('button', { name: '查看详情' }).click()
  await expect(page.getByLabel('场馆名称')).toHaveValue('海风羽毛球馆')
  await page.getByLabel('占地面积').fill('700')
  // The second tap falls where the next step has the button that sends it all.
  await page.getByRole('button', { name: '下一步' }).dblclick({ position: { x: 300, y: 20 } })
  await press(page, '空调')
  const sent = page.waitForRequest('**/user/re_auth/venue')
  await press(page, '提交认证审核')
  expect((await sent).postDataJSON()).toMatchObject({
    id: 3,
    area: '700',
    landmark: 1,
    facility_list: [1, 2, 4],
  })
  await expect(page.getByText('审核时间在周一~周六 请耐心等待')).toBeVisible()
})

test('A coach is refused, corrects the application and is approved', async ({ page, app }) => {
  await page.goto('/packageE/settled/coach')
  const apply = async () => {
    await expect(page.getByLabel('身份证姓名')).toHaveValue('林晓翎')
    await press(page, '下一步')
    await press(page, '提交认证审核')
  }
  await apply()
  await expect(page.getByText('请上传教练证')).toBeVisible()
  await upload(page, page.getByRole('button', { name: '教练证' }))
  await page.getByRole('textbox', { name: '服务类型' }).click()
  await page.getByRole('dialog').getByRole('button', { name: '确认' }).click()
  await chooseRegion(page, '服务区域')
  await choosePlace(page, '详细地址')
  await press(page, '耐心细致')
  await press(page, '提交认证审核')
  await expect(page.getByText('审核时间在周一~周六 请耐心等待')).toBeVisible()

  await review(app, 0)
  await page.reload()
  await expect(page.getByText('您的申请已被拒绝')).toBeVisible()
  await press(page, '重新申请')
  await apply()
  await upload(page, page.getByRole('button', { name: '教练证' }))
  await page.getByRole('textbox', { name: '服务类型' }).click()
  await page.getByRole('dialog').getByRole('button', { name: '确认' }).click()
  await chooseRegion(page, '服务区域')
  await choosePlace(page, '详细地址')
  await press(page, '体能训练')
  const sent = page.waitForRequest('**/cert/instructor/apply')
  await press(page, '提交认证审核')
  expect((await sent).postDataJSON()).toMatchObject({ label: [3], name: '林晓翎' })
  await expect(page.getByText('审核时间在周一~周六 请耐心等待')).toBeVisible()

  await review(app, 1)
  await page.reload()
  await expect(page.getByText('恭喜您 认证成功！')).toBeVisible()
  await press(page, '打开教练服务端澜翎小程序')
  await expect(page.getByText('此设备不支持打开小程序')).toBeVisible()
})

test('A school is approved and copies its account', async ({ page, app, context, quiet }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await page.goto('/packageE/settled/smrx')
  await page.getByLabel('学校名称').fill('澄屿市望潮小学')
  await chooseRegion(page, '所在地区')
  await choosePlace(page, '详细地址')
  for (const paper of ['身份证正面', '身份证反面', '单位证照']) {
    await upload(page, page.getByRole('button', { name: paper }))
  }
  await press(page, '获取验证码')
  await expect(page.getByText('s后重新获取')).toBeVisible()
  const codes = (await (await fetch(`${sandboxOf(app)}/sandbox/sms`)).json()) as { code: string }[]
  await page.getByLabel('验证码').fill(codes.at(-1)!.code)
  await press(page, '提交认证审核')
  await expect(page.getByText('审核时间在周一~周六 请耐心等待')).toBeVisible()
  await quiet()

  await review(app, 1)
  const detail = page.waitForResponse('**/smrx/auth/detail**')
  await page.reload()
  const { init_password: password } = (await (await detail).json()).data.employee
  await expect(page.getByText('您的密码：')).not.toContainText(password)
  await press(page, '复制密码')
  await expect(page.getByText('已复制')).toBeVisible()
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(password)
})

test('A coach’s corrections outlast a look at the profile; an unread application files no second one', async ({
  page,
  quiet,
  faults,
}) => {
  await page.route('**/cert/instructor/detail**', (route) => route.abort())
  await page.goto('/packageE/settled/coach')
  await expect(page.getByText('加载失败')).toBeVisible()
  await expect(page.getByRole('button', { name: '下一步' })).toHaveCount(0)
  await page.unroute('**/cert/instructor/detail**')
  faults.length = 0
  await press(page, '重试')

  const name = page.getByLabel('身份证姓名')
  await expect(name).toHaveValue('林晓翎')
  await name.fill('林小翎')
  await page.getByText('获取的信息需要修改？前往修改').click()
  await expect(page.getByPlaceholder('请输入昵称')).toBeVisible()
  const identity = page.waitForResponse(/getRealName/i)
  await page.goBack()
  await identity
  await quiet()
  await expect(name).toHaveValue('林小翎')
})

test('A refused instructor corrects the application and sends no second one', async ({
  page,
  quiet,
}) => {
  const refused = { id: 9, status: -1, issue_time: '2020-05-01', images: ['/1.png', '/2.png'] }
  await page.route('**/social/auth/detail**', (route) =>
    route.fulfill({ json: { code: 1, msg: '', data: refused } }),
  )
  await page.goto('/packageE/settled/social-instructor')
  await quiet()
  await press(page, '重新申请')
  await press(page, '下一步')
  for (const label of ['等级', '指导项目', '指导地区']) {
    await page.getByRole('textbox', { name: label }).click()
    await page.getByRole('dialog').getByRole('button', { name: '确认' }).click()
    await expect(page.getByRole('textbox', { name: label })).not.toHaveValue('')
  }
  const sent = page.waitForRequest(/\/social\/auth\/(add|edit)/)
  await press(page, '提交认证审核')
  expect((await sent).url()).toContain('/edit')
  expect((await sent).postDataJSON()).toMatchObject({ id: 9 })
})

for (const [form, address, isTold] of [
  ['smrx', '**/smrx/auth/detail**', true],
  ['gov-enterprise?type=1&title=企业', '**/gov/auth/detail**', true],
  ['social-instructor', '**/social/auth/detail**', true],
  ['coach', '**/cert/instructor/detail**', false],
  ['club/club?type=2', '**/club/member/clubLists**', false],
] as const) {
  test(`Who has no earlier application can apply, also where that is refused: ${form}`, async ({
    page,
  }) => {
    await refuseNext(page, address, '暂无申请记录')
    await page.goto(`/packageE/settled/${form}`)
    await expect(page.getByRole('button', { name: /^下一步$|^提交认证审核$/ })).toBeVisible()
    await expect(page.getByText('暂无申请记录')).toHaveCount(isTold ? 1 : 0)
  })
}
