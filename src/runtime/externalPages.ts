import { externalAddress } from './externalAddress'

/** Opens a web page outside the app; other kinds of address open nothing. */
export function openExternal(url: string): void {
  const address = externalAddress(url)
  if (address) window.open(address, '_blank', 'noopener')
}
