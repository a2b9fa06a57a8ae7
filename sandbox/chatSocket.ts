import type { WebSocket } from 'ws'

const HEARTBEAT = 5000

/** Speaks with one phone over the chat's web socket. */
export function serveChatSocket(socket: WebSocket) {
  const beat = setInterval(() => sendFrame(socket, { type: 'heartbeat' }), HEARTBEAT)
  socket.on('close', () => clearInterval(beat))
}

export function sendFrame(socket: WebSocket, data: { type: string } & Record<string, unknown>) {
  socket.send(JSON.stringify({ code: 1, msg: '', data }))
}
