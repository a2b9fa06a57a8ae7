import { chromium, type Page } from '@playwright/test'
import { requireChromium } from './chromium.ts'
import { logIn } from './demoLogin.ts'
import { nameHelper, phoneScreen } from './phone.ts'

const SLOWER_PROCESSOR = 4
const SLOW_4G = { latency: 150, downloadThroughput: 200_000, uploadThroughput: 94_000 }

/** Opens empty pages on a cheap phone with a weak network; each knows nothing of those before it. */
export async function startSlowPhone(app: string) {
  const browser = await chromium.launch({ executablePath: requireChromium() })

  async function openPage(): Promise<Page> {
    const context = await browser.newContext({ ...phoneScreen, baseURL: app })
    await context.addInitScript(nameHelper)
    await logIn(context, app)
    const page = await context.newPage()
    const tools = await context.newCDPSession(page)
    await tools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER_PROCESSOR })
    await tools.send('Network.emulateNetworkConditions', { offline: false, ...SLOW_4G })
    return page
  }
  return { openPage, close: () => browser.close() }
}
