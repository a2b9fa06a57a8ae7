import { config } from '@/common/config'
import { platform } from '@/runtime/system'
import { storage } from '@/runtime/storage'
import type { UserInfo } from '@/common/userInfo'

/** The state store's handle outlives a logout; everything else in memory is the member's. */
export const STORE_HANDLE = 'KEY_DISPATCH'

const memory = new Map<string, unknown>()

storage.onClear(forget)

function forget(): void {
  const handle = memory.get(STORE_HANDLE)
  memory.clear()
  memory.set(STORE_HANDLE, handle)
}

/** Keeps a value in memory and, on request, as JSON text in the storage. */
function setContent(key: string, value: unknown, persist = false): void {
  try {
    if (persist) storage.set(key, JSON.stringify(value))
    memory.set(key, value)
  } catch (error) {
    console.error(`"${key}" could not be kept`, error)
  }
}

/** The value from memory, else from the storage; null when there is none. */
// oxlint-disable-next-line typescript/no-explicit-any -- callers name the type they stored
function getContent<T = any>(key: string): T | null {
  if (!key) return null
  if (memory.get(key)) return memory.get(key) as T
  const stored = storage.get<unknown>(key)
  if (stored === undefined || stored === null || stored === '') return null
  const value = typeof stored === 'string' ? readJson(stored) : stored
  memory.set(key, value)
  return value as T
}

function readJson(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}

function removeContent(key?: string | null, alsoStorage = true): void {
  if (!key) return
  memory.delete(key)
  if (alsoStorage) storage.remove(key)
}

function setToken(token: string): void {
  storage.set('token', token)
  memory.set('token', token)
}

const getToken = (): string => storage.get('token') ?? ''

function getUserInfo(): Partial<UserInfo> {
  const record = storage.get<UserInfo>('user_info')
  return { ...record, other: record?.other ?? {} }
}

export const content = {
  Cfg: config,

  $setContent: setContent,
  setContent,
  $getContent: getContent,
  getContent,
  $removeContent: (key?: string | null, alsoStorage = false) => removeContent(key, alsoStorage),
  removeContent: (key?: string | null) => removeContent(key),

  getToken,
  setToken,
  getUserInfo,

  setUserInfo(record: Partial<UserInfo>): void {
    storage.set('user_info', record)
    memory.set('user_info', record)
  },

  /** Whether a login is stored; a member record's own token counts and is taken over. */
  isLogin(): boolean {
    if (getToken()) return true
    const { token } = getUserInfo()
    if (token) setToken(token)
    return Boolean(token)
  },

  /** Forgets the login and all that was kept in memory for the member. */
  $clearStorage(): void {
    storage.remove('token')
    storage.remove('user_info')
    forget()
  },

  getCurrentPlatform: () => platform,
}
