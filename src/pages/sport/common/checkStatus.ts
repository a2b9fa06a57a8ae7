import { simpleConfig } from '@/common/endpoints/simpleConfig'
import { request } from '@/common/request'
import type { GovAuthRecord, GovStaffRecord } from '@/domains/organisations/records'
import { managerToken } from './token_exchange'

/** The ways to belong to an organisation. Each check resolves when the member does, else it rejects. */
const holds = async (check: () => Promise<unknown>): Promise<void> =>
  (await check()) ? undefined : Promise.reject()

const ask = <Answer>(url: string) => request.read<Answer>(url)

/** An invitation to the staff waits for an answer. */
export const checkActivate = () =>
  holds(async () => {
    await ask(simpleConfig.govActivateInfo)
    return true
  })

/** The member runs an organisation, and the back office lets them in. */
export const checkManagerInfo = () =>
  holds(async () => {
    const application = await ask<GovAuthRecord | null>(simpleConfig.govAuthInfo)
    return Number(application?.status) === 1 && managerToken()
  })

/** The member is one of the staff. */
export const checkGovUserInfo = () => holds(() => ask<GovStaffRecord | null>(simpleConfig.govInfo))
