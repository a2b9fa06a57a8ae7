import { randomBytes } from 'node:crypto'
import { onReset } from '../collection.ts'
import { type Member, members } from './members.ts'

const FIXED_TOKEN = /^sandbox-member-(\d+)$/
const ownerByToken = new Map<string, number>()
const endedTokens = new Set<string>()
onReset(() => {
  ownerByToken.clear()
  endedTokens.clear()
})

export function grantToken(member: Member): string {
  const token = randomBytes(24).toString('hex')
  ownerByToken.set(token, member.id)
  return token
}

/** The token "sandbox-member-1" stands for member 1 from the start, and so on: tests start logged in. */
export function memberOfToken(token: string): Member | undefined {
  if (endedTokens.has(token)) return undefined
  const id = FIXED_TOKEN.exec(token)?.[1] ?? ownerByToken.get(token)
  return id ? members.get(id) : undefined
}

export const endToken = (token: string) => void endedTokens.add(token)

/** Logs the member out everywhere, but for the login that asks for it. */
export function endTokensOf({ id }: Member, kept?: string) {
  const fixed = `sandbox-member-${id}`
  const own = [...ownerByToken].filter(([, owner]) => owner === id).map(([token]) => token)
  for (const token of [fixed, ...own]) if (token !== kept) endToken(token)
}
