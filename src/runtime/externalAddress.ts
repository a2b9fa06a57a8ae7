/**
 * An address that came from outside, when it is one of the web; all others, scripts among them, give
 * undefined and are not opened.
 *
 *     const address = externalAddress(advert.url)
 *     if (address) topages(pageAddress('/packageE/webview/webview', { url: address }))
 */
export function externalAddress(address: unknown): string | undefined {
  const text = String(address ?? '').trim()
  try {
    return ['http:', 'https:'].includes(new URL(text).protocol) ? text : undefined
  } catch {
    return undefined
  }
}
