/** The query of a web address, values as they stand. */
export function parseUrlQuery(url: string): Record<string, string | undefined> {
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
