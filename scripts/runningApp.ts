import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { dirname } from 'node:path'
import { fileURLToPath } from 'node:url'

/** Notes the address of the app that `npm start` serves, so that other commands find it. */
const note = fileURLToPath(new URL('../node_modules/.cache/running-app', import.meta.url))

/** Whether this is the page of an app that leads to the sandbox. */
const leadsToSandbox = (page: string) => page.includes('data-environment="local"')

/** Whether a folder holds a build that leads to the sandbox. */
export function holdsSandboxBuild(folder: string): boolean {
  const page = `${folder}/index.html`
  return existsSync(page) && leadsToSandbox(readFileSync(page, 'utf8'))
}

export function noteRunningApp(address: string): void {
  mkdirSync(dirname(note), { recursive: true })
  writeFileSync(note, address)
}

export async function findRunningApp(): Promise<string | undefined> {
  try {
    const address = readFileSync(note, 'utf8')
    const page = await fetch(address, { signal: AbortSignal.timeout(3000) })
    return leadsToSandbox(await page.text()) ? address : undefined
  } catch {
    return undefined
  }
}
