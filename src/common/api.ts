import { config } from './config'
import { apiGroups } from './endpoints/apiGroups'
import { answerOf, dataOf, type ApiResponse } from './answers'
import { storedToken } from './login'
import { endRefusedLogin } from './request/codeRules'
import { cityHeader } from './request/commonValues'
import { exchange } from './request/exchange'
import type { ClientRules } from './request/sendAsMember'
import { replaceToken } from './request/token'
import type { RawResponse, RequestOptions, Values } from './request/types'
import { mergeHeaders } from '@/runtime/http'
import { platform } from '@/runtime/system'

type Extra = Partial<RequestOptions>

/** Ends a refused login; the caller always sees the answer. */
function judgeIsLogin(answer?: ApiResponse, sentToken?: string): true {
  endRefusedLogin(answer, sentToken)
  return true
}

const newerClient: ClientRules = {
  headers: (own) =>
    mergeHeaders(
      {
        'x-api-key': storedToken(),
        'xx-token': storedToken(),
        'Xx-Device-Type': platform,
        ...cityHeader(),
      },
      own,
    ),
  judge: (answer, _options, sentToken) => judgeIsLogin(answer, sentToken),
  renewToken: replaceToken,
}

/** Makes a call that resolves with the answer's data and rejects with its message. */
const call =
  (method: string) =>
  async <T = unknown>(url: string, data: Values = {}, options: Extra = {}): Promise<T> => {
    const response = await api.request<T>(Object.assign(options, { url, data, method }))
    return dataOf(answerOf(response))
  }

/**
 * The client and address book of the newer API; every page reaches it as `$api`. It shows nothing to
 * the user: the page does.
 */
export const api = {
  ...apiGroups,
  host: config.newHost,

  request: <T = unknown>(options: RequestOptions): Promise<RawResponse<T>> =>
    exchange<T>(options, newerClient),
  get: call('get'),
  post: call('post'),
  put: call('put'),
  delete: call('delete'),

  judgeIsLogin,
  getCurrentPlatform: () => platform,
}
