import settings from '@settings'
import { Browser } from '@capacitor/browser'
import { externalAddress } from './externalAddress'
import { isPhone } from './system.ts'
import { wellWritten } from './wellWritten.ts'

/**
 * Whether a frame inside the app may show a page. A phone's shell takes its plug-in calls from every
 * frame, so there only the platform's own sites may have one.
 */
export function mayBeFramed(address: string): boolean {
  const own = [settings.officialSite, settings.legalSite, settings.livePlayer, settings.wwwHost]
  const { origin } = new URL(address)
  return !isPhone || own.some((site) => new URL(site).origin === origin)
}

/** Opens a web page outside the app; other kinds of address open nothing. */
export function openExternal(url: string): void {
  const address = externalAddress(url)
  if (!address) return
  // On iOS other styles want a window of their own, which no scene would show.
  if (isPhone) void Browser.open({ url: wellWritten(address), presentationStyle: 'popover' })
  else window.open(address, '_blank', 'noopener')
}
