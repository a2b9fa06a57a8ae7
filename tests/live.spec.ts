import type { Page } from '@playwright/test'
import { requireChromium } from '../scripts/chromium.ts'
import { sandboxOf } from '../scripts/ports.ts'
import { expect, isConnected, openPage, phoneOf, test } from './appTest.ts'
import { swipeUp, tapTwice } from './finger.ts'

test.use({
  launchOptions: {
    executablePath: requireChromium(),
    args: [
      '--use-fake-device-for-media-stream',
      '--use-fake-ui-for-media-stream',
      '--autoplay-policy=no-user-gesture-required',
    ],
  },
})

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).tap()

async function watch(page: Page, query: string) {
  await page.goto('/packageA/live/index')
  await isConnected(page)
  await openPage(page, `/packageA/live/player?${query}`)
}

/** Which of the rooms in the flow play. */
const playing = (page: Page) =>
  page
    .locator('.player')
    .evaluateAll((players) =>
      players.map((player) => player.querySelector('video')?.paused === false),
    )

test('Visitors swipe through the live rooms, and are asked to log in before they take part', async ({
  page,
}) => {
  await page.goto('/packageA/live/index')
  await press(page, '直播流')
  await expect.poll(() => playing(page)).toEqual([true, false, false, false, false])
  await swipeUp(page)
  await expect.poll(() => playing(page)).toEqual([false, true, false, false, false])
  await swipeUp(page)
  await expect(page.getByText('主播暂时离开')).toBeVisible()
  await page.getByPlaceholder('聊几句吧...').last().tap()
  await expect(page.locator('[data-page="packageE/login/login"]')).toBeVisible()
})

test('A picture that breaks off says so, comes back or has ended, and a replay goes on where it was left', async ({
  page,
  faults,
}) => {
  const film = page.locator('.player video')
  const trouble = page.getByText('播放遇到问题，请稍候查看')
  await page.route('**/*.mp4', (route) => route.abort())
  await page.goto('/packageA/live/player?roomId=4')
  await expect(trouble).toBeVisible()
  await page.unroute('**/*.mp4')
  await expect(trouble).toBeHidden()

  await page.route('**/v1/live/detail**', async (route) => {
    const response = await route.fetch()
    const answer = await response.json()
    Object.assign(answer.data, { status: 3, live: null })
    await route.fulfill({ response, json: answer })
  })
  await expect(page.getByText('主播已结束直播')).toBeVisible()
  await page.unroute('**/v1/live/detail**')
  faults.length = 0

  await page.goto('/packageA/live/player?roomId=5')
  await film.evaluate(async (replay: HTMLVideoElement) => {
    replay.pause()
    replay.currentTime = 3
    await new Promise((resolve) => replay.addEventListener('seeked', resolve, { once: true }))
  })
  await openPage(page, '/packageA/live/index')
  await expect(film).toBeHidden()
  expect(await film.evaluate((replay: HTMLVideoElement) => replay.currentTime)).toBe(3)
})

test.describe('A member', () => {
  test.use({ loggedIn: true })

  test('watches a room from another side, comments and likes', async ({ page, browser, app }) => {
    const otherPhone = await phoneOf(1, browser, app)
    await otherPhone.goto('/pages/chat/index')
    await isConnected(otherPhone)
    await watch(page, 'roomId=1')
    await expect(page.getByText('澜小翎 来了')).toBeVisible()

    await press(page, '切换视角')
    await expect(page.getByRole('dialog').getByRole('listitem')).toHaveText([
      '城市足球联赛',
      '城市足球联赛1号视角',
      '球门后',
    ])
    const film = page.locator('video')
    const before = await film.getAttribute('src')
    await press(page, '球门后')
    await expect(film).not.toHaveAttribute('src', before!)

    const input = page.getByPlaceholder('聊几句吧...')
    await input.fill(' 好球！ ')
    await press(page, '发送')
    await expect(page.getByRole('list', { name: '评论' })).toContainText('澜小翎： 好球！')
    await expect(input).toHaveValue('')

    await tapTwice(page)
    await expect(page.getByText('89本场点赞')).toBeVisible()

    const knowsRoom = () =>
      window.lanling!.im.state.conversationList.some(({ lastMsgLabel }) =>
        ['好球！', '给主播点赞'].includes(lastMsgLabel.trim()),
      )
    await otherPhone.waitForFunction(knowsRoom)
    await expect(otherPhone.getByText('老船长阿海')).toBeVisible()
    await expect(otherPhone.getByText('城市足球联赛')).toHaveCount(0)
    await otherPhone.context().close()
  })

  test('who turns the screen sees new comments cross it, none that stood there before, and the newest when it stands again', async ({
    page,
  }) => {
    await watch(page, 'roomId=1')
    const comment = async (text: string) => {
      await page.getByPlaceholder('聊几句吧...').fill(text)
      await press(page, '发送')
    }
    const list = page.getByRole('list', { name: '评论' })
    await expect(page.getByText('澜小翎 来了')).toBeVisible()
    await comment('好球'.repeat(128))
    await expect(list).toContainText('好球')

    await page.setViewportSize({ width: 844, height: 390 })
    await expect(list).toHaveCount(0)
    // They cross the screen and are gone.
    const crossed = await page.locator('.floating-comments').evaluateHandle((area) => {
      const texts = [...area.children].map(({ textContent }) => textContent!.trim())
      new MutationObserver((changes) => {
        for (const node of changes.flatMap(({ addedNodes }) => [...addedNodes]))
          if (node instanceof HTMLElement) texts.push(node.innerText.trim())
      }).observe(area, { childList: true })
      return texts
    })
    await comment('再来一个')
    await expect.poll(() => crossed.jsonValue()).toEqual(['再来一个'])
    await page.setViewportSize({ width: 390, height: 844 })
    await expect(list.getByText('再来一个')).toBeInViewport()

    await page.goBack()
    const kept = () =>
      window.lanling!.im.state.conversationList.flatMap(({ isGroup, msgList }) =>
        isGroup ? msgList : [],
      ).length
    await expect.poll(() => page.evaluate(kept)).toBe(0)
  })

  test('sends the word that their keyboard still offers candidates for', async ({ page }) => {
    await watch(page, 'roomId=1')
    await expect(page.getByText('澜小翎 来了')).toBeVisible()
    const input = page.getByPlaceholder('聊几句吧...')
    await input.tap()
    await expect(input).toBeFocused()
    const keyboard = await page.context().newCDPSession(page)
    const word = { text: 'hao qiu', selectionStart: 7, selectionEnd: 7 }
    await keyboard.send('Input.imeSetComposition', word)
    await press(page, '发送')
    await expect(page.getByRole('list', { name: '评论' })).toContainText('澜小翎：hao qiu')
    await expect(input).toHaveValue('')
    await expect(input).toBeFocused()
  })

  test('applies for a room, and finds it open once that is approved', async ({ page, app }) => {
    const start = () => press(page, '发起直播')
    await page.goto('/packageA/live/index')
    await start()
    await expect(page.getByText('您暂未申请直播间')).toBeVisible()
    await press(page, '申请直播间')
    await expect(page.getByText('已提交开通直播审核')).toBeVisible()
    await start()
    await expect(page.getByText('正在审核中')).toBeVisible()
    await fetch(`${sandboxOf(app)}/sandbox/review?accept=1`, {
      method: 'POST',
      headers: { 'XX-Token': 'sandbox-member-1' },
    })
    await start()
    await expect(page.getByText('澜小翎的直播间')).toBeVisible()
  })

  test('keeps the comment that does not arrive, and sees no other chat in the room', async ({
    page,
  }) => {
    await page.route('**/group/join', (route) =>
      route.fulfill({ json: { code: 0, msg: '群已满' } }),
    )
    await page.goto('/packageD/onetoonetalk/onetoonetalk?conversationId=2&remoteUserId=2')
    await isConnected(page)
    await expect(page.getByText('周六早上的场地我约到了')).toBeVisible()
    await page.evaluate(() => void window.lanling!.openPage('/packageA/live/player?roomId=1'))
    await expect(page.getByText('群已满')).toBeVisible()
    await expect(page.getByRole('list', { name: '评论' }).getByRole('listitem')).toHaveCount(0)
    const input = page.getByPlaceholder('聊几句吧...')
    await input.fill('加油')
    await press(page, '发送')
    await expect(page.getByText('您不在该群聊中')).toBeVisible()
    await expect(input).toHaveValue('加油')
  })
})
