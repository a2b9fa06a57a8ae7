import type { Page } from '@playwright/test'
import { expect, test } from './appTest.ts'

test.use({ loggedIn: true })

const member = (page: Page) => page.evaluate(() => window.lanling!.storage.get('user_info')?.id)

const open = async (page: Page, address: string) => {
  await page.goto(address)
  await page.waitForFunction(() => window.lanling)
}

test('A value that was half written does not keep the app from starting', async ({ page }) => {
  await open(page, '/pages/user/index')
  await page.evaluate(async () => {
    const database = await new Promise<IDBDatabase>((resolve) => {
      const opening = indexedDB.open('lanling-storage')
      opening.onsuccess = () => resolve(opening.result)
    })
    const transaction = database.transaction('values', 'readwrite')
    transaction.objectStore('values').put('{"version":"4.2', 'curCityCode')
    await new Promise((resolve) => (transaction.oncomplete = resolve))
  })
  await page.reload()
  await expect(page.getByRole('button', { name: '澜小翎' })).toBeVisible()
  expect(await page.evaluate(() => window.lanling!.storage.get('curCityCode'))).toBe(330900)
})

test('The app starts although its database does not answer, and knows the member once it does', async ({
  page,
}) => {
  await page.addInitScript(() => {
    const { open } = IDBFactory.prototype
    indexedDB.open = () => ({}) as IDBOpenDBRequest
    addEventListener('database-wakes-up', () => (indexedDB.open = open))
  })
  await page.goto('/pages/user/index')
  await expect(page.getByRole('button', { name: '登录更精彩' })).toBeVisible()
  await page.evaluate(() => dispatchEvent(new Event('database-wakes-up')))
  await expect(page.getByRole('button', { name: '澜小翎' })).toBeVisible()
})

test('What is stored is kept also where an iPhone has ended what serves its databases', async ({
  page,
}) => {
  await open(page, '/pages/user/index')
  await page.evaluate(() => {
    const refuse = () => {
      throw new Error('Connection to Indexed Database server lost')
    }
    // Frames that are made from now on reach the new one.
    IDBDatabase.prototype.transaction = refuse
    IDBFactory.prototype.open = refuse
    window.lanling!.storage.set('lastActivityId', 7)
    return window.lanling!.storage.written()
  })
  await page.reload()
  await page.waitForFunction(() => window.lanling)
  expect(await page.evaluate(() => window.lanling!.storage.get('lastActivityId'))).toBe(7)
})

test('Who has logged out stays so, also when the phone ends the app then', async ({ page }) => {
  await open(page, '/packageE/setting/setting')
  await page.getByRole('button', { name: '退出登录' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await expect(page.getByRole('button', { name: '登录更精彩' })).toBeVisible()
  const context = page.context()
  await page.close()
  const next = await context.newPage()
  await open(next, '/pages/user/index')
  expect(await member(next)).toBeUndefined()
})
