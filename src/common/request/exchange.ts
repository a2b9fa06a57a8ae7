import type { ApiResponse } from '@/common/answers'
import { packApiHideParams } from './hideParams'
import { sendRequest, type HttpFailure, type HttpHeaders } from '@/runtime/http'
import { isOwnAddress } from './addresses'
import { commonValues } from './commonValues'
import { apiError } from './errorReport'
import { tellOutcome } from './outcome'
import type { RawResponse, RequestOptions } from './types'

/** How a request client differs from the others. */
export interface ClientRules {
  /** The client's headers, joined with those of the caller. */
  headers(own?: HttpHeaders): HttpHeaders
  /** Acts on the answer's code; false withholds the answer from the caller. */
  judge(answer: ApiResponse | undefined, options: RequestOptions, sentToken: string): boolean
}

/** Sends a request, tells its outcome to the caller's handlers and resolves with the raw response. */
export async function exchange<T>(
  options: RequestOptions,
  client: ClientRules,
): Promise<RawResponse<T>> {
  options.data = Object.assign(options.data ?? {}, commonValues())
  packApiHideParams(options)
  const { url, method, data } = options
  const own = isOwnAddress(url)
  const header = own ? client.headers(options.header) : options.header
  return tellOutcome(sendRequest<ApiResponse<T>>({ url, method, data, header }), {
    success(response) {
      if (own && !client.judge(response.data, options, tokenIn(header))) throw response
      tellAnswer(options, response)
    },
    fail: (failure) => tellFailure(options, failure),
    complete: (outcome) => options.complete?.(outcome),
  })
}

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
  options.error?.(statusCode === 200 ? (answer?.msg ?? response) : response)
  apiError({ options, result: response })
}

function tokenIn(header: HttpHeaders = {}): string {
  const name = Object.keys(header).find((one) => one.toLowerCase() === 'xx-token')
  return name ? header[name] : ''
}
