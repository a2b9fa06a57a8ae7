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
  // A busy machine may bring out a race that nobody has seen yet; the output names it.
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
