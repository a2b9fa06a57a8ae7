/*
 * Keeps the invitations that members send to social instructors and the evaluations they leave,
 * and shapes both for an answer. Both collections are seeded from acceptedInstructors, so seeded
 * applicants get neither. A stored row names people by id; taskRecord and evaluationRecord look up
 * names, avatars and mobiles when a row is shown.
 */
import { refuse } from '../../answers.ts'
import { Collection } from '../collection.ts'
import { type Member, members } from '../members/members.ts'
import { moment, Seeded } from '../seeded.ts'
import { acceptedInstructors, socialInstructors } from './socialInstructors.ts'

export const TaskStatus = {
  cancelled: -2,
  refused: -1,
  pending: 0,
  agreed: 1,
  evaluated: 2,
} as const

const STATUS_NAMES: Record<string, string> = {
  '-2': '已取消',
  '-1': '已拒绝',
  0: '待确认',
  1: '待评价',
  2: '已完成',
}

/** A member's invitation to train together; a task for the instructor. */
interface InstructorTask {
  id: number
  instructor_id: number
  member_id: number
  status: number
  create_time: string
}

/** What a member thinks of an instructor's guidance. */
interface InstructorEvaluation {
  id: number
  instructor_id: number
  member_id: number
  score: number
  major_score: number
  service_score: number
  content: string
  imgs: string[]
  liked_by: number[]
  create_time: string
}

const TEXTS = [
  '讲解非常耐心，一个动作拆成三步教，老人也跟得上。',
  '约的六点，教练五点五十就到了，太敬业了。',
  '学到了正确的热身方法，膝盖不疼了。',
  '专业又风趣，下周还来。',
]

const scores = (score: number) => ({ score, major_score: score, service_score: 5 })

/**
 * Each instructor starts with an agreed, a pending and an evaluated task, 1, 4 and 7 days back.
 * The agreed ones of instructors 1 and 2 belong to member 1; the rest go to 7 + id + index, so
 * instructor 3's pending task is member 11's.
 */
export const instructorTasks = new Collection<InstructorTask>(() =>
  acceptedInstructors().flatMap(({ id }) =>
    [TaskStatus.agreed, TaskStatus.pending, TaskStatus.evaluated].map((status, index) => ({
      instructor_id: id,
      member_id: index === 0 && id <= 2 ? 1 : 7 + id + index,
      status,
      create_time: moment(-index * 3 - 1, '20:10'),
    })),
  ),
)

/**
 * Likers are numbered from 4, one fewer with each text: 4, 5 and 6 like the first, 4 alone the
 * third.
 */
export const instructorEvaluations = new Collection<InstructorEvaluation>(() =>
  acceptedInstructors().flatMap(({ id }) => {
    const seeded = new Seeded(`evaluations of instructor ${id}`)
    return seeded.some(TEXTS, 3).map((content, index) => ({
      instructor_id: id,
      member_id: seeded.between(3, 20),
      ...scores(seeded.between(4, 5)),
      content,
      imgs: [],
      liked_by: Array.from({ length: 3 - index }, (_, liker) => liker + 4),
      create_time: moment(-index * 8 - 2, '08:40'),
    }))
  }),
)

/**
 * Matches the owner as well as the id, so another member's task is refused just like one that does
 * not exist.
 */
export const ownTask = (member: Member, id: number): InstructorTask =>
  instructorTasks.find((task) => task.id === id && task.member_id === member.id) ??
  refuse('没有找到该预约')

/**
 * Masks the fourth to seventh digit of the mobile: 12345678901 becomes 123****8901.
 */
const personOf = (member_id: number) => {
  const { avatar, user_nickname, mobile } = members.get(member_id)!
  return { avatar, user_nickname, mobile: mobile.replace(/(\d{3})\d{4}/, '$1****') }
}

export const taskRecord = (task: InstructorTask) => {
  const { username, avatar } = socialInstructors.get(task.instructor_id)!
  return {
    ...task,
    status_name: STATUS_NAMES[task.status],
    instructor: { id: task.instructor_id, username, avatar },
    member: personOf(task.member_id),
  }
}

/**
 * Takes liked_by out, so the answer tells how many liked it but not who. Without a viewer the id
 * falls back to 0, which is in no seeded list, so is_like is 0.
 */
export const evaluationRecord = (
  { liked_by, ...evaluation }: InstructorEvaluation,
  viewer?: Member,
) => ({
  ...evaluation,
  ...personOf(evaluation.member_id),
  is_like: Number(liked_by.includes(viewer?.id ?? 0)),
  like_count: liked_by.length,
})
