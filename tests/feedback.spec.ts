import type { Page } from '@playwright/test'
import { expect, test } from './appTest.ts'

test.use({ loggedIn: true })

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).tap()

test('Feedback keeps its text and picture when it is refused, and is sent by another tap', async ({
  page,
  faults,
}) => {
  await page.goto('/packageE/setting/feedback')
  await expect(page.getByText('反馈类型：功能建议')).toBeVisible()
  await press(page, '我要反馈')
  await press(page, '提交反馈')
  await expect(page.getByText('请选择反馈类型')).toBeVisible()
  await press(page, '产品卡顿')
  await page.getByPlaceholder('请详细描述反馈内容').fill('地图打开很慢')
  const chooser = page.waitForEvent('filechooser')
  await page.getByText('添加图片').tap()
  await (await chooser).setFiles('public/static/detault-avatar.png')

  await page.route('**/v1/suggest/submit', (route) => route.abort(), { times: 1 })
  await press(page, '提交反馈')
  await expect(page.getByText('网络错误,请刷新重试')).toBeVisible()
  await press(page, '提交反馈')
  await expect(page.getByText('提交成功，感谢您的反馈')).toBeVisible()
  faults.length = 0

  const sent = page.getByRole('article').filter({ hasText: '地图打开很慢' })
  await expect(sent).toContainText('办理中')
  await sent.tap()
  await expect(page.getByRole('heading', { name: '待客服回复' })).toBeVisible()
  await expect(page.getByRole('button', { name: '查看图片' })).toHaveCount(1)
  await page.goBack()
  await page.getByRole('article').filter({ hasText: '功能建议' }).tap()
  await expect(page.getByRole('heading', { name: '客服回复', exact: true })).toBeVisible()
  await expect(page.getByText('分享到群聊已经上线').last()).toBeVisible()
})

test('Help answers questions of a category, and says where a venue has none', async ({ page }) => {
  await page.goto('/packageE/help/help')
  await press(page, '账号安全')
  await expect(page.getByText('没有更多这类帮助内容了')).toBeVisible()
  await press(page, '物流查询')
  await page.getByText('商品什么时候发货？').tap()
  await expect(page.getByText('次日发货')).toBeVisible()

  await page.evaluate(() =>
    window.lanling!.openPage('/packageE/help/help?type=2&id=5&phone=0580-1'),
  )
  await expect(page.getByText('该场馆未设置帮助中心')).toBeVisible()
  await expect(page.getByText('官方客服').last()).toBeHidden()
})
