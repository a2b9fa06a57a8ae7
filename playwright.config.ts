import { defineConfig } from '@playwright/test'
import { requireChromium } from './scripts/chromium.ts'
import { phoneScreen } from './scripts/phone.ts'

export default defineConfig({
  testDir: 'tests',
  fullyParallel: true,
  workers: '75%',
  timeout: 60_000,
  reporter: 'dot',
  use: { ...phoneScreen, launchOptions: { executablePath: requireChromium() } },
})
