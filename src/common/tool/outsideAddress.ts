import { decodeAgain, pageAddress, readAddress } from '@/runtime/address'
import { externalAddress } from '@/runtime/externalAddress'
import { findPage } from '@/runtime/findPage'

/** It spends money as its query says, so only the app's own pages may write that. */
const CHECKOUT = 'packageB/pay/pay'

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
 * As `platformAddress`, for a scanned code, a card in a chat or a mini-program, which anybody can write: the
 * page gets plain words and numbers, a record or a web address only where its row in the page table says so.
 */
export function outsideAddress(url: unknown): string | undefined {
  const address = platformAddress(url)
  if (!address) return undefined
  const { path, query } = readAddress(address)
  const trusted = findPage(path.slice(1))?.outsideRecords ?? []
  const taken = Object.entries(query).filter(
    ([name, value]) => trusted.includes(name) || isPlain(value),
  )
  return pageAddress(path, Object.fromEntries(taken))
}

function isPlain(value: string): boolean {
  const text = decodeAgain(value)
  if (externalAddress(text)) return false
  try {
    return !['object', 'string'].includes(typeof JSON.parse(text))
  } catch {
    return true
  }
}
