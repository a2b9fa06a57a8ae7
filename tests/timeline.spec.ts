import { sandboxOf } from '../scripts/ports.ts'
import { expect, openPage as openAbove, phoneOf, shownPage, test } from './appTest.ts'
import { loseAnswer } from './badNetwork.ts'

const timeline = (id: number) => `/packageE/timeline?id=${id}`

test('a visitor is asked to log in', async ({ page }) => {
  await page.goto(timeline(3))
  await expect(page.getByText('请重新登录')).toBeVisible()
  await page.getByRole('button', { name: '去登录' }).tap()
  await expect(page.locator('[data-page="packageE/login/login"]')).toBeVisible()
  expect(await page.evaluate(() => window.lanling!.storage.get('loginThenJumpUrl'))).toBe(
    timeline(3),
  )
})

test.describe('for a member', () => {
  test.use({ loggedIn: true })

  test('a like in one feed is seen in the other open feeds', async ({ page }) => {
    const like = shownPage(page).getByRole('button', { name: '点赞' }).first()
    await page.goto(timeline(3))
    await expect(like).toBeVisible()
    await openAbove(page, timeline(3))
    await expect(page.locator('[data-page]')).toHaveCount(2)
    const count = Number(await like.textContent())
    await like.tap()
    await expect(like).toHaveText(String(count + 1))
    await page.goBack()
    await expect(page.locator('[data-page]')).toHaveCount(1)
    await expect(like).toHaveText(String(count + 1))
    await expect(like).toHaveAttribute('aria-pressed', 'true')
    await like.tap()
    await expect(like).toHaveText(String(count))
  })

  test('others are followed, also after a lost answer, and a collected post joins the own favourites', async ({
    page,
    faults,
  }) => {
    await page.goto(timeline(3))
    await page.getByRole('button', { name: '+关注' }).tap()
    const followed = page.getByRole('button', { name: /^(已|互相)关注$/ })
    await expect(followed).toBeVisible()
    await loseAnswer(page, '**/interactive/memberAttention')
    await followed.tap()
    await expect(page.getByText('网络错误').first()).toBeVisible()
    await followed.tap()
    await expect(page.getByRole('button', { name: '+关注' })).toBeVisible()
    faults.length = 0
    const collect = page.getByRole('button', { name: '收藏' }).first()
    await collect.tap()
    await expect(collect).toHaveAttribute('aria-pressed', 'true')
    await openAbove(page, timeline(1))
    await shownPage(page).getByRole('tab', { name: '收藏' }).tap()
    await expect(shownPage(page).locator('.info-list').getByText('新手第一次双打')).toBeVisible()
  })

  test('a coach opens on what can be booked', async ({ page }) => {
    await page.goto(timeline(8))
    await expect(page.getByRole('tab', { selected: true })).toHaveText('主页')
    await page.getByRole('button', { name: '购买' }).last().tap()
    await page.waitForFunction(() => window.lanling!.currentPage()?.path === 'packageB/pay/pay')
    const { paydata } = await page.evaluate(() => window.lanling!.currentPage()!.query)
    const { goodsInfo, orderInfo } = JSON.parse(paydata)
    expect(orderInfo).toEqual({ instructor_card_id: 2, type: 34 })
    expect(goodsInfo).toMatchObject({ name: '体能训练月卡', title: '陈建涛' })
  })

  test('an own post appears, is hidden from others and deleted', async ({
    page,
    app,
    request,
    browser,
    quiet,
  }) => {
    await page.goto(timeline(1))
    const posts = page.locator('.post-card')
    await expect(posts).not.toHaveCount(0)
    await request.post(`${sandboxOf(app)}/main/api/home/article/setArticle`, {
      headers: { 'XX-Token': 'sandbox-member-1' },
      data: { content: '今天的"海"很平', photo_urls: 0 },
    })
    await page.evaluate(() => window.lanling!.bus.emit('update_dynamic_list', {}))
    const post = posts.filter({ hasText: '今天的"海"很平' })
    const choose = async (operation: string) => {
      await post.getByRole('button', { name: '管理动态' }).tap()
      await page.getByRole('button', { name: operation }).tap()
    }

    await choose('修改可见范围')
    await page.getByRole('button', { name: '仅自己可见' }).tap()
    await expect(post.getByRole('img', { name: '仅自己可见' })).toBeVisible()
    const other = await phoneOf(2, browser, app)
    await other.goto(timeline(1))
    await expect(other.locator('.post-card')).not.toHaveCount(0)
    await expect(other.getByText('今天的"海"很平')).toHaveCount(0)
    await other.context().close()

    await choose('删除')
    await page.getByRole('button', { name: '取消' }).tap()
    await quiet()
    await expect(post).toBeVisible()

    await page.route('**/home/article/delete', (route) =>
      route.fulfill({ json: { code: 0, msg: '该动态正在审核中', data: null } }),
    )
    await choose('删除')
    await page.getByRole('button', { name: '确定' }).tap()
    await expect(page.getByText('该动态正在审核中')).toBeVisible()
    await expect(post).toBeVisible()

    await page.unroute('**/home/article/delete')
    await choose('删除')
    await page.getByRole('button', { name: '确定' }).tap()
    await expect(page.getByText('删除成功')).toBeVisible()
    await expect(post).toHaveCount(0)
  })

  test('a refused background is not shown as saved', async ({ page }) => {
    await page.goto(timeline(1))
    await page.route('**/setDynamicPic', (route) =>
      route.fulfill({ json: { code: 0, msg: '图片不合规', data: null } }),
    )
    await page.getByRole('button', { name: '换背景' }).tap()
    await page.getByRole('button', { name: '确定修改' }).tap()
    await expect(page.getByText('图片不合规')).toBeVisible()
    await expect(page.getByText('修改主页背景')).toBeVisible()
  })
})
