import { beforeEach, expect, test, vi } from 'vitest'
import type { Database } from './database.ts'

let stored: Map<string, string>
let fails: boolean

const database: Database = {
  async entries() {
    if (fails) throw new Error('no answer')
    return [...stored]
  },
  async write(changes) {
    if (fails) throw new Error('no answer')
    for (const [key, value] of changes) {
      if (value === undefined) stored.delete(key)
      else stored.set(key, value)
    }
  },
}

vi.mock('./database.ts', () => ({ openDatabase: () => database }))

async function start() {
  vi.resetModules()
  return (await import('./storage.ts')).storage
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
] as const)('a value that the start could not read %s', async (_case, change, expected) => {
  fails = true
  const storage = await start()
  expect(storage.keys()).toEqual([])
  if (change === 'remove') storage.remove('token')
  if (change === 'clear') storage.clear()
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
