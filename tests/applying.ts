import { readFileSync } from 'node:fs'
import type { Locator, Page } from '@playwright/test'
import { sandboxOf } from '../scripts/ports.ts'
import { expect } from './appTest.ts'

/** Picks a picture from the album and waits until it is stored. */
export async function upload(page: Page, button: Locator) {
  const chooser = page.waitForEvent('filechooser')
  await button.click()
  const stored = page.waitForResponse(/\/upload/)
  const buffer = readFileSync('public/static/tabbar/3.png')
  await (await chooser).setFiles([{ name: 'paper.png', mimeType: 'image/png', buffer }])
  await stored
}

/** Takes the first place that the map offers. */
export async function choosePlace(page: Page, label: string) {
  await page.getByRole('textbox', { name: label }).click()
  await page.locator('.place-chooser__place').first().click()
  await page.getByRole('button', { name: '确定', exact: true }).click()
  await expect(page.getByRole('textbox', { name: label })).not.toHaveValue('')
}

/** Plays the platform's reviewer, who decides on what the demo member applied for last. */
export const review = (app: string, accept: 0 | 1, reason = '') =>
  fetch(`${sandboxOf(app)}/sandbox/review?accept=${accept}&reason=${reason}`, {
    method: 'POST',
    headers: { 'XX-Token': 'sandbox-member-1' },
  })
