// @vitest-environment happy-dom
import { createHash } from 'node:crypto'
import settings from '@settings'
import { expect, it, vi } from 'vitest'
import { storeLogin } from '@/common/login'
import { request } from '@/common/request'
import { installAppPackage } from '@/runtime/appPackage'
import { bus } from '@/runtime/bus'
import { serveMiniPrograms } from './miniProgramEvents'
import { checkForUpdate } from './updateCheck'

/**
 * The fake file holds this text, and the matching digest below is computed from it.
 */
const PACKAGE = 'a new release'

// The rest of the module stays real; installing is replaced so that calls can be counted.
vi.mock('@/runtime/appPackage', async (original) => ({
  ...(await original<object>()),
  installAppPackage: vi.fn(async () => {}),
}))
vi.mock('@/runtime/http', async (original) => ({
  ...(await original<object>()),
  downloadFile: async () => ({ statusCode: 200, tempFilePath: '/package' }),
}))
// Whatever path is asked for, the content is the same, so the rows differ in the digest alone.
vi.mock('@/runtime/files', async (original) => ({
  ...(await original<object>()),
  readFile: async () => new Blob([PACKAGE]),
}))

it('gives the login to trusted mini-programs only', () => {
  storeLogin({ id: 7 }, 'secret')
  const answer = vi.fn()
  bus.on('mini_program_answer', answer)
  serveMiniPrograms()
  const [trusted] = settings.trustedMiniProgramIds
  // Both senders ask for the login, and a single answer is expected.
  for (const fromAppid of ['stranger', trusted]) {
    bus.emit('simulated_mini_program_event', { fromAppid, data: { type: 1 } })
  }
  const values = { id: 7, token: 'secret' }
  expect(answer.mock.calls).toEqual([[{ appid: trusted, event: 'returnuserinfo', values }]])
})

// The second digest has the right length and characters but belongs to other content; the third is
// absent. Neither may lead to an install, and both must be reported as failed.
it.each([
  ['vouched for', createHash('sha256').update(PACKAGE).digest('hex'), 1, '热更新安装成功'],
  ['of somebody else', 'f'.repeat(64), 0, '热更新安装失败'],
  ['that nobody vouches for', undefined, 0, '热更新安装失败'],
])('treats a release %s', async (_kind, sha256, installed, result) => {
  // The mock is shared by the rows, so the install of the first would otherwise count in the next.
  vi.mocked(installAppPackage).mockClear()
  const release = { version: '99.0.0', url: '/package', is_silently: true, sha256 }
  // One answer serves all requests, the question for a release as well as the report of its
  // result.
  const asking = vi
    .spyOn(request, 'request')
    .mockResolvedValue({ statusCode: 200, data: { code: 1, msg: '', data: release }, header: {} })
  await checkForUpdate()
  expect(installAppPackage).toHaveBeenCalledTimes(installed)
  // The report is the last request, after the one that asked for the release.
  expect(asking.mock.lastCall![0].data).toMatchObject({ result })
})
