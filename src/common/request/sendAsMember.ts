import { LOGIN_NEEDED, type ApiResponse } from '@/common/answers'
import { FORMER_MEMBER, rememberMember, storedUserInfo } from '@/common/userInfo'
import type { HttpHeaders } from '@/runtime/http'
import { askPlatform } from './askPlatform'
import type { RawResponse, RequestOptions } from './types'

/** How a request client differs from the others. */
export interface ClientRules {
  /** The client's headers, joined with those of the caller. */
  headers(own?: HttpHeaders): HttpHeaders
  /** Acts on the answer's code; false withholds the answer from the caller. */
  judge(answer: ApiResponse | undefined, options: RequestOptions, sentToken: string): boolean
  /** Gets a newer token where there is one; a request that was refused for the old one is then sent again. */
  renewToken?(): Promise<void>
  /** Sends what is no plain request. */
  send?(header: HttpHeaders): Promise<RawResponse>
}

/** What a former member's request comes to while nobody else is logged in. */
const LOGIN_ENDED: ApiResponse = { code: LOGIN_NEEDED, msg: '登录已过期，请重新登录', data: null }

/**
 * Sends a request with the login and acts on the answer's code. When the member has left by then, the
 * answer is withheld: it must change nothing of the next one.
 */
export async function sendAsMember<T>(
  options: RequestOptions,
  client: ClientRules,
): Promise<RawResponse<T>> {
  const isStillHere = storedUserInfo().id ? rememberMember() : () => true
  const checkMember = () => {
    if (!isStillHere()) throw storedUserInfo().id ? FORMER_MEMBER : LOGIN_ENDED
  }
  const send = async () => {
    const { url, method, data } = options
    const header = client.headers(options.header)
    const sending = (client.send?.(header) ??
      askPlatform({ url, method, data, header })) as Promise<RawResponse<T>>
    await sending.catch(() => {}).then(checkMember)
    return { response: await sending, token: tokenIn(header) }
  }

  let { response, token } = await send()
  if (response.data?.code === LOGIN_NEEDED && client.renewToken) {
    await client.renewToken().then(checkMember)
    const isRenewed = tokenIn(client.headers(options.header)) !== token
    if (isRenewed) ({ response, token } = await send())
  }
  if (!client.judge(response.data, options, token)) throw response
  return response
}

function tokenIn(header: HttpHeaders): string {
  const name = Object.keys(header).find((one) => one.toLowerCase() === 'xx-token')
  return name ? header[name] : ''
}
