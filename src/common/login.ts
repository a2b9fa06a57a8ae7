import { inOneTab } from '@/runtime/inOneTab'
import { storage } from '@/runtime/storage'
import { LAST_MEMBER } from '@/runtime/storageOwner'
import { FORMER_MEMBER, rememberMember, storedUserInfo, type UserInfo } from './userInfo'

/** Everything that belongs to one login and goes with it. */
const loginKeys = [
  'user_info',
  'token',
  'gov_user_info',
  'gov_manager_token',
  'gov_manager_info',
] as const

/** "another": somebody else than the member before logs in, who has not logged out; "begun" follows each login. */
type LoginChange = 'renewed' | 'ended' | 'another' | 'begun'

const listeners: ((change: LoginChange) => void)[] = []

/** Names what has to follow a login that has begun, got a new token, has ended or is somebody else's. */
export const onLoginChange = (listener: (change: LoginChange) => void) =>
  void listeners.push(listener)

const tellChange = (change: LoginChange) => listeners.forEach((listener) => listener(change))

let refusals = 0

/** How often the back end has answered that it needs a login. */
export const loginRefusals = () => refusals

export const noteLoginRefusal = () => void (refusals += 1)

/** The login token; empty for visitors. */
export const storedToken = () => storage.get<string>('token') ?? ''

/** Waits for the answer to a login, which counts only while nobody else has logged in. */
export async function loginAnswer<Reply>(answering: Promise<Reply>): Promise<Reply> {
  const isNobodyElse = rememberMember()
  const reply = await answering
  if (!isNobodyElse()) throw FORMER_MEMBER
  return reply
}

/**
 * Runs what renews the login or looks for a newer one. The back end refuses the old token at once, so the
 * other tabs of the browser wait until the new one is stored.
 */
export const changingLogin = (work: () => Promise<void>) => inOneTab('login', work)

/** Keeps a new login in the place of the one before. */
export function storeLogin(member: Partial<UserInfo>, token: string): void {
  const last = storedUserInfo().id ?? storage.get<number>(LAST_MEMBER)
  if (last && last !== member.id) tellChange('another')
  storage.remove(LAST_MEMBER)
  for (const key of loginKeys) storage.remove(key)
  storage.set('user_info', member)
  storeToken(token)
  storage.takeOver()
  void changingLogin(storage.writtenSoon)
  tellChange('begun')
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

/** Goes on with the token that the same member has got meanwhile in another tab of the browser. */
export async function takeOverLogin(): Promise<void> {
  const ownToken = storedToken()
  if (!ownToken) return
  // In this order: whoever logs in meanwhile stores both at once.
  const token = await storage.latest<string>('token')
  const member = await storage.latest<UserInfo>('user_info')
  if (storedToken() !== ownToken) return
  const isSame = member?.id === storedUserInfo().id
  if (isSame && token && token !== ownToken) renewLogin(token)
}

let endedMember: number | undefined

/** Whether this is the member whose login ended last: they may go on where they were. */
export const isBackAgain = ({ id }: Partial<UserInfo>) => Boolean(id) && id === endedMember

/** Ends the stored login, which the back end has refused, and with it all that listens. */
export function endLogin(): void {
  if (!loginKeys.some(storage.has)) return
  endedMember = storedUserInfo().id
  storage.set(LAST_MEMBER, endedMember)
  for (const key of loginKeys) storage.remove(key)
  void storage.written()
  tellChange('ended')
}
