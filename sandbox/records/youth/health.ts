/*
 * Keeps the students' spine health reports and lists the doctors who can be asked about them.
 * Reports are stored with the student they belong to; reportsOf leaves that field out, while
 * reportOf returns it along with the report.
 */
import type { HealthExpert, HealthReport } from '../../../src/service/teenagers/records.ts'
import { refuse } from '../../answers.ts'
import { Collection } from '../collection.ts'
import { members } from '../members/members.ts'
import { moment } from '../seeded.ts'
import type { Student } from './students.ts'

interface StoredReport extends HealthReport {
  student_id: number
}

const FINDINGS = ['未见明显异常', '疑似姿态不良', '疑似轻度脊柱侧弯']

/**
 * The type picks the finding by its position, so it must be 0, 1 or 2. A report counts as read
 * unless told otherwise.
 */
const report = (student_id: number, type: number, daysAgo: number, is_read = 1) => {
  const time = moment(-daysAgo, '09:40')
  return {
    student_id,
    type,
    type_name: FINDINGS[type]!,
    create_time: time,
    report_time: time.slice(0, 10),
    from_area: '澄屿市青少年脊柱健康中心',
    from_name: ['沈文博', '方若兰'][type % 2]!,
    is_read,
  }
}

/**
 * Kept oldest first, since reportsOf just reverses this order and compares no dates.
 */
const reports = new Collection<StoredReport>(() => [
  report(1, 1, 400),
  report(2, 0, 390),
  report(1, 1, 210, 0),
  report(1, 0, 18, 0),
  report(2, 2, 12, 0),
])

/** A student's reports, newest first. */
export const reportsOf = (student: Student): HealthReport[] =>
  reports
    .filter(({ student_id }) => student_id === student.id)
    .reverse()
    .map(({ student_id: _student, ...own }) => own)

export const reportOf = (id: number) => reports.get(id) ?? refuse('该报告不存在')

/** Doctors who answer in the chat, each with a member's account. */
const EXPERTS = [
  { id: 23, username: '沈文博 主任医师', hospital: '澄屿市人民医院 骨科' },
  { id: 21, username: '方若兰 康复治疗师', hospital: '澄屿市青少年脊柱健康中心' },
  { id: 25, username: '顾行远 副主任医师', hospital: '澄屿市妇幼保健院 儿童保健科' },
]

/**
 * Avatars are looked up on each call, so each expert id must belong to an existing member.
 */
export const experts = (): HealthExpert[] =>
  EXPERTS.map((expert) => ({ ...expert, avatar: members.get(expert.id)!.avatar }))
