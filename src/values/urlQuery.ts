export type QueryValues = Record<string, string | undefined>

/** The query of a web address, values as they stand. */
export function parseUrlQuery(url: string): QueryValues {
  const cut = url.indexOf('?')
  if (cut < 0) return {}
  return Object.fromEntries(
    url
      .slice(cut + 1)
      .split('&')
      .map((piece) => piece.split('=').slice(0, 2)),
  )
}

/** The fields of a record as "name=value" pairs, nothing encoded. */
export function getQueryString(record: Record<string, unknown> = {}): string {
  return Object.entries(record)
    .map(([name, value]) => `${name}=${value}`)
    .join('&')
}

/** Reads the query values of a scanned text; throws when its escapes are broken. */
export function parseQueryString(text: string): QueryValues {
  const decoded = decodeURIComponent(text)
  const query = decoded.slice(decoded.indexOf('?') + 1)
  return Object.fromEntries(
    query.split('&').map((piece) => {
      const [key, first, second] = piece.split('=')
      return [key, second === undefined ? first : `${first}=${second}`]
    }),
  )
}
