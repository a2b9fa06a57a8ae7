import {
  type ApiResponse,
  isUnanswered,
  messageOf,
  needsLogin,
  parseResponse,
} from '@/common/answers'
import type { RawResponse, Values } from '@/common/request/types'
import { managerToken } from '@/common/request/managerToken'
import { SimpleRequest } from '@/common/SimpleRequest'
import { FORMER_MEMBER, rememberMember } from '@/common/userInfo'
import { storage } from '@/runtime/storage'

/** The organisation that the member manages; rejects for who manages none. */
export async function managedTenant(): Promise<number> {
  await managerToken()
  return storage.get<{ tenant_id: number }>('gov_manager_info')!.tenant_id
}

/**
 * Asks the managers' back office. It gives the whole answer, whose message some pages show, or rejects with
 * a reason for `showFailure`, also for who manages no organisation.
 *
 *     const { msg } = await askOffice(simpleConfig.managerMemberDelete, { id }, 'POST')
 */
export async function askOffice<Data>(
  url: string,
  data: Values = {},
  method = 'GET',
): Promise<ApiResponse<Data>> {
  const isStillHere = rememberMember()
  const response = await new Promise<RawResponse<Data>>((success, fail) => {
    const request = { url, data: { ...data }, method, manage: true, fail }
    const taken = (answer: RawResponse) => success(answer as RawResponse<Data>)
    SimpleRequest.request({ ...request, success: taken }).catch(fail)
  })
  if (!isStillHere()) throw FORMER_MEMBER
  // What the back office refuses says nothing of the member's own login.
  await parseResponse(response).catch((reason: unknown) => {
    throw needsLogin(reason) ? messageOf(reason) : reason
  })
  return response.data
}

/**
 * Reads for a page of the managers; nothing for who manages no organisation. Where nobody could say whether
 * the member does, it rejects: a page must not show a lost answer as an empty fund.
 *
 *     const fund = await readOffice<Fund>(simpleConfig.managerFundInfo, (id) => ({ id }))
 */
export async function readOffice<Data>(
  url: string,
  valuesFor: (tenant_id: number) => Values,
): Promise<Data | undefined> {
  const tenant_id = await managedTenant().catch((reason: unknown) => {
    if (isUnanswered(reason)) throw reason
  })
  if (tenant_id === undefined) return undefined
  return (await askOffice<Data>(url, valuesFor(tenant_id))).data
}
