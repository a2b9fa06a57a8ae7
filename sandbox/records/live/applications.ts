/*
 * Leads a member from the wish for a live room to the room itself. applyForRoom files a pending
 * application, decideOnRoom settles it and on acceptance adds the room, and liveAuthOf reports
 * where things stand. ReviewStatus comes from ../applications.ts and says rejected, unlike the one
 * in socialInstructors.ts, which says refused.
 */
import { refuse } from '../../answers.ts'
import { ReviewStatus } from '../applications.ts'
import { Collection } from '../collection.ts'
import { verifiedCertificate } from '../members/certificates.ts'
import { type Member, members } from '../members/members.ts'
import { moment } from '../seeded.ts'
import { AnchorType, liveRooms, roomOfMember, RoomStatus } from './rooms.ts'

/** A member's wish for a live room of their own. */
interface LiveApplication {
  id: number
  member_id: number
  status: number
  reason: string
  create_time: string
}

export const liveApplications = new Collection<LiveApplication>()

const lastOf = (member: Member) =>
  liveApplications.filter(({ member_id }) => member_id === member.id).at(-1)

/**
 * The checks rely on refuse not returning. Only a pending last application blocks a new one, so a
 * rejected member may apply again.
 */
export function applyForRoom(member: Member, name: string, card: string) {
  const { real_name, auth_card } = verifiedCertificate(member)
  if (name !== real_name || card !== auth_card) refuse('实名信息与认证信息不符')
  if (roomOfMember(member)) refuse('您已开通直播间')
  if (lastOf(member)?.status === ReviewStatus.pending) refuse('您的申请正在审核中，请勿重复提交')
  const { pending: status } = ReviewStatus
  liveApplications.add({ member_id: member.id, status, reason: '', create_time: moment() })
}

/** How the member's application stands; nothing for those who never applied. */
export function liveAuthOf(member: Member) {
  // The room counts before any application, so the seeded rooms' owners, who never applied, are
  // approved as well.
  const room = roomOfMember(member)
  if (room) return { status: ReviewStatus.approved, reason: '', room: { id: room.id } }
  const application = lastOf(member)
  return application && { status: application.status, reason: application.reason, room: null }
}

export function decideOnRoom(application: LiveApplication, accepts: boolean, reason: string) {
  application.status = accepts ? ReviewStatus.approved : ReviewStatus.rejected
  // A rejection without a reason gets a standard text, so the member always reads one.
  application.reason = accepts ? '' : reason || '资料不完整，请补充后重新提交'
  if (!accepts) return
  const { id, user_nickname, avatar } = members.get(application.member_id)!
  // Anchor and manager are both the applicant, and the person type is what lets roomOfMember find
  // the room afterwards.
  liveRooms.add({
    title: `${user_nickname}的直播间`,
    content: '',
    thumbnail: avatar,
    status: RoomStatus.waiting,
    ban_reason: '',
    anchor_type: AnchorType.person,
    anchor_id: id,
    manager_id: id,
  })
}
