import { config } from '@/common/config'

/** A student with the report that an expert is to look at, as pages hand them on. */
export interface ReportedStudent {
  id?: number | string
  report_id?: number | string
  school?: string
  grade?: string
  class?: string
  full_name?: string
}

/** What goes into a chat with an expert: whose results may be sent there, and a card that says who it is. */
export const consultation = (student: ReportedStudent = {}) => {
  const { id: studentId, report_id: reportId, school, grade, class: group, full_name } = student
  return {
    medical: 1,
    studentId,
    reportId,
    share: {
      label: [school, grade, group, full_name].filter(Boolean).join('·'),
      image: `${config.qiniuImgHost}/teenagers/medical/img-inquiry.png`,
    },
  }
}
