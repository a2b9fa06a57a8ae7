import type { Page } from '@playwright/test'
import { sandboxOf } from '../scripts/ports.ts'
import { expect, test } from './appTest.ts'
import { choosePlace, upload } from './applying.ts'
import { loseAnswer, loseNetwork } from './badNetwork.ts'

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

async function choose(page: Page, label: string) {
  await page.getByRole('textbox', { name: label }).click()
  await page.getByRole('dialog').getByRole('button', { name: '确认' }).click()
  await expect(page.getByRole('textbox', { name: label })).not.toHaveValue('')
}

async function fill(page: Page, texts: Record<string, string>) {
  for (const [label, text] of Object.entries(texts)) await page.getByLabel(label).fill(text)
}

/** An application of the demo member as the back end has it. */
async function stored(app: string, id: number) {
  const address = `${sandboxOf(app)}/main/api/user/message/todoDetail?id=${id}&object_id=${id}&status=-1`
  const answer = await fetch(address, { headers: { 'XX-Token': 'sandbox-member-1' } })
  return (await answer.json()).data as Record<string, unknown>
}

test.describe('for members', () => {
  test.use({ loggedIn: true })

  test('A supplier applies; where no answer comes, the member decides whether to send it again', async ({
    page,
    faults,
  }) => {
    await page.goto('/packageE/settled/supplier/supplier')
    await press(page, '提交申请')
    await expect(page.getByText('请上传图片')).toBeVisible()
    await upload(page, page.getByRole('button', { name: '添加照片' }))
    await choose(page, '所在区域')
    await choosePlace(page, '详细地址')
    await choose(page, '类型')
    await page.getByRole('radio', { name: '面谈' }).click()
    await fill(page, { 标题: '主持', 描述介绍: '双语', 联系人: '林', 手机号: '13800000001' })

    await loseAnswer(page, '**/user/Auth/supplier')
    await press(page, '提交申请')
    await expect(page.getByText('网络错误,请刷新重试')).toBeVisible()
    faults.length = 0
    await press(page, '提交申请')
    await expect(page.getByText('仍要再次提交吗？')).toBeVisible()
    const sent = page.waitForRequest('**/user/Auth/supplier')
    await press(page, '确定')
    expect((await sent).postDataJSON()).toMatchObject({ type: 1, price_type: '2', price: '' })
    await expect(page.getByText('申请已提交')).toBeVisible()
  })

  test('A refused venue is corrected with another landmark', async ({ page, app }) => {
    await page.goto('/packageE/settled/venue/venue?id=3&todo_id=3&status=-1')
    await expect(page.getByLabel('场馆名称')).toHaveValue('海风羽毛球馆')
    await press(page, '提交申请')
    await expect(page.getByText('请输入占地面积')).toBeVisible()
    await page.getByLabel('占地面积').fill('700')
    await page.getByRole('textbox', { name: '所属地标' }).click()
    await page.getByPlaceholder('请输入关键字').fill('码头')
    await page.getByText('渔人码头').click()
    await expect(page.getByRole('textbox', { name: '所属地标' })).toHaveValue('渔人码头')
    await press(page, '空调')
    await press(page, '提交申请')
    await expect(page.getByText('申请已提交')).toBeVisible()
    expect(await stored(app, 3)).toMatchObject({
      status: 0,
      area: '700',
      landmark: { mark_name: '渔人码头' },
      facility_list: ['停车场', '淋浴', '空调'],
      description: '八片塑胶场地，灯光无眩光。',
    })
  })

  test('A venue applies, with no landmark', async ({ page }) => {
    await page.goto('/packageE/settled/venue/venue')
    await upload(page, page.getByRole('button', { name: '添加照片' }))
    await upload(page, page.getByRole('button', { name: '添加图片' }))
    await upload(page, page.getByRole('button', { name: '身份证正面' }))
    await upload(page, page.getByRole('button', { name: '身份证反面' }))
    const texts = {
      场馆名称: '浪花游泳馆',
      公司信息: '浪花体育',
      可容纳人数: '200',
      占地面积: '1800',
    }
    await fill(page, { ...texts, 联系人: '林', 联系电话: '0580-2020202' })
    await choose(page, '所在地区')
    await choosePlace(page, '详细地址')
    await choose(page, '场馆类型')
    await page.getByRole('radio', { name: '不需要' }).click()
    await press(page, '淋浴')
    await press(page, '发票')
    const sent = page.waitForRequest('**/user/Auth/venue')
    await press(page, '提交申请')
    expect((await sent).postDataJSON()).toMatchObject({
      venue_name: '浪花游泳馆',
      district_code: '330902',
      has_field: 0,
      facility_list: [2],
      service_list: [5],
      landmark: '',
    })
    await expect(page.getByText('申请已提交')).toBeVisible()
  })

  test('A refused club stays the club it was, also where the answer leaves out its number', async ({
    page,
    app,
  }) => {
    await page.route('**/user/message/todoDetail**', async (route) => {
      const response = await route.fetch()
      const { data, ...answer } = await response.json()
      await route.fulfill({ json: { ...answer, data: { ...data, type: 1, id: null } } })
    })
    await page.goto('/packageD/messages/service-message')
    // In the evening, news of the day's orders stand before it: it comes with the second page.
    await page.locator('article').last().scrollIntoViewIfNeeded()
    const notice = page.locator('article', { hasText: '您的协会申请未通过审核' })
    await notice.getByRole('button', { name: '查看详情' }).click()
    await expect(page.getByLabel('协会名称')).toHaveValue('澄屿市桨板运动协会')
    await page.getByLabel('管理员手机号').fill('+86 138-0000-0001')
    await press(page, '提交申请')
    await expect(page.getByText('审核时间在周一~周六 请耐心等待')).toBeVisible()
    expect(await stored(app, 5)).toMatchObject({
      type: 1,
      status: 0,
      admin_phone: '13800000001',
      idcard_front: expect.stringContaining('idcard-01'),
      idcard_reverse: expect.stringContaining('idcard-02'),
    })
  })

  test('The venue’s form is a card in a chat, and a link on the timeline', async ({ page }) => {
    const path = page.getByText('/packageE/settled/venue/venue', { exact: true })
    await page.goto('/packageE/settled/venue/venue')
    for (const [target, isCard] of [
      ['微信', true],
      ['朋友圈', false],
    ] as const) {
      await page.getByLabel('分享', { exact: true }).first().click()
      await press(page, target)
      await expect(page.getByText('快来入驻场馆吧，让更多人知道你的场馆')).toBeVisible()
      await expect(path).toHaveCount(isCard ? 1 : 0)
      await press(page, '成功')
      await expect(page.getByText('分享成功')).toBeVisible()
      await expect(page.getByText('分享成功')).toBeHidden()
    }
  })

  test('A refused talent is corrected from its notice, also when the answer is lost', async ({
    page,
    app,
    faults,
  }) => {
    await page.goto('/packageD/messages/service-message')
    const notice = page.locator('article', { hasText: '您的翎翎达人申请未通过审核' })
    await notice.getByRole('button', { name: '查看详情' }).click()
    await expect(page.getByLabel('真实姓名')).toHaveValue('林晓翎')
    await expect(page.getByRole('textbox', { name: '认证项目' })).toHaveValue('跑步')
    await page.getByLabel('职称或称号').fill('国家一级运动员')
    await page.getByLabel('真实姓名').fill(' ')
    await press(page, '提交申请')
    await expect(page.getByText('请输入姓名')).toBeVisible()
    await page.getByLabel('真实姓名').fill('林晓翎')
    await loseAnswer(page, '**/user/re_auth/star')
    await press(page, '提交申请')
    await expect(page.getByText('提交成功！')).toBeVisible()
    faults.length = 0
    await expect(notice).toBeVisible()
    expect(await stored(app, 1)).toMatchObject({ status: 0, title: '国家一级运动员', project: 8 })
  })

  test('A refused application that cannot be loaded opens no empty form', async ({
    page,
    faults,
  }) => {
    await page.route('**/user/message/todoDetail**', (route) => route.abort(), { times: 1 })
    await page.goto('/packageE/settled/rent/rent?id=4&todo_id=4&status=-1')
    await expect(page.getByText('加载失败')).toBeVisible()
    faults.length = 0
    await press(page, '重试')
    await expect(page.getByLabel('场地标题')).toHaveValue('商场三楼运动空间出租')
    await page.getByRole('textbox', { name: '楼层' }).click()
    await press(page, '多层')
    await press(page, '确定')
    await expect(page.getByRole('textbox', { name: '楼层', exact: true })).toHaveValue(
      '第3层/共5层',
    )
  })

  test('A photo that is added after a lost answer does not pass for sent', async ({
    page,
    faults,
  }) => {
    await page.goto('/packageE/settled/rent/rent?id=4&todo_id=4&status=-1')
    await expect(page.getByLabel('场地标题')).toHaveValue('商场三楼运动空间出租')
    const reconnect = await loseNetwork(page, '**/user/re_auth/place')
    await press(page, '提交申请')
    await expect(page.getByText('网络错误,重新提交')).toBeVisible()
    faults.length = 0
    await reconnect()
    await upload(page, page.locator('.picture-tiles__add'))
    await press(page, '提交申请')
    await expect(page.getByText('之后修改的内容没有计入')).toBeVisible()
  })

  test('An office settles, with the place where the phone is', async ({ page, app, faults }) => {
    await page.goto('/packageC/gov/settle-gov-school-enterprise?type=2')
    await page.getByLabel('单位名称').fill('澄屿市体育局')
    await press(page, '更多信息')
    await expect(page.getByRole('textbox', { name: '所在地区' })).toHaveValue(
      '浙江省/澄屿市/临港区',
    )
    await press(page, '获取验证码')
    await expect(page.getByText('发送成功')).toBeVisible()
    const codes = (await (await fetch(`${sandboxOf(app)}/sandbox/sms`)).json()) as {
      code: string
    }[]
    await page.getByLabel('验证码').fill(codes.at(-1)!.code)
    await loseAnswer(page, '**/gov/auth/add**')
    await press(page, '确定')
    await expect(page.getByText('提交成功')).toBeVisible()
    faults.length = 0
  })
})

async function logIn(page: Page) {
  await page.getByText('密码登录').click()
  await page.getByPlaceholder('请输入手机号码').last().fill('13800000001')
  await page.getByPlaceholder('请输入登录密码').fill('lanling123')
  await page.getByRole('checkbox').click()
  await press(page, '立即登录')
}

test('A visitor who files a form logs in and finds it as it was', async ({ page }) => {
  await page.goto('/packageC/gov/settle-gov-school-enterprise')
  await page.getByLabel('学校名称').fill('望潮小学')
  await page.getByLabel('验证码').fill('000000')
  await press(page, '确定')
  await logIn(page)
  await expect(page.getByLabel('学校名称')).toHaveValue('望潮小学')
  await expect(page.getByLabel('手机号码')).toHaveValue('13800000001')
  await press(page, '确定')
  await expect(page.getByText('验证码错误或已过期')).toBeVisible()
})

test('A visitor who picks a picture logs in and goes on', async ({ page }) => {
  await page.goto('/packageE/authentication/sporter/sporter')
  await page.getByLabel('真实姓名').fill('林晓翎')
  await press(page, '职业证明材料')
  await logIn(page)
  await expect(page.getByLabel('真实姓名')).toHaveValue('林晓翎')
  await upload(page, page.getByRole('button', { name: '职业证明材料' }))
})
