/** What may not stand in the path or the query of an address, though a browser leaves it there. */
const UNWRITTEN = /[|[\]^{}`\\]|%(?![\da-f]{2})/gi

/**
 * An address of the web as iPhones before iOS 17 want it, where it is to leave the web view: they open none with
 * "馆" or "|" in it, and one for a plug-in would end the app.
 */
export function wellWritten(url: string): string {
  const { pathname, search, hash } = new URL(url)
  const path = (pathname + search + hash).slice(1)
  return new URL('/', url).href + path.replace(UNWRITTEN, encodeURIComponent)
}
