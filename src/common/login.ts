import { storage } from '@/runtime/storage'
import { im } from './im'
import type { UserInfo } from './userInfo'

/** Everything that belongs to one login and goes with it. */
const loginKeys = [
  'user_info',
  'token',
  'gov_user_info',
  'gov_manager_token',
  'gov_manager_info',
] as const

/** The login token; empty for visitors. */
export const storedToken = () => storage.get<string>('token') ?? ''

/** Keeps a new login in the place of the one before. */
export function storeLogin(member: Partial<UserInfo>, token: string): void {
  for (const key of loginKeys) storage.remove(key)
  storage.set('user_info', member)
  storeToken(token)
}

export function storeToken(token: string): void {
  storage.set('token', token)
  storage.set('resetToken_time', Date.now())
}

/** Ends the stored login, and the chat's with it. */
export function endLogin(): void {
  if (!loginKeys.some(storage.has)) return
  for (const key of loginKeys) storage.remove(key)
  im.commit('logout')
}
