// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { BaseService, Wrapper } from '.'
import { answerWith, sentRequests } from './sentRequests'

vi.mock('@/runtime/http', async (original) => ({
  ...(await original<object>()),
  sendRequest: vi.fn(),
}))

beforeEach(() => answerWith())

it('publishes a comment as the member who is logged in, with its emoji', async () => {
  Wrapper.setUserInfo({ id: 9 })
  await BaseService.CommentPublish({ id: 5, content: '加油😀', type: 4 })
  const content = encodeURIComponent('加油😀')
  expect(sentRequests()).toEqual([
    ['POST /home/comment/setComment', { id: 5, user_id: 9, content, type: 4 }],
  ])
})

it.each([
  ['Activity', 'Order_Activity'],
  ['match', 'Order_Match'],
])('signs in (%s) with what its code stands for', async (kind, orders) => {
  const detail = `/user/${orders}/qrcodeDetail`
  answerWith({ [detail]: { qrcode_image: 'image' } })
  await BaseService.QRSignUp(kind, 'scanned')
  const reading = [`GET ${detail}`, { code: 'scanned' }]
  const signing = [`POST /user/${orders}/doSign`, { id: 'image', code: 'image' }]
  expect(sentRequests()).toEqual([reading, signing])

  answerWith({}, [detail])
  await expect(BaseService.QRSignUp(kind, 'scanned')).rejects.toBeDefined()
  expect(sentRequests()).not.toContainEqual(expect.arrayContaining([signing[0]]))
})
