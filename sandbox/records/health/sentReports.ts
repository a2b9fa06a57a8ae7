import { chatMessages } from '../chat/chatMessages.ts'
import { findSeat } from '../chat/chatSeats.ts'
import type { Member } from '../members/members.ts'
import type { Student } from '../youth/students.ts'

/** The cards of a chat that open somebody's results to whoever gets them. */
const CardKind = { postureReport: 10001, student: 10002, member: 10003 } as const

/** Only the owner's own card counts, and none that was taken back. */
const wasSent = (to: Member, kind: number, id: number, owner_id: number) =>
  chatMessages.find(
    ({ message_type, extra, from_id, to_id, group_id }) =>
      message_type === 5 &&
      from_id === owner_id &&
      extra[0] === kind &&
      Number(extra[1]) === id &&
      (group_id ? findSeat(to.id, { isGroup: true, peer_id: group_id }) : to_id === to.id),
  ) !== undefined

export const mayExamineMember = (member: Member, id: number) =>
  member.id === id || wasSent(member, CardKind.member, id, id)

export const mayExamineStudent = (member: Member, { id, member_id }: Student) =>
  member.id === member_id || wasSent(member, CardKind.student, id, member_id)

export const mayReadReport = (member: Member, report_id: number, student: Student) =>
  mayExamineStudent(member, student) ||
  wasSent(member, CardKind.postureReport, report_id, student.member_id)
