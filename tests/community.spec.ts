import { expect, test } from './appTest.ts'

test.describe('For a member', () => {
  test.use({ loggedIn: true })

  test('following somebody counts once, and their posts come', async ({ page, quiet }) => {
    await page.goto('/pages/community/new')
    await quiet()
    await page.getByRole('button', { name: '关注', exact: true }).first().click()
    await page.getByRole('button', { name: '关注更多' }).click()
    const row = page.locator('.van-popup li').filter({ hasText: '糯米团子' })
    const followers = Number(/已有(\d+)/.exec(await row.innerText())![1])
    const requests: string[] = []
    page.on('request', (request) => requests.push(request.url()))
    await row.getByRole('button').dblclick()
    await expect(row.getByRole('button')).toHaveText('已关注')
    await expect(row).toContainText(`已有${followers + 1}人关注`)
    expect(requests.filter((url) => url.includes('CollectionDynamic'))).toHaveLength(1)
  })
})

test('A visitor looks around, and logs in to follow', async ({ page, quiet }) => {
  await page.goto('/pages/community/new')
  await quiet()
  await page.evaluate(() => window.lanling!.bus.emit('community_change_tab', { index: 2 }))
  await expect(page.getByText('话题热榜')).toBeInViewport()
  await page.getByRole('button', { name: '关注', exact: true }).first().click()
  await expect(page.getByText('没有关注的动态，快去多关注一些人吧')).toBeInViewport()
  await page.locator('.member-row button').first().click()
  await expect(page.getByText('登录/注册')).toBeVisible()
})

test('A search finds clubs by name and is remembered', async ({ page, quiet }) => {
  await page.goto('/packageC/community/search')
  await page.getByRole('searchbox').fill('羽毛球')
  await page.keyboard.press('Enter')
  await page.getByRole('tab', { name: '社团' }).click()
  await expect(page.getByText('翎动羽毛球俱乐部')).toBeVisible()
  await expect(page.getByText('东港骑行队')).toBeHidden()
  await page.reload()
  await quiet()
  await page.getByRole('button', { name: '羽毛球' }).click()
  await expect(page.getByRole('tab', { name: '动态' })).toBeVisible()
})
