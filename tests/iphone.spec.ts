import { expect } from '@playwright/test'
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
    await phone.type('输入消息以发送', '明天见')
    await phone.press('发送')
    await phone.find('明天见', '.chat-bubble--own .chat-bubble__text')
    await phone.wait('The answer of the other member', () =>
      [...document.querySelectorAll('.chat-bubble')].at(-1)?.matches(':not(.chat-bubble--own)'),
    )
    expect(await faultsOn(phone)).toEqual([])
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
