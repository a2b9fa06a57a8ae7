import { decodeAgain } from '@/runtime/address'

/** The record that a page's query carries as JSON text; undefined when it carries none. */
export function queryRecord<Found extends object>(text?: string): Found | undefined {
  try {
    const value: unknown = JSON.parse(decodeAgain(text ?? ''))
    return value && typeof value === 'object' && !Array.isArray(value)
      ? (value as Found)
      : undefined
  } catch {
    return undefined
  }
}
