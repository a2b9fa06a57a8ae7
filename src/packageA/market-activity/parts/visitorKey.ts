import { storage } from '@/runtime/storage'

const KEY = 'lottery_uuid'

/** Who follows an invitation: the member, or a phone that is known by a key of its own. */
export function visitorKey(member?: number | string): string {
  if (member) return String(member)
  const known = storage.get<string>(KEY)
  if (known) return known
  const key = crypto.randomUUID()
  storage.set(KEY, key)
  return key
}
