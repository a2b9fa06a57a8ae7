import type { HttpFailure, HttpResponse } from '@/runtime/http'

export const LOGIN_NEEDED = 10001
export const REAL_NAME_NEEDED = 10002

/** The body of every answer of the back end. */
export interface ApiResponse<Data = unknown> {
  /** 1: success; 10001: the login is over; 10002: a real-name check is due; else a failure. */
  code: number
  /** For the user to read. */
  msg: string
  /** What was asked for; null or an empty text where there is nothing, or where a value is "no". */
  data: Data
}

/** The data of a raw response; rejects with the message of a refusal. */
export async function parseResponse<T = unknown>(response: HttpResponse): Promise<T> {
  const { statusCode } = response
  if (statusCode !== 200) throw noAnswer(`网络异常 ${statusCode}`, statusCode)
  return dataOf(response.data as ApiResponse<T> | undefined)
}

/**
 * What the back end answered. A server that failed says nothing of what became of the request, whatever its
 * answer looks like: that throws as a missing answer does.
 *
 *     const answer = answerOf(await this.$R.post(address, values))
 */
export function answerOf<T = unknown>(response: HttpResponse<ApiResponse<T>>): ApiResponse<T> {
  const { statusCode, data: answer } = response
  const isDecided = answer?.code === 1 || answer?.code === LOGIN_NEEDED
  if (statusCode >= 500 && !isDecided) throw noAnswer(answer?.msg, statusCode)
  return answer
}

/** What the back end says to a request that it accepted; rejects as `parseResponse` does. */
export async function wordsOf(response: HttpResponse): Promise<string> {
  await parseResponse(response)
  return (response.data as ApiResponse).msg
}

/** The data of an answer; throws what says why there is none. */
export function dataOf<T = unknown>(answer?: ApiResponse<T>): T {
  if (answer?.code !== 1) throw refusalOf(answer)
  return answer.data
}

/** As `parseResponse`, but a refusal means that there is nothing; what is no answer still rejects. */
export async function answered<T = unknown>(response: HttpResponse): Promise<T | undefined> {
  const { statusCode, data } = response as HttpResponse<ApiResponse<T> | undefined>
  const isRefusal = statusCode === 200 && data && data.code !== 1 && data.code !== LOGIN_NEEDED
  return isRefusal ? undefined : parseResponse<T>(response)
}

/** Reads an answer that came as text; one that is none has code 0 and no message. */
export function readAnswer<T = unknown>(text: string): ApiResponse<T> {
  try {
    return JSON.parse(text) as ApiResponse<T>
  } catch {
    return { code: 0, msg: '', data: undefined as T }
  }
}

/**
 * What the clients reject with: the back end's message, or the whole answer where a login is missing; where
 * the back end gave no answer, that.
 */
export function refusalOf(answer?: ApiResponse): ApiResponse | HttpFailure | string {
  if (answer?.code === undefined) return noAnswer(answer?.msg)
  return answer.code === LOGIN_NEEDED ? answer : (answer.msg ?? '')
}

interface NoAnswer extends HttpFailure {
  msg?: string
  /** Of the server that answered in the back end's place. */
  statusCode?: number
}

/** A rejection for want of an answer, with what the user reads. */
export const noAnswer = (msg?: string, statusCode?: number): NoAnswer => ({
  errMsg: msg ?? '没有收到结果',
  unanswered: 'no result',
  msg,
  statusCode,
})

/** Whether a client rejected because no answer came: then nobody knows whether the back end has acted. */
export const isUnanswered = (reason: unknown): reason is HttpFailure =>
  recordOf<HttpFailure>(reason)?.unanswered !== undefined

/** Whether a client rejected because nobody is logged in, or no longer. */
export const needsLogin = (reason: unknown) => recordOf<ApiResponse>(reason)?.code === LOGIN_NEEDED

/** Whether a client rejected for want of a real name, which it has asked for by itself. */
export function needsRealName(reason: unknown): boolean {
  const { code, data } = recordOf<{ code?: number; data?: unknown }>(reason) ?? {}
  return [code, recordOf<ApiResponse>(data)?.code].includes(REAL_NAME_NEEDED)
}

/** Whether a client rejected because the back end said no, and not for want of a login or of an answer. */
export const isRefusal = (reason: unknown) =>
  typeof reason === 'string' ||
  (recordOf<ApiResponse>(reason)?.code !== undefined &&
    !needsLogin(reason) &&
    !isUnanswered(reason))

/**
 * For who asks whether there is something: the back end may refuse where there is nothing.
 *
 *     const own = await this.$R.read(address).catch(noneIfRefused)
 */
export function noneIfRefused(reason: unknown): undefined {
  if (!isRefusal(reason)) throw reason
}

/**
 * The rows that a request client resolved with, under whichever name; an empty list when there are none.
 * Rows without content are left out.
 *
 *     this.sports = listOf(await this.$api.get(this.$api.common.sport))
 *     this.friends = listOf<Friend>(await this.$R.read(address), 'friends')
 */
export function listOf<Row = unknown>(resolved: unknown, name?: string): Row[] {
  const names = name ? [name] : ['items', 'list', 'lists', 'data']
  const named = () => names.map((one) => (resolved as Record<string, unknown> | null)?.[one])
  const rows = Array.isArray(resolved) ? resolved : (named().find(Array.isArray) ?? [])
  return rows.filter((row) => row !== null && row !== undefined)
}

/**
 * The record that a request client resolved with; undefined when the answer held none.
 *
 *     const venue = recordOf<Venue>(await this.$R.read(address, { id }))
 *     if (!venue) this.missing = true
 */
export function recordOf<Found extends object = Record<string, unknown>>(
  resolved: unknown,
): Found | undefined {
  const isRecord = typeof resolved === 'object' && resolved && !Array.isArray(resolved)
  return isRecord ? (resolved as Found) : undefined
}

/**
 * What the user reads when a client rejected: the back end's message, or that the network failed.
 *
 *     this.$api.post(address, data).catch((reason) => this.$tool.showtoast(messageOf(reason)))
 */
export function messageOf(reason: unknown, unanswered = '网络错误'): string {
  const { data, msg } = recordOf<{ data?: { msg?: string }; msg?: string }>(reason) ?? {}
  return (typeof reason === 'string' ? reason : data?.msg || msg) || unanswered
}
