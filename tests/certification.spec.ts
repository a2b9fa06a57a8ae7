import { readFileSync } from 'node:fs'
import type { Locator, Page } from '@playwright/test'
import { sandboxOf } from '../scripts/ports.ts'
import { expect, openPage, test } from './appTest.ts'

test.use({ loggedIn: true })

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

/** Picks a picture from the album and waits until it is stored. */
async function upload(page: Page, button: Locator) {
  const chooser = page.waitForEvent('filechooser')
  await button.click()
  const stored = page.waitForResponse(/\/upload/)
  const buffer = readFileSync('public/static/tabbar/3.png')
  await (await chooser).setFiles([{ name: 'paper.png', mimeType: 'image/png', buffer }])
  await stored
}

async function chooseRegion(page: Page, label: string) {
  await page.getByLabel(label).click()
  await page.getByRole('dialog').getByRole('button', { name: '确认' }).click()
  await expect(page.getByLabel(label)).toHaveValue('浙江省-澄屿市-临港区')
}

async function choosePlace(page: Page, label: string) {
  await page.getByLabel(label).click()
  await page.locator('.place-chooser__place').first().click()
  await press(page, '确定')
  await expect(page.getByLabel(label)).not.toHaveValue('')
}

/** Plays the platform's reviewer. */
const review = (app: string, accept: 0 | 1, reason = '') =>
  fetch(`${sandboxOf(app)}/sandbox/review?accept=${accept}&reason=${reason}`, {
    method: 'POST',
    headers: { 'XX-Token': 'sandbox-member-1' },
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
  await page.getByLabel('场馆类型').click()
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
  await page.getByText('您的场馆申请未通过审核').click()
  await expect(page.getByLabel('场馆名称')).toHaveValue('海风羽毛球馆')
  await page.getByLabel('占地面积').fill('700')
  await press(page, '下一步')
  const sent = page.waitForRequest('**/user/re_auth/venue')
  await press(page, '提交认证审核')
  expect((await sent).postDataJSON()).toMatchObject({
    id: 3,
    area: '700',
    landmark: { id: 1 },
    facility_list: [1, 2],
  })
  await expect(page.getByText('审核时间在周一~周六 请耐心等待')).toBeVisible()
})
