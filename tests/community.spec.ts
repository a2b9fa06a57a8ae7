import { sandboxOf } from '../scripts/ports.ts'
import { expect, openPage, shownPage, test } from './appTest.ts'
import { holdAnswer } from './badNetwork.ts'
import { pullDown } from './finger.ts'

test.describe('For a member', () => {
  test.use({ loggedIn: true })

  test('following somebody counts once, and their posts come', async ({ page, quiet }) => {
    await page.goto('/pages/community/new')
    await quiet()
    await page.getByRole('button', { name: '关注', exact: true }).first().click()
    await page.getByRole('button', { name: '关注更多' }).click()
    const row = page.locator('.van-popup li').filter({ hasText: '糯米团子' })
    const follow = row.getByRole('button', { name: '关注' })
    const followers = Number(/已有(\d+)/.exec(await row.innerText())![1])
    const requests: string[] = []
    page.on('request', (request) => requests.push(request.url()))
    await follow.dblclick()
    await expect(follow).toHaveText('已关注')
    await expect(row).toContainText(`已有${followers + 1}人关注`)
    expect(requests.filter((url) => url.includes('CollectionDynamic'))).toHaveLength(1)
  })

  test('who is followed stays so in suggestions that come late', async ({ page, quiet }) => {
    await page.goto('/pages/community/new')
    await quiet()
    await page.getByRole('button', { name: '关注', exact: true }).first().click()
    const late = await holdAnswer(page, '**/follow/recommendMember/list*')
    await page.getByRole('button', { name: '关注更多' }).click()
    await late.given
    const row = page.locator('.van-popup li').filter({ hasText: '糯米团子' })
    const button = row.getByRole('button', { name: '关注' })
    await button.click()
    await expect(button).toHaveText('已关注')
    late.release()
    await quiet()
    await expect(button).toHaveText('已关注')
  })

  test('new posts come on top of what was read further down, and those of former friends go', async ({
    page,
    app,
    request,
  }) => {
    let [newest, oldest] = [12, 1]
    await page.route('**/follow/article/list*', async (route) => {
      const response = await route.fetch()
      const answer = await response.json()
      const first =
        newest - 4 * (Number(new URL(route.request().url()).searchParams.get('page')) - 1)
      const ids = [0, 1, 2, 3].map((index) => first - index).filter((id) => id >= oldest)
      const [post] = answer.data.items
      const items = ids.map((id) => ({ ...post, id, title: `第${id}篇` }))
      await route.fulfill({ response, json: { ...answer, data: { items } } })
    })
    await page.goto('/pages/community/new')
    await page.getByRole('button', { name: '关注', exact: true }).first().click()
    const titles = page.locator('.follow-pane__posts').getByText(/^第\d+篇$/)
    const numbers = async () =>
      (await titles.allInnerTexts()).map((title) => parseInt(title.slice(1)))
    const posts = () => Array.from({ length: newest + 1 - oldest }, (_, index) => newest - index)
    const leaveAndReturn = async () => {
      await page.getByRole('button', { name: '我的', exact: true }).click()
      await page.getByRole('button', { name: '社区' }).click()
    }
    await expect(async () => {
      await titles.last().scrollIntoViewIfNeeded()
      expect(await numbers()).toEqual(posts())
    }).toPass()

    ;[newest, oldest] = [14, 3]
    await leaveAndReturn()
    await expect.poll(numbers).toEqual(posts())

    newest = 2
    await request.post(`${sandboxOf(app)}/main/api/dynamic/dynamic_detail/CollectionDynamic`, {
      headers: { 'XX-Token': 'sandbox-member-1' },
      data: { userid: 1, touserid: 6 },
    })
    await leaveAndReturn()
    await expect(page.getByText('没有关注的动态，快去多关注一些人吧')).toBeVisible()
    const formerFriend = page.locator('.follow-pane__nobody li').filter({ hasText: '泳池里的鱼' })
    await expect(formerFriend.getByRole('button', { name: '关注' })).toHaveText('关注')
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
  await page.getByRole('button', { name: '羽毛球', exact: true }).click()
  await expect(page.getByRole('tab', { name: '动态' })).toBeVisible()
})

test('A tab that is chosen while another still loads shows what was found', async ({
  page,
  quiet,
}) => {
  await page.goto('/packageC/community/search')
  await quiet()
  await page.getByRole('searchbox').fill('跑')
  await page.keyboard.press('Enter')
  await page.getByText('本周跑团安排').waitFor()
  await page.getByRole('searchbox').fill('球')
  const late = await holdAnswer(page, '**/article/article/list*')
  await page.keyboard.press('Enter')
  await late.given
  await page.getByRole('tab', { name: '话题' }).click()
  await page.mouse.wheel(0, 500)
  late.release()
  await expect(page.getByText('三分球挑战')).toBeVisible()
})

test('What was found for one keyword is gone under the next, also when that cannot be read', async ({
  page,
  faults,
}) => {
  await page.goto('/packageC/community/search')
  const searchFor = async (keyword: string) => {
    await page.getByRole('searchbox').fill(keyword)
    await page.keyboard.press('Enter')
  }
  await searchFor('跑')
  await page.getByText('本周跑团安排').waitFor()
  await page.route('**/article/article/list*', (route) => route.abort())
  await searchFor('羽毛球')
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible()
  await expect(page.getByText('本周跑团安排')).toHaveCount(0)
  faults.length = 0
})

test('Text that was typed but not searched for changes no list', async ({ page, quiet }) => {
  await page.goto('/packageC/topic/square')
  await quiet()
  await page.getByRole('searchbox').fill('没有这样的话题')
  const asked = page.waitForRequest('**/article/topic/list*')
  await page.getByRole('tab').nth(2).click()
  expect((await asked).url()).not.toContain('keyword')
})

test('A topic without introduction says so', async ({ page, quiet }) => {
  await page.route('**/TopicDynamicDetail', async (route) => {
    const response = await route.fetch()
    const answer = await response.json()
    await route.fulfill({ response, json: { ...answer, data: { ...answer.data, tips: null } } })
  })
  await page.goto('/packageB/topicdetail/topicdetail?id=1')
  await quiet()
  await expect(page.getByText('话题介绍：暂无介绍')).toBeVisible()
})

test('A visitor logs in before anything is written to a club or in a topic', async ({ page }) => {
  for (const [address, button] of [
    ['/packageB/components/select-club?all=1&type=1', '加入'],
    ['/packageB/topicdetail/topicdetail?id=1', '参与讨论'],
  ] as const) {
    await page.goto(address)
    await page.getByRole('button', { name: button, exact: true }).first().click()
    await expect(page.getByText('登录/注册')).toBeVisible()
    await expect(page.getByRole('textbox', { name: /加入理由|正文/ })).toHaveCount(0)
  }
})

test('A pull that begins on the recommended clubs reads the posts anew', async ({
  page,
  quiet,
}) => {
  await page.goto('/pages/community/new')
  await quiet()
  const { y, height } = (await page.locator('.side-strip:visible').first().boundingBox())!
  await pullDown(page, (y + height / 2) / page.viewportSize()!.height)
  await expect(page.getByText('刷新成功')).toBeVisible()
})

test('Each search box takes the cursor, not the first one alone', async ({ page }) => {
  await page.goto('/packageB/search/search?type=2')
  await expect(shownPage(page).getByRole('searchbox')).toBeFocused()
  await openPage(page, '/packageC/community/search')
  await expect(shownPage(page).getByRole('searchbox')).toBeFocused()
  await openPage(page, '/packageB/components/select-venue')
  await shownPage(page).getByRole('button', { name: '搜索' }).click()
  await expect(shownPage(page).getByRole('searchbox')).toBeFocused()
})
