export type PageQuery = Record<string, string>

/** Cuts a page address at its first "?" and reads its pairs; each value is decoded exactly once. */
export function readAddress(address: string): { path: string; query: PageQuery } {
  const cut = address.indexOf('?')
  const path = cut < 0 ? address : address.slice(0, cut)
  const query: PageQuery = {}
  for (const pair of cut < 0 ? [] : address.slice(cut + 1).split('&')) {
    if (!pair) continue
    const equals = pair.indexOf('=')
    const name = equals < 0 ? pair : pair.slice(0, equals)
    query[name] = equals < 0 ? '' : decodeText(pair.slice(equals + 1))
  }
  return { path, query }
}

/**
 * Writes a page address from plain values; records and lists travel as JSON text, absent values not at all.
 * Only what would break the address is escaped, so that addresses stay readable.
 */
export function pageAddress(path: string, query: Record<string, unknown> = {}): string {
  const pairs = Object.entries(query)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${name}=${escapeValue(asText(value))}`)
  if (!pairs.length) return path
  return path + (path.includes('?') ? '&' : '?') + pairs.join('&')
}

/** A value that is percent-encoded whole, for addresses that other programs read as well. */
export function encodeValue(value: unknown): string {
  return encodeURIComponent(asText(value))
}

/**
 * For a value that some callers encode once more than others: decodes until it reads as JSON or as a
 * web address, and never fails.
 */
export function decodeAgain(value: string): string {
  let text = value
  while (!readsAsItStands(text)) {
    const next = decodeText(text)
    if (next === text) return text
    text = next
  }
  return text
}

/** Percent-decodes a text; one with a broken escape stays as it is. */
export function decodeText(text = ''): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/** The full path of a page named relative to another one, "./edit" for instance. */
export function resolvePath(path: string, from: string): string {
  if (path.startsWith('/')) return path.slice(1)
  return new URL(path, `http://app/${from}`).pathname.slice(1)
}

const escapeValue = (text: string) => text.replace(/%/g, '%25').replace(/&/g, '%26')

const asText = (value: unknown) =>
  typeof value === 'object' ? JSON.stringify(value) : String(value)

function readsAsItStands(text: string): boolean {
  if (/^https?:\/\//i.test(text)) return true
  try {
    JSON.parse(text)
    return true
  } catch {
    return false
  }
}
