import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { sandboxOf } from '../scripts/ports.ts'
import { expect, relaunch, test } from './appTest.ts'
import { loseAnswer } from './badNetwork.ts'

const picture = readFileSync('public/static/detault-avatar.png')
const pictures = ['1.png', '2.png', '3.png'].map((name) => ({
  name,
  mimeType: 'image/png',
  buffer: picture,
}))
const film = {
  name: 'film.webm',
  mimeType: 'video/webm',
  buffer: readFileSync('sandbox/pictures/runner.webm'),
}

async function attach(page: Page, choice: '选择图片' | '选择视频', files: (typeof pictures)[0][]) {
  await page.getByRole('button', { name: '图片/视频' }).click()
  const chooser = page.waitForEvent('filechooser')
  await page.getByText(choice).click()
  await (await chooser).setFiles(files)
}

const publish = (page: Page) => page.getByRole('button', { name: '发布', exact: true }).click()

test.use({ loggedIn: true })

test('A post keeps what was typed when it is refused, and then goes through its whole life', async ({
  page,
  quiet,
}) => {
  await page.goto('/packageB/dynamic/publish')
  await attach(page, '选择图片', pictures)
  await expect(page.getByRole('button', { name: /^图片\d$/ })).toHaveCount(3)
  await page.getByPlaceholder('写标题(选填)').fill('周三约球')
  const text = page.getByLabel('正文')
  await text.fill('下班一起来，')
  await text.press('End')
  await text.pressSequentially('@')
  await page.getByRole('button', { name: '陈教练' }).first().click()
  await expect(text).toHaveValue('下班一起来，@陈教练@')
  await page.getByText('运动记录').click()
  await page.getByRole('button', { name: /公里/ }).first().click()
  await page.getByText('选话题').click()
  await page
    .getByRole('button', { name: /三分球挑战/ })
    .first()
    .click()

  await page.getByRole('button', { name: '公开' }).click()
  await page.getByText('仅自己可见').click()

  await page.route('**/dynamic/release', (route) =>
    route.fulfill({ json: { code: 0, msg: '内容正在审核', data: null } }),
  )
  await publish(page)
  await expect(page.getByText('内容正在审核')).toBeVisible()
  await expect(text).toHaveValue('下班一起来，@陈教练@')
  await page.unroute('**/dynamic/release')
  await publish(page)

  await expect(page.getByRole('heading', { name: '周三约球' })).toBeVisible()
  await expect(page.getByRole('link', { name: '@陈教练' })).toBeVisible()
  await expect(page.getByRole('button', { name: /跑步 .+公里/ })).toBeVisible()
  await expect(page.getByRole('button', { name: '三分球挑战' })).toBeVisible()
  const address = await page.evaluate(() => window.lanling!.currentPage()!.address)

  await page.goto(address.replace('detail?', 'publish?type=1&'))
  await text.fill('改到周四，@陈教练@')
  await publish(page)
  await expect(page.getByText('改到周四')).toBeVisible()
  await expect(page.getByText('可见范围：仅自己可见')).toBeVisible()
  await expect(page.getByRole('link', { name: '@陈教练' })).toBeVisible()

  await page.getByRole('button', { name: /^评论/ }).click()
  await page.getByRole('textbox', { name: '评论' }).fill('几点？')
  await page.getByRole('button', { name: '发布' }).dblclick()
  const comment = page.getByRole('article').filter({ hasText: '几点？' })
  await expect(comment).toHaveCount(1)
  await comment.getByRole('button', { name: '回复' }).click()
  await page.getByRole('textbox', { name: '评论' }).fill('七点')
  await page.getByRole('button', { name: '发布' }).click()
  await expect(comment).toContainText('1 回复')
  await comment.getByRole('button', { name: '点赞' }).click()
  await expect(comment.getByRole('button', { name: '取消点赞' })).toContainText('1')
  await expect(comment).toContainText('作者赞过')
  await page.getByRole('button', { name: /^点赞/ }).last().dblclick()
  await expect(page.getByText('有 1 人觉得很赞')).toBeVisible()

  await relaunch(page, '/packageB/topicdetail/topicdetail?id=4')
  await page.getByRole('heading', { name: '周三约球' }).click()
  await page.getByRole('button', { name: '管理动态' }).click()
  await page.getByText('删除动态').click()
  await page.getByText('确定', { exact: true }).click()
  await expect(page.getByText('删除成功')).toBeVisible()
  await relaunch(page, '/packageB/topicdetail/topicdetail?id=4')
  await quiet()
  await expect(page.getByRole('heading', { name: '周三约球' })).toBeHidden()
})

test('A picture that is deleted from a post is said to be gone', async ({ page }) => {
  await page.goto('/packageB/dynamic/publish')
  await attach(page, '选择图片', pictures)
  await page.getByRole('button', { name: '删除图片' }).first().click()
  await page.getByRole('button', { name: '确定' }).click()
  await expect(page.getByText('删除成功')).toBeVisible()
  await expect(page.getByRole('button', { name: /^图片\d$/ })).toHaveCount(2)
})

test('A film that is published later stays with its author', async ({ page, app }) => {
  await page.goto('/packageB/dynamic/publish')
  await attach(page, '选择视频', [film])
  await expect(page.getByRole('button', { name: '播放视频' })).toBeVisible()
  await page.getByLabel('正文').fill('下周的预告')
  // The sheet offers the present minute, which in its first second is not over yet.
  await page.clock.setFixedTime(new Date().setSeconds(30))
  await page.getByRole('button', { name: '定时' }).click()
  await page.getByText('下一步').click()
  await page.getByText('确认', { exact: true }).click()
  await expect(page.getByText('不能选择过去的时间')).toBeVisible()
  const tomorrow = new Date(Date.now() + 8 * 3_600_000 + 86_400_000).toISOString().slice(0, 10)
  await page.route('**/dynamic/release', (route) => {
    const body = { ...route.request().postDataJSON(), timing_open: `${tomorrow} 08:00:00` }
    return route.continue({ postData: JSON.stringify(body) })
  })
  await publish(page)
  await expect(page.getByText(`将于 ${tomorrow} 08:00:00 定时发布 目前仅您本人可见`)).toBeVisible()
  await expect(page.locator('video')).toBeVisible()

  const { id } = await page.evaluate(() => window.lanling!.currentPage()!.query)
  const url = `${sandboxOf(app)}/main/api/v1/dynamic/dynamic/info?id=${id}`
  const seen = await (await fetch(url, { headers: { 'XX-Token': 'sandbox-member-2' } })).json()
  expect(seen).toMatchObject({ code: 2 })
})

test('An answer counts although its thread was closed before it arrived', async ({ page }) => {
  await page.goto('/packageB/dynamic/detail?id=17')
  const comments = page.getByRole('article')
  await page.getByRole('button', { name: /^评论/ }).click()
  await page.getByRole('textbox', { name: '评论' }).fill('几点？')
  await page.getByRole('button', { name: '发布' }).click()
  const comment = comments.filter({ hasText: '几点？' })
  await comment.getByRole('button', { name: '回复' }).click()
  await page.getByRole('textbox', { name: '评论' }).fill('七点')
  await page.getByRole('button', { name: '发布' }).click()
  await expect(comment).toContainText('1 回复')

  let answer = () => {}
  const closed = new Promise<void>((resolve) => (answer = resolve))
  await page.route('**/SendDynamicComment', async (route) => {
    await closed
    await route.continue()
  })
  await comment.getByText('1 回复').click()
  const thread = page.getByRole('dialog')
  await thread.getByRole('textbox', { name: '评论' }).fill('八点')
  const sending = page.waitForRequest('**/SendDynamicComment')
  await thread.getByRole('button', { name: '发布' }).click()
  await sending
  await thread.getByRole('button', { name: '关闭' }).click()
  await expect(thread).toBeHidden()
  answer()
  await expect(comment).toContainText('2 回复')
})

test('A notice about a comment leads to it, also when the post comes late', async ({ page }) => {
  await page.route('**/dynamic/dynamic/info*', async (route) => {
    const response = await route.fetch()
    const answer = await response.json()
    const [first] = answer.data.commentlist.data
    const data = Array.from({ length: 9 }, (_, index) => ({ ...first, id: 900 + index }))
    answer.data.commentlist.data = data
    await new Promise((resolve) => setTimeout(resolve, 800))
    await route.fulfill({ response, json: answer })
  })
  await page.goto('/packageB/dynamic/detail?id=17&commentId=908')
  await expect(page.locator('#comment_908')).toBeInViewport()
})

test('A second tap on "取消拉黑" opens nobody', async ({ page }) => {
  await page.goto('/packageB/dynamic/detail?id=18')
  await page.getByRole('button', { name: '分享' }).click()
  await page.getByText('拉黑', { exact: true }).click()
  await expect(page.getByText('拉黑成功')).toBeVisible()

  await relaunch(page, '/packageB/dynamic/blocklist/blocklist')
  let answer = () => {}
  const tapped = new Promise<void>((resolve) => (answer = resolve))
  await page.route('**/CancelBlockUseridDynamic', async (route) => {
    await tapped
    await route.continue()
  })
  await page.getByRole('button', { name: '取消拉黑' }).dblclick()
  answer()
  await expect(page.getByText('已取消拉黑，正常显示TA的动态')).toBeVisible()
  const path = await page.evaluate(() => window.lanling!.currentPage()!.path)
  expect(path).toBe('packageB/dynamic/blocklist/blocklist')
})

test('A like or a mark whose answer was lost is there after the next tap, and counted once', async ({
  page,
  faults,
}) => {
  await page.goto('/packageB/dynamic/detail?id=17')
  const like = page.getByRole('article').first().getByRole('button', { name: /点赞/ })
  const collect = page.getByRole('button', { name: '收藏' })
  for (const [button, address] of [
    [like, '**/SetLikeForComment'],
    [collect, '**/LikeOrCollectionDynamic'],
  ] as const) {
    const before = Number(await button.innerText())
    await expect(button).toHaveAttribute('aria-pressed', 'false')
    await loseAnswer(page, address)
    await button.click()
    await expect(page.getByText('网络错误')).toBeVisible()
    await button.click()
    await expect(button).toHaveAttribute('aria-pressed', 'true')
    await expect(button).toHaveText(String(before + 1), { useInnerText: true })
  }
  faults.length = 0
})

test('What was deleted without an answer is gone', async ({ page, faults }) => {
  await page.goto('/packageB/dynamic/detail?id=17')
  await page.getByRole('button', { name: /^评论/ }).click()
  await page.getByRole('textbox', { name: '评论' }).fill('写错了')
  await page.getByRole('button', { name: '发布' }).click()
  const comment = page.getByRole('article').filter({ hasText: '写错了' })
  await loseAnswer(page, '**/DeleteDynamicComment')
  await comment.getByRole('button', { name: '删除' }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await expect(comment).toHaveCount(0)

  await page.goto('/packageB/dynamic/detail?id=20')
  await loseAnswer(page, '**/home/article/delete')
  await page.getByRole('button', { name: '管理动态' }).click()
  await page.getByText('删除动态').click()
  await page.getByRole('button', { name: '确定' }).click()
  await expect(page.getByText('删除成功')).toBeVisible()
  faults.length = 0
})
