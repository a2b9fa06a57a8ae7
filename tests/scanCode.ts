import type { Page } from '@playwright/test'
import QRCode from 'qrcode'

const scan = (page: Page) =>
  page.evaluate(() => void window.lanling!.currentPage()!.instance!.$tool.scan())

/** Scans a code with the app's scanner, from a picture in the album; a page's own button may open it. */
export async function scanCode(
  page: Page,
  text: string,
  open: () => Promise<unknown> = () => scan(page),
): Promise<void> {
  const buffer = await QRCode.toBuffer(text, { width: 600 })
  await open()
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: '相册', exact: true }).click()
  await (await chooser).setFiles({ name: 'code.png', mimeType: 'image/png', buffer })
}
