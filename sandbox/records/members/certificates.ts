/*
 * Holds the real-name certificates and decides who passes as verified and who may apply anew. An
 * application goes in as pending and a timer turns it to verified, so its status moves from 0 to 1
 * without another call. A new application replaces the member's refused or expired certificate,
 * which keeps it to one per member; the lookup by member relies on that.
 */
import type { RealNameRecord } from '../../../src/components/authIdentity.vue'
import { MINUTE } from '../../../src/values/elapsed.ts'
import { refuse, REAL_NAME_NEEDED } from '../../answers.ts'
import { Collection } from '../collection.ts'
import type { Member } from './members.ts'
import { day } from '../seeded.ts'

/** A member's real-name certification. */
export interface Certificate extends Required<RealNameRecord> {
  member_id: number
  /** 1 verified, 0 pending, -1 refused, -2 expired. */
  status: number
  /** Empty until verified. */
  expire_time: string
  fail_reason: string
}

const CARD_PICTURES = ['/pictures/school/idcard-01.png', '/pictures/school/idcard-02.png']

const HOLDERS = [
  { member_id: 1, real_name: '林晓翎', auth_card: '330902199206150020' },
  { member_id: 2, real_name: '王海生', auth_card: '330902197809031013' },
  { member_id: 3, real_name: '周晚晴', auth_card: '330903199502113044' },
  { member_id: 4, real_name: '何乐天', auth_card: '330902199003121019', status: 0 },
  {
    member_id: 5,
    real_name: '陆小鹿',
    auth_card: '330922199507242020',
    status: -1,
    fail_reason: '国徽面照片反光，看不清有效期限',
  },
  { member_id: 6, real_name: '郑一鸣', auth_card: '330921198801272035' },
  {
    member_id: 7,
    real_name: '陶桃',
    auth_card: '330902199911204047',
    status: -2,
    expire_time: day(-20),
  },
]

/**
 * The holder is spread last so that its own values win: member 4 gets status 0 in place of 1,
 * member 7 an expiry 20 days back in place of 2400 ahead.
 */
const certificates = new Collection<Certificate>(() =>
  HOLDERS.map((holder) => ({
    status: 1,
    expire_time: day(2400),
    fail_reason: '',
    auth_imgs: CARD_PICTURES,
    ...holder,
  })),
)

/** The member's latest certificate, whatever became of it. */
export const certificateOf = ({ id }: Member): Certificate | undefined =>
  certificates.find((one) => one.member_id === id)

/** The member's verified certificate; members without one are sent to the certification page. */
export function verifiedCertificate(member: Member): Certificate {
  const certificate = certificateOf(member)
  return certificate?.status === 1 ? certificate : refuse('请先完成实名认证', REAL_NAME_NEEDED)
}

type Application = Pick<Certificate, 'real_name' | 'auth_card' | 'auth_imgs' | 'expire_time'>

/** Hands in an application in place of a refused or expired one; the back office needs a minute. */
export function applyForCertificate(member: Member, application: Application) {
  const earlier = certificateOf(member)
  if (earlier?.status === 1) refuse('您已完成实名认证')
  if (earlier?.status === 0) refuse('您的认证正在审核中，请勿重复提交')
  // Certificates of other members count whatever their status, even a refused one; the member's
  // own number may be handed in again.
  const isTaken = certificates.find(
    ({ member_id, auth_card }) => auth_card === application.auth_card && member_id !== member.id,
  )
  if (isTaken) refuse('该身份证已被其他账号认证')

  // Comes after the checks, so that a refused application leaves the earlier certificate in place.
  if (earlier) certificates.remove(earlier.id)
  const certificate = certificates.add({
    ...application,
    member_id: member.id,
    status: 0,
    fail_reason: '',
  })
  // unref keeps the waiting timer from holding the process open.
  setTimeout(() => (certificate.status = 1), MINUTE).unref()
}
