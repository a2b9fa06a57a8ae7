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

/** Whether an id is that of the member who is logged in. Nothing is a visitor's own. */
export const isMe = (id: unknown): boolean =>
  id !== undefined && String(id) === String(storedUserInfo().id)

/** What a request rejects with when its answer comes for somebody who no longer uses the app. */
export const FORMER_MEMBER = { msg: '登录已变更' }

/** Tells later whether the app is still used by whoever uses it now. */
export function rememberMember(): () => boolean {
  const { id } = storedUserInfo()
  return () => storedUserInfo().id === id
}

/** Keeps a fresh record of the member who is logged in; one that comes after a logout is dropped. */
export function refreshUserInfo(record?: Partial<UserInfo> | null): void {
  if (record?.id && record.id === storedUserInfo().id) storage.set('user_info', record)
}
