/*
 * Offers tasks that pay coins, and works out from a member's posts, comments, follows, runs and
 * the like how far each task is. Progress is not stored: it is counted afresh from those sources,
 * and only the claims are kept. A claim is accepted when the count has reached the total and no
 * earlier claim stands in the way; it is then noted and the coins are moved.
 */
import type { CoinTaskRecord } from '../../../src/packageE/entrancearea/signin/parts/coinTasks.ts'
import { refuse } from '../../answers.ts'
import { clubJoins, JoinStatus } from '../clubs.ts'
import { Collection, type Kept } from '../collection.ts'
import { CommentKind, comments } from '../comments.ts'
import { posts } from '../posts.ts'
import { dayOf, runsOf } from '../runs/runs.ts'
import { day } from '../seeded.ts'
import { trendyPlays } from '../trendyPlays.ts'
import { moveCoins } from './coinRecords.ts'
import { follows } from './follows.ts'
import type { Member } from './members.ts'

const TaskType = { once: 1, daily: 2 } as const
const TaskState = { open: 0, done: 1, claimed: 2 } as const
/**
 * Indexed by the values of TaskState, so the order here must follow 0, 1 and 2.
 */
const stateNames = ['去完成', '领取', '已完成']

interface CoinTask extends Kept<
  CoinTaskRecord,
  'state' | 'statename' | 'today_count' | 'total_count'
> {
  type: number
  /** How often it has to be done. */
  total: number
  /** How often the member has done it, today for a daily task. */
  count(member: Member): number
}

/**
 * Needs create_time to begin with the date just as day() writes it.
 */
const isToday = ({ create_time }: { create_time: string }) => create_time.startsWith(day())

const tasks: CoinTask[] = [
  {
    id: 1,
    no: 7,
    type: TaskType.daily,
    name: '发布一条动态',
    icon: 'photo-orange',
    coin: 10,
    desc: '',
    total: 1,
    count: ({ id }) => posts.filter((post) => post.member_id === id && isToday(post)).length,
  },
  {
    id: 2,
    no: 8,
    type: TaskType.daily,
    name: '评论三条动态',
    icon: 'message-circle-rose',
    coin: 5,
    desc: '',
    total: 3,
    count: ({ id }) =>
      comments.filter(
        (one) => one.kind === CommentKind.post && one.member_id === id && isToday(one),
      ).length,
  },
  {
    id: 3,
    no: 11,
    type: TaskType.daily,
    name: '关注一位新朋友',
    icon: 'user-plus-blue',
    coin: 5,
    desc: '',
    total: 1,
    // Unfollowing removes the row, so this count can fall again; a claim already made stays.
    count: ({ id }) => follows.filter((one) => one.member_id === id && isToday(one)).length,
  },
  {
    id: 4,
    no: 12,
    type: TaskType.daily,
    name: '完成一次跑步',
    icon: 'run-teal',
    coin: 20,
    desc: '',
    total: 1,
    count: (member) => runsOf(member).filter((run) => dayOf(run) === day()).length,
  },
  {
    id: 5,
    no: 1,
    type: TaskType.once,
    name: '完善个人资料',
    icon: 'id-purple',
    coin: 50,
    desc: '填写头像、生日、签名和爱好',
    total: 1,
    // All four must be filled in, and an empty list of hobbies counts as missing. The result is 1
    // or 0, against a total of 1.
    count: ({ avatar, birthday, signature, hobby }) =>
      Number(Boolean(avatar && birthday && signature && hobby.length)),
  },
  {
    id: 6,
    no: 3,
    type: TaskType.once,
    name: '加入一个社群',
    icon: 'users-group-green',
    coin: 30,
    desc: '找到一起运动的人',
    total: 1,
    count: ({ id }) =>
      clubJoins.filter((join) => join.member_id === id && join.status === JoinStatus.member).length,
  },
  {
    id: 7,
    no: 13,
    type: TaskType.once,
    name: '发起一次潮玩',
    icon: 'sparkles-gold',
    coin: 60,
    desc: '约上三五好友出门玩',
    total: 1,
    count: ({ id }) => trendyPlays.filter((play) => play.owner_id === id && !play.is_draft).length,
  },
]

interface Claim {
  id: number
  member_id: number
  task_id: number
  day: string
}

const claims = new Collection<Claim>()

/** Other tasks pay once, daily ones once a day. */
const isClaimed = ({ id, type }: CoinTask, member: Member) =>
  Boolean(
    claims.find(
      (claim) =>
        claim.member_id === member.id &&
        claim.task_id === id &&
        (type === TaskType.once || claim.day === day()),
    ),
  )

function stateOf(task: CoinTask, member: Member): number {
  // Claims are looked at first, so a claimed task stays claimed even when its count drops later.
  if (isClaimed(task, member)) return TaskState.claimed
  return task.count(member) >= task.total ? TaskState.done : TaskState.open
}

/**
 * The count shown is capped at the total: five comments today on the task of three give 3 of 3,
 * with state 1 until claimed. For a one-time task today_count holds the whole count, not just
 * today's.
 */
export const tasksFor = (member: Member, type: number) =>
  tasks
    .filter((task) => task.type === type)
    .map((task) => {
      const { id, no, name, icon, coin, desc, total } = task
      const state = stateOf(task, member)
      return {
        id,
        no,
        name,
        icon: `/pictures/badge/${icon}.png`,
        coin,
        desc,
        state,
        statename: stateNames[state],
        today_count: Math.min(task.count(member), total),
        total_count: total,
      }
    })

export function claimTask(member: Member, id: number): void {
  const task = tasks.find((one) => one.id === id) ?? refuse('该任务不存在')
  // Works the state out anew, whatever an earlier list has shown.
  const state = stateOf(task, member)
  if (state === TaskState.claimed) refuse('该任务奖励已领取')
  if (state === TaskState.open) refuse('任务还未完成')
  // The day is stored for either type, but isClaimed compares it only for daily tasks, which can
  // be claimed again the next day.
  claims.add({ member_id: member.id, task_id: id, day: day() })
  moveCoins(member, task.coin, `完成任务：${task.name}`)
}
