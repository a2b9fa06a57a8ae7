import { openDatabase } from './database.ts'
import { inPieces, type Text } from './inPieces.ts'
import { inTime } from './inTime.ts'
import { belongsTo, ownerOf } from './storageOwner.ts'

/**
 * The app's key-value storage. It answers at once from memory and writes behind to the browser's
 * database. Values are kept as JSON text, so that nobody changes a stored record by accident.
 */
const values = new Map<string, Text>()
const changed = new Set<string>()
/** Lists that `grow` has stored: their text, and the pieces of it that are final with their entries' number. */
const grown = new WeakMap<readonly object[], { text: Text; final: string[]; count: number }>()
/** So long is a piece of a growing text before the next one begins. */
const FULL = 50_000
const clearListeners = new Set<() => void>()
const lateListeners = new Set<() => void>()
const database = inPieces(openDatabase('storage'))

/** Until the database has been read, the app knows only what it stored itself. */
let isRead = false
/** What was stored has been cleared unread, but for these values. */
let clearedBut: readonly string[] | undefined

/** Whose the stored values were when this tab of the browser last read or wrote them. */
let owner = ''
/** Somebody has logged in here since. */
let isTakenOver = false
/** What any tab may write. */
const openToAll = new Set<string>()

/** Takes over what was stored, less what has been changed or cleared meanwhile, and what is another member's. */
async function readDatabase(): Promise<void> {
  const stored = new Map(await database.entries())
  owner = ownerOf(stored)
  const isAnothers = isTakenOver && owner && owner !== ownerOf(values)
  for (const [key, text] of stored) {
    const isCleared = clearedBut && !clearedBut.includes(key)
    if (isCleared || (isAnothers && !openToAll.has(key))) changed.add(key)
    else if (!changed.has(key) && isReadable(text)) values.set(key, text)
  }
  isRead = true
}

/** A value that was half written counts as absent. */
function isReadable(text: unknown): text is string {
  try {
    JSON.parse(text as string)
    return typeof text === 'string'
  } catch {
    return false
  }
}

export const storage = {
  /** The stored value, or undefined. */
  // oxlint-disable-next-line typescript/no-explicit-any -- callers name the type they stored
  get<T = any>(key: string): T | undefined {
    const text = values.get(key)
    return text === undefined
      ? undefined
      : JSON.parse(typeof text === 'string' ? text : text.join(''))
  },

  set(key: string, value: unknown): void {
    const text = JSON.stringify(value)
    if (text === undefined) return storage.remove(key)
    values.set(key, text)
    writeBehind(key)
  },

  /**
   * Stores a list that only grows. Entries before the last stored one are final, so that a long list takes
   * no longer than a short one.
   */
  grow(key: string, list: readonly object[]): void {
    const before = grown.get(list)
    const known = before && before.text === values.get(key) ? before : { final: ['['], count: 0 }
    const final = [...known.final]
    const added = list.slice(known.count, -1)
    for (const entry of added) {
      if (final.at(-1)!.length > FULL) final.push('')
      final[final.length - 1] += `${JSON.stringify(entry)},`
    }
    const end = list.length ? `${JSON.stringify(list.at(-1))}]` : ']'
    const text = [...final.slice(0, -1), final.at(-1) + end]
    grown.set(list, { text, final, count: known.count + added.length })
    values.set(key, text)
    writeBehind(key)
  },

  has: (key: string) => values.has(key),

  keys: () => [...values.keys()],

  remove(key: string): void {
    if (values.delete(key) || !isRead) writeBehind(key)
  },

  /** Forgets everything but these values, in memory copies elsewhere too. */
  clear(kept: readonly string[] = []): void {
    if (!isRead) clearedBut = kept
    for (const key of storage.keys()) if (!kept.includes(key)) storage.remove(key)
    for (const listener of clearListeners) listener()
  },

  /**
   * Somebody logs in here, to whom the storage belongs from now on. A tab of the browser whose member it no
   * longer belongs to writes nothing.
   */
  takeOver(): void {
    isTakenOver = true
  },

  /** Names what does not belong to the member who is logged in: any tab may write it. */
  openToAll(keys: readonly string[]): void {
    for (const key of keys) openToAll.add(key)
  },

  /** The value as another tab of the browser may have stored it since; what is still to be written counts. */
  async latest<T>(key: string): Promise<T | undefined> {
    if (changed.has(key)) return storage.get<T>(key)
    const text = new Map(await database.entries()).get(key)
    return text === undefined ? undefined : JSON.parse(text)
  },

  /** Takes over what another tab of the browser has stored or removed; what is still to be written stays. */
  async refresh(...keys: string[]): Promise<void> {
    const written = keys.filter((key) => !changed.has(key))
    const known = new Map(written.map((key) => [key, values.get(key)]))
    const stored = new Map(await database.entries())
    // Where nothing can be stored, nobody has removed it.
    if (!stored.size) return
    for (const [key, before] of known) {
      const text = stored.get(key)
      if (values.get(key) !== before) continue
      if (text === undefined) values.delete(key)
      else if (isReadable(text)) values.set(key, text)
    }
  },

  /** Writes what has changed at once; resolves when it is safe. */
  async written(): Promise<void> {
    hurry()
    await writing
  },

  /** As `written`; a phone that can write nothing keeps nobody waiting. */
  writtenSoon: () => inTime(storage.written(), 1000).catch(() => {}),

  /** Nothing can be written for seconds now: the phone may be full, and what changes is lost with the app. */
  isStuck: () => pause === LONGEST_PAUSE,

  /** For modules that keep a copy of stored values: called when the storage is cleared. */
  onClear(listener: () => void): void {
    clearListeners.add(listener)
  },

  /** Called when what was stored comes after the app has started without it. */
  onLate(listener: () => void): void {
    lateListeners.add(listener)
  },
}

let writing: Promise<void> | undefined

/** Values gather for a moment, so that many changes are written at once. */
const GATHERING = 50
const LONGEST_PAUSE = 10_000
let pause = GATHERING

function writeBehind(key: string): void {
  changed.add(key)
  keepUp()
}

function keepUp(): void {
  writing ??= writeChanges().finally(() => (writing = undefined))
}

/** Writes what has changed; what fails is tried again, and so is a database that was not read. */
async function writeChanges(): Promise<void> {
  while (changed.size || !isRead) {
    await new Promise<void>((resolve) => {
      const timer = setTimeout(resolve, pause)
      hurry = () => {
        clearTimeout(timer)
        resolve()
      }
    })
    try {
      await writeOnce()
      pause = GATHERING
    } catch (error) {
      if (pause === GATHERING) console.warn('The storage could not be written yet', error)
      pause = Math.min(pause * 4, LONGEST_PAUSE)
    }
  }
}

async function writeOnce(): Promise<void> {
  if (!isRead) {
    await readDatabase()
    for (const listener of lateListeners) listener()
  }
  if (isTakenOver) await replaceOwner()
  const changes = [...changed].map((key) => [key, values.get(key)] as const)
  const newOwner = ownerOf(values)
  const [open, owned] = [true, false].map((isOpen) =>
    changes.filter(([key]) => openToAll.has(key) === isOpen),
  )
  if (open.length) await database.write(open)
  // What visitors store is no member's. A writing that seemed to fail may have counted.
  const condition = owner ? belongsTo(owner, newOwner) : undefined
  if (owned.length && (await database.write(owned, condition))) owner = newOwner
  for (const [key, text] of changes) if (values.get(key) === text) changed.delete(key)
}

/** What other tabs have stored for somebody else makes room for what is known here. */
async function replaceOwner(): Promise<void> {
  const stored = new Map(await database.entries())
  owner = ownerOf(stored)
  if (owner !== ownerOf(values)) {
    const owned = [...stored.keys(), ...values.keys()].filter((key) => !openToAll.has(key))
    for (const key of owned) changed.add(key)
  }
  isTakenOver = false
}

/** Ends the pause before the next writing. */
let hurry = () => {}

// The phone may end an app that is out of sight.
globalThis.document?.addEventListener('visibilitychange', () => document.hidden && hurry())

/** The app starts once it knows what was stored. */
export const storageRead = readDatabase().catch((error: unknown) => {
  console.warn('The storage could not be read yet', error)
  keepUp()
})
