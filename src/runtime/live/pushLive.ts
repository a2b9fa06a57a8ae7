import { filmFormats } from '../camera/recordFilm.ts'
import { recordPieces } from '../recordStream.ts'
import { openSocket } from '../socket.ts'
import { hearSignal, openPeer, readSignal, RETRY, sendSignal } from './peer.ts'

/** The film travels in pieces of so many ms. */
const PIECE = 2000
const KINDS = ['video', 'audio'] as const

export interface LivePush {
  /** Sends this from now on; what a camera sees is filmed as well. */
  show(stream: MediaStream, filmed: boolean): void
  /** Resolves when the last of the film is on its way and the line is closed. */
  stop(): Promise<void>
}

/**
 * Sends a picture with its sound to everybody who watches, each over a connection of their own, and the film
 * of it to the relay. Resolves when the relay is there. `reopened` tells that a lost line to it is back;
 * those who watch do not notice.
 */
export async function pushLive(address: string, reopened: () => void): Promise<LivePush> {
  const peers = new Map<string, RTCPeerConnection>()
  let socket: WebSocket
  let shown: MediaStream | undefined
  let isFilmed = false
  let stopped = false
  let film: Promise<{ stop(): void; ended: Promise<void> } | undefined> = Promise.resolve(undefined)

  const connect = () =>
    new Promise<void>((resolve, reject) => {
      socket = openSocket(address, { open: resolve, message: hear, close: () => lost(reject) })
    })

  function lost(reject: (reason: Error) => void): void {
    reject(new Error('The relay does not answer'))
    if (stopped || !begun) return
    setTimeout(() => {
      if (!stopped) connect().then(back, () => {})
    }, RETRY)
  }

  function back(): void {
    filmAnew()
    reopened()
  }

  function hear(text: string): void {
    const { viewer, ...signal } = readSignal(text)
    if (!viewer) return
    const peer = peers.get(viewer)
    const say = (answer: object) => sendSignal(socket, { ...answer, viewer })
    if (signal.gone) dismiss(viewer)
    else if (peer) void hearSignal(peer, signal, say)
    else if (!signal.description && !signal.candidate) void welcome(viewer, say)
  }

  async function welcome(viewer: string, say: (signal: object) => void): Promise<void> {
    const peer = openPeer(say)
    peers.set(viewer, peer)
    peer.onconnectionstatechange = () => {
      if (peer.connectionState === 'failed') dismiss(viewer)
    }
    for (const kind of KINDS) peer.addTransceiver(kind, { direction: 'sendonly' })
    sendTracks(peer)
    await peer.setLocalDescription()
    say({ description: peer.localDescription! })
  }

  function dismiss(viewer: string): void {
    peers.get(viewer)?.close()
    peers.delete(viewer)
  }

  function sendTracks(peer: RTCPeerConnection): void {
    const tracks = shown?.getTracks() ?? []
    for (const [index, sender] of peer.getSenders().entries()) {
      const track = tracks.find(({ kind }) => kind === KINDS[index])
      sender.replaceTrack(track ?? null).catch(console.log)
    }
  }

  /** One film cannot go on with another camera, nor after a gap. */
  function filmAnew(): void {
    const former = film
    film = endFilm(former).then(beginFilm)
  }

  async function endFilm(former: typeof film): Promise<void> {
    const ending = await former
    ending?.stop()
    await ending?.ended
  }

  async function beginFilm() {
    if (!isFilmed || !shown?.active || stopped) return undefined
    const onPiece = (piece: Blob) => {
      if (piece.size && socket.readyState === WebSocket.OPEN) socket.send(piece)
    }
    const options = { formats: filmFormats, every: PIECE, videoBitsPerSecond: 2_500_000, onPiece }
    try {
      const recording = await recordPieces(shown, options)
      if (socket.readyState === WebSocket.OPEN) {
        socket.send(JSON.stringify({ film: recording.type }))
      }
      return recording
    } catch (error) {
      console.log('直播不会有回放', error)
      return undefined
    }
  }

  let begun = false
  await connect()
  begun = true

  return {
    show(stream, filmed) {
      shown = stream
      isFilmed = filmed
      peers.forEach(sendTracks)
      filmAnew()
    },
    async stop() {
      stopped = true
      await endFilm(film)
      for (const viewer of peers.keys()) {
        sendSignal(socket, { viewer, gone: true })
        dismiss(viewer)
      }
      socket.close()
    },
  }
}
