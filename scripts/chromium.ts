import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'

/** The browser that the tests and pictures use. */
export function findChromium(): string | undefined {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  const folders = (process.env.PATH ?? '').split(delimiter)
  return ['chromium', 'chromium-browser', 'google-chrome']
    .flatMap((name) => folders.map((folder) => join(folder, name)))
    .find(existsSync)
}

export function requireChromium(): string {
  const found = findChromium()
  if (found) return found
  throw new Error('Install Chromium, or name its program in the setting CHROMIUM.')
}
