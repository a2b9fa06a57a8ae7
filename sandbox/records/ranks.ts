import { refuse } from '../answers.ts'
import { clubOf, membersOf } from './clubs.ts'
import { onReset } from './collection.ts'
import { isMarked, setMark } from './marks.ts'
import { type Member, members } from './members/members.ts'
import { stepsSince } from './health/steps.ts'
import { colleaguesIn, departmentOf, organisationOf, staffOf } from './organisations/staff.ts'
import { distanceSince, monday } from './runs/runFigures.ts'
import { schoolmatesOf, studentOf } from './schools/schoolMembers.ts'
import { day } from './seeded.ts'

/** A club's own ranking bears its id. */
export type RankedGroup = 'run' | 'school' | 'gov' | `club ${number}`

const DISTANCE = 2
const ACTIVITY = 3
const STEPS_PER_KILOMETRE = 1300

/** Who likes a member's place, by ranking, measure and member. */
const likes = new Map<string, number[]>()
onReset(() => likes.clear())

const likesOf = (group: RankedGroup, measure: number, member: number): number[] => {
  const key = `${group} ${measure} ${member}`
  if (!likes.has(key)) likes.set(key, [])
  return likes.get(key)!
}

/** The first day of a week, a month or a year, by the number of the period. */
const FIRST_DAYS: Record<number, () => string> = {
  2: monday,
  3: () => `${day().slice(0, 7)}-01`,
  4: () => `${day().slice(0, 4)}-01-01`,
}

interface Ranking {
  group: RankedGroup
  /** 1 steps, 2 kilometres, 3 both together. */
  measure: number
  /** 2 the current week, 3 month, 4 year. */
  period?: number
  /** The viewer's college instead of the whole school. */
  isCollege?: boolean
}

function resultOf(member: Member, { measure, period = 2 }: Ranking): number {
  const first = (FIRST_DAYS[period] ?? monday)()
  if (measure === DISTANCE) return distanceSince(first, member)
  const steps = stepsSince(first, member)
  return measure === ACTIVITY ? steps + distanceSince(first, member) * STEPS_PER_KILOMETRE : steps
}

function belonging(group: RankedGroup, member: Member) {
  if (group === 'gov') {
    const own = staffOf(member)!
    return { staff_id: own.id, dept_name: departmentOf(own) }
  }
  if (group !== 'school') return {}
  const { id, school_id, username, college_name, class_name } = studentOf(member)!
  return {
    student_id: id,
    school_id,
    student_name: username,
    college_name,
    grade_name: class_name,
  }
}

/** A club ranks its members; an organisation its own staff and a school its students, for them alone. */
function rankedMembers({ group, isCollege }: Ranking, viewer?: Member): readonly Member[] {
  const [kind, club] = group.split(' ')
  if (kind === 'club')
    return membersOf(clubOf(Number(club))).map(({ member_id }) => members.get(member_id)!)
  if (group === 'run') return members.all
  if (group === 'school') return schoolmatesOf(viewer, isCollege ? 'college_name' : undefined)
  const own = organisationOf(viewer)
  return own ? colleaguesIn(own).map(({ member_id }) => members.get(member_id)!) : []
}

/** A ranking, the best first. */
export function ranking(asked: Ranking, viewer?: Member) {
  const { group, measure } = asked
  return rankedMembers(asked, viewer)
    .map((member) => ({ member, result: resultOf(member, asked) }))
    .sort((one, other) => other.result - one.result)
    .map(({ member, result }, index) => {
      const likedBy = likesOf(group, measure, member.id)
      return {
        id: member.id,
        member_id: member.id,
        user_nickname: member.user_nickname,
        avatar: member.avatar,
        ...belonging(group, member),
        num: result,
        [measure === DISTANCE ? 'count_distance' : 'count_step']: result,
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
