import { parseArgs } from 'node:util'
import { installChromium } from './chromium.ts'
import { openPhone } from './phone.ts'
import { putInto } from './phoneStates.ts'
import { drawSheets } from './sheets.ts'

const { values: options, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    login: { type: 'boolean' },
    sheets: { type: 'string' },
    full: { type: 'boolean' },
    wait: { type: 'string', default: '300' },
    small: { type: 'boolean' },
    'large-text': { type: 'boolean' },
    offline: { type: 'boolean' },
  },
})
const [address, picture = 'shot.png'] = positionals
if (!address && !options.sheets) {
  console.log(`npm run shot -- "/page/address?id=1" picture.png [--wait 1500] [--full]
npm run shot -- --sheets FOLDER [PART OF A PATH]     all built pages, twelve on a sheet
Both take --login, --small, --large-text and --offline.`)
  process.exit(1)
}

installChromium()
const phone = await openPhone(options.sheets ? '/' : address, options)
await putInto(phone.page, { ...options, largeText: options['large-text'] })
if (options.sheets) {
  await drawSheets(phone, options.sheets, address)
} else {
  if (options.offline) await reopen()
  if (options.full) await growToContent()
  await phone.page.waitForTimeout(Number(options.wait))
  await phone.page.screenshot({ path: picture })
  console.log([...phone.messages, `Picture: ${picture}`].join('\n'))
}
await phone.close()
process.exit()

/** What had come before the network went is forgotten. */
async function reopen() {
  await phone.page.evaluate((address) => window.lanling!.relaunch(address), address!)
  await phone.quiet()
}

/** Pages scroll inside their frame: a screen as high as the content shows all of it. */
async function growToContent() {
  const { width, height } = await phone.page.evaluate(() => {
    const scrollers = [...document.querySelectorAll('.page-frame__scroller')]
    const hidden = scrollers.map((one) => one.scrollHeight - one.clientHeight)
    return { width: innerWidth, height: innerHeight + Math.max(0, ...hidden) }
  })
  await phone.page.setViewportSize({ width, height: Math.min(height, 8000) })
}
