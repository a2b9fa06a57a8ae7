import settings from '@settings'

/** What the two ends of a live picture tell each other through the relay. */
interface Signal {
  /** Whom it is about, where the camera's phone speaks or hears. Alone it says that they have come. */
  viewer?: string
  description?: RTCSessionDescriptionInit
  candidate?: RTCIceCandidateInit
  /** The other end has closed the connection. */
  gone?: boolean
}

/** A lost socket is opened again after so long, in ms. */
export const RETRY = 3000

export const readSignal = (text: string) => JSON.parse(text) as Signal

/** What is said while the line is down is lost; the viewer then begins anew. */
export function sendSignal(socket: WebSocket, signal: Signal): void {
  if (socket.readyState === WebSocket.OPEN) socket.send(JSON.stringify(signal))
}

export function openPeer(send: (signal: Signal) => void): RTCPeerConnection {
  const peer = new RTCPeerConnection({ iceServers: settings.liveRelays })
  peer.onicecandidate = ({ candidate }) => {
    if (candidate) send({ candidate: candidate.toJSON() })
  }
  return peer
}

/** Follows what the other end has said, and answers its offer. */
export async function hearSignal(
  peer: RTCPeerConnection,
  { description, candidate }: Signal,
  send: (signal: Signal) => void,
): Promise<void> {
  try {
    if (candidate) await peer.addIceCandidate(candidate)
    if (description) await peer.setRemoteDescription(description)
    if (description?.type !== 'offer') return
    await peer.setLocalDescription()
    send({ description: peer.localDescription! })
  } catch (error) {
    // Closed meanwhile, or from an attempt that is over.
    console.log('直播连接未建立', error)
  }
}
