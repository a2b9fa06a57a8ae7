// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest'
import { im } from '@/common/im'
import { relaunch } from '@/runtime/pages'
import { storage } from '@/runtime/storage'
import { leaveAccount } from './leaveAccount'

vi.mock('@/runtime/memberPages', () => ({ endWork: vi.fn() }))
vi.mock('@/runtime/pages', () => ({ relaunch: vi.fn() }))

it('ends the chat while its login is known, then keeps only the named values', async () => {
  const values = { token: 'a', user_info: { id: 1 }, sportList: [1], login_pic_local: 'a.png' }
  for (const [key, value] of Object.entries(values)) storage.set(key, value)
  const tokenAtLogout = vi.fn()
  vi.spyOn(im, 'commit').mockImplementation(() => tokenAtLogout(storage.get('token')))

  await leaveAccount(['sportList', 'login_pic_local', 'ZIR_Region'])

  expect(tokenAtLogout).toHaveBeenCalledExactlyOnceWith('a')
  expect(storage.keys()).toEqual(['sportList', 'login_pic_local'])
  expect(relaunch).toHaveBeenCalledWith('/pages/user/index')
})
