// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { request } from '@/common/request'
import { installSilently } from './silentUpdate'

type Progress = (news: { downloadedBytes: number; totalBytes: number }) => void

/**
 * Mock factories are hoisted above the imports, so what they use has to be hoisted with them.
 */
const shell = vi.hoisted(() => ({
  ready: vi.fn(async () => ({})),
  getNextBundle: async () => ({ bundleId: null }),
  getDownloadedBundles: async () => ({ bundleIds: [] }),
  setNextBundle: vi.fn(),
  downloadBundle: vi.fn(),
  tell: (() => {}) as Progress,
  // Keeps the listener, so that a test can report progress as the plugin would.
  addListener: async (_event: string, listener: Progress) => {
    shell.tell = listener
    return { remove: async () => {} }
  },
}))
vi.mock('@capawesome/capacitor-live-update', () => ({ LiveUpdate: shell }))

/**
 * In bytes; the broken download below stops at 2,000,000 of these.
 */
const SIZE = 4_000_000
const sha256 = 'ab'.repeat(32)
const failed = ['热更新安装失败']

const answer = { statusCode: 200, data: { code: 1, msg: '', data: null }, header: {} }
/**
 * Replaces the network for the reports, whose results the tests read from the recorded calls.
 */
const asking = vi.spyOn(request, 'request').mockResolvedValue(answer)
// The document counts as hidden throughout, as for an app in the background.
vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)

beforeEach(() => {
  // The tests share one version and digest, so what one leaves in storage would affect the next.
  localStorage.clear()
  asking.mockClear()
  shell.downloadBundle.mockReset()
})

// The last column decides between two outcomes. A package that is wrong in itself is reported once
// and not fetched again; a transfer that went wrong is not reported and is tried anew. The last
// row has the message of the first, with all of its 900 bytes there, yet counts as a failed
// transfer.
it.each([
  ['that is another one', SIZE, SIZE, 'Checksum mismatch.', failed],
  ['of unknown length that is another one', SIZE, -1, 'Checksum mismatch.', failed],
  ['that cannot be unpacked', SIZE, SIZE, 'Zip headers not found.', failed],
  ['of unknown length that is no zip', SIZE, -1, 'Zip headers not found. Probably not', failed],
  ['that breaks off', SIZE / 2, SIZE, 'unexpected end of stream', []],
  ['that an iPhone takes an error page for', 900, 900, 'Checksum mismatch.', []],
])('a package %s', async (_kind, downloadedBytes, totalBytes, message, results) => {
  shell.downloadBundle.mockImplementation(async () => {
    // Progress has to arrive before the error, as the sizes help to tell the cases apart.
    shell.tell({ downloadedBytes, totalBytes })
    throw new Error(message)
  })
  const release = { version: '99.0.0', url: 'https://files.invalid/package', sha256 }
  // Two attempts with the same release show whether the first failure is remembered.
  for (const _start of [1, 2]) await installSilently(release).catch(() => {})
  expect(asking.mock.calls.map(([{ data }]) => data!.result)).toEqual(results)
  // One reported result means one download for both attempts; no result means one for each.
  expect(shell.downloadBundle).toHaveBeenCalledTimes(results.length ? 1 : 2)
  // Earlier calls are not cleared before each test, so these rows have to run ahead of tests in
  // which a package installs.
  expect(shell.setNextBundle).not.toHaveBeenCalled()
})

it('an address that browsers take as it is reaches an iPhone as it should be written', async () => {
  // Brackets, bars, spaces and carets get escaped. "%2F" is an escape already and stays, while the
  // bare "%" and "%zz" are none and become "%25" and "%25zz"; the port and the separators remain.
  const url = 'https://files.invalid:8443/v[2]/a|b 100%.zip?sign=^{x}%2F%zz'
  await installSilently({ version: '99.0.0', url, sha256 })
  expect(shell.downloadBundle.mock.lastCall![0].url).toBe(
    'https://files.invalid:8443/v%5B2%5D/a%7Cb%20100%25.zip?sign=%5E%7Bx%7D%2F%25zz',
  )
})

// A digest that is missing, empty or not in the form of one is refused before anything is
// downloaded, and the refusal is reported.
it.each([undefined, '', '../public'])(
  'a package that %j is to vouch for is refused',
  async (digest) => {
    await installSilently({
      version: '99.0.0',
      url: 'https://files.invalid/package',
      sha256: digest,
    })
    expect(asking.mock.lastCall![0].data).toMatchObject({ result: failed[0] })
    expect(shell.downloadBundle).not.toHaveBeenCalled()
  },
)

it('a package that was taken back just before the app was killed is left alone', async () => {
  const release = { version: '99.0.0', url: 'https://files.invalid/package', sha256 }
  await installSilently(release)
  // Fresh modules stand for a new start of the app: their variables are lost, while local storage
  // and the fake plugin remain.
  vi.resetModules()
  // The fresh modules use their own request object, which the spy above does not cover.
  const { request: nextRequest } = await import('@/common/request')
  const reporting = vi.spyOn(nextRequest, 'request').mockResolvedValue(answer)
  // The plugin names the package as the previous one but reports no rollback, so the failure has
  // to be concluded from other traces.
  shell.ready.mockResolvedValueOnce({ previousBundleId: sha256, rollback: false })
  await (await import('./silentUpdate')).installSilently(release)
  expect(reporting.mock.lastCall![0].data).toMatchObject({ result: failed[0] })
  // The one download is that of the first start; the second start adds none.
  expect(shell.downloadBundle).toHaveBeenCalledTimes(1)
})
