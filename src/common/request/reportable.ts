/** Values that tell what a request was about and nothing about a person: small numbers and flags. */
const reportableNames = [
  /^(page|size|page_size|limit)$/,
  /^(type|kind|status|state|flag|way|pay_way|rank_type|date_type|is_[a-z]+)$/,
  /^(id|(venue|order|goods|activity|match|project|course|club|article|topic|lottery)_?id)$/,
  /^(area_code|platform_id|app_hide)$/,
]

const isReportable = (name: string, value: unknown) =>
  reportableNames.some((pattern) => pattern.test(name)) && /^-?\d{1,9}$/.test(String(value))

/** A request's values; of all but a few it is only said that they were sent. */
export const reportableValues = (values: object = {}): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(values).map(([name, value]) => [name, isReportable(name, value) ? value : '…']),
  )

export function reportableAddress(address: string): string {
  const [path, query] = address.split(/[?#]/) as [string, string?]
  const values = reportableValues(Object.fromEntries(new URLSearchParams(query)))
  const pairs = Object.entries(values).map(([name, value]) => `${name}=${value}`)
  return pairs.length ? `${path}?${pairs.join('&')}` : path
}

/** What a run sends of hours: too long to look through, and nobody's words. */
const measurements = ['tracklist', 'steplist']

/** A message without long numbers and without the words of the request that it repeats. */
export function reportableMessage(message: unknown, values: object = {}): string {
  const typed = Object.entries(values).filter(([name]) => !measurements.includes(name))
  const words = JSON.stringify(typed).split(/[\s"\\,:{}[\]]+/)
  return words
    .filter((word) => word.length > 1)
    .reduce((text, word) => text.replaceAll(word, '…'), String(message ?? ''))
    .replaceAll(/\d{5,}/g, '…')
}
