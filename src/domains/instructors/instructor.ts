import { listOf } from '@/common/answers'
import { showFailure } from '@/common/showFailure'
import type { SubmitGuard } from '@/pageKit/submitGuard'
import { requireLogin } from '@/common/tool/navigate'
import { showToast } from '@/runtime/prompts'
import { type PunchRuleRecord, SocialInstructorService } from '@/service/SocialInstructorService'
import { ifKnown, writePeriod } from '@/values/writers'

export interface InstructorCertRecord {
  /** Above 0: approved. */
  status: number
  sport_name: string
  level_name: string
}

/** A place where social sports instructors guide people. */
export interface ServiceSiteRecord {
  id: number
  name: string
  image?: string
  address?: string
  latitude: number
  longitude: number
  /** Empty: any sport. */
  sports?: { name: string }[]
  /** An instructor is on duty. */
  is_work?: boolean
  description?: string
  instructor?: SocialInstructorRecord[]
  /** How many instructors have settled there. */
  count?: number
  is_join?: number
  can_join?: number
}

export interface SocialInstructorRecord {
  id: number
  username?: string
  name?: string
  avatar: string
  /** 1 male; anything else female. */
  sex: number
  /** On duty at `area`. */
  is_punch?: boolean
  area?: ServiceSiteRecord
  certs?: InstructorCertRecord[]
  member_id?: number
  imgs?: string[]
  videos?: string[]
  description?: string
  service_count?: number
}

export interface TeachingVideoRecord {
  id: number
  name: string
  video_url: string
  views?: number
  /** Of the instructor. */
  avatar?: string
}

/** "06:00-09:00;18:00-21:00;" */
export const serviceTime = (rules: PunchRuleRecord[]) =>
  rules.map(({ on_time, off_time }) => ifKnown`${writePeriod(on_time, off_time)};`).join('')

interface Invitation {
  id: number
  instructor?: { id: number }
}

/**
 * Asks an instructor to practise together, once the member has confirmed it: at once, as a question that waits
 * for an answer would come after a tap on somebody else.
 */
export async function invite(inviting: SubmitGuard, instructor_id: number): Promise<void> {
  if (inviting.busy || !requireLogin()) return
  if (!(await SocialInstructorService.reserveAsk())) return
  await inviting.run(
    {
      values: instructor_id,
      send: () => SocialInstructorService.reserveSend({ instructor_id, doNotTip: true }),
      made: async () => {
        const invitations = await SocialInstructorService.reserveLists({ doNotTip: true })
        return listOf<Invitation>(invitations).find((one) => one.instructor?.id === instructor_id)
      },
      accepted: () => {
        inviting.free()
        void showToast('已发送约练邀请待指导员确认！', 'none', 3000)
      },
      unknown: '没有收到结果，请在我的约练里查看',
    },
    showFailure,
  )
}
