import { messageOf } from '@/common/answers'
import { loginRefusals, storedToken } from '@/common/login'

/** Why a reading failed, as the page tells it. */
export interface ReadingFailure {
  /** For the user; empty while nothing is wrong. */
  failure: string
  /** The back end wants to know who asks. */
  needsLogin: boolean
  /** The login that the reading began with; empty for a visitor's. */
  token: string
}

export const noFailure: ReadingFailure = { failure: '', needsLogin: false, token: '' }

/** Called when a reading begins; what it gives back tells why that reading was rejected. */
export function watchReading(): (reason: unknown) => ReadingFailure {
  const refusals = loginRefusals()
  const token = storedToken()
  return (reason) => {
    const isFault = reason instanceof Error
    if (isFault) console.error(reason)
    return {
      failure: isFault ? '页面出错了' : messageOf(reason),
      needsLogin: loginRefusals() > refusals,
      token,
    }
  }
}
