import type { Page, Request } from '@playwright/test'
import { expect, test } from './appTest.ts'

const topPath = (page: Page) => page.evaluate(() => window.lanling!.currentPage()!.path)

const paths = (page: Page) =>
  page.evaluate(() => window.lanling!.openPages().map(({ path }) => path))

const tapNotice = (page: Page, payload: unknown) =>
  page.evaluate((sent) => window.lanling!.simulation.notice('click', sent), payload)

test.describe('For a member', () => {
  test.use({ loggedIn: true })

  test('a launch sends what the back end expects', async ({ page, quiet }) => {
    const requests = new Map<string, Request>()
    page.on('request', (request) => requests.set(new URL(request.url()).pathname, request))
    await page.goto('/')
    await quiet()
    expect(requests.get('/www/api/common/checkVersion')?.postDataJSON()).toMatchObject({
      version: 402040012,
      platform_id: 11,
      area_code: 330900,
    })
    const visit = requests.get('/main/api/user/index/visit')
    expect(visit?.headers()['xx-token']).toBe('sandbox-member-1')
    const stored = await page.evaluate(() => window.lanling!.storage.keys())
    expect(stored).toEqual(expect.arrayContaining(['sportList', 'ZIR_Region', 'login_pic_local']))
    const regions = page.waitForRequest('**/region/treeList*')
    await page.reload()
    await regions
  })

  test('the steps of the day go up once', async ({ page, quiet }) => {
    await page.goto('/')
    await quiet()
    const upload = page.waitForRequest('**/run/upload/step')
    await page.evaluate(() => window.lanling!.simulation.walk(1200))
    expect((await upload).postDataJSON()).toMatchObject({ step: 1200 })
  })

  test('a chat notice opens the chat', async ({ page, quiet }) => {
    await page.goto('/')
    await quiet()
    await tapNotice(page, JSON.stringify({ type: 'im_group', groupId: 7 }))
    await expect.poll(() => topPath(page)).toBe('packageD/onetoonetalk/onetoonetalk')
    const query = await page.evaluate(() => window.lanling!.currentPage()!.query)
    expect(query).toEqual({ conversationId: '7', remoteUserId: '7', isGroup: 'true' })
  })

  test('what opens by itself waits until the scanner is closed', async ({ page, quiet }) => {
    const scanner = page.getByText('相册', { exact: true })
    const openScanner = async () => {
      await page.waitForFunction(() => window.lanling?.currentPage()?.instance)
      await page.evaluate(() => void window.lanling!.currentPage()!.instance!.$tool.scan())
    }
    await page.goto('/')
    await quiet()
    await openScanner()
    await scanner.waitFor()
    await page.evaluate(() => {
      const { simulation } = window.lanling!
      simulation.network(false)
      simulation.notice('receive', { pathType: 2, url: '/packageE/help/help' })
      simulation.network(true)
    })
    await page.goBack()
    await expect.poll(() => paths(page)).toEqual(['pages/index/index', 'packageE/help/help'])

    await openScanner()
    await scanner.waitFor()
    await page.evaluate(() => window.lanling!.simulation.network(false))
    await page.goBack()
    await expect(page.getByText('非常抱歉 您的网络出现异常')).toBeVisible()
    expect(await paths(page)).toHaveLength(3)
  })
})

test('A notice leads a visitor to the login, and no further than the app', async ({
  page,
  quiet,
}) => {
  await page.goto('/')
  await quiet()
  await tapNotice(page, { pathType: 2, url: 'https://example.org/' })
  await tapNotice(page, { pathType: 2, url: '/packageE/setting/setting?from=notice' })
  await expect.poll(() => topPath(page)).toBe('packageE/login/login')
  const wanted = () => page.evaluate(() => window.lanling!.storage.get<string>('loginThenJumpUrl'))
  expect(await wanted()).toBe('/packageE/setting/setting?from=notice')

  await page.goto('/')
  await quiet()
  expect(await wanted()).toBeUndefined()
})

test('A lost network shows its page until it is back', async ({ page, quiet }) => {
  await page.goto('/')
  await quiet()
  await page.evaluate(() => window.lanling!.simulation.network(false))
  await expect(page.getByText('非常抱歉 您的网络出现异常')).toBeVisible()
  await page.evaluate(() => void window.lanling!.openPage('/packageE/help/help'))
  await page.evaluate(() => window.lanling!.simulation.network(true))
  await expect.poll(() => paths(page)).toEqual(['pages/index/index', 'packageE/help/help'])
})
