import { readFile } from 'node:fs/promises'
import type { Page } from '@playwright/test'
import QRCode from 'qrcode'
import { expect, test } from './appTest.ts'
import { hold } from './finger.ts'

const code = await QRCode.toBuffer('https://sports.invalid/?type=12&id=5', { width: 400 })

const png = (name: string, buffer = code) => ({ name, mimeType: 'image/png', buffer })

async function pick(page: Page, files: ReturnType<typeof png>[], open: () => Promise<unknown>) {
  const chooser = page.waitForEvent('filechooser')
  const opened = open()
  await (await chooser).setFiles(files)
  return opened
}

const upload = (page: Page) =>
  page.evaluate(async () => (await window.lanling!.device()).ChooseImageAndUpload(3))

test.beforeEach(async ({ page, quiet }) => {
  await page.goto('/')
  await page.locator('[data-page]').waitFor()
  await quiet()
})

test.describe('A member', () => {
  test.use({ loggedIn: true })

  test('uploads pictures, looks at them and saves one', async ({ page }) => {
    const tooLarge = png('large.png', Buffer.alloc(8_388_609))
    const files = [png('first.png'), tooLarge, png('third.png')]
    const addresses = (await pick(page, files, () => upload(page))) as string[]
    expect(addresses).toHaveLength(2)
    await expect(page.getByText('上传图片大小不能大于4M')).toBeVisible()

    await page.evaluate(
      async ([first, last]) =>
        (await window.lanling!.device()).ImagePreview([first, `${last}!watermark`], 1),
      addresses,
    )
    await expect(page.getByText('2 / 2')).toBeVisible()
    const picture = page.locator('.van-image-preview img').last()
    await hold(page, picture, () => page.waitForTimeout(800))
    const download = page.waitForEvent('download')
    await page.getByText('保存图片').click()
    expect(await readFile(await (await download).path())).toEqual(code)
    await expect(page.getByText('保存成功')).toBeVisible()

    await page.goBack()
    await expect(page.getByText('2 / 2')).toBeHidden()
  })

  test('learns that a picture could not be uploaded', async ({ page, faults }) => {
    let lost = 0
    await page.route('**/upload', (route) => (lost++ ? route.fallback() : route.abort()))
    const files = [png('first.png'), png('second.png')]
    expect(await pick(page, files, () => upload(page))).toHaveLength(1)
    await expect(page.getByText('1张图片上传失败，请重试')).toBeVisible()
    faults.length = 0
  })
})

test('A code in a picture opens its page', async ({ page }) => {
  await page.evaluate(() => void window.lanling!.currentPage()!.instance!.$tool.scan())
  await pick(page, [png('code.png')], () => page.getByRole('button', { name: '相册' }).click())
  const address = () => page.evaluate(() => window.lanling!.currentPage()!.address)
  await expect.poll(address).toBe('/packageA/gym/info?id=5')
})

test('Leaving the scanner is no scan', async ({ page }) => {
  const scan = page.evaluate(async () => (await window.lanling!.device()).ScanningQRCode())
  await page.getByText('相册', { exact: true }).waitFor()
  await page.goBack()
  expect((await scan)[0]).toBe(false)
})
