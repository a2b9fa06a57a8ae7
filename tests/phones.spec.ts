import type { Page } from '@playwright/test'
import { expect, isConnected, test } from './appTest.ts'

test.use({ loggedIn: true })

/** Goes on as another member of the sandbox. */
const becomeMember = (page: Page, id: number) =>
  page.evaluate((member) => {
    const { im, storage } = window.lanling!
    storage.set('token', `sandbox-member-${member}`)
    storage.set('resetToken_time', Date.now())
    storage.set('user_info', { id: member })
    im.commit('init')
  }, id)

const write = (page: Page, to: number, content: string) =>
  page.evaluate(
    ([fid, text]) => window.lanling!.im.commit('sendTextMsg', { fid, content: text, group: false }),
    [to, content] as const,
  )

const openChat = (page: Page, with_id: number) =>
  page.evaluate(
    (id) => window.lanling!.im.commit('changeConversation', { id, user_id: id }),
    with_id,
  )

const lastTexts = (page: Page, count: number) =>
  page.evaluate(
    (last) =>
      window
        .lanling!.im.state.currentConversation.msgList.slice(-last)
        .map(({ from_id, content }) => `${from_id}: ${content}`),
    count,
  )

test('Two phones write to each other', async ({ page, browser, baseURL }) => {
  const context = await browser.newContext({ baseURL })
  const other = await context.newPage()
  await Promise.all([page.goto('/'), other.goto('/')])
  for (const phone of [page, other]) await phone.waitForFunction(() => window.lanling)
  await becomeMember(other, 2)
  await Promise.all([isConnected(page), isConnected(other)])
  await openChat(page, 2)
  await openChat(other, 1)

  expect(await write(page, 2, '明早六点，海滨公园？')).toBe(true)
  await expect.poll(() => lastTexts(other, 1)).toEqual(['1: 明早六点，海滨公园？'])
  expect(await write(other, 1, '好，不见不散')).toBe(true)
  const talk = ['1: 明早六点，海滨公园？', '2: 好，不见不散']
  await expect.poll(() => lastTexts(page, 2)).toEqual(talk)
  await expect.poll(() => lastTexts(other, 2)).toEqual(talk)
  await context.close()
})

test('What a member does to friends, clubs and posts reaches the back end', async ({
  page,
  quiet,
}) => {
  await page.goto('/')
  await quiet()
  const seen = await page.evaluate(async () => {
    const { MineService, MotionCircleService, MotionClubService } = await window.lanling!.services()
    const ids = (answer: unknown) => (answer as { list: { id: number }[] }).list.map(({ id }) => id)
    const friends = async () => ids(await MineService.FriendList())
    const [fan] = ids(await MineService.FansList())

    await MineService.FansOperator(-1, { id: fan, is_follow: 0 })
    const isFriend = (await friends()).includes(fan)
    await MineService.FirendByDelete(0, { id: fan })
    const isStillFriend = (await friends()).includes(fan)

    await MotionClubService.JoinClub({ club_id: 7, reamark: '想一起玩飞盘' })
    const { remark } = (await MotionClubService.UserRole(7)) as { remark: string }

    await MotionCircleService.Publish({ content: '海面很平', type: 1 })
    const posts = ids(await MotionCircleService.SearchByDynamic({ keyword: '海面很平' }))
    return { isFriend, isStillFriend, remark, posts: posts.length }
  })
  expect(seen).toEqual({ isFriend: true, isStillFriend: false, remark: '想一起玩飞盘', posts: 1 })
})
