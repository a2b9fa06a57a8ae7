import { api } from './api'
import { loginAnswer, storeLogin } from './login'
import { request } from './request'
import { showFailure } from './showFailure'
import type { UserInfo } from './userInfo'
import { requestMessengerCode } from '@/runtime/messenger'
import { openPage, rememberPage } from '@/runtime/pages'
import { hideLoading, showToast } from '@/runtime/prompts'
import { pushClientId } from '@/runtime/push'
import { storage } from '@/runtime/storage'

/** The messenger's code. A failure is shown and rejects. */
function messengerCode(failure: string): Promise<string> {
  return requestMessengerCode().catch(() => {
    hideLoading()
    void showToast(failure, 'none', 5000)
    throw failure
  })
}

/** Sends a request. A refusal and a failure are shown and reject. */
async function send<T>(url: string, data?: Record<string, unknown>): Promise<T> {
  try {
    return await request.send<T>(url, data)
  } catch (reason) {
    showFailure(reason)
    throw reason
  }
}

/**
 * Logs in with the messenger. A member without a phone number who is still on the same page is led to the
 * one that binds a number; the login itself then rejects with false.
 */
export async function wxLogin(): Promise<UserInfo> {
  const isStillHere = rememberPage()
  const code = await messengerCode('登录失败')
  const clientId = pushClientId()
  const data = { type: 1, code, push_id: clientId, uuid: clientId }
  const member = await loginAnswer(send<UserInfo>(api.auth.appWxLogin, data))
  if (member.mobile) {
    storeLogin(member, member.token)
    return member
  }
  storage.set('binduserinfo', member)
  if (isStillHere()) await openPage('/packageE/login/bindphone/bindphone?type=1')
  throw false
}

/** Binds the messenger account to the member, or unbinds it; resolves whether it is bound. */
export async function bindWx(bind: boolean): Promise<0 | 1> {
  if (!bind) {
    await send(api.auth.unbindWx)
    return 0
  }
  const code = await messengerCode('绑定微信失败')
  await send(api.auth.bindWx, { code })
  return 1
}

export async function refreshWXSessionKey(): Promise<void> {}
export async function updateWXRunData(): Promise<void> {}
