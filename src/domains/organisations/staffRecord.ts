import { recordOf } from '@/common/answers'
import { simpleConfig } from '@/common/endpoints/simpleConfig'
import { request } from '@/common/request'
import { storage } from '@/runtime/storage'
import type { GovStaffRecord } from './records'

/**
 * The member as one of an organisation's staff, as the sport tab has stored it. Who comes by a link or has
 * just logged in again has not been there.
 */
export async function staffRecord(): Promise<GovStaffRecord | undefined> {
  const known = storage.get<GovStaffRecord>('gov_user_info')
  return known ?? recordOf<GovStaffRecord>(await request.read(simpleConfig.govInfo))
}
