import type { ShareExtra } from '@/common/im'
import { config } from '@/common/config'
import type { UserInfo } from '@/common/userInfo'
import { ChatShareType } from '@/domains/chat/shareCard'

interface MedicalReports {
  reportId?: string
  studentId?: string
  myMedical?: string
}

const picture = (number: number) => `${config.qiniuImgHost}/report_${number}.png`

/** The reports that may be sent to an expert, as cards titled with the name of whom they are about. */
export function medicalCards(
  { reportId, studentId, myMedical }: MedicalReports,
  name: string,
  member: Partial<UserInfo>,
): ShareExtra[] {
  const owner = name && `${name}的`
  const { id, avatar, user_nickname, birthday } = member
  const sender = JSON.stringify({ id, avatar, user_nickname, birthday })
  return [
    ...(reportId
      ? [[ChatShareType.spineReport, reportId, `${owner}脊柱侧弯筛查报告`, picture(1), 0, '']]
      : []),
    ...(studentId
      ? [[ChatShareType.studentReport, studentId, `${owner}体测报告`, picture(2), 0, '']]
      : []),
    ...(myMedical
      ? [[ChatShareType.ownReport, id, '我的体测报告', picture(2), 0, '', sender]]
      : []),
  ]
}
