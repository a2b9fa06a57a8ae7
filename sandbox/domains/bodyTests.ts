/*
 * Serves four kinds of body test report through one handler factory, which binds the kind and
 * takes the member from the call, never from its parameters.
 */
import { answers } from '../answers.ts'
import type { Call } from '../call.ts'
import { bodyTestsOf } from '../records/health/bodyTests.ts'

/** Members read their own reports, whomever they name. */
const reports = (test: Parameters<typeof bodyTestsOf>[0]) => (call: Call) =>
  call.listPage<object>(bodyTestsOf(test, call.member.id))

export default answers({
  main: {
    '/user/report/composition': reports('composition'),
    '/user/report/girth': reports('girth'),
    '/user/report/posture': reports('posture'),
    '/user/report/balance': reports('balance'),
  },
})
