/*
 * Exchanges the member's token for a manager's and keeps that in storage, where later calls find
 * it without asking again. Without a login the stored pair is removed and the call rejects with an
 * answer that asks for one.
 */
import { type ApiResponse, LOGIN_NEEDED, parseResponse } from '@/common/answers'
import { noteLoginRefusal, storedToken } from '@/common/login'
import { commonValues } from './commonValues'
import { simpleConfig } from '@/common/endpoints/simpleConfig'
import { storedUserInfo } from '@/common/userInfo'
import { askPlatform } from './askPlatform'
import { storage } from '@/runtime/storage'

interface GovManagerRecord {
  token: string
  /** The organisation that the member manages. */
  tenant_id: number
}

const NOBODY: ApiResponse = { code: LOGIN_NEEDED, msg: '请先登录', data: null }

/** The token of an organisation's manager, had once per login in exchange for the member's own. */
export async function managerToken(): Promise<string> {
  const token = storedToken()
  if (!token) {
    storage.remove('gov_manager_token')
    storage.remove('gov_manager_info')
    noteLoginRefusal()
    throw NOBODY
  }
  const known = storage.get<string>('gov_manager_token')
  if (known) return known

  const member = storedUserInfo().id
  const response = await askPlatform({
    url: simpleConfig.managerLoginByUserToken,
    method: 'POST',
    data: { token, ...commonValues() },
  })
  const manager = await parseResponse<GovManagerRecord | undefined>(response)
  if (!manager?.token) throw '您还不是单位管理员'
  // The login can change while the answer is awaited; comparing with the id noted before keeps one
  // member's manager token from being stored for another.
  if (!storedToken() || storedUserInfo().id !== member) throw '登录已变更，请重试'
  // The token is stored last, as its presence alone lets later calls skip the exchange.
  storage.set('gov_manager_info', manager)
  storage.set('gov_manager_token', manager.token)
  return manager.token
}
