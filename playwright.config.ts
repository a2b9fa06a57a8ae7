import { defineConfig } from '@playwright/test'
import { requireChromium } from './scripts/chromium.ts'
import { phoneScreen } from './scripts/phone.ts'

export default defineConfig({
  testDir: 'tests',
  fullyParallel: true,
  // One worker keeps about one core busy.
  workers: '100%',
  // A busy machine takes many times as long; what is awaited still comes.
  timeout: 180_000,
  expect: { timeout: 30_000 },
  // The browser's tools hang now and then; the output names what needed another try.
  retries: process.env.CI ? 2 : 0,
  reporter: 'dot',
  use: {
    ...phoneScreen,
    // Before the test's own time is over, or else nothing tells what it waited for.
    actionTimeout: 90_000,
    // The browser's own log would bury what a failed test says.
    launchOptions: { executablePath: requireChromium(), args: ['--enable-logging=none'] },
  },
})
