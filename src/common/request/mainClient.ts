import { config } from '@/common/config'
import { storedToken } from '@/common/login'
import { mergeHeaders } from '@/runtime/http'
import { platform } from '@/runtime/system'
import { judgeIsLogin } from './codeRules'
import type { ClientRules } from './sendAsMember'

/** The rules of the main request client: the caller may set every header but the app's id. */
export const mainClient: ClientRules = {
  headers: (own) =>
    mergeHeaders({ 'XX-Token': storedToken(), 'XX-Device-Type': platform }, own, {
      appid: config.m_appid,
    }),
  judge: judgeIsLogin,
}
