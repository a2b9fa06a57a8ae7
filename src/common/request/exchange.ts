/*
 * Carries one request from the caller's options to the caller's handlers. Our own addresses are
 * asked with the login and the client's rules, others with just the headers that the caller gave.
 * Both ways end in `tellOutcome`; what it passes on is also reported, unless it is an answer with
 * status 200 and code 1.
 */
import { type ApiResponse, isUnanswered } from '@/common/answers'
import { packApiHideParams } from './hideParams'
import type { HttpFailure } from '@/runtime/http'
import { askPlatform } from './askPlatform'
import { isOwnAddress } from './addresses'
import { commonValues } from './commonValues'
import { apiError } from './errorReport'
import { tellOutcome } from './outcome'
import { sendAsMember, type ClientRules } from './sendAsMember'
import type { RawResponse, RequestOptions } from './types'

/** Sends a request, tells its outcome to the caller's handlers and resolves with the raw response. */
export async function exchange<T>(
  options: RequestOptions,
  client: ClientRules,
): Promise<RawResponse<T>> {
  // Writes into the caller's own object if there is one, where the common values replace those of
  // the same name. `data` has to exist before `packApiHideParams` sets its mark there.
  options.data = Object.assign(options.data ?? {}, commonValues())
  packApiHideParams(options)
  const isOwn = isOwnAddress(options.url)
  const sending = isOwn ? sendAsMember<T>(options, client) : sendAsAnybody<T>(options)
  return tellOutcome(sending, {
    success: (response) => tellAnswer(options, response),
    // Unlike a failure, an answer that is withheld is none of the caller's handlers' business.
    fail: (reason) => isUnanswered(reason) && tellFailure(options, reason),
    complete: (outcome) => options.complete?.(outcome),
  })
}

const sendAsAnybody = <T>({ url, method, data, header }: RequestOptions) =>
  askPlatform<ApiResponse<T>>({ url, method, data, header })

function tellFailure(options: RequestOptions, failure: HttpFailure): void {
  apiError({ options, result: failure })
  options.fail?.(failure)
  options.error?.(failure)
}

function tellAnswer(options: RequestOptions, response: RawResponse): void {
  const { statusCode, data: answer } = response
  options.success?.(response)
  if (statusCode === 200 && answer?.code === 1) {
    options.result?.(answer.data)
    return
  }
  // With status 200 and code 0 the handler gets the `msg`, or the response if there is none; with
  // status 500 it gets the response.
  options.error?.(statusCode === 200 ? (answer?.msg ?? response) : response)
  apiError({ options, result: response })
}
