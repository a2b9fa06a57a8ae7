// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest'
import { request } from '@/common/request'
import { bus } from '@/runtime/bus'
import { storage } from '@/runtime/storage'
import { applicant } from './applicant'

it('keeps what was typed before the verified identity came, also after a lost answer', async () => {
  storage.set('user_info', { id: 1 })
  let answer = (_response: object) => {}
  // The first read fails and the second stays open until `answer` is called, so typing can happen
  // on both sides of the second request.
  vi.spyOn(request, 'request')
    .mockRejectedValueOnce('lost')
    .mockReturnValue(new Promise((resolve) => (answer = resolve)) as never)
  const filled = vi.fn()
  bus.on('updateIdentity', filled)

  const one = applicant()
  await one.refresh()
  // No identity has come yet, so the second refresh compares with an empty card: '331' differs
  // from '' and outranks the '330' that arrives.
  one.card.idNum = '331'
  const refreshed = one.refresh()
  one.card.idName = '林小翎'
  const identity = { id: 5, real_name: '林晓翎', auth_card: '330', auth_imgs: ['front', 'back'] }
  answer({ data: { code: 1, data: identity } })
  await refreshed
  expect(filled).toHaveBeenCalledExactlyOnceWith({
    ...identity,
    real_name: '林小翎',
    auth_card: '331',
  })
})
