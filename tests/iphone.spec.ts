import { expect } from '@playwright/test'
import { sandboxOf } from '../scripts/ports.ts'
import { hasWebKit } from '../scripts/webkit.ts'
import { test, type IPhone } from './iphone.ts'
import { addressOf, GROUP, pageGroups } from './pageGroups.ts'
import { faultsInContent, faultsInScrolling, isBlank } from './pageQuestions.ts'

test.skip(!hasWebKit(), 'WebKit is not installed')
test.setTimeout(GROUP * 60_000)

for (const group of pageGroups) {
  test(`${group[0]} and the pages after it show what they are about`, async ({ onIPhone }) => {
    const found = await onIPhone(async (phone) => {
      const faults: Record<string, string[]> = {}
      for (const path of group) {
        await phone.relaunch(addressOf(path))
        const seen = await faultsOn(phone)
        if (seen.length) faults[path] = seen
      }
      return faults
    })
    expect(found).toEqual({})
  })
}

test('A member books a court and pays', async ({ onIPhone }) => {
  await onIPhone(async (phone) => {
    await phone.relaunch('/packageA/gym/component/siteDetail/siteDetail?id=3&at=7&index=1')
    await phone.press('', '.day-strip__day')
    await phone.press('', '.slot-state--free')
    await phone.press('立即预定')
    await phone.press('提交订单')
    await phone.press('确认支付')
    await phone.press('成功')
    await phone.sees('已支付')
    expect(await faultsOn(phone)).toEqual([])
  })
})

test('A member writes a post with a picture', async ({ onIPhone }) => {
  await onIPhone(async (phone) => {
    await phone.relaunch('/packageB/dynamic/publish')
    await phone.press('图片/视频')
    await phone.pick('选择图片', 'public/static/detault-avatar.png')
    await phone.find('图片1')
    await phone.type('写标题(选填)', '周三约球')
    await phone.type('正文', '下班一起来')
    await phone.press('发布')
    await phone.sees('下班一起来')
    await phone.quiet()
    expect(await faultsOn(phone)).toEqual([])
  })
})

test('A member chats', async ({ onIPhone }) => {
  await onIPhone(async (phone) => {
    await phone.relaunch('/packageD/onetoonetalk/onetoonetalk?conversationId=2&remoteUserId=2')
    const text = '明天下午三点在体育馆门口见，别忘了带上球拍和水'
    const height = () => phone.ask(() => document.querySelector('.chat-input__field')!.clientHeight)
    const oneLine = await height()
    await phone.type('输入消息以发送', text)
    expect(await height()).toBeGreaterThan(oneLine + 20)
    await phone.press('发送')
    await phone.find(text, '.chat-bubble--own .chat-bubble__content')
    expect(await height()).toBe(oneLine)
    await phone.wait('The answer of the other member', () =>
      [...document.querySelectorAll('.chat-bubble')].at(-1)?.matches(':not(.chat-bubble--own)'),
    )
    expect(await faultsOn(phone)).toEqual([])
  })
})

test('New posts on top leave readers where they are', async ({ onIPhone, heardApp }) => {
  await onIPhone(async (phone) => {
    await phone.relaunch('/pages/community/new')
    await phone.press('关注')
    await phone.find('', '.follow-pane__posts .post-card')
    await phone.quiet()
    const former = await phone.ask(scrollToLastPost)
    await phone.press('我的')
    await fetch(`${sandboxOf(heardApp.address)}/main/api/v1/dynamic/dynamic/release`, {
      method: 'POST',
      headers: { 'content-type': 'application/json', 'XX-Token': 'sandbox-member-6' },
      body: JSON.stringify({ content: '刚刚游完', imgs: ['/files/none.png'], display_level: 0 }),
    })
    await phone.press('社区')
    await phone.wait('The new post', () => {
      const [first] = document.querySelectorAll('.follow-pane__posts .post-card')
      return first?.textContent?.includes('刚刚游完')
    })
    // The picture of the new post moves them once more, until it is drawn.
    await expect.poll(() => phone.ask(placeOfLastPost)).toBeCloseTo(former, -1)
  })
})

/** Answers once the app has heard of it. */
function scrollToLastPost(): Promise<number> {
  const post = [...document.querySelectorAll('.follow-pane__posts .post-card')].at(-1)!
  return new Promise((resolve) => {
    const place = () => resolve(post.getBoundingClientRect().top)
    post.closest('.scroll-pane')!.addEventListener('scroll', place, { once: true })
    post.scrollIntoView()
  })
}

function placeOfLastPost(): number {
  const post = [...document.querySelectorAll('.follow-pane__posts .post-card')].at(-1)!
  return post.getBoundingClientRect().top
}

test('The next address opens at once and for the member, whatever was just being stored', async ({
  onIPhone,
}) => {
  await onIPhone(async (phone) => {
    await phone.ask(() => {
      const { storage } = window.lanling!
      setInterval(() => {
        storage.set('lastActivityId', Math.random())
        void storage.written()
      })
    })
    await phone.open('/pages/user/index')
    expect(await phone.ask(() => window.lanling!.storage.get('user_info')?.id)).toBe(1)
  })
})

async function faultsOn(phone: IPhone): Promise<string[]> {
  return [
    ...(await phone.ask(faultsInContent)),
    ...(await phone.ask(faultsInScrolling)),
    ...((await phone.ask(isBlank)) ? ['The screen is blank'] : []),
    ...(await phone.faults()),
  ]
}
