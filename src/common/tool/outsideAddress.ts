import { pageAddress, readAddress } from '@/runtime/address'
import { findPage } from '@/runtime/findPage'

/** It spends money as its query says, so only the app's own pages may write that. */
const CHECKOUT = 'packageB/pay/pay'

/**
 * What anybody may tell a page, by its name and its form: ids, kinds and days; flags; times. Texts to show,
 * telephone numbers and sums have other names.
 */
const harmless: [name: RegExp, value: RegExp][] = [
  [/(id|type|status|index)$|^(at|code|orientation|tab|year)$/i, /^[\w:.-]*$/],
  [
    /^(all|appeal|is[A-Z]\w*|joinclubshow|payshows|scan|share|showShare|signup)$/,
    /^(\d|true|false)$/,
  ],
  [/^(start|end)$/, /^\d\d:\d\d$/],
]

/**
 * The address of a page that the platform names in a notice or a banner; undefined where it names no page
 * of the app, or the checkout.
 */
export function platformAddress(url: unknown): string | undefined {
  if (typeof url !== 'string' || !url) return undefined
  const address = url.startsWith('/') ? url : `/${url}`
  const path = readAddress(address).path.slice(1)
  return findPage(path) && path !== CHECKOUT ? address : undefined
}

/**
 * As `platformAddress`, for a scanned code, a card in a chat, a mini-program or a link in the browser, which
 * anybody can write: the page gets what is harmless, and what its row in the page table names.
 */
export function outsideAddress(url: unknown): string | undefined {
  const address = platformAddress(url)
  if (!address) return undefined
  const { path, query } = readAddress(address)
  const named = findPage(path.slice(1))?.outsideValues ?? []
  const taken = Object.entries(query).filter(
    ([name, value]) =>
      named.includes(name) ||
      harmless.some(([names, form]) => names.test(name) && form.test(value)),
  )
  return pageAddress(path, Object.fromEntries(taken))
}
