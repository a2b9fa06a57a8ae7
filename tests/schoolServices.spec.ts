import type { Page } from '@playwright/test'
import { expect, openPage, test } from './appTest.ts'
import { holdAnswer, loseNetwork } from './badNetwork.ts'

test.use({ loggedIn: true })

const TEACHER = 5
const POINTS = '/packageC/constitution/school-point-list?schoolId=1'
const COURSES = '/packageC/constitution/school-choose-class?schoolId=1'

const button = (page: Page, name: string) =>
  page.locator('[data-page]:not([inert])').getByRole('button', { name, exact: true })
const card = (page: Page, name: string) =>
  page.locator('[data-page]:not([inert]) .school-class', { hasText: name }).first()

test('a student joins a course, leaves it, and is refused by a full one', async ({ page }) => {
  await page.goto(COURSES)
  await expect(card(page, '游泳初级班')).toContainText('剩余名额:6')
  await card(page, '游泳初级班').tap()
  for (const _tap of [1, 2, 3]) await button(page, '报名').tap()
  await expect(button(page, '退出')).toBeVisible()
  await expect(page.getByText('限额12人，已加入7人')).toBeVisible()
  await page.goBack()
  await expect(card(page, '游泳初级班')).toContainText('剩余名额:5')

  await openPage(page, '/packageC/constitution/school-my-class?schoolId=1')
  await card(page, '游泳初级班').tap()
  await button(page, '退出').tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await expect(button(page, '报名')).toBeVisible()
  await page.goBack()
  await expect(page.getByText('这里是一片荒原')).toBeVisible()
  await page.goBack()

  await card(page, '帆船入门').tap()
  await button(page, '报名').tap()
  await expect(page.getByText('该课程名额已满')).toBeVisible()
  await expect(page.getByText('限额3人，已加入3人')).toBeVisible()
})

test('courses of a chosen state are looked for on the next page, too', async ({ page }) => {
  await page.route('**/course/page?**', async (route) => {
    const response = await route.fetch()
    const answer = await response.json()
    const isFirst = new URL(route.request().url()).searchParams.get('page') === '1'
    for (const course of answer.data.items) course.begin_time = isFirst ? 1 : 9_999_999_999
    await route.fulfill({ response, json: answer })
  })
  await page.goto(COURSES)
  await expect(card(page, '游泳初级班')).toBeVisible()
  await button(page, '筛选').tap()
  await page.getByRole('button', { name: '待开始' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await expect(card(page, '报名未开始')).toBeVisible()
  await expect(card(page, '报名进行中')).toBeHidden()
})

async function becomeTeacher(page: Page) {
  await page.waitForFunction(() => window.lanling)
  await page.evaluate(async (id) => {
    const { storage } = window.lanling!
    storage.set('user_info', { ...storage.get<object>('user_info'), id })
    storage.set('token', `sandbox-member-${id}`)
    await storage.written()
  }, TEACHER)
}

test('a teacher keeps the check-in points, a student cannot', async ({ page, quiet }) => {
  const use = (name: string) => page.getByRole('switch', { name: `启用${name}` })
  await page.goto(POINTS)
  await use('图书馆').tap()
  await expect(page.getByText('只有本校教师可以设置打卡点')).toBeVisible()
  await expect(use('图书馆')).toBeChecked()

  await becomeTeacher(page)
  await page.goto(POINTS)
  const edit = await holdAnswer(page, '**/school/point/edit*')
  await use('图书馆').tap()
  await edit.given
  await use('田径场').tap()
  await expect(use('田径场')).not.toBeChecked()
  edit.release()
  await quiet()
  await expect(use('图书馆')).not.toBeChecked()
  await expect(use('田径场')).not.toBeChecked()

  await button(page, '添加').tap()
  await page.getByRole('textbox', { name: '打卡地点名称' }).fill('码头')
  await page.getByText('打卡地址').tap()
  await page.getByText('浙江省澄屿市临港区滨海路2号').tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await page.getByRole('button', { name: '保存' }).tap()
  await expect(use('客运码头')).not.toBeChecked()
  await expect(use('图书馆')).not.toBeChecked()

  await page.getByRole('button', { name: /客运码头/ }).tap()
  await page.getByRole('button', { name: '删除' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await expect(use('客运码头')).toHaveCount(0)
})

test('a check-in point whose name is changed after a lost answer is made once, and a further one is another', async ({
  page,
  faults,
}) => {
  await page.goto(POINTS)
  await becomeTeacher(page)
  await page.goto(POINTS)
  const row = (text: string) => page.getByRole('switch', { name: `启用${text}` })
  const save = () => page.getByRole('button', { name: '保存' }).tap()
  const write = (text: string) => page.getByRole('textbox', { name: '打卡地点名称' }).fill(text)
  const add = async (text: string) => {
    await button(page, '添加').tap()
    await page.getByText('打卡地址').tap()
    await page.locator('.place-chooser__place', { hasText: '滨海路2号' }).tap()
    await page.getByRole('button', { name: '确定' }).tap()
    await write(text)
  }
  await add('北门')
  let bringBack = await loseNetwork(page, '**/school/point/add')
  await save()
  await expect(page.getByText('请刷新打卡点查看')).toBeVisible()
  await bringBack()
  await write('东门')
  await save()
  await expect(row('东门')).toHaveCount(1)
  await expect(row('北门')).toHaveCount(0)

  await add('钟楼')
  bringBack = await loseNetwork(page, '**/school/point/add')
  await save()
  await expect(page.getByText('请刷新打卡点查看')).toBeVisible()
  await bringBack()
  await page.getByRole('button', { name: '关闭' }).tap()
  await add('喷泉')
  await page.route('**/school/point/lists*', (route) => route.abort(), { times: 1 })
  await save()
  await expect(page.getByText('请刷新打卡点查看')).toBeVisible()
  await save()
  await expect(row('喷泉')).toHaveCount(1)
  await expect(row('钟楼')).toHaveCount(1)
  faults.length = 0
})
