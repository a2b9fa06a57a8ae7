// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest'
import { api } from '@/common/api'
import { endLogin, storeLogin } from '@/common/login'
import { FORMER_MEMBER } from '@/common/userInfo'
import { storage } from '@/runtime/storage'
import { playDraft } from './playDraft'
import { emptyForm } from './releaseForm'

vi.mock('@/runtime/prompts', async (original) => ({ ...(await original()), showToast: vi.fn() }))

const noon = '2024-05-18 12:00'
const times = { start_time: noon, end_time: noon, join_stop_time: noon, cancel_time: noon }
const place = { latitude: 30, longitude: 122 }

it.each([
  ['whose login has run out finds', endLogin, true],
  ['who has left leaves nobody', () => storage.clear(), false],
])('a member %s the draft that could not be sent', async (_case, leave, isKept) => {
  storeLogin({ id: 1 }, 'a')
  const draft = playDraft({})
  const content = {
    ...emptyForm(),
    ...times,
    ...place,
    name: '飞盘局',
    content: '来玩',
    min_count: 4,
  }
  content.projects[0]!.max_count = 8
  draft.form.content = content
  draft.pictures.fill(['/a.png'])
  vi.spyOn(api, 'get').mockResolvedValue([])
  vi.spyOn(api, 'post').mockImplementation(async () => {
    leave()
    throw FORMER_MEMBER
  })
  await draft.submit(true, () => {})
  expect(api.post).toHaveBeenCalled()
  expect(storage.has('trendy_draft')).toBe(isKept)
})
