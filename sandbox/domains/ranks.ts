/*
 * Answers rankings of members and takes likes for places in them. One family of paths is built by
 * ranks and like, which fix the group and leave the rest to the call; the other takes the member's
 * schoolmates, narrowed to a circle where asked, and orders them by runs or steps. Both ranks and
 * daySteps answer a portion of the rows together with the viewer's own.
 */
import { answers } from '../answers.ts'
import type { Call } from '../call.ts'
import { feedRow, visiblePosts } from '../records/posts.ts'
import { stepsOn } from '../records/health/steps.ts'
import { likePlace, type RankedGroup, ranking } from '../records/ranks.ts'
import { runRanking } from '../records/runs/runFigures.ts'
import { RunKind } from '../records/runs/runs.ts'
import { type Circle, schoolmatesOf } from '../records/schools/schoolMembers.ts'

/** A school's ranking: 3 the whole school, 2 the viewer's college. */
const COLLEGE = 2

/**
 * Returns a handler, so the group and the parameter's name are set once in the table below. The
 * name varies because 'gov' sends its measure as type, while for 'school' type chooses between
 * school and college.
 */
const ranks = (group: RankedGroup, measureName: string) => (call: Call) => {
  const places = ranking(
    {
      group,
      measure: call.number(measureName) || 1,
      period: call.number('date_type') || undefined,
      isCollege: group === 'school' && call.number('type') === COLLEGE,
    },
    call.visitor,
  )
  // The viewer's row is sought in the full ranking, so it is there even when it lies outside the
  // portion in data. It is null for a viewer without a place.
  return {
    data: call.rows(places),
    member_date: places.find(({ id }) => id === call.visitor?.id) ?? null,
  }
}

/** The steps of one day at the viewer's school. */
function daySteps(call: Call) {
  const date = call.text('date', '请选择日期').replaceAll('/', '-')
  // The map makes a new array, so the sort in place below does not disturb the list that
  // schoolmatesOf returned.
  const rows = schoolmatesOf(call.member)
    .map(({ id, user_nickname, avatar }) => ({
      id,
      user_nickname,
      avatar,
      step: stepsOn(date, { id }),
    }))
    .sort((one, other) => other.step - one.step)
  return {
    data: call.rows(rows),
    member_date: rows.find(({ id }) => id === call.member.id) ?? null,
  }
}

/** What the pages call the viewer's college and class differs between the two rankings. */
const scores: Record<number, Circle> = { 2: 'class_name', 3: 'college_name' }
/**
 * Type 2 means class_name above but college_name here, so the tables cannot be merged. A type in
 * neither gives undefined, which leaves the schoolmates unnarrowed.
 */
const runLevels: Record<number, Circle> = { 1: 'class_name', 2: 'college_name' }

/**
 * Counts runs of the kind RunKind.school alone, while runsOfSchool passes no kind.
 */
const schoolRuns = (call: Call) =>
  runRanking(schoolmatesOf(call.member, scores[call.number('type')]), RunKind.school)
const runsOfSchool = (call: Call) =>
  runRanking(schoolmatesOf(call.member, runLevels[call.number('type')]))

/**
 * The measure falls back to 1 as in ranks, so a like without a type goes to the measure shown by
 * default. The status says whether the like is set or taken back.
 */
const like = (group: RankedGroup) => (call: Call) =>
  likePlace(call.member, {
    group,
    measure: call.number('type') || 1,
    member: call.number('to_member_id', '请选择要点赞的人'),
    on: call.flag('status'),
  })

export default answers({
  new: {
    '/v1/run/statistic/rank': ranks('run', 'rank_type'),
    '/v1/mon/statistic/rank': ranks('school', 'rank_type'),
  },
  main: {
    '/gov/statistic/rank': ranks('gov', 'type'),
    '/school/statistic/scoreRank': schoolRuns,
    '/school/statistic/runRank': runsOfSchool,
    '/school/statistic/stepRank': daySteps,
    '/v1/run/statistic/like': like('run'),
    '/v1/school/statistic/like': like('school'),
    '/v1/gov/statistic/like': like('gov'),
    '/v1/dynamic/dynamic/alumniCircle': (call) =>
      call.dataPage(visiblePosts(call.visitor).map((post) => feedRow(post, call.visitor))),
  },
})
