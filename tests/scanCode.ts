import type { Page } from '@playwright/test'
import QRCode from 'qrcode'

/** Scans a code with the app's scanner, from a picture in the album. */
export async function scanCode(page: Page, text: string): Promise<void> {
  const buffer = await QRCode.toBuffer(text, { width: 600 })
  await page.evaluate(() => void window.lanling!.currentPage()!.instance!.$tool.scan())
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: '相册', exact: true }).click()
  await (await chooser).setFiles({ name: 'code.png', mimeType: 'image/png', buffer })
}
