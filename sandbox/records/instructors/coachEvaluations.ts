/*
 * Makes up the evaluations of the coaches who can be booked, and averages their stars. The texts
 * are dealt out in rotation, while the authors are drawn from a generator named after the coach,
 * so one coach's authors don't depend on another's.
 */
import { Collection } from '../collection.ts'
import { members } from '../members/members.ts'
import { photo } from '../pictures.ts'
import { moment, Seeded } from '../seeded.ts'
import { table } from '../table.ts'
import { activeCoaches } from './coaches.ts'

/** What a member thinks of a coach's lessons. */
interface CoachEvaluation {
  id: number
  coach_id: number
  member_id: number
  score: number
  label: string[]
  content: string
  imgs: string[]
  create_time: string
}

/** stars|labels|text */
const TEXTS = `
5|专业,耐心|动作讲得很清楚，还帮我录了视频回去对照。
5|准时|每次都提前到，热身安排得很认真。
4|专业|强度有点大，第二天浑身酸，但确实有进步。
5|耐心,幽默|孩子很喜欢，下课了还不肯走。
5||练了两个月，体检报告好看多了。`

/** How many a coach has; the others have a few. */
const COUNTS: Record<number, number> = { 101: 23, 104: 0 }

/**
 * The count falls back with ??, so the 0 of coach 104 stands and that coach has no evaluations.
 */
const coachEvaluations = new Collection<CoachEvaluation>(() =>
  activeCoaches().flatMap(({ id: coach_id }) => {
    const seeded = new Seeded(`evaluations of coach ${coach_id}`)
    return Array.from({ length: COUNTS[coach_id] ?? 3 }, (_, index) => {
      // The 5 must equal the number of rows in TEXTS. Coach 102 starts at 102 % 5 = 2, the third
      // row, and goes on with the fourth and fifth.
      const [score, labels, content] = table(TEXTS)[(index + coach_id) % 5]
      return {
        coach_id,
        member_id: seeded.between(2, members.all.length),
        score: Number(score),
        label: labels ? labels.split(',') : [],
        content,
        imgs: index % 4 ? [] : [photo('park', 470 + index)],
        create_time: moment(-index * 3 - 1, '20:40'),
      }
    })
  }),
)

export const evaluationsOf = (coach_id: number) =>
  coachEvaluations.filter((one) => one.coach_id === coach_id)

/** The average of the stars; 0 while there are none. */
export function coachScore({ id }: { id: number }): number {
  // Coach 102 has 4, 5 and 5 stars: 14 / 3 gives 4.7. The check on the length avoids a division by
  // zero.
  const stars = evaluationsOf(id).map(({ score }) => score)
  const sum = stars.reduce((total, score) => total + score, 0)
  return stars.length ? Number((sum / stars.length).toFixed(1)) : 0
}
