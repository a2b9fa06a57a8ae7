import { config } from '@/common/config'
import { changingLogin, renewLogin, storedToken, takeOverLogin } from '@/common/login'
import { storage } from '@/runtime/storage'
import { pushClientId } from '@/runtime/push'
import { pastTime } from '@/values/elapsed'
import { exchange } from './exchange'
import { mainClient } from './mainClient'

/** A token is renewed after 40 hours. */
const TOKEN_LIFE = 40 * 60 * 60 * 1000

let renewal: Promise<void> | undefined

export function isTokenOld(): boolean {
  const grantedAt = pastTime(storage.get<number>('resetToken_time'))
  return Boolean(storedToken()) && Date.now() - grantedAt >= TOKEN_LIFE
}

/** Renews an old login token; all requests that come meanwhile wait for the same renewal. */
export async function checkToken(): Promise<void> {
  if (!isTokenOld()) return
  renewal ??= changingLogin(renewToken).finally(() => {
    renewal = undefined
  })
  await renewal
}

/** For a request that was refused: the token may be old, or another tab of the browser has or gets a newer one. */
export async function replaceToken(): Promise<void> {
  await changingLogin(takeOverLogin).catch(() => {})
  await checkToken()
}

/** A token that cannot be renewed stays: the back end decides on the requests that carry it. */
async function renewToken(): Promise<void> {
  const oldToken = storedToken()
  await takeOverLogin().catch(() => {})
  if (storedToken() !== oldToken) return
  const clientId = pushClientId()
  const data = { refresh_token: oldToken, push_id: clientId, uuid: clientId }
  try {
    const response = await exchange<{ token?: string }>(
      { url: config.resetToken, method: 'POST', data },
      mainClient,
    )
    const { code, data: grant } = response.data ?? {}
    if (code !== 1 || !grant?.token || storedToken() !== oldToken) return
    renewLogin(grant.token)
    await storage.writtenSoon()
  } catch {
    // Reported by the exchange.
  }
}
