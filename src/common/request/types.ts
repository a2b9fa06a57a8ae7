import type { ApiResponse } from '@/common/answers'
import type { HttpHeaders, HttpResponse } from '@/runtime/http'
import type { OutcomeHandlers } from './outcome'

// oxlint-disable typescript/no-explicit-any -- callers name the data that they expect

export type RawResponse<Data = unknown> = HttpResponse<ApiResponse<Data>>

export type Values = Record<string, any>

/** A request of one of the clients; the common values are added to its `data`. */
export interface RequestOptions extends OutcomeHandlers<RawResponse> {
  url: string
  /** In any case; GET when absent. */
  method?: string
  data?: Values
  header?: HttpHeaders
  /** The request succeeded with this data. */
  result?(data: any): void
  /** It did not: the back end's message, an answer without one, or the failure. */
  error?(reason: any): void
}
