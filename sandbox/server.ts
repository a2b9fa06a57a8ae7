/*
 * Runs the HTTP and web socket server that the app talks to. A request becomes a Call, which goes
 * to the control paths, then to the outside services, then to the router's handler; the first that
 * answers ends it. Handlers return data or throw a Refusal, and both become JSON with code, msg
 * and data, while any other error is recorded and answered with 500. The time zone import has to
 * stay first, so that TZ is set before the modules after it are evaluated.
 */
import './timeZone.ts'
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http'
import { fileURLToPath } from 'node:url'
import { type WebSocket, WebSocketServer } from 'ws'
import { Refusal, succeed, Success } from './answers.ts'
import { Call } from './call.ts'
import { serveChatSocket } from './chatSocket.ts'
import { withGaps } from './gaps.ts'
import { answerControl, unknownRequests } from './controls.ts'
import { servePusher, serveViewer } from './liveRelay.ts'
import { readBody, sendJson, UnreadableRequest } from './messages.ts'
import { answerOutside } from './outside/index.ts'
import { payPrizes } from './records/organisations/prizes.ts'
import { loadRouter, type Router } from './router.ts'

/** Who speaks over the web sockets, by their path. */
const socketServers: Record<string, (socket: WebSocket, request: IncomingMessage) => void> = {
  '/chat/ws': serveChatSocket,
  '/live/push': servePusher,
  '/live/play': serveViewer,
}

/** On a weak network requests and answers take any time up to this, in ms, and overtake each other. */
const LONGEST_WAY = Number(process.env.WEAK_NETWORK ?? 0)
/**
 * With a limit of 0 this gives 0, and awaiting it costs no timer.
 */
const travel = () =>
  LONGEST_WAY && new Promise((resolve) => setTimeout(resolve, Math.random() * LONGEST_WAY))

/** Starts the back end that stands in for the platform's. Port 0 takes any free port. */
export async function startSandbox(port: number, log = console.log): Promise<Server> {
  // Faults are both kept in the list and logged, so a test with a silent log can still read them.
  const complain = (fault: string) => {
    unknownRequests.push(fault)
    log(`!!! ${fault}`)
  }
  const router = await loadRouter(complain)

  const server = createServer(async (request, response) => {
    // Comes before anything can fail, so that error answers carry these headers too; without them
    // a browser hides the answer from the page.
    allowEveryOrigin(response)
    try {
      if (request.method === 'OPTIONS') response.writeHead(204).end()
      else await answer(request, response, router, complain)
    } catch (error) {
      // A body that cannot be read is the caller's mistake: 400 with its own message and no
      // complaint. Everything else gets a general message, and the details go to the log.
      const isUnreadable = error instanceof UnreadableRequest
      if (!isUnreadable) complain(`${request.method} ${request.url} failed: ${stackOf(error)}`)
      const msg = isUnreadable ? error.message : '服务器开小差了，请稍后再试'
      sendJson(response, { code: 0, msg, data: null }, isUnreadable ? 400 : 500)
    }
    if (request.method !== 'OPTIONS') log(describe(request, response))
  })

  const sockets = new WebSocketServer({ noServer: true })
  // The web socket server has no port of its own, so each upgrade is handed over here by path. An
  // unknown path is cut off, or its client would wait in vain.
  server.on('upgrade', (request, socket, head) => {
    const serve = socketServers[new URL(request.url ?? '/', 'http://sandbox').pathname]
    if (serve) sockets.handleUpgrade(request, socket, head, (opened) => serve(opened, request))
    else socket.destroy()
  })

  // Settles either way: a port already in use rejects and reaches the caller instead of leaving it
  // waiting.
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject)
    server.listen(port, resolve)
  })
  return server
}

async function answer(
  request: IncomingMessage,
  response: ServerResponse,
  router: Router,
  complain: (fault: string) => void,
) {
  const { pathname: path, searchParams } = new URL(request.url ?? '/', 'http://sandbox')
  const body = await readBody(request)
  // Where the query and the body share a name, the body wins.
  const call = new Call({
    method: request.method ?? 'GET',
    path,
    headers: request.headers,
    values: { ...Object.fromEntries(searchParams), ...body.values },
    files: body.files,
  })
  // Control paths skip the delays and the router.
  if (path.startsWith('/sandbox/')) return answerControl(call, response)
  if (await answerOutside(call, response)) return

  const route = router.find(path)
  if (!route) {
    complain(`Unknown path: ${call.method} ${path}`)
    return sendJson(response, { code: 0, msg: `没有这个接口：${path}`, data: null }, 404)
  }
  // Values from the path are written last and win: for a route ending in :id, a path ending in 7
  // beats ?id=1.
  Object.assign(call.values, route.values)
  try {
    // One delay for the way there and one for the way back, each drawn anew, which lets later
    // requests overtake earlier ones.
    await travel()
    payPrizes()
    const answer = await route.handler(call)
    await travel()
    // A handler may return bare data, which is wrapped as a success, or a Success with its own
    // code and message.
    const { code, msg, data, beside } = answer instanceof Success ? answer : succeed('成功', answer)
    // beside is spread first, so it can add fields but not replace code, msg or data.
    sendJson(response, { ...beside, code, msg, data: withGaps(data ?? null) })
  } catch (error) {
    // A Refusal is a regular answer with its own code; other errors go up to startSandbox.
    if (!(error instanceof Refusal)) throw error
    sendJson(response, { code: error.code, msg: error.message, data: error.data })
  }
}

function allowEveryOrigin(response: ServerResponse) {
  // Echoes the headers that the preflight asks for.
  const asked = response.req.headers['access-control-request-headers']
  response.setHeader('access-control-allow-origin', '*')
  response.setHeader('access-control-allow-methods', 'GET, POST, PUT, DELETE')
  response.setHeader('access-control-allow-headers', asked ?? '*')
  // Without this a page on another origin could not read the date header.
  response.setHeader('access-control-expose-headers', 'date')
  response.setHeader('access-control-max-age', '600')
}

const describe = (request: IncomingMessage, response: ServerResponse) =>
  `${response.statusCode} ${request.method} ${request.url}`

const stackOf = (error: unknown) => (error instanceof Error ? error.stack : String(error))

// Listens only when run directly; tests import startSandbox and choose their own port.
if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const port = Number(process.env.SANDBOX_PORT ?? 5174)
  await startSandbox(port)
  console.log(`The sandbox answers at http://127.0.0.1:${port}`)
}
