import { openPage, switchTab } from '@/runtime/pages'
import { pageAddress } from '@/runtime/address'
import { topages } from './navigate'
import { platformAddress } from './outsideAddress'

export interface Banner {
  id?: number
  pic?: string
  /** 2: a page of the app; 3: a tab page; 4: a web page. */
  type: number | string
  url?: string
}

/** Opens what a tapped banner or notice names. */
export function toswiper({ type, url = '' }: Banner): void {
  const address = url.replaceAll('&amp;', '&')
  const log = (error: unknown) => console.log('页面未打开', error)
  if (!address) return
  const page = platformAddress(address)
  if (page && Number(type) === 2) topages(page, true)
  if (page && Number(type) === 3) switchTab(page).catch(log)
  if (Number(type) === 4) openPage(pageAddress('/packageE/webview/webview', { url })).catch(log)
}
