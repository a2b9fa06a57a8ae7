/*
 * Builds the ranking of a shared walk from two sources: members who joined, whose figures come
 * from their recorded runs, and made-up guests drawn from a seeded generator. Both are given the
 * fields distance and duration, so one sort can order the combined list.
 */
import { members } from '../members/members.ts'
import { avatar } from '../pictures.ts'
import { counted } from '../runs/countedRuns.ts'
import { totalsOf } from '../runs/runFigures.ts'
import { runsOf } from '../runs/runs.ts'
import { Seeded } from '../seeded.ts'
import type { FriendshipActivity } from './friendships.ts'
import { departmentOf, staffOf } from './staff.ts'

const SURNAMES = ['王', '李', '张', '刘', '陈', '杨', '黄', '赵', '周', '吴']
const NAMES = ['海波', '晓燕', '建军', '思远', '佳怡', '志强', '雨晴', '浩然']
const UNITS = ['海事处', '渔政支队', '轮渡公司', '水务集团']

function guestsOf({ id, guests }: FriendshipActivity) {
  const seeded = new Seeded(`walkers of ${id}`)
  return Array.from({ length: guests }, (_, index) => {
    // Drawn in hundredths: 60 stands for 0.6 and 3200 for 32.
    const distance = seeded.between(60, 3200) / 100
    return {
      member_name: seeded.pick(SURNAMES) + seeded.pick(NAMES),
      avatar: avatar(100 + index, 1 + (index % 2)),
      tenant_name: seeded.pick(UNITS),
      distance,
      duration: Math.round(distance * seeded.between(620, 840)),
    }
  })
}

function walkerOf(activity: FriendshipActivity, id: number) {
  const member = members.get(id)!
  // A run belongs here by its campaign_id, so one recorded for something else at the same time
  // adds nothing.
  const own = runsOf(member).filter(({ campaign_id }) => campaign_id === activity.id)
  // The activity itself serves as the rule: its start and end times come in through the spread.
  const { total_distance, total_duration } = totalsOf(counted(own, { ...activity, kind: 'walk' }))
  return {
    member_name: staffOf(member)?.username ?? member.user_nickname,
    avatar: member.avatar,
    dept_name: departmentOf(staffOf(member)),
    distance: total_distance,
    duration: total_duration,
  }
}

const BY_DURATION = 2

/** Everybody who walks along, by distance or by duration. */
export function friendshipRanking(activity: FriendshipActivity, type: number) {
  // A type other than 2 ranks by distance.
  const measure = type === BY_DURATION ? 'duration' : 'distance'
  return [...activity.joined.map((id) => walkerOf(activity, id)), ...guestsOf(activity)].sort(
    (one, other) => other[measure] - one[measure],
  )
}
