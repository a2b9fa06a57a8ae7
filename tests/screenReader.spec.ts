import type { Page } from '@playwright/test'
import { expect, isConnected, openPage, shownPage, test } from './appTest.ts'
import { endLogin, findLoginOver } from './newLogin.ts'

/** What a screen reader says, and what it taps on: found by role and name alone. */
const named = (page: Page, name: string | RegExp, role: 'button' | 'checkbox' = 'button') =>
  page.getByRole(role, { name, exact: true }).first()

/** A screen reader's tap is a click, without a finger on the screen. */
async function press(page: Page, ...names: (string | RegExp)[]) {
  for (const name of names) {
    await expect(named(page, name)).toBeEnabled()
    await named(page, name).evaluate((button: HTMLElement) => button.click())
  }
}

const write = (page: Page, name: string, text: string) =>
  page.getByRole('textbox', { name }).fill(text)

/** It has come, says its name and is where the screen reader goes on. */
const arrives = (page: Page, name: string | RegExp, role: 'region' | 'dialog' = 'region') =>
  expect(page.getByRole(role, { name })).toBeFocused()

/** Those who hear the screen are led once the first page is there. */
async function start(page: Page, address: string, name: string) {
  await page.goto(address)
  await page.getByRole('region', { name }).waitFor()
}

test('Who hears the screen logs in', async ({ page }) => {
  await start(page, '/', '首页')
  await press(page, '我的', '登录更精彩')
  await page.getByRole('region', { name: '登录' }).waitFor()
  await press(page, '密码登录')
  await write(page, '手机号', '13800000001')
  await write(page, '密码', 'lanling123')
  await named(page, /我已阅读并同意/, 'checkbox').evaluate((box: HTMLElement) => box.click())
  await press(page, '立即登录')
  await arrives(page, '我的')
})

test.describe('As a member', () => {
  test.use({ loggedIn: true })

  test('who hears the screen books and pays a court', async ({ page }) => {
    await start(page, '/', '首页')
    await press(page, '场馆')
    await arrives(page, '选场地')
    await press(page, /^澄屿市体育中心/)
    await arrives(page, '场馆详情')
    await press(page, /^周.*立即预定$/)
    await arrives(page, '选择场地')
    const free = page.getByRole('button', { name: /^\d\d:00-\d\d:00/, disabled: false })
    await free.first().evaluate((slot: HTMLElement) => slot.click())
    await press(page, '立即预定')
    await arrives(page, '确认订单')

    const fund = named(page, /^运动基金/)
    await press(page, /^运动基金/)
    await arrives(page, /基金/, 'dialog')
    await expect(fund, 'what lies below is not read').toHaveCount(0)
    await press(page, '确定')
    await expect(fund).toBeFocused()

    await press(page, '提交订单')
    await arrives(page, '订单详情')
  })

  test('who hears the screen runs, and ends the run by a tap', async ({ page }) => {
    await start(page, '/packageC/constitution/run', '跑步')
    await press(page, '开始', '锁定', '向右滑动解锁', '暂停')
    const end = named(page, '长按结束')
    await end.tap()
    await expect(end, 'a finger has to stay on it').toBeVisible()
    // What TalkBack sends looks more like a finger.
    const click = { detail: 1, buttons: 1, pointerType: 'mouse', bubbles: true }
    await end.evaluate(
      (button, like) => button.dispatchEvent(new PointerEvent('click', like)),
      click,
    )
    await arrives(page, /确定结束吗/, 'dialog')
    await press(page, '结束运动')
    await expect(named(page, '开始')).toBeVisible()
  })

  test('who hears the screen changes a delivery address', async ({ page }) => {
    await start(page, '/packageE/mall/address/address', '地址管理')
    await press(page, '修改')
    await arrives(page, '修改收货地址', 'dialog')
    const region = page.getByRole('textbox', { name: '选择地区' })
    await region.evaluate((field: HTMLElement) => field.click())
    await arrives(page, '选择地区', 'dialog')
    await press(page, '望潮区', '确认')
    await expect(page.locator('.van-cell', { has: region }), 'it goes on there').toBeFocused()

    await press(page, '详细地址')
    await arrives(page, '选择位置')
    await expect(named(page, '修改'), 'what lies below is not read').toHaveCount(0)
    await press(page, '取消')
    await expect(named(page, '详细地址')).toBeFocused()

    const name = page.getByRole('textbox', { name: '收货姓名' })
    await name.fill('阿明')
    const finger = { detail: 1, pointerType: 'touch', bubbles: true }
    const remove = named(page, '删除地址')
    await remove.evaluate((button, like) => {
      button.dispatchEvent(new PointerEvent('click', like))
    }, finger)
    const question = page.getByRole('dialog', { name: /确定要删除/ })
    await expect(question).toBeVisible()
    await expect(page.locator('input:focus'), 'whoever writes goes on').toHaveValue('阿明')
    await press(page, '取消')

    await remove.focus()
    await page.keyboard.down('Enter')
    await expect(question).toBeFocused()
    await page.keyboard.down('Enter')
    await page.keyboard.up('Enter')
    await expect(question, 'a key that is held answers nothing').toBeVisible()
    await press(page, '取消', '确认修改')
    await expect(named(page, '修改')).toBeFocused()
    await expect(page.getByText(/阿明/)).toBeVisible()
  })

  test('who hears the screen meets one question after the other, and nothing behind it', async ({
    page,
    app,
  }) => {
    await start(page, '/packageE/mall/address/address', '地址管理')
    await press(page, '修改', '删除地址')
    await arrives(page, /确定要删除/, 'dialog')
    await endLogin(page, app)
    await findLoginOver(page)
    await press(page, '取消')
    await arrives(page, /登录已过期/, 'dialog')

    await openPage(page, '/packageE/help/help')
    await expect(named(page, '返回'), 'what lies below is not read').toHaveCount(0)
    await press(page, '取消')
    await arrives(page, '帮助中心')
  })

  test('who hears the screen chats and posts', async ({ page }) => {
    await start(page, '/', '首页')
    await press(page, /^消息/, /^老船长阿海/)
    await arrives(page, '聊天')
    await isConnected(page)
    await write(page, '消息', '八点见')
    await press(page, '发送')
    await expect(shownPage(page).getByText('八点见')).toBeVisible()
    await press(page, '返回')
    await expect(named(page, /^老船长阿海/)).toBeFocused()

    await press(page, '社区', '发布动态')
    await arrives(page, '发布动态')
    await write(page, '正文', '听着海浪跑步')
    await press(page, '图片/视频')
    await arrives(page, '选项', 'dialog')
    const chooser = page.waitForEvent('filechooser')
    await press(page, '选择图片')
    await (await chooser).setFiles('public/static/detault-avatar.png')
    await expect(named(page, '图片1')).toBeVisible()
    await press(page, '发布')
    await arrives(page, '动态详情')
    await expect(page.getByText('听着海浪跑步')).toBeVisible()
  })
})
