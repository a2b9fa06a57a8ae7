import { LOGIN_NEEDED } from '@/common/answers'
import type { RawResponse } from '@/common/request'

/** What became of the member's order in a flash sale. */
export const RaceState = { none: 0, pending: 1, won: 2, lost: 3 } as const

interface Race {
  state: number
  orderId: number
}

const NO_RACE = 3

/** Reads the back end's answer; undefined when there is none to the question. */
export function readRace(response?: RawResponse<number | null>): Race | undefined {
  const { statusCode, data: answer } = response ?? {}
  if (statusCode !== 200 || answer?.code === undefined || answer.code === LOGIN_NEEDED) {
    return undefined
  }
  const orderId = Number(answer.data) || 0
  if (answer.code === NO_RACE) return { state: RaceState.none, orderId }
  if (answer.code === 1 && orderId) return { state: RaceState.won, orderId }
  return { state: answer.code === 0 ? RaceState.lost : RaceState.pending, orderId }
}
