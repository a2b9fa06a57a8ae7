import { existsSync, mkdirSync } from 'node:fs'
import { pageTable } from '../src/pageTable.ts'
import { pageQueries } from '../tests/pageQueries.ts'
import type { Phone } from './phone.ts'

const PER_SHEET = 12

interface Shot {
  path: string
  picture: string
}

/** Puts pictures of the built pages side by side; `part` chooses those with it in their path. */
export async function drawSheets(phone: Phone, folder: string, part = ''): Promise<void> {
  mkdirSync(folder, { recursive: true })
  const paths = Object.keys(pageTable).filter(
    (path) => path.includes(part) && existsSync(`src/${path}.vue`),
  )
  for (let first = 0; first < paths.length; first += PER_SHEET) {
    const shots: Shot[] = []
    for (const path of paths.slice(first, first + PER_SHEET)) shots.push(await take(phone, path))
    const sheet = `${folder}/${String(first / PER_SHEET + 1).padStart(2, '0')}.png`
    await draw(phone, shots, sheet)
    console.log(`${sheet}: ${shots.map(({ path }) => path).join(' ')}`)
  }
}

async function take({ page, messages, quiet }: Phone, path: string): Promise<Shot> {
  messages.length = 0
  const address = `/${path}?${pageQueries[path] ?? 'id=1'}`
  await page.evaluate((address) => void window.lanling!.relaunch(address), address)
  await page.waitForFunction(() => {
    const { component, failed } = window.lanling!.currentPage()!
    return component || failed
  })
  await quiet()
  await page.waitForTimeout(300)
  const said = messages.filter((message) => !message.startsWith('console.log'))
  if (said.length) console.log(path, said.slice(0, 3))
  return { path, picture: (await page.screenshot()).toString('base64') }
}

async function draw({ page }: Phone, shots: Shot[], file: string): Promise<void> {
  const sheet = await page
    .context()
    .browser()!
    .newPage({ viewport: { width: 1600, height: 900 } })
  await sheet.setContent(`
    <body style="display: grid; grid-template-columns: repeat(6, minmax(0, 1fr)); gap: 8px; overflow-wrap: anywhere; margin: 8px;
      background: #333; color: #fff; font: 12px sans-serif">
      ${shots.map(({ path, picture }) => `<div><img style="width: 100%" src="data:image/png;base64,${picture}">${path}</div>`).join('')}
    </body>`)
  await sheet.screenshot({ path: file, fullPage: true })
  await sheet.close()
}
