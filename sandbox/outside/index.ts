import type { ServerResponse } from 'node:http'
import type { Call } from '../call.ts'
import { sendJson } from '../messages.ts'
import { keepErrorReport } from './errorWebhook.ts'

/** Answers in place of services that are not the platform's own. */
export async function answerOutside(call: Call, response: ServerResponse): Promise<boolean> {
  if (call.path === '/webhook/errors') {
    keepErrorReport(call.values)
    sendJson(response, { code: 0 })
    return true
  }
  return false
}
