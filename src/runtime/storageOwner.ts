import type { Condition } from './database.ts'

/** Whose login ran out: drafts, searches and choices of that member are still stored. */
export const LAST_MEMBER = 'last_member'

const keys = ['user_info', LAST_MEMBER]

/** To whom stored texts belong: the member who is logged in, or whose login ran out; else to nobody. */
export function ownerOf(texts: { get(key: string): unknown }): string {
  const [member, last] = keys.map((key) => readJson(texts.get(key)))
  return String((member as { id?: number } | undefined)?.id ?? last ?? '')
}

/** That no other tab of the browser has stored somebody else's login, or a logout. */
export const belongsTo = (...owners: string[]): Condition => ({
  keys,
  isMet: (stored) => owners.includes(ownerOf(new Map(keys.map((key, at) => [key, stored[at]])))),
})

function readJson(text: unknown): unknown {
  try {
    return JSON.parse(text as string) ?? undefined
  } catch {
    return undefined
  }
}
