import { storage } from '@/runtime/storage'

/** The member record as the login answered it; who is logged in has one. */
export interface UserInfo {
  id: number
  token: string
  user_nickname: string
  avatar: string
  mobile: string
  // oxlint-disable-next-line typescript/no-explicit-any -- the back end sends further fields
  [field: string]: any
}

/** The stored member record; empty for visitors. */
export function storedUserInfo(): Partial<UserInfo> {
  return storage.get<UserInfo>('user_info') ?? {}
}

/** Keeps a fresh record of the member who is logged in; one that comes after a logout is dropped. */
export function refreshUserInfo(record?: Partial<UserInfo> | null): void {
  if (record?.id && record.id === storedUserInfo().id) storage.set('user_info', record)
}
