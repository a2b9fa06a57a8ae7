import { listOf } from '@/common/answers'
import { simpleConfig } from '@/common/endpoints/simpleConfig'
import { showFailure } from '@/common/showFailure'
import { readOffice } from '@/domains/organisations/backOffice'
import type { GovDepartmentRecord, GovMemberRecord } from '@/domains/organisations/records'

const ALL = { page: 1, size: 999_999 }

/** The departments of the manager's organisation. */
export async function readDepartments(): Promise<GovDepartmentRecord[]> {
  const answer = await readOffice(simpleConfig.managerDepartmentList, () => ALL)
  return listOf<GovDepartmentRecord>(answer).map((row) => ({ ...row, name: row.name ?? '' }))
}

/** Who works in a department or is invited to it. */
export async function readStaff(dept_id: number, tenant_id: number): Promise<GovMemberRecord[]> {
  const values = { dept_id, tenant_id, ...ALL }
  const answer = await readOffice(simpleConfig.managerMemberList, () => values)
  return listOf<GovMemberRecord>(answer).map((row) => ({ ...row, username: row.username ?? '' }))
}

/**
 * Reads a page's rows and what stands beside them. Where only the latter fails, the user is told, and what
 * was there before stays.
 */
export async function readWith<Rows, Beside>(
  rows: Promise<Rows>,
  beside: Promise<Beside>,
  before: Beside,
): Promise<[Rows, Beside]> {
  const [main, other] = await Promise.allSettled([rows, beside])
  if (main.status === 'rejected') throw main.reason
  if (other.status === 'fulfilled') return [main.value, other.value]
  showFailure(other.reason)
  return [main.value, before]
}
