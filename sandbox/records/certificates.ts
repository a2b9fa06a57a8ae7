import { refuse, REAL_NAME_NEEDED } from '../answers.ts'
import { Collection } from './collection.ts'
import type { Member } from './members.ts'
import { day } from './seeded.ts'

/** A member's real-name certification. */
export interface Certificate {
  id: number
  member_id: number
  /** 1 verified, 0 pending, -1 refused, -2 expired. */
  status: number
  /** Empty until verified. */
  expire_time: string
  fail_reason: string
  real_name: string
  /** Identity number. */
  auth_card: string
  /** Portrait side and emblem side. */
  auth_imgs: string[]
}

const VERIFIED = [
  { member_id: 1, real_name: '林晓翎', auth_card: '330902199206150020' },
  { member_id: 2, real_name: '王海生', auth_card: '330902197809031013' },
  { member_id: 3, real_name: '周晚晴', auth_card: '330903199502113044' },
  { member_id: 6, real_name: '郑一鸣', auth_card: '330921198801272035' },
]

export const certificates = new Collection<Certificate>(() =>
  VERIFIED.map((person) => ({
    ...person,
    status: 1,
    expire_time: day(2400),
    fail_reason: '',
    auth_imgs: ['/pictures/school/idcard-01.png', '/pictures/school/idcard-02.png'],
  })),
)

/** The member's verified certificate; members without one are sent to the certification page. */
export const verifiedCertificate = ({ id }: Member): Certificate =>
  certificates.find((one) => one.member_id === id && one.status === 1) ??
  refuse('请先完成实名认证', REAL_NAME_NEEDED)
