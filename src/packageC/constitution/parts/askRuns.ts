import { ConstitutionRequest } from '@/common/ConstitutionRequest'
import type { RawResponse, RequestOptions } from '@/common/request/types'

export const runAddresses = ConstitutionRequest.simpleConfig

/** Asks the running section; rejects with the message of a refusal. */
export async function askRuns<Data>(options: RequestOptions): Promise<Data> {
  const response = await ConstitutionRequest.request(options)
  return ConstitutionRequest.parseResponse<Data>(response as RawResponse)
}
