import { storedToken } from '@/common/login'
import { sendMsg } from './sendFrame'
import { state } from './state'

/** The token of the last login, and whether the service refused it. */
let tried: string | null = null
let refused = false

export function login(): void {
  tried = state.currentUserToken
  refused = false
  sendMsg({ type: 'login' })
}

export function noteRefusedLogin(): void {
  refused = true
  loginWithNewToken()
}

export function readToken(): void {
  state.currentUserToken = storedToken() || null
}

export function updateToken(): void {
  readToken()
  loginWithNewToken()
}

/** A token can be renewed before or after the service has refused the old one. */
function loginWithNewToken(): void {
  const { currentUserToken } = state
  if (refused && currentUserToken && currentUserToken !== tried) login()
}
