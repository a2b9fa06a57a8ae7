import { readAddress } from '@/runtime/address'
import { isPage } from '@/runtime/findPage'

/** It spends money as its query says, so only the app's own pages may write that. */
const CHECKOUT = 'packageB/pay/pay'

/**
 * The address of a page that a scanned code, a notice or a banner names; undefined where it names no
 * page of the app, or the checkout.
 */
export function outsideAddress(url: unknown): string | undefined {
  if (typeof url !== 'string' || !url) return undefined
  const address = url.startsWith('/') ? url : `/${url}`
  const path = readAddress(address).path.slice(1)
  return isPage(path) && path !== CHECKOUT ? address : undefined
}
