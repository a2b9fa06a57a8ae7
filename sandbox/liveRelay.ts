import type { IncomingMessage } from 'node:http'
import type { WebSocket } from 'ws'
import { storeFile } from './outside/objectStore.ts'
import { onReset } from './records/collection.ts'
import { isBanned, type LiveRoom } from './records/live/rooms.ts'
import { type LiveStream, liveStreams, roomOfStream } from './records/live/sessions.ts'

/**
 * Brings the phone that films together with those that watch; the picture itself goes from phone to phone.
 * Each message names its viewer: `{ viewer }` alone says that one has come, `{ viewer, gone }` ends the
 * connection, everything else is passed on as it is. The filming phone also sends what it films:
 * `{ film: type }` begins a file, whose pieces follow.
 */
interface Viewer {
  id: string
  stream: LiveStream
  socket: WebSocket
}

interface Film {
  stream: LiveStream
  type: string
  begun: number
  pieces: Uint8Array<ArrayBuffer>[]
  last: number
}

interface Message {
  viewer?: string
  film?: string
}

/** The phone that films, by the id of its stream. */
const pushers = new Map<number, WebSocket>()
const viewers = new Set<Viewer>()

onReset(() => {
  for (const socket of [...pushers.values(), ...[...viewers].map((one) => one.socket)]) {
    socket.close()
  }
})

const queryOf = (request: IncomingMessage) => new URL(request.url!, 'http://sandbox').searchParams

const send = (socket: WebSocket | undefined, message: object) =>
  socket?.send(JSON.stringify(message))

function read(text: string): Message {
  try {
    return (JSON.parse(text) ?? {}) as Message
  } catch {
    return {}
  }
}

const mayPass = (stream: LiveStream) => !isBanned(roomOfStream(stream))

export function servePusher(socket: WebSocket, request: IncomingMessage) {
  const key = queryOf(request).get('key')
  const stream = liveStreams.find((one) => one.key === key && !one.ended)
  if (!stream || !mayPass(stream)) return socket.close()
  pushers.get(stream.id)?.close()
  pushers.set(stream.id, socket)
  stream.stand_in = ''
  for (const one of viewers) if (one.stream === stream) send(socket, { viewer: one.id })

  let film: Film | undefined
  socket.on('message', (data: Buffer, isBinary) => {
    if (!mayPass(stream)) return
    if (isBinary) {
      film?.pieces.push(new Uint8Array(data))
      if (film) film.last = Date.now()
      return
    }
    const { viewer: id, film: type, ...message } = read(String(data))
    if (type) {
      if (film) void keep(film)
      film = { stream, type, begun: Date.now(), pieces: [], last: 0 }
      return
    }
    const viewer = [...viewers].find((one) => one.id === id && one.stream === stream)
    send(viewer?.socket, message)
  })
  socket.on('close', () => {
    if (film) void keep(film)
    if (pushers.get(stream.id) === socket) pushers.delete(stream.id)
  })
}

async function keep({ stream, type, begun, last, pieces }: Film) {
  if (!pieces.length) return
  const ending = type.split('/')[1]
  const key = await storeFile(new File(pieces, `live.${ending}`, { type }))
  const duration = Math.max(1, Math.round((last - begun) / 1000))
  stream.films.push({ uri: `/files/${key}`, name: stream.name || undefined, duration })
}

export function serveViewer(socket: WebSocket, request: IncomingMessage) {
  const query = queryOf(request)
  const stream = liveStreams.get(query.get('stream') ?? 0)
  const id = query.get('viewer')
  if (!id || !stream || stream.ended || !mayPass(stream)) return socket.close()
  const viewer = { id, stream, socket }
  viewers.add(viewer)
  const tell = (message: object) => {
    if (mayPass(stream)) send(pushers.get(stream.id), { ...message, viewer: id })
  }
  tell({})
  socket.on('message', (data) => tell(read(String(data))))
  socket.on('close', () => viewers.delete(viewer))
}

/** Who watches a room sees nothing more of it. */
export function cutOff(room: LiveRoom) {
  for (const { stream, socket } of viewers) {
    if (roomOfStream(stream) === room) send(socket, { gone: true })
  }
}
