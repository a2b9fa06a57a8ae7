import type { ServerResponse } from 'node:http'
import type { Call } from '../call.ts'
import { send, sendJson } from '../messages.ts'

/** Answers the paths of one service that is not the platform's own. */
export type Service = (call: Call, response: ServerResponse, path: string) => void | Promise<void>

/** A service whose paths answer JSON as it stands, without the back end's envelope. */
export const jsonService =
  (answers: Record<string, (call: Call) => unknown>): Service =>
  (call, response, path) => {
    const answer = Object.hasOwn(answers, path) ? answers[path] : undefined
    if (answer) sendJson(response, answer(call))
    else sendJson(response, `There is no ${call.path}`, 404)
  }

/** A service that draws a picture for every path. */
export const pictureService =
  (draw: (path: string) => string): Service =>
  (_call, response, path) => {
    response.setHeader('cache-control', 'max-age=3600')
    send(response, draw(decodeURIComponent(path.slice(1))), 'image/svg+xml')
  }
