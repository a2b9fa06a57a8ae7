// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { ConstitutionRequest } from '@/common/ConstitutionRequest'
import type { RequestOptions } from '@/common/request/types'
import { storage } from '@/runtime/storage'
import { newSession } from './recorder'
import { sendRun } from './upload'

// The upload module takes `request` and `simpleConfig` out of this object once, on import. The
// tests therefore change the behaviour of this one mock instead of putting another in its place.
vi.mock('@/common/ConstitutionRequest', () => ({
  ConstitutionRequest: { simpleConfig: {}, request: vi.fn<typeof ConstitutionRequest.request>() },
}))

// A status other than 200 counts before the body is read, an empty message gets a general reason,
// and a stored run without an id leads to the list of records.
test.each([
  [502, null, { reason: '502' }],
  [200, { code: 0, msg: '运动时间异常' }, { reason: '运动时间异常' }],
  [200, { code: 0, msg: '' }, { reason: '未知错误' }],
  [
    200,
    { code: 1, data: { id: 7 } },
    { page: expect.stringContaining('run-detail?showShare=1&id=7') },
  ],
  [200, { code: 1, data: null }, { page: expect.stringContaining('run-record') }],
])('an upload answered with %i and %o', async (statusCode, data, outcome) => {
  // Answers through `success`, because `sendRun` ignores what the promise resolves to.
  vi.mocked(ConstitutionRequest.request).mockImplementation(async (options: RequestOptions) => {
    options.success?.({ statusCode, data } as never)
    return undefined as never
  })
  expect(await sendRun(newSession(), 60)).toEqual(outcome)
})

test('a run that ends before the weight was read has its calories, too', async () => {
  const session = newSession()
  session.run.miles = 10
  // The weight is stored as text and 0 is passed in, so it must be looked up and converted. For 60
  // kilograms and 10 kilometres 621.6 is expected, or 1.036 for each kilogram and kilometre.
  storage.set('user_info', { id: 1, weight: '60' })
  await sendRun(session, 0)
  const { data } = vi.mocked(ConstitutionRequest.request).mock.lastCall![0]
  expect(data).toMatchObject({ cal: 621.6 })
})
