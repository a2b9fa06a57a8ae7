import { randomUUID } from 'node:crypto'
import type {
  LiveFilm as LiveFilmRecord,
  LiveStreamRecord,
} from '../../../src/packageA/live/parts/room.ts'
import { refuse } from '../../answers.ts'
import { Collection, type Kept } from '../collection.ts'
import type { Member } from '../members/members.ts'
import { video } from '../pictures.ts'
import { moment } from '../seeded.ts'
import { table } from '../table.ts'
import { type LiveRoom, liveRooms, RoomStatus } from './rooms.ts'

/** From when an anchor goes live until they end it. */
interface LiveSession {
  id: number
  room_id: number
  title: string
  create_time: string
  view_num: number
  like_num: number
  /** In ms; 0 while it runs. */
  ended: number
}

export const StreamStatus = { waiting: 0, pushing: 1, paused: 2, ended: 3 } as const

interface LiveFilm extends Kept<LiveFilmRecord, 'name'> {
  name?: string
}

/** One camera of a session; the anchor's comes first. */
export interface LiveStream extends Kept<
  LiveStreamRecord,
  'push_url' | 'play_url' | 'view_num' | 'like_num'
> {
  member_id: number
  /** Whoever knows it may send this camera's picture. */
  key: string
  /** What is seen of a camera until a phone first sends its picture: a film. */
  stand_in: string
  films: LiveFilm[]
  /** In ms; 0 while it runs. */
  ended: number
}

/** What has ended is still listed for so long, so that those who watch learn of it. */
const FAREWELL = 60_000

/** Room | title | days ago | views | likes | cameras: orientation and name | status of the first one. */
const SESSIONS = `
1|揭幕战全场回放|5|1280|356|1|3
1|第二轮焦点战|4|863|210|1,1角旗机位|3
3|揭幕战全场回放|5|1280|356|1|3
5|夜跑前的热身|2|96|31|2|3
5|怎么跑得不喘|1|142|57|2|3
1|城市足球联赛|0|326|88|2,2,2球门后|1
4|老船长看海|0|57|19|1|1
6|泳池里的鱼|0|12|3|2|2
`

const seeds = () =>
  table(SESSIONS).map(([room_id, title, days, views, likes, cameras, status], index) => ({
    id: index + 1,
    room_id: Number(room_id),
    title: title!,
    create_time: moment(-Number(days), Number(days) ? '19:30' : ''),
    view_num: Number(views),
    like_num: Number(likes),
    ended: Number(status) === StreamStatus.ended ? 1 : 0,
    cameras: cameras!.split(','),
    status: Number(status),
  }))

const liveSessions = new Collection<LiveSession>(() =>
  seeds().map(({ cameras: _cameras, status: _status, ...session }) => session),
)

export const liveStreams = new Collection<LiveStream>(() =>
  seeds().flatMap(({ id: session_id, room_id, ended, cameras, status }) =>
    cameras.map((camera, index) => {
      const [orientate, name] = [Number(camera[0]), camera.slice(1)]
      const film = video(session_id * 10 + index)
      return {
        ...newStream(session_id, liveRooms.get(room_id)!.manager_id, orientate),
        status,
        name,
        width: orientate === 1 ? 844 : 390,
        height: orientate === 1 ? 390 : 844,
        stand_in: film,
        films: ended ? [{ uri: film, name: name || undefined, duration: 6 }] : [],
        ended,
      }
    }),
  ),
)

const newStream = (session_id: number, member_id: number, orientate: number) => ({
  session_id,
  member_id,
  status: StreamStatus.waiting as number,
  width: 0,
  height: 0,
  orientate,
  name: '',
  key: randomUUID(),
  stand_in: '',
  films: [],
  ended: 0,
})

export const sessionOf = (id: number) => liveSessions.get(id) ?? refuse('直播场次不存在')

const streamsOf = ({ id }: LiveSession) => liveStreams.filter(({ session_id }) => session_id === id)

const lastSession = ({ id }: LiveRoom) =>
  liveSessions.filter(({ room_id }) => room_id === id).at(-1)

const runningSession = (room: LiveRoom) => {
  const last = lastSession(room)
  return last && !last.ended ? last : undefined
}

export const roomOfStream = ({ session_id }: LiveStream) =>
  liveRooms.get(sessionOf(session_id).room_id)!

/** The cameras that a room shows. */
export function shownStreams(room: LiveRoom): LiveStream[] {
  const session = lastSession(room)
  const isShown = ({ ended }: LiveStream) => !ended || Date.now() - ended < FAREWELL
  return session ? streamsOf(session).filter(isShown) : []
}

/** The anchor goes on with the session that runs, or begins one. */
export function openAnchorStream(room: LiveRoom, orientate: number): LiveStream {
  const running = runningSession(room)
  if (running) return Object.assign(streamsOf(running)[0]!, { orientate })
  room.status = RoomStatus.waiting
  const { id: room_id, title, manager_id } = room
  const session = liveSessions.add({
    room_id,
    title,
    create_time: moment(),
    view_num: 0,
    like_num: 0,
    ended: 0,
  })
  return liveStreams.add(newStream(session.id, manager_id, orientate))
}

/** Another camera of the session that runs; the same member goes on with theirs. */
export function openGuestStream(
  room: LiveRoom,
  session_id: number,
  member: Member,
  orientate: number,
): LiveStream {
  const session = runningSession(room)
  if (session?.id !== session_id || room.status !== RoomStatus.live) return refuse('主播暂未开播')
  const [, ...guests] = streamsOf(session)
  const own = guests.find(({ member_id, ended }) => member_id === member.id && !ended)
  if (own) return Object.assign(own, { orientate })
  return liveStreams.add(newStream(session_id, member.id, orientate))
}

/** The room is live while its anchor's camera runs; that one's end is the end for all. */
export function setStreamStatus(stream: LiveStream, status: number) {
  if (stream.ended) return
  stream.status = status
  const room = roomOfStream(stream)
  const session = sessionOf(stream.session_id)
  const isAnchors = streamsOf(session)[0] === stream
  if (status === StreamStatus.ended) {
    if (isAnchors) endSession(room, RoomStatus.ended)
    else stream.ended = Date.now()
  } else if (isAnchors) room.status = RoomStatus.live
}

export function endSession(room: LiveRoom, status: number) {
  const session = runningSession(room)
  room.status = status
  if (!session) return
  session.ended = Date.now()
  for (const stream of streamsOf(session)) {
    if (!stream.ended) Object.assign(stream, { status: StreamStatus.ended, ended: session.ended })
  }
}

/** What was filmed in a session. */
export const filmsOf = (session: LiveSession) => streamsOf(session).flatMap(({ films }) => films)

/** The sessions of a room that can be seen again, newest first. */
export const replaysOf = (room: LiveRoom) =>
  liveSessions
    .filter((one) => one.room_id === room.id && one.ended && filmsOf(one).length)
    .reverse()
