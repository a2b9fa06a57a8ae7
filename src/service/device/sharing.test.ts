// @vitest-environment happy-dom
import settings from '@settings'
import { beforeEach, expect, it, vi } from 'vitest'
import { shareToMessenger } from '@/runtime/messenger'
import { ShareHelper } from './sharing'

vi.mock('@/runtime/messenger', () => ({ shareToMessenger: vi.fn(), hasMessenger: vi.fn() }))
vi.mock('@/common/tool/media', () => ({
  DownloadFile: vi.fn().mockResolvedValue([false, '下载失败']),
}))

const share = new ShareHelper()
const site = settings.host.replace(/\/api$/, '/wap')
const sent = () => vi.mocked(shareToMessenger).mock.lastCall

beforeEach(() => void vi.mocked(shareToMessenger).mockReset().mockResolvedValue())

it.each([
  ['', { id: 1 }, undefined],
  ['Login', undefined, `${site}/#/packageE/login/login`],
  [
    '/invite',
    { team_id: 7, team_name: '甲&乙' },
    `${site}/#/invite?team_id=7&team_name=%E7%94%B2%26%E4%B9%99`,
  ],
])('links to the page "%s"', (name, params, link) => {
  expect(share.GenerateUrl(name, params)).toBe(link)
})

it('cuts long titles, which stand in for the summary in a chat only', async () => {
  const title = '长'.repeat(150)
  await share.WeiXinSession({ title })
  expect(sent()).toEqual([
    'session',
    expect.objectContaining({ title: title.slice(0, 100), summary: title, href: site }),
  ])
  await share.WeiXinTimeline({ title, href: '/match' })
  expect(sent()).toEqual([
    'timeline',
    expect.objectContaining({
      summary: share.shareSummary,
      href: `${site}/#/match`,
      imageUrl: settings.sharePicture,
    }),
  ])
})
