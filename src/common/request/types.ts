import type { ApiResponse } from '@/common/answers'
import type { HttpFailure, HttpHeaders, HttpResponse } from '@/runtime/http'

// oxlint-disable typescript/no-explicit-any -- callers name the data that they expect

export type RawResponse<Data = any> = HttpResponse<ApiResponse<Data>>

/** A request of one of the clients; the common values are added to its `data`. */
export interface RequestOptions {
  url: string
  /** In any case; GET when absent. */
  method?: string
  data?: Record<string, any>
  header?: HttpHeaders
  /** An answer arrived, whatever it says. */
  success?(response: RawResponse): void
  /** No answer arrived. */
  fail?(failure: HttpFailure): void
  /** Called last, in every case. */
  complete?(outcome: RawResponse | HttpFailure): void
  /** The request succeeded with this data. */
  result?(data: any): void
  /** It did not: the back end's message, an answer without one, or the failure. */
  error?(reason: any): void
}
