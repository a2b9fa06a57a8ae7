import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'

const INSTALL = 'Install Chromium, or name its program in the setting CHROMIUM.'

/** The browser that the tests and pictures use; the one without windows takes a third less time. */
function findChromium(): string | undefined {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  const folders = (process.env.PATH ?? '').split(delimiter)
  return ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome']
    .flatMap((name) => folders.map((folder) => join(folder, name)))
    .find(existsSync)
}

export function requireChromium(): string {
  const found = findChromium()
  if (!found) throw new Error(INSTALL)
  return found
}

/** Installs Debian's package where there is no browser and we may; else says what to do. */
export function installChromium(): void {
  if (findChromium()) return
  if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    console.log('Installing Chromium …')
    const install =
      'apt-get update -q && apt-get install -qy chromium-headless-shell fonts-noto-cjk'
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' }
    spawnSync('sh', ['-c', install], { stdio: ['ignore', 'ignore', 'inherit'], env })
  }
  if (findChromium()) return
  console.error(INSTALL)
  process.exit(1)
}
