import { beforeEach, describe, expect, test, vi } from 'vitest'
import type { Database } from './database.ts'

let stored: Map<string, string>
let fails: boolean
/** The next writing counts, but nobody hears of it. */
let goesUnheard = false

const database: Database = {
  async entries() {
    if (fails) throw new Error('no answer')
    return [...stored]
  },
  async write(changes, condition) {
    if (fails) throw new Error('no answer')
    if (condition?.isMet(condition.keys.map((key) => stored.get(key))) === false) return false
    for (const [key, value] of changes) {
      if (value === undefined) stored.delete(key)
      else stored.set(key, value)
    }
    if (goesUnheard) {
      goesUnheard = false
      throw new Error('no answer')
    }
    return true
  },
}

vi.mock('./database.ts', () => ({ openDatabase: () => database }))

async function start() {
  vi.resetModules()
  const { storage, storageRead } = await import('./storage.ts')
  await storageRead
  return storage
}

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  stored = new Map([
    ['token', '"a"'],
    ['city', '330900'],
  ])
  fails = false
})

test('a value that was half written counts as absent', async () => {
  stored.set('user_info', '{"id":1,"na')
  const storage = await start()
  expect(['user_info', 'token'].map(storage.has)).toEqual([false, true])
})

test('what could not be written is written later', async () => {
  const storage = await start()
  fails = true
  storage.remove('token')
  await vi.waitFor(() => expect(console.warn).toHaveBeenCalled())
  fails = false
  await vi.waitFor(() => expect([...stored.keys()]).toEqual(['city']), 30_000)
})

test.each([
  ['comes back', 'none', { token: 'a', city: 2 }],
  ['stays removed', 'remove', { city: 2 }],
  ['stays cleared', 'clear', { city: 2 }],
  ['comes back where it outlives a logout', 'log out', { token: 'a', city: 2 }],
] as const)('a value that the start could not read %s', async (_case, change, expected) => {
  fails = true
  const storage = await start()
  expect(storage.keys()).toEqual([])
  if (change === 'remove') storage.remove('token')
  if (change === 'clear') storage.clear()
  if (change === 'log out') storage.clear(['token'])
  storage.set('city', 2)
  fails = false
  await storage.written()
  const known = Object.fromEntries(storage.keys().map((key) => [key, storage.get(key)]))
  expect(known).toEqual(expected)
  expect(Object.fromEntries(stored)).toEqual(
    Object.fromEntries(
      Object.entries(expected).map(([key, value]) => [key, JSON.stringify(value)]),
    ),
  )
})

test.each([
  ['the same member', 1, { user_info: { id: 1 }, run: 7, search: 'tennis' }],
  ['somebody else', 2, { user_info: { id: 2 }, run: 7 }],
])(
  'who logs in before the database answers finds there what is theirs: %s',
  async (_case, id, expected) => {
    stored = new Map(Object.entries({ user_info: '{"id":1}', run: '7', search: '"tennis"' }))
    fails = true
    const storage = await start()
    storage.openToAll(['run'])
    storage.set('user_info', { id })
    storage.takeOver()
    fails = false
    await storage.written()
    const known = Object.fromEntries(storage.keys().map((key) => [key, storage.get(key)]))
    expect(known).toEqual(expected)
    expect([...stored.keys()].sort()).toEqual(Object.keys(expected).sort())
  },
)

test('a list that grows is stored with its new entries, whatever was stored in between', async () => {
  const storage = await start()
  const track: { at: number; state?: number }[] = []
  const store = () => {
    storage.grow('track', track)
    return storage.get('track')
  }
  expect(store()).toEqual([])
  for (const at of [1, 2, 3]) {
    track.push({ at })
    expect(store()).toEqual(track)
  }
  track.at(-1)!.state = 2
  expect(store()).toEqual(track)
  storage.remove('track')
  track.push({ at: 4 }, { at: 5 })
  expect(store()).toEqual(track)
  expect(storage.get('track')).toHaveLength(5)
  await storage.written()
})

test('a list that has grown long is written by its last piece, and read as a whole', async () => {
  const storage = await start()
  const track = Array.from({ length: 2000 }, (_, at) => ({ at, note: 'a'.repeat(50) }))
  storage.grow('track', track)
  await storage.written()
  const written = vi.spyOn(database, 'write')
  for (let more = 0; more < 3000; more++) {
    track.push({ at: track.length, note: 'b'.repeat(50) })
    storage.grow('track', track)
  }
  await storage.written()
  track.push({ at: track.length, note: 'c' })
  storage.grow('track', track)
  await storage.written()
  expect(written.mock.lastCall?.[0]).toHaveLength(1)
  expect((await start()).get('track')).toEqual(track)
})

test('long texts lie in pieces, of which only the changed ones are written', async () => {
  const storage = await start()
  const long = 'a'.repeat(250_000)
  storage.set('text', long)
  await storage.written()
  const written = vi.spyOn(database, 'write')
  storage.set('text', `${long}b`)
  await storage.written()
  expect(written.mock.lastCall?.[0]).toHaveLength(1)
  expect((await start()).get('text')).toBe(`${long}b`)
  const again = await start()
  again.set('text', 'short')
  await again.written()
  expect([...stored.keys()]).toEqual(['token', 'city', 'text'])
  expect((await start()).get('text')).toBe('short')
})

describe('where two tabs of a browser are open', () => {
  const known = () => Object.fromEntries([...stored].map(([key, text]) => [key, JSON.parse(text)]))

  /** Both begin with member 1; one goes on with somebody else. */
  async function openTabs() {
    stored = new Map([['user_info', '{"id":1}']])
    const tabs = [await start(), await start()] as const
    for (const tab of tabs) tab.openToAll(['run'])
    return tabs
  }

  test.each([
    ['has logged out', undefined],
    ['is somebody else', { id: 2 }],
  ])('one whose member %s in the other writes nothing of theirs', async (_case, member) => {
    const [old, other] = await openTabs()
    other.remove('user_info')
    other.set('user_info', member)
    await other.written()
    old.set('user_info', { id: 1, name: 'new' })
    old.set('draft', 'secret')
    old.set('run', 7)
    await old.written()
    expect(known()).toEqual({ ...(member && { user_info: member }), run: 7 })
    old.remove('user_info')
    await old.written()
    expect(known().user_info).toEqual(member)
  })

  test('a logout leaves alone what outlives it, and the other hears of what was removed', async () => {
    const [old, other] = await openTabs()
    old.set('run', 7)
    old.set('search', 'tennis')
    await old.written()
    await other.refresh('run', 'search')
    other.set('run', 8)
    await other.written()
    old.clear(['run'])
    await old.written()
    expect(known()).toEqual({ run: 8 })
    await other.refresh('run', 'search')
    expect([other.get('run'), other.get('search')]).toEqual([8, undefined])
  })

  test('a logout removes also what only the other has stored, but nothing of a later member', async () => {
    const [old, other] = await openTabs()
    old.set('run', 7)
    old.set('search', 'tennis')
    await old.written()
    other.clear(['run'])
    await other.written()
    expect(known()).toEqual({ run: 7 })
    other.set('user_info', { id: 2 })
    other.takeOver()
    other.set('search', 'football')
    await other.written()
    old.clear(['run'])
    await old.written()
    expect(known()).toEqual({ run: 7, user_info: { id: 2 }, search: 'football' })
  })

  test('a login brings back what was not written, and nothing of the other member', async () => {
    const [old, other] = await openTabs()
    other.set('user_info', { id: 2 })
    other.set('search', 'tennis')
    await other.written()
    old.set('draft', 'mine')
    await old.written()
    old.set('user_info', { id: 1 })
    old.takeOver()
    await old.written()
    other.set('search', 'football')
    await other.written()
    expect(known()).toEqual({ user_info: { id: 1 }, draft: 'mine' })
  })

  test('a login brings back a long text that was removed in the other', async () => {
    stored = new Map([
      ['user_info', '{"id":1}'],
      ['draft', JSON.stringify('a'.repeat(150_000))],
    ])
    const [old, other] = [await start(), await start()]
    old.set('draft', 'b'.repeat(150_000))
    await old.written()
    await other.refresh('draft')
    other.clear()
    await other.written()
    expect(known()).toEqual({})
    old.set('user_info', { id: 1 })
    old.takeOver()
    await old.written()
    expect((await start()).get('draft')).toBe('b'.repeat(150_000))
  })

  test.each([
    ['longer', 250_000, 350_000],
    ['shorter', 350_000, 250_000],
    ['the only long one', 10, 250_000],
  ])(
    'a long text is the last one that was written, also where that of the other is %s',
    async (_case, length, others) => {
      stored = new Map([['chats', JSON.stringify('a'.repeat(250_000))]])
      const [tab, other] = [await start(), await start()]
      other.set('chats', 'b'.repeat(others))
      await other.written()
      const last = `${'a'.repeat(length)}c`
      tab.set('chats', last)
      await tab.written()
      expect((await start()).get('chats') === last).toBe(true)
    },
  )

  test('a login whose writing seemed to fail goes on being stored', async () => {
    stored = new Map([['last_member', '1']])
    const phone = await start()
    phone.remove('last_member')
    phone.set('user_info', { id: 2 })
    phone.takeOver()
    goesUnheard = true
    await phone.written()
    phone.set('token', 'renewed')
    await phone.written()
    expect(known()).toEqual({ user_info: { id: 2 }, token: 'renewed' })
  })

  test('a visitor’s choices are kept, whoever logs in in the other', async () => {
    stored = new Map()
    const [visitor, other] = [await start(), await start()]
    other.set('user_info', { id: 1 })
    await other.written()
    visitor.set('city', 2)
    await visitor.written()
    expect(known()).toEqual({ user_info: { id: 1 }, city: 2 })
  })

  test('one whose login has run out in the other still keeps its drafts', async () => {
    const [old, other] = await openTabs()
    other.remove('user_info')
    other.set('last_member', 1)
    await other.written()
    old.set('draft', 'mine')
    await old.written()
    expect(known().draft).toBe('mine')
  })
})
