/*
 * Serves a runner during a marathon: the marathons under way for the member, the course, the
 * points already passed and the upload of a track. Everything about a single marathon goes through
 * `ownMarathon`, so the member must be taking part.
 */
import { answers, refuse } from '../answers.ts'
import type { Call } from '../call.ts'
import {
  courseOf,
  passedPointsOf,
  runningMarathonsOf,
  takeProgress,
} from '../records/runs/marathonCourses.ts'

/**
 * Searching the member's running marathons checks existence, entry and timing at once, hence the
 * single refusal for all three.
 */
function ownMarathon(call: Call) {
  const id = call.number('marathon_id', '请选择赛事')
  const own = runningMarathonsOf(call.member).find((marathon) => marathon.id === id)
  return own ?? refuse('您没有参加该赛事，或赛事未在进行中')
}

export default answers({
  main: {
    '/marathon/order/lists': ({ member }) =>
      runningMarathonsOf(member).map(({ id, name, thumbnail }) => ({
        marathon_id: id,
        marathon_name: name,
        marathon_thumbnail: thumbnail,
      })),
    '/marathon/point/lists': (call) => courseOf(ownMarathon(call)),
    '/marathon/record/pointLists': (call) => passedPointsOf(call.member, ownMarathon(call)),
    '/marathon/record/run': (call) => {
      takeProgress(call.member, ownMarathon(call), call.list('tracklist'))
    },
  },
})
