import { refuse } from '../answers.ts'
import { onReset } from './collection.ts'
import { isMarked, setMark } from './marks.ts'
import { type Member, members } from './members/members.ts'
import { day } from './seeded.ts'
import { steps } from './health/steps.ts'

export type RankedGroup = 'run' | 'school' | 'gov'

const DISTANCE = 2
const METRES_A_STEP = 0.7
const COLLEGES = ['海洋科学学院', '体育学院', '经济管理学院', '船舶工程学院']
const DEPARTMENTS = ['办公室', '群众体育处', '竞技体育处', '场馆中心']

/** Who likes a member's place, by ranking, measure and member. */
const likes = new Map<string, number[]>()
onReset(() => likes.clear())

const likesOf = (group: RankedGroup, measure: number, member: number): number[] => {
  const key = `${group} ${measure} ${member}`
  if (!likes.has(key)) likes.set(key, [])
  return likes.get(key)!
}

const monday = () => day(-((new Date().getDay() + 6) % 7))

/** Steps of the current week, or the kilometres that they make. */
function resultOf(member: Member, measure: number): number {
  const since = monday()
  const total = steps
    .filter((row) => row.member_id === member.id && row.day >= since)
    .reduce((sum, { step }) => sum + step, 0)
  return measure === DISTANCE ? Number(((total * METRES_A_STEP) / 1000).toFixed(2)) : total
}

const belonging = (group: RankedGroup, { id }: Member) =>
  ({
    run: {},
    school: { student_id: 4000 + id, school_id: 1, college_name: COLLEGES[id % COLLEGES.length] },
    gov: { staff_id: 7000 + id, dept_name: DEPARTMENTS[id % DEPARTMENTS.length] },
  })[group]

/** The week's ranking of a group, the best first. */
export function ranking(group: RankedGroup, measure: number, viewer?: Member) {
  return members.all
    .map((member) => ({ member, num: resultOf(member, measure) }))
    .sort((one, other) => other.num - one.num)
    .map(({ member, num }, index) => {
      const likedBy = likesOf(group, measure, member.id)
      return {
        id: member.id,
        user_nickname: member.user_nickname,
        avatar: member.avatar,
        ...belonging(group, member),
        num,
        rownum: index + 1,
        like: likedBy.length,
        is_like: isMarked(likedBy, viewer),
      }
    })
}

export function likePlace(
  viewer: Member,
  place: { group: RankedGroup; measure: number; member: number; on: boolean },
) {
  if (!members.get(place.member)) refuse('该用户不存在')
  const likedBy = likesOf(place.group, place.measure, place.member)
  setMark(likedBy, viewer, place.on)
  return { like_count: likedBy.length }
}
