import { readFileSync, writeFileSync } from 'node:fs'

export function editFile(file: string, edit: (text: string) => string): void {
  writeFileSync(file, edit(readFileSync(file, 'utf8')))
}

/** The app's version as the shops show it, and the growing number that they compare. */
export function shellVersion(): { name: string; code: number } {
  const { version } = JSON.parse(readFileSync('package.json', 'utf8'))
  const [major, minor, patch] = version.split('.').map(Number)
  return { name: version, code: major * 100_000_000 + minor * 1_000_000 + patch }
}

/** Names the settings that the build takes. */
export const environment = process.env.ENVIRONMENT ?? 'local'

/** Only the sandbox of a local build is reached without encryption. */
export const isLocal = environment === 'local'
