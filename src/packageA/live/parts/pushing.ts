import { isOnAir, type LiveRoomRecord, type LiveStreamRecord, RoomStatus } from './room'

/** What the setup panel begins with. */
interface Opening {
  /** The anchor goes on with a session that is still open. */
  isContinue: boolean
  pushUrl: string
  streamId: number
  /** The session that invitations lead to; 0 until there is one. */
  outSessionId: number
  /** What the last session has left open. */
  leftovers: LiveStreamRecord[]
}

/** What the member finds who opens a room's camera; a guest names the session that they join. */
export function openingOf(room: LiveRoomRecord, sessionId: number): Opening {
  const opening = {
    isContinue: false,
    pushUrl: '',
    streamId: 0,
    outSessionId: 0,
    leftovers: [],
  }
  if (sessionId) return opening
  const live = room.live ?? []
  const [first] = live
  const isOpen = isOnAir(room) || (Number(room.status) === RoomStatus.waiting && first)
  if (!isOpen) return { ...opening, leftovers: live }
  return {
    ...opening,
    isContinue: true,
    pushUrl: first?.push_url ?? '',
    streamId: Number(first?.id ?? 0),
    outSessionId: Number(first?.session_id ?? 0),
  }
}

/** Why nobody can start in a room of this status; empty when they can. */
export function refusalOf({ status }: LiveRoomRecord, isGuest: boolean): string {
  if (Number(status) === RoomStatus.banned) {
    return isGuest ? '因违反平台直播规范，直播间被关闭' : '直播间已被封禁无法开播，请联系客服'
  }
  const isOff = [RoomStatus.waiting, RoomStatus.ended].some((one) => one === Number(status))
  return isGuest && isOff ? '主播暂未开播，请等待主播开播' : ''
}

/** Whether the session that a guest has joined is over; its anchor may have begun another one. */
export function isSessionOver(room: LiveRoomRecord, sessionId: number): boolean {
  const live = room.live ?? []
  const isOther = ({ session_id }: LiveStreamRecord) => Number(session_id) !== sessionId
  return !isOnAir(room) || (live.length > 0 && live.every(isOther))
}

interface Size {
  width: number
  height: number
}

/** The size that a camera's picture has on the whole screen; a camera may lie on its side. */
export function sizeOnScreen(screen: Size, video: Size): Size {
  const isTurned = screen.width > screen.height && video.width <= video.height
  const picture = isTurned ? { width: video.height, height: video.width } : video
  const scale = Math.min(screen.width / picture.width, screen.height / picture.height)
  return { width: picture.width * scale, height: picture.height * scale }
}
