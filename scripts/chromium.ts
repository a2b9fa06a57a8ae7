import { findProgram, installPackages } from './programs.ts'

const INSTALL = 'Install Chromium, or name its program in the setting CHROMIUM.'

/** The browser that the tests and pictures use; the one without windows takes a third less time. */
const findChromium = () =>
  process.env.CHROMIUM ||
  findProgram('chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome')

export function requireChromium(): string {
  const found = findChromium()
  if (!found) throw new Error(INSTALL)
  return found
}

/** Installs Debian's package where there is no browser and we may; else says what to do. */
export function installChromium(): void {
  if (!findChromium()) installPackages('Chromium', 'chromium-headless-shell', 'fonts-noto-cjk')
  if (findChromium()) return
  console.error(INSTALL)
  process.exit(1)
}
