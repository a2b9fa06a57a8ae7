import { openDatabase } from './database.ts'
import { growText } from './growingText.ts'
import { inPieces, type Text } from './inPieces.ts'
import { inTime } from './inTime.ts'
import { ownedDatabase } from './ownedDatabase.ts'
import { writeBehind } from './writeBehind.ts'

/**
 * The app's key-value storage. It answers at once from memory and writes behind to the browser's
 * database. Values are kept as JSON text, so that nobody changes a stored record by accident.
 */
const values = new Map<string, Text>()
const database = ownedDatabase(inPieces(openDatabase('storage')), values)

/** The keys of what is still to be written. */
const changed = new Set<string>()
/** Until the database has been read, the app knows only what it stored itself. */
let isRead = false
/** All that is stored, also by other tabs of the browser, is still to be cleared but for these values. */
let clearedBut: readonly string[] | undefined

const writing = writeBehind(() => changed.size > 0 || !isRead, writeChanges)

const clearListeners = new Set<() => void>()
const lateListeners = new Set<(replaced: ReadonlyMap<string, unknown>) => void>()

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
    if (text === undefined) storage.remove(key)
    else keep(key, text)
  },

  /**
   * Stores a list that only grows. Entries before the last stored one are final, so that a long list takes
   * no longer than a short one.
   */
  grow: (key: string, list: readonly object[]): void => keep(key, growText(list, values.get(key))),

  has: (key: string) => values.has(key),

  keys: () => [...values.keys()],

  remove(key: string): void {
    if (values.delete(key) || !isRead) noteChange(key)
  },

  /** Forgets everything but these values, in memory copies elsewhere too. */
  clear(kept: readonly string[] = []): void {
    clearedBut = kept
    for (const key of storage.keys()) if (!kept.includes(key)) storage.remove(key)
    for (const listener of clearListeners) listener()
  },

  /**
   * Somebody logs in here, to whom the storage belongs from now on. A tab of the browser whose member it no
   * longer belongs to writes nothing.
   */
  takeOver: database.takeOver,

  /** Names what does not belong to the member who is logged in: any tab may write it. */
  openToAll: database.openToAll,

  /** The value as another tab of the browser may have stored it since; what is still to be written counts. */
  async latest<T>(key: string): Promise<T | undefined> {
    if (changed.has(key)) return storage.get<T>(key)
    const text = (await database.entries()).get(key)
    return text === undefined ? undefined : JSON.parse(text)
  },

  /** Takes over what another tab of the browser has stored or removed; what is still to be written stays. */
  async refresh(...keys: string[]): Promise<void> {
    const written = keys.filter((key) => !changed.has(key))
    const known = new Map(written.map((key) => [key, values.get(key)]))
    const stored = await database.entries()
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
  written: writing.finish,

  /** As `written`; a phone that can write nothing keeps nobody waiting. */
  writtenSoon: () => inTime(writing.finish(), 1000).catch(() => {}),

  /** Nothing can be written for seconds now: the phone may be full, and what changes is lost with the app. */
  isStuck: writing.isStuck,

  /** For modules that keep a copy of stored values: called when the storage is cleared. */
  onClear(listener: () => void): void {
    clearListeners.add(listener)
  },

  /**
   * Called when what was stored comes after the app has started without it, with the stored values that others
   * have replaced meanwhile.
   */
  onLate(listener: (replaced: ReadonlyMap<string, unknown>) => void): void {
    lateListeners.add(listener)
  },
}

function keep(key: string, text: Text): void {
  values.set(key, text)
  noteChange(key)
}

function noteChange(key: string): void {
  changed.add(key)
  writing.begin()
}

/** Takes over what was stored, less what has been changed or cleared meanwhile, and what is another member's. */
async function readDatabase(): Promise<ReadonlyMap<string, unknown>> {
  const replaced = new Map<string, unknown>()
  for (const [key, text] of await database.read()) {
    const isCleared = clearedBut && !clearedBut.includes(key)
    if (isCleared || database.isAnothers(key)) changed.add(key)
    else if (!isReadable(text)) continue
    else if (changed.has(key)) replaced.set(key, JSON.parse(text))
    else values.set(key, text)
  }
  isRead = true
  clearedBut = undefined
  return replaced
}

/** Only the database knows all that other tabs have stored. */
async function clearStored(): Promise<void> {
  if (!clearedBut) return
  for (const [key] of await database.entries()) if (!clearedBut.includes(key)) changed.add(key)
  clearedBut = undefined
}

/** A value that was half written counts as absent. */
function isReadable(text: string): boolean {
  try {
    JSON.parse(text)
    return true
  } catch {
    return false
  }
}

/**
 * Writes what has changed. The steps before it find what else has to change. What the start could not read comes
 * first, as it tells whose the stored values are: without that, a member's would be overwritten. After a login the
 * owner is read again last, as a member's values are written only while the database has the owner that was read.
 */
async function writeChanges(): Promise<void> {
  if (!isRead) {
    const replaced = await readDatabase()
    for (const listener of lateListeners) listener(replaced)
  }
  await clearStored()
  for (const key of await database.replaceOwner()) changed.add(key)
  const changes = [...changed].map((key) => [key, values.get(key)] as const)
  await database.write(changes)
  for (const [key, text] of changes) if (values.get(key) === text) changed.delete(key)
}

/** The app starts once it knows what was stored. */
export const storageRead = readDatabase().catch((error: unknown) => {
  console.warn('The storage could not be read yet', error)
  writing.begin()
})
