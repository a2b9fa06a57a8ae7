/*
 * Finds everything a member has filed that is still undecided and settles the most recent item.
 * Four finders search different records and wrap each hit as a Waiting: the time it was filed and
 * a decide function that knows how to write the outcome into that record. review gathers these,
 * picks the latest and calls its decide, so a new kind of application needs only another finder in
 * its list.
 */
import { refuse } from '../answers.ts'
import { applications, ReviewStatus } from './applications.ts'
import { appeals, AppealStatus } from './challenges/appeals.ts'
import { challenges, ChallengeStatus, SCORED } from './challenges/challenges.ts'
import { entriesTo, FAILED_BECAUSE, SCORED_BECAUSE, VideoCheck } from './challenges/videos.ts'
import { instructorCerts, socialInstructors } from './instructors/socialInstructors.ts'
import { decideOnRoom, liveApplications } from './live/applications.ts'
import type { Member } from './members/members.ts'
import { organisations } from './organisations/organisations.ts'
import { moment } from './seeded.ts'
import { managedClubs, youthClubs } from './youth/clubs.ts'
import { clubCourses, CourseStatus } from './youth/courses.ts'

interface Decision {
  accepts: boolean
  reason: string
  /** For a video. */
  score: number
}

/** What waits for the platform's decision. */
interface Waiting {
  /**
   * Compared as text across all kinds, so each finder must supply the same time format.
   */
  filed: string
  decide(decision: Decision): void
}

/**
 * Also used for challenges and appeals, so their pending status must have the same number as
 * ReviewStatus.pending.
 */
const isPending = ({ status }: { status: number }) => status === ReviewStatus.pending

/** What the member applied for. */
const applied = ({ id }: Member): Waiting[] =>
  [
    ...applications.filter(({ member_id }) => member_id === id),
    ...organisations.filter(({ manager_id }) => manager_id === id),
    ...socialInstructors.filter(({ member_id }) => member_id === id),
  ]
    .filter(isPending)
    .map((one) => ({
      filed: ('update_time' in one && one.update_time) || one.create_time,
      // Writes into the stored record itself. A rejection without a reason gets a standard one,
      // and an approval clears any earlier reason.
      decide({ accepts, reason }) {
        const status = accepts ? ReviewStatus.approved : ReviewStatus.rejected
        const fail_reason = accepts ? '' : reason || '资料不完整，请补充后重新提交'
        Object.assign(one, { status, fail_reason, update_time: moment() })
        // Only records with a "direct" field go on: the certificates filed under that instructor
        // take the same status.
        if (!('direct' in one)) return
        for (const cert of instructorCerts.filter((cert) => cert.instructor_id === one.id)) {
          cert.status = status
        }
      },
    }))

/** The member's own challenges, scored videos and appeals. */
const challenged = ({ id }: Member): Waiting[] => [
  ...challenges
    .filter((one) => one.creator_id === id && isPending(one))
    .map((one) => ({
      filed: one.create_time,
      decide({ accepts }: Decision) {
        one.status = accepts ? ChallengeStatus.running : ChallengeStatus.refused
      },
    })),
  ...challenges
    .filter(({ type }) => type === SCORED)
    .flatMap(entriesTo)
    .filter((one) => one.member_id === id && one.check_status === VideoCheck.pending)
    .map((one) => ({
      filed: one.create_time,
      // The score is stored only on acceptance; a failed video gets a reason instead.
      decide({ accepts, reason, score }: Decision) {
        Object.assign(
          one,
          accepts
            ? { check_status: VideoCheck.scored, score, check_desc: SCORED_BECAUSE }
            : { check_status: VideoCheck.failed, check_desc: reason || FAILED_BECAUSE },
        )
      },
    })),
  ...appeals
    .filter((one) => one.member_id === id && isPending(one))
    .map((one) => ({
      filed: one.create_time,
      decide({ accepts, reason }: Decision) {
        Object.assign(
          one,
          accepts
            ? { status: AppealStatus.accepted, handle_desc: '已转交评委复核。' }
            : { status: AppealStatus.rejected, handle_desc: reason || '复核后维持原评分。' },
        )
      },
    })),
]

/** The youth clubs that the member has applied for, and what their clubs offer. */
const ofClubs = (member: Member): Waiting[] => [
  ...youthClubs
    .filter((club) => club.creator_id === member.id && isPending(club))
    .map((club) => ({
      filed: club.create_time,
      decide({ accepts }: Decision) {
        club.status = accepts ? ReviewStatus.approved : ReviewStatus.rejected
      },
    })),
  ...clubCourses
    .filter(
      ({ club_id, status, fail_reason }) =>
        managedClubs(member).some(({ id }) => id === club_id) &&
        status === CourseStatus.review &&
        !fail_reason,
    )
    .map((course) => ({
      filed: course.filed_at,
      // A refused course keeps its review status. The filled fail_reason is what takes it off the
      // waiting list, so the fallback text must not be empty.
      decide({ accepts, reason }: Decision) {
        if (accepts) course.status = CourseStatus.published
        else course.fail_reason = reason || '课程信息不完整'
      },
    })),
]

const forLiveRooms = ({ id }: Member): Waiting[] =>
  liveApplications
    .filter((one) => one.member_id === id && isPending(one))
    .map((one) => ({
      filed: one.create_time,
      decide: ({ accepts, reason }) => decideOnRoom(one, accepts, reason),
    }))

/** Plays the platform's reviewer, who decides on what the member filed last. */
export function review(member: Member, decision: Decision) {
  const waiting = [challenged, applied, ofClubs, forLiveRooms].flatMap((find) => find(member))
  // On equal times the later item in the list wins: a live room application filed in the same
  // second as a challenge is decided first.
  const last = waiting.reduce<Waiting | undefined>(
    (latest, one) => (latest && latest.filed > one.filed ? latest : one),
    undefined,
  )
  // With nothing waiting, reduce returns its undefined start value.
  if (!last) return refuse('没有待审核的申请')
  last.decide(decision)
}
