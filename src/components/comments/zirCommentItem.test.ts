// @vitest-environment happy-dom
import { createApp, h, nextTick, reactive } from 'vue'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { storage } from '@/runtime/storage'
import { BaseService } from '@/service/BaseService'
import type { HomeCommentRecord } from './comment'
import zirCommentItem from './zirCommentItem.vue'

const record = (id: number, more = {}): HomeCommentRecord => ({
  id,
  send_id: id,
  send_nickname: `会员${id}`,
  content: encodeURIComponent(`第${id}条 👍`),
  comment_time: '2024-05-18 14:07:00',
  ...more,
})

const postData = vi.fn(async () => ({}))

beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] }))
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  document.body.replaceChildren()
})

function show(info: HomeCommentRecord, props: Record<string, unknown> = {}) {
  const app = createApp({ render: () => h(zirCommentItem, { info, ...props }) })
  app.component('Icon', { render: () => null })
  const $tool = { confirm: async () => true }
  const members = { Image: String, $R: { postData }, $tool, sheetLayer: () => document.body }
  Object.assign(app.config.globalProperties, members)
  const element = document.createElement('div')
  document.body.append(element)
  app.mount(element)
  const button = (label: string) =>
    element.querySelector<HTMLElement>(`button[aria-label^="${label}"]`)!
  return { element, button, replies: [...element.querySelectorAll('li')] }
}

it('names whom a reply answers, and shows texts that were never encoded', () => {
  const { element } = show(
    record(1, {
      content: '补给 100% 充足',
      child: [record(2, { reply_id: 2 }), record(3, { reply_id: 2, reply_nickname: '会员2' })],
    }),
  )
  expect(element.querySelector('.comment__text')!.textContent).toBe('补给 100% 充足')
  const lines = [...element.querySelectorAll('li')].map((line) =>
    line.textContent.replace(/\s+/g, ' ').trim(),
  )
  expect(lines).toEqual(['会员2: 第2条 👍', '会员3 回复 会员2: 第3条 👍'])
})

it('answers the member whose text was tapped', async () => {
  storage.set('user_info', { id: 1 })
  const onOnReplyContent = vi.fn()
  const info = record(1, { child: [record(2), record(3, { is_me: 1 })] })
  const { replies, element } = show(info, { enabledActionSheet: true, onOnReplyContent })
  const field = () => document.querySelector<HTMLTextAreaElement>('.kit-sheet textarea')

  replies[1]!.click()
  await nextTick()
  expect(field()).toBeNull()

  replies[0]!.click()
  await nextTick()
  await nextTick()
  expect(field()!.placeholder).toBe('回复会员2')
  element.querySelector<HTMLElement>('footer button')!.click()
  await nextTick()
  expect(field()!.placeholder).toBe('回复会员1')

  field()!.value = '谢谢'
  field()!.dispatchEvent(new Event('input'))
  await nextTick()
  document.querySelector<HTMLElement>('.kit-sheet .van-button')!.click()
  const answer = { content: '谢谢', data: info }
  expect(onOnReplyContent).toHaveBeenCalledWith(expect.anything(), answer)
})

it('sends one like for two quick taps', async () => {
  const send = vi.spyOn(BaseService, 'PostData').mockResolvedValue({} as never)
  const info = reactive(record(1, { like_count: '4' }))
  const { button } = show(info, { commentType: 'activity' })
  button('点赞').click()
  button('点赞').click()
  await vi.advanceTimersByTimeAsync(400)
  button('点赞').click()
  expect(send).toHaveBeenCalledTimes(1)
  expect(send.mock.calls[0]![1]).toMatchObject({ comment_id: 1, comment_type: 4 })
  expect(info).toMatchObject({ is_like: 1, like_count: 5 })
})

it('tells the page which reply is gone, also when the list has moved meanwhile', async () => {
  const onOnDeleteRecord = vi.fn()
  const info = reactive(record(1, { child: [record(2), record(3, { is_me: 1 })] }))
  const { replies } = show(info, { index: 4, onOnDeleteRecord })
  postData.mockImplementationOnce(async () => info.child!.unshift(record(9)) as never)
  replies[1]!.dispatchEvent(new Event('pointerdown'))
  await vi.advanceTimersByTimeAsync(600)
  expect(postData).toHaveBeenCalledWith('/home/comment/delete', {
    data: { comment_type: 1, comment_id: 3 },
  })
  const place = { isRoot: false, index: 4, childIndex: 2 }
  expect(onOnDeleteRecord).toHaveBeenCalledWith(expect.anything(), place)
})
