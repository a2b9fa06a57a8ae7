import { config } from '@/common/config'

const FULL_ADDRESS =
  /^(?:(?:https?|ftp):)?\/\/(?:[^\s/?#@]*@)?(?:localhost|[^\s/?#@:.]+(?:\.[^\s/?#@:.]+)+)(?::\d{2,5})?(?:[/?#]\S*)?$/i

/** Whether an address names its server; all others are paths of ours. */
export const isFullAddress = (url: string) => FULL_ADDRESS.test(url)

/** Whether a request goes to the platform's own back end, which alone may see the login. */
export function isOwnAddress(url: string): boolean {
  const { host, baseHost, govHost, imApi, wwwHost } = config
  return [host, baseHost, govHost, imApi, wwwHost].some(
    (base) => url === base || url.startsWith(`${base}/`) || url.startsWith(`${base}?`),
  )
}
