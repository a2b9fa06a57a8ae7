import type { Text, TextDatabase } from './inPieces.ts'
import { belongsTo, ownerOf } from './storageOwner.ts'

/**
 * A database whose values belong to the member who is logged in. Where that is somebody else in another tab of the
 * browser, this one writes nothing but what is open to all. `known` is what this tab knows.
 */
export function ownedDatabase(database: TextDatabase, known: ReadonlyMap<string, Text>) {
  /** Whose the stored values were when this tab last read or wrote them. */
  let owner = ''
  /** Somebody has logged in here since. */
  let isTakenOver = false
  const openToAll = new Set<string>()

  const entries = async () => new Map(await database.entries())

  async function read(): Promise<Map<string, string>> {
    const stored = await entries()
    owner = ownerOf(stored)
    return stored
  }

  return {
    /** What is stored, whoever it belongs to. */
    entries,

    /** What is stored, to go on with. */
    read,

    /** Whether a stored value belongs to somebody else than who has logged in since. */
    isAnothers: (key: string): boolean =>
      isTakenOver && Boolean(owner) && owner !== ownerOf(known) && !openToAll.has(key),

    takeOver(): void {
      isTakenOver = true
    },

    openToAll(keys: readonly string[]): void {
      for (const key of keys) openToAll.add(key)
    },

    /**
     * After a login, what other tabs have stored for somebody else makes room for what is known here. Answers what
     * is to be written for that.
     */
    async replaceOwner(): Promise<string[]> {
      if (!isTakenOver) return []
      const stored = await read()
      isTakenOver = false
      if (owner === ownerOf(known)) return []
      return [...stored.keys(), ...known.keys()].filter((key) => !openToAll.has(key))
    },

    async write(changes: readonly (readonly [string, Text | undefined])[]): Promise<void> {
      const newOwner = ownerOf(known)
      const [open, owned] = [true, false].map((isOpen) =>
        changes.filter(([key]) => openToAll.has(key) === isOpen),
      )
      if (open.length) await database.write(open)
      // What visitors store is no member's. A writing that seemed to fail may have counted.
      const condition = owner ? belongsTo(owner, newOwner) : undefined
      if (owned.length && (await database.write(owned, condition))) owner = newOwner
    },
  }
}
