import { storage } from '@/runtime/storage'
import type { UserInfo } from './userInfo'

/** Everything that belongs to one login and goes with it. */
const loginKeys = [
  'user_info',
  'token',
  'gov_user_info',
  'gov_manager_token',
  'gov_manager_info',
] as const

type LoginChange = 'renewed' | 'ended'

const listeners: ((change: LoginChange) => void)[] = []

/** Names what has to follow a login that got a new token or has ended. */
export const onLoginChange = (listener: (change: LoginChange) => void) =>
  void listeners.push(listener)

const tellChange = (change: LoginChange) => listeners.forEach((listener) => listener(change))

let refusals = 0

/** How often the back end has answered that it needs a login. */
export const loginRefusals = () => refusals

export const noteLoginRefusal = () => void (refusals += 1)

/** The login token; empty for visitors. */
export const storedToken = () => storage.get<string>('token') ?? ''

/** Keeps a new login in the place of the one before. */
export function storeLogin(member: Partial<UserInfo>, token: string): void {
  for (const key of loginKeys) storage.remove(key)
  storage.set('user_info', member)
  storeToken(token)
  void storage.written()
}

/** Goes on with the same login under a new token. */
export function renewLogin(token: string): void {
  storeToken(token)
  tellChange('renewed')
}

function storeToken(token: string): void {
  storage.set('token', token)
  storage.set('resetToken_time', Date.now())
}

/** Ends the stored login, and with it all that listens. */
export function endLogin(): void {
  if (!loginKeys.some(storage.has)) return
  for (const key of loginKeys) storage.remove(key)
  void storage.written()
  tellChange('ended')
}
