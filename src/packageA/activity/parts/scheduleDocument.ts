import type { PageQuery } from '@/runtime/address'

/**
 * The address of the document that stands in the query as JSON text; '' when there is none. Where others
 * wrote the query, a "token" in the address may have been cut off it.
 */
export function scheduleDocument({ schedule = 'null', token }: PageQuery): string {
  const text = token ? `${schedule}&token=${token}` : schedule
  try {
    const file: unknown = JSON.parse(text)?.schedule_file
    return typeof file === 'string' ? file : ''
  } catch {
    return ''
  }
}
