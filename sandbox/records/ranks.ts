import { refuse } from '../answers.ts'
import { clubOf, membersOf } from './clubs.ts'
import { onReset } from './collection.ts'
import { isMarked, setMark } from './marks.ts'
import { type Member, members } from './members/members.ts'
import { stepsSince } from './health/steps.ts'
import { colleaguesIn, organisationOf, staffOf } from './organisations/staff.ts'
import { monday, weekDistanceOf } from './runs/runFigures.ts'

/** A club's own ranking bears its id. */
export type RankedGroup = 'run' | 'school' | 'gov' | `club ${number}`

const DISTANCE = 2
const ACTIVITY = 3
const STEPS_PER_KILOMETRE = 1300
const COLLEGES = ['海洋科学学院', '体育学院', '经济管理学院', '船舶工程学院']

/** Who likes a member's place, by ranking, measure and member. */
const likes = new Map<string, number[]>()
onReset(() => likes.clear())

const likesOf = (group: RankedGroup, measure: number, member: number): number[] => {
  const key = `${group} ${measure} ${member}`
  if (!likes.has(key)) likes.set(key, [])
  return likes.get(key)!
}

/** Steps or kilometres of the current week, or both together. */
function resultOf(member: Member, measure: number): number {
  if (measure === DISTANCE) return weekDistanceOf(member)
  const steps = stepsSince(monday(), member)
  return measure === ACTIVITY ? steps + weekDistanceOf(member) * STEPS_PER_KILOMETRE : steps
}

function belonging(group: RankedGroup, member: Member) {
  if (group === 'gov') {
    const { id: staff_id, dept_name } = staffOf(member)!
    return { staff_id, dept_name }
  }
  if (group !== 'school') return {}
  const { id } = member
  return { student_id: 4000 + id, school_id: 1, college_name: COLLEGES[id % COLLEGES.length] }
}

/** A club ranks its members, an organisation its own staff, for them alone. */
function rankedMembers(group: RankedGroup, viewer?: Member): readonly Member[] {
  const [kind, club] = group.split(' ')
  if (kind === 'club')
    return membersOf(clubOf(Number(club))).map(({ member_id }) => members.get(member_id)!)
  if (group !== 'gov') return members.all
  const own = organisationOf(viewer)
  return own ? colleaguesIn(own).map(({ member_id }) => members.get(member_id)!) : []
}

/** The week's ranking of a group, the best first. */
export function ranking(group: RankedGroup, measure: number, viewer?: Member) {
  return rankedMembers(group, viewer)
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
