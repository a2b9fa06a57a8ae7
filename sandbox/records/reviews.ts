import { refuse } from '../answers.ts'
import type { Member } from './members/members.ts'
import { applications, ReviewStatus } from './applications.ts'
import { instructorCerts, socialInstructors } from './instructors/socialInstructors.ts'
import { organisations } from './organisations/organisations.ts'
import { moment } from './seeded.ts'

/** Plays the platform's reviewer, who decides on what the member applied for last. */
export function review({ id }: Member, accepts: boolean, reason: string) {
  const own = [
    ...applications.filter(({ member_id }) => member_id === id),
    ...organisations.filter(({ manager_id }) => manager_id === id),
    ...socialInstructors.filter(({ member_id }) => member_id === id),
  ].filter(({ status }) => status === ReviewStatus.pending)
  const filedAt = (one: (typeof own)[number]) =>
    ('update_time' in one && one.update_time) || one.create_time
  const last = own.reduce<(typeof own)[number] | undefined>(
    (latest, one) => (latest && filedAt(latest) > filedAt(one) ? latest : one),
    undefined,
  )
  if (!last) return refuse('没有待审核的申请')
  const status = accepts ? ReviewStatus.approved : ReviewStatus.rejected
  const fail_reason = accepts ? '' : reason || '资料不完整，请补充后重新提交'
  Object.assign(last, { status, fail_reason, update_time: moment() })
  if (!('direct' in last)) return last
  for (const cert of instructorCerts.filter((one) => one.instructor_id === last.id)) {
    cert.status = status
  }
  return last
}
