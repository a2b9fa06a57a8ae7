import { parseArgs } from 'node:util'
import { openPhone } from './phone.ts'

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    login: { type: 'boolean' },
    full: { type: 'boolean' },
    wait: { type: 'string', default: '300' },
  },
})
const [address, picture = 'shot.png'] = positionals
if (!address) {
  console.log('npm run shot -- "/page/address?id=1" picture.png [--login] [--wait 1500] [--full]')
  process.exit(1)
}

const phone = await openPhone(address, values)
if (values.full) await growToContent()
await phone.page.waitForTimeout(Number(values.wait))
await phone.page.screenshot({ path: picture })
console.log([...phone.messages, `Picture: ${picture}`].join('\n'))
await phone.close()
process.exit()

/** Pages scroll inside their frame: a screen as high as the content shows all of it. */
async function growToContent() {
  const height = await phone.page.evaluate(() => {
    const scrollers = [...document.querySelectorAll('.page-frame__scroller')]
    const hidden = scrollers.map((one) => one.scrollHeight - one.clientHeight)
    return innerHeight + Math.max(0, ...hidden)
  })
  await phone.page.setViewportSize({ width: 390, height: Math.min(height, 8000) })
}
