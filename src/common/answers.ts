import type { HttpResponse } from '@/runtime/http'

// oxlint-disable typescript/no-explicit-any -- callers name the data that they expect

/** The body of every answer of the back end. */
export interface ApiResponse<Data = unknown> {
  /** 1: success; 10001: the login is over; 10002: a real-name check is due; else a failure. */
  code: number
  /** For the user to read. */
  msg: string
  data: Data
}

/** What the request clients resolve with: the answer's data, or the whole answer when it has none. */
export function payloadOf<T>(answer: ApiResponse): T {
  const { data } = answer
  return (data || typeof data === 'boolean' || typeof data === 'number' ? data : answer) as T
}

/** The data of a raw response; rejects with the message of a refusal. */
export async function parseResponse<T = unknown>(response: HttpResponse<any>): Promise<T> {
  const { statusCode, data: answer } = response
  if (statusCode !== 200) throw `网络异常 ${statusCode}`
  if (answer?.code !== 1) throw answer?.msg
  return answer.data
}

/**
 * The rows that a request client resolved with, under whichever name; an empty list when there are none.
 *
 *     this.sports = listOf(await this.$api.get(this.$api.common.sport))
 *     this.friends = listOf<Friend>(await this.$R.getData(address), 'friends')
 */
export function listOf<Row = unknown>(resolved: any, name?: string): Row[] {
  if (Array.isArray(resolved)) return resolved
  const names = name ? [name] : ['items', 'list', 'lists', 'data']
  return names.map((one) => resolved?.[one]).find(Array.isArray) ?? []
}

/**
 * The record that a request client resolved with; undefined when the answer held none.
 *
 *     const venue = recordOf<Venue>(await this.$R.getData(address, { params: { id } }))
 *     if (!venue) this.missing = true
 */
export function recordOf<Found extends object = Record<string, unknown>>(
  resolved: any,
): Found | undefined {
  if (typeof resolved !== 'object' || !resolved || Array.isArray(resolved)) return undefined
  const isBareAnswer = resolved.code === 1 && 'msg' in resolved && !resolved.data
  return isBareAnswer ? undefined : resolved
}

/**
 * What the user reads when a client rejected: the back end's message, or that the network failed.
 *
 *     this.$api.post(address, data).catch((reason) => this.$tool.showtoast(messageOf(reason)))
 */
export function messageOf(reason: any, unanswered = '网络错误'): string {
  const message = typeof reason === 'string' ? reason : reason?.data?.msg || reason?.msg
  return message || unanswered
}
