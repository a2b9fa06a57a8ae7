import type { ServerResponse } from 'node:http'
import type { Call } from './call.ts'
import { sendJson } from './messages.ts'
import { errorReports } from './outside/errorWebhook.ts'
import { onReset, resetRecords } from './records/collection.ts'
import { smsCodes } from './records/smsCodes.ts'

/** Requests that nothing answers, and other faults of the sandbox itself. */
export const unknownRequests: string[] = []
onReset(() => unknownRequests.splice(0))

/** What tests may ask of the sandbox, under `/sandbox/`. */
const controls: Record<string, () => unknown> = {
  'GET /sandbox/unknown': () => unknownRequests,
  'GET /sandbox/errors': () => errorReports,
  'GET /sandbox/sms': () => smsCodes.all,
  'POST /sandbox/reset': resetRecords,
}

export function answerControl(call: Call, response: ServerResponse) {
  const control = controls[`${call.method} ${call.path}`]
  if (control) sendJson(response, control() ?? null)
  else sendJson(response, `The controls are: ${Object.keys(controls).join(', ')}`, 404)
}
