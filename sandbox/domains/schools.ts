/*
 * Serves a school's rule, notices and points, with the member's school identity and walking routes
 * beside them. Rule, notices and point lists are read for the school that `ownSchool` yields,
 * while changes to points take theirs from `taughtSchool`, which runs before the point is touched.
 */
import { answers, refuse } from '../answers.ts'
import type { Call } from '../call.ts'
import { ownSchool, schoolIdentity, taughtSchool } from '../records/schools/schoolMembers.ts'
import { noticesFor } from '../records/schools/schoolNotices.ts'
import { addPoint, deletePoint, editPoint, pointsOf } from '../records/schools/schoolPoints.ts'
import { ruleOf } from '../records/schools/schoolRules.ts'
import { walkingRoutes } from '../records/schools/walkingRoutes.ts'

/**
 * List and detail share this selection, so a notice outside it can't be opened by its id either.
 */
const notices = (call: Call) => noticesFor(call.member, ownSchool(call))

export default answers({
  main: {
    '/school/profile/authList': ({ member }) => schoolIdentity(member),
    '/school/profile/rule': (call) => ruleOf(ownSchool(call)),
    '/school/notice/lists': (call) => {
      const type = call.number('type')
      const rows = notices(call).filter((notice) => notice.type === type)
      // The text is left out of the list; the detail call returns it.
      return call.listPage(rows.map(({ content: _content, ...row }) => row))
    },
    '/school/notice/detail': (call) =>
      notices(call).find(({ id }) => id === call.number('id')) ?? refuse('该通知不存在'),
    '/school/point/lists': (call) => call.listPage(pointsOf(ownSchool(call))),
    '/school/point/add': (call) => addPoint(call, taughtSchool(call)),
    '/school/point/edit': (call) => editPoint(call, taughtSchool(call)),
    '/school/point/delete': (call) => deletePoint(call, taughtSchool(call)),
    '/v1/run/router/direct': walkingRoutes,
  },
})
