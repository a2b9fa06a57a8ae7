// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest'
import { CommonService, Wrapper } from '.'

vi.mock('@/runtime/http', async (original) => ({
  ...(await original<object>()),
  sendRequest: vi.fn(async () => ({ statusCode: 200, data: { code: 1, data: [] }, header: {} })),
}))

it('forgets the member who logs out, and what was kept for them', () => {
  Wrapper.setToken('token')
  Wrapper.setUserInfo({ id: 9 })
  Wrapper.$setContent('application', { name: '林海' })
  CommonService.LogOut()
  expect([Wrapper.isLogin(), Wrapper.getUserInfo().id]).toEqual([false, undefined])
  const kept = ['token', 'user_info', 'application'].map((key) => Wrapper.$getContent(key))
  expect(kept).toEqual([null, null, null])
})
