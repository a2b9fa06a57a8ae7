import { openSocket } from '../socket.ts'
import { hearSignal, openPeer, readSignal, RETRY, sendSignal } from './peer.ts'

/** A picture that is not there after so long, in ms, has a problem. */
const PATIENCE = 10_000

interface Listeners {
  /** The picture is on its way. */
  stream(stream: MediaStream): void
  /** It does not come, or has broken off; another try follows by itself. */
  fail(): void
}

/** Watches what a phone sends with `pushLive`, until the returned function is called. */
export function watchLive(address: string, { stream, fail }: Listeners): () => void {
  let end = () => {}
  let retry: ReturnType<typeof setTimeout> | undefined

  const begin = () => {
    end = tryToWatch(address, {
      stream,
      fail,
      over() {
        fail()
        retry = setTimeout(begin, RETRY)
      },
    })
  }

  begin()
  return () => {
    clearTimeout(retry)
    end()
  }
}

/** One try, which goes on while its picture does; `over` tells that it has ended by itself. */
function tryToWatch(address: string, { stream, fail, over }: Listeners & { over(): void }) {
  const relay = new URL(address)
  relay.searchParams.set('viewer', crypto.getRandomValues(new Uint32Array(4)).join('-'))
  const picture = new MediaStream()
  let socket: WebSocket
  let ended = false

  const say = (signal: object) => sendSignal(socket, signal)
  const peer = openPeer(say)
  const isRunning = () => peer.connectionState === 'connected'
  peer.ontrack = ({ track }) => {
    picture.addTrack(track)
    stream(picture)
  }
  peer.onconnectionstatechange = () => {
    if (peer.connectionState === 'disconnected') fail()
    if (peer.connectionState === 'failed') giveUp()
  }
  const waiting = setTimeout(() => {
    if (isRunning()) return
    if (peer.remoteDescription) fail()
    // What the camera's phone offered was lost on the way.
    else giveUp()
  }, PATIENCE)

  function connect(): void {
    socket = openSocket(relay.href, {
      message(text) {
        const signal = readSignal(text)
        if (signal.gone) giveUp()
        else void hearSignal(peer, signal, say)
      },
      close() {
        // The picture itself needs no relay.
        if (isRunning()) setTimeout(() => !ended && connect(), RETRY)
        else giveUp()
      },
    })
  }

  function end(): void {
    if (ended) return
    ended = true
    clearTimeout(waiting)
    say({ gone: true })
    peer.close()
    socket.close()
  }

  function giveUp(): void {
    if (ended) return
    end()
    over()
  }

  connect()
  return end
}
