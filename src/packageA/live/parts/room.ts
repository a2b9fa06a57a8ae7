/** What a room's `status` says. */
export const RoomStatus = { banned: -1, waiting: 0, live: 1, alsoLive: 2, ended: 3 } as const

/** What the `status` of a camera says; 0 is none yet. */
export const StreamStatus = { waiting: 0, pushing: 1, paused: 2, ended: 3 } as const

export const AnchorType = { person: 6, competition: 7 } as const

const LANDSCAPE = 1

/** One camera of a room. */
export interface LiveStreamRecord {
  id: number
  /** Visits and likes are counted on it. */
  session_id: number
  status: number
  /** Only whose camera it is gets to know it. */
  push_url?: string
  play_url: string
  view_num?: number
  like_num?: number
  width?: number
  height?: number
  /** 1 landscape, 2 portrait. */
  orientate?: number
  name?: string
}

export interface LiveRoomRecord {
  id: number
  title?: string
  content?: string
  thumbnail?: string
  /** What the member calls their camera. */
  name?: string
  status: number
  ban_reason?: string
  im_group_id?: number | string
  anchor?: { type: number; uid: number; avatar?: string }
  /** The cameras of the session that runs, the anchor's first. */
  live?: LiveStreamRecord[]
}

/** One film of a past broadcast. */
export interface LiveFilm {
  uri: string
  name?: string
  /** In seconds. */
  duration?: number
}

export interface LiveSessionRecord {
  session_id: number
  view_num?: number
  live_uri?: LiveFilm[]
}

/** What a player shows of a room. */
export interface Watched {
  room: LiveRoomRecord
  /** The films of the past broadcast that is seen; none while the room itself is. */
  videoList: LiveFilm[]
  /** The room had cameras when it was loaded, and no past broadcast was asked for. */
  isLive: boolean
  /** Who watched the past broadcast, or watches the room. */
  viewNum?: number
}

export const isOnAir = ({ status }: LiveRoomRecord) =>
  Number(status) === RoomStatus.live || Number(status) === RoomStatus.alsoLive

export const isLandscape = (stream?: LiveStreamRecord) => Number(stream?.orientate) === LANDSCAPE

const isPushing = ({ status }: LiveStreamRecord) => Number(status) === StreamStatus.pushing

/** A camera or a film that can be chosen. */
export interface View {
  name: string
  picture?: string
  /** "2分5秒", of a film. */
  length?: string
}

/** The room's cameras are seen, not the films of a past broadcast. */
const showsCameras = ({ room }: Watched, sessionId: number) => isOnAir(room) && !sessionId

/** The address that plays: the chosen camera's, or the chosen film's; empty when there is nothing to see. */
export function videoUrl(watched: Watched, liveIndex: number, sessionId: number): string {
  if (!showsCameras(watched, sessionId)) return watched.videoList[liveIndex]?.uri ?? ''
  const stream = watched.room.live?.[liveIndex]
  return stream && isPushing(stream) ? stream.play_url : ''
}

/** What the member can choose from, in the order of `liveIndex`. */
export function viewsOf(watched: Watched, sessionId: number): View[] {
  const { room, videoList } = watched
  const { title = '', thumbnail, anchor } = room
  const sources: LiveFilm[] = showsCameras(watched, sessionId)
    ? (room.live ?? []).map(({ play_url, name }) => ({ uri: play_url, name }))
    : videoList
  return sources.map(({ name, duration }, index) => ({
    name: name || (index ? `${title}${index}号视角` : title),
    picture: thumbnail || anchor?.avatar,
    length: duration === undefined ? undefined : filmTime(duration),
  }))
}

const filmTime = (seconds: number) => `${Math.floor(seconds / 60)}分${Math.floor(seconds % 60)}秒`

const LONGEST_TITLE = 8

/** The title as the bar over the picture has room for it. */
export function shortTitle(title = ''): string {
  const letters = [...title]
  if (letters.length < LONGEST_TITLE) return title || '--'
  return `${letters.slice(0, LONGEST_TITLE).join('')}...`
}

const farewells: Record<number, string> = {
  [StreamStatus.waiting]: '主播未开播',
  [StreamStatus.paused]: '主播暂时离开',
}

/** Why there is no picture; `troubled` after the player has failed. Empty while all is well. */
export function statusText(watched: Watched | undefined, liveIndex: number, troubled: boolean) {
  const stream = watched?.room.live?.[liveIndex]
  if (stream && isPushing(stream) && troubled) return TROUBLE
  if (!watched?.isLive && !watched?.videoList.length) return '回放正在生成，请稍后再查看'
  if (!watched.isLive || (stream && isPushing(stream))) return ''
  // Whoever stays after the end sees the cameras go from the list.
  return farewells[Number(stream?.status)] ?? '主播已结束直播'
}

export const TROUBLE = '播放遇到问题，请稍候查看'
