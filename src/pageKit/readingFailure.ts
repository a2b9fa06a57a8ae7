import { messageOf } from '@/common/answers'
import { loginRefusals } from '@/common/login'

/** Why a reading failed, as the page tells it. */
export interface ReadingFailure {
  /** For the user; empty while nothing is wrong. */
  failure: string
  /** The back end wants to know who asks. */
  needsLogin: boolean
}

export const noFailure: ReadingFailure = { failure: '', needsLogin: false }

/** Called when a reading begins; what it gives back tells why that reading was rejected. */
export function watchReading(): (reason: unknown) => ReadingFailure {
  const refusals = loginRefusals()
  return (reason) => {
    const isFault = reason instanceof Error
    if (isFault) console.error(reason)
    return {
      failure: isFault ? '页面出错了' : messageOf(reason),
      needsLogin: loginRefusals() > refusals,
    }
  }
}
