import type { Page } from '@playwright/test'
import { expect, test } from './appTest.ts'
import { holdAnswer, refuseNext } from './badNetwork.ts'

test.use({ loggedIn: true })

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).click()

const figure = (page: Page, name: string) =>
  page.locator('.body-figures > button', { hasText: name })

/** Chooses from the sheet that is open. */
async function pick(page: Page, choice: string) {
  const sheet = page.getByRole('dialog')
  await sheet.getByText(choice, { exact: true }).click()
  await sheet.getByRole('button', { name: '确认' }).click()
}

test('A parent corrects a student’s height; what is refused does not stay', async ({ page }) => {
  await page.goto('/teenagers/medical-data')
  const height = figure(page, '身高')
  const weight = figure(page, '体重')
  await expect(height).toHaveText('身高134 CM')
  await refuseNext(page, '**/updateProfile', '身高异常')
  await refuseNext(page, '**/member_child/details*')
  await height.click()
  await pick(page, '136')
  await expect(page.getByText('系统繁忙')).toBeVisible()
  await expect(height).toHaveText('身高134 CM')

  const sent = page.waitForRequest('**/updateProfile')
  const saved = await holdAnswer(page, '**/updateProfile')
  await weight.click()
  await pick(page, '31')
  await saved.given
  await height.click()
  await expect(page.getByText('正在保存，请稍候')).toBeVisible()
  saved.release()
  expect((await sent).postDataJSON()).toMatchObject({
    height: 134,
    weight: 31,
    member_child_id: 1,
  })
  await expect(weight).toHaveText('体重31 KG')
})

test('A value goes to the student for whom it is chosen, though the students come anew meanwhile', async ({
  page,
  quiet,
}) => {
  await page.goto('/teenagers/medical-data')
  await press(page, /林一舟/)
  await page
    .getByRole('button', { name: /诊断报告/ })
    .first()
    .click()
  await expect(page.getByText('初步诊断结果')).toBeVisible()
  const students = await holdAnswer(page, '**/member_child/lists*')
  await page.goBack()
  await students.given
  await figure(page, '身高').click()
  const sheet = page.getByRole('dialog')
  await expect(sheet).toBeVisible()
  students.release()
  await quiet()
  const sent = page.waitForRequest('**/updateProfile')
  await pick(page, '160')
  expect((await sent).postDataJSON()).toMatchObject({ member_child_id: 2, height: 160, weight: 47 })
  await expect(figure(page, '身高')).toHaveText('身高160 CM')
})

test('Only the student who was chosen last is shown', async ({ page, quiet }) => {
  const report = await holdAnswer(page, '**/report/getLast*')
  await page.goto('/teenagers/medical-data')
  const bmi = page.locator('.bmi-panel__value')
  await expect(bmi).not.toHaveText('')
  await report.given
  const late = await holdAnswer(page, '**/member_child/details?id=2*')
  const measures = await holdAnswer(page, '**/body-measure/getReport?*student_id=2*')
  await press(page, /林一舟/)
  await late.given
  await expect(figure(page, '身高')).toHaveText('身高--')
  await expect(bmi).toHaveText('')
  const former = page.waitForResponse('**/report/getLast*')
  report.release()
  await (await former).finished()
  await expect(page.getByRole('button', { name: /诊断报告/ })).toHaveText('诊断报告加载中')
  await press(page, /林予安/)
  await expect(figure(page, '身高')).toHaveText('身高121 CM')
  late.release()
  measures.release()
  await quiet()
  await expect(figure(page, '身高')).toHaveText('身高121 CM')
  await expect(page.getByText('暂无报告')).toBeVisible()
})

test('A student runs for a homework, which tells what it asks for', async ({ page }) => {
  await page.goto('/teenagers/medical-data')
  await expect(page.locator('.homework')).toHaveCount(3)
  await press(page, '查看更多')
  const homework = page.locator('[data-page="teenagers/homework-list"] .homework')
  await expect(homework).toHaveCount(5)
  await expect(homework.nth(1)).toContainText('已完成1/6')
  await homework.nth(1).getByRole('button', { name: '作业要求' }).click()
  await expect(page.getByText("05'00''-07'00''")).toBeVisible()
  await page.locator('.van-popup__close-icon').click()
  await homework.nth(1).getByRole('button', { name: '去跑步' }).click()
  await expect
    .poll(() => page.evaluate(() => window.lanling!.currentPage()!.query))
    .toEqual({
      activityType: '0',
      id: '2',
      adolescentId: '1',
      goalType: '1',
      goalNumber: '999999',
    })
})

test('A parent reads earlier reports, and an expert is asked about a student', async ({ page }) => {
  await page.goto('/teenagers/medical-data')
  await press(page, /诊断报告 ?\d/)
  const report = page.locator('[data-page="teenagers/medical-report"]')
  await expect(report).toContainText('未见明显异常')
  await press(page, '诊断历史')
  await expect(page.getByLabel('未读')).toHaveCount(1)
  await page.getByRole('dialog').getByRole('listitem').nth(1).click()
  await expect(report).toContainText('疑似姿态不良')
  await press(page, '诊断历史')
  const chosen = page.getByRole('dialog').getByRole('listitem').nth(1)
  await expect(chosen.getByLabel('已选择')).toBeVisible()
  await expect(chosen.getByLabel('未读')).toHaveCount(0)
  await press(page, '关闭')
  await expect(chosen).toBeHidden()
  await page.goBack()

  await press(page, /专家问诊/)
  await page.getByRole('button', { name: '在线问诊' }).first().click()
  await expect
    .poll(() => page.evaluate(() => window.lanling!.currentPage()!.query))
    .toMatchObject({ medical: '1', studentId: '1', reportId: '4' })

  const student = { id: 2, report_id: 5, school: '澄屿中学', full_name: '林一舟' }
  await page.goto(`/teenagers/medical-expert?data=${encodeURIComponent(JSON.stringify(student))}`)
  await page.getByText('方若兰 康复治疗师').click()
  await expect
    .poll(() => page.evaluate(() => window.lanling!.currentPage()!.query))
    .toMatchObject({
      medical: '1',
      conversationId: '21',
      studentId: '2',
      reportId: '5',
      share: expect.stringContaining('澄屿中学·林一舟'),
    })
})

test('An expert is asked with a report that was still on its way', async ({ page }) => {
  const late = await holdAnswer(page, '**/report/getLast*')
  await page.goto('/teenagers/medical-data')
  await late.given
  await press(page, /专家问诊/)
  await expect
    .poll(() => page.evaluate(() => window.lanling!.currentPage()!.query.data))
    .toContain('"report_id":4')
  late.release()
})
