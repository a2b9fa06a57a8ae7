/** A socket that is not open by then has failed. */
const TIMEOUT = 60_000

interface SocketListeners {
  open?(): void
  message?(text: string): void
  /** The connection ended, or never came about. */
  close?(): void
}

/** Opens a web socket; it can be sent to once `open` was called. */
export function openSocket(url: string, listeners: SocketListeners): WebSocket {
  const socket = new WebSocket(url)
  const timer = setTimeout(() => socket.close(), TIMEOUT)
  socket.onopen = () => {
    clearTimeout(timer)
    listeners.open?.()
  }
  socket.onmessage = ({ data }) => listeners.message?.(String(data))
  socket.onclose = () => {
    clearTimeout(timer)
    listeners.close?.()
  }
  return socket
}
