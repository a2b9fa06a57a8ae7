/*
 * Runs the live rooms: applying for one, opening and steering streams, likes and views, and the
 * replays of past sessions. The anchor opens a stream in their own room, and guests join by naming
 * its session. The answer to opening holds the push address, while viewers find the play address
 * in the room's row. Views and likes are counted on the session, so its streams share them. What a
 * member may do depends on being the room's manager or the stream's owner.
 */
import { answers, refuse } from '../answers.ts'
import type { Call } from '../call.ts'
import { competitionOf } from '../records/competitions.ts'
import { applyForRoom, liveAuthOf } from '../records/live/applications.ts'
import {
  AnchorType,
  isBanned,
  liveGroupId,
  type LiveRoom,
  liveRoomOf,
  liveRooms,
  roomOfCompetition,
  RoomStatus,
} from '../records/live/rooms.ts'
import {
  filmsOf,
  type LiveStream,
  liveStreams,
  openAnchorStream,
  openGuestStream,
  replaysOf,
  roomOfStream,
  sessionOf,
  setStreamStatus,
  shownStreams,
  StreamStatus,
} from '../records/live/sessions.ts'
import { members } from '../records/members/members.ts'

/** The application for a room of one's own is made under this type. */
const PERSONAL = AnchorType.person
/**
 * A title or introduction that is too long is refused in edit, whereas a stream's name is cut to
 * LONGEST_TEXT in changeStatus.
 */
const LONGEST_TITLE = 12
const LONGEST_TEXT = 48
/** More likes than that nobody gives within one report. */
const MOST_LIKES = 500

const named = (call: Call) => liveRoomOf(call.number('id', '请选择直播间'))

/** Only who streams in a room decides on it. */
function ownRoom(call: Call): LiveRoom {
  const room = named(call)
  return room.manager_id === call.member.id ? room : refuse('您不是该直播间的主播')
}

/**
 * The anchor type decides what anchor_id points to: a member for a personal room, otherwise a
 * competition, whose thumbnail serves as the avatar.
 */
function anchorOf({ anchor_type: type, anchor_id: uid }: LiveRoom) {
  const avatar =
    type === AnchorType.person ? members.get(uid)!.avatar : competitionOf(uid).thumbnail
  return { type, uid, avatar }
}

/**
 * Anything but 1 counts as 2, including a missing value.
 */
const orientation = (call: Call) => (call.number('orientate') === 1 ? 1 : 2)

/**
 * Uses the host the caller has just reached, so a phone in the local network gets an address that
 * works for it too.
 */
const socketAddress = (call: Call, path: string) => `ws://${call.header('host')}/live/${path}`

const pushAddress = (call: Call, { key }: LiveStream) => socketAddress(call, `push?key=${key}`)

/** Where to push is told to whom the camera belongs, and to nobody else. */
function streamRow(call: Call, stream: LiveStream) {
  // A stand_in takes the place of the relay's address in play_url for as long as the stream has
  // one.
  const { id, session_id, status, width, height, orientate, name, stand_in } = stream
  const { view_num, like_num } = sessionOf(session_id)
  return {
    id,
    session_id,
    status,
    push_url: stream.member_id === call.visitor?.id ? pushAddress(call, stream) : undefined,
    play_url: stand_in || socketAddress(call, `play?stream=${id}`),
    view_num,
    like_num,
    width,
    height,
    orientate,
    name,
  }
}

/**
 * Takes the call first and the room second, so that the same function maps a list and builds a
 * single detail.
 */
const roomRow = (call: Call) => (room: LiveRoom) => ({
  id: room.id,
  title: room.title,
  content: room.content,
  thumbnail: room.thumbnail,
  name: '',
  status: room.status,
  ban_reason: room.ban_reason,
  im_group_id: liveGroupId(room),
  anchor: anchorOf(room),
  live: shownStreams(room).map((stream) => streamRow(call, stream)),
})

function open(call: Call) {
  const { member } = call
  const room = named(call)
  // The ban is checked before the two ways part, so it stops the anchor as well as guests.
  if (isBanned(room)) refuse('直播间已被封禁无法开播，请联系客服')
  const session = call.number('session_id')
  // ownRoom is asked only on the anchor's way; a guest does not manage the room and would be
  // refused by it.
  const stream = session
    ? openGuestStream(room, session, member, orientation(call))
    : openAnchorStream(ownRoom(call), orientation(call))
  return { id: stream.id, session_id: stream.session_id, push_url: pushAddress(call, stream) }
}

/**
 * Checks the stream, the status and the caller's right before it writes anything, and changes the
 * status last.
 */
function changeStatus(call: Call) {
  const { member } = call
  const stream = liveStreams.get(call.number('id', '请选择直播画面')) ?? refuse('直播画面不存在')
  const status = call.number('status', '请选择直播状态')
  const { pushing, paused, ended } = StreamStatus
  if (![pushing, paused, ended].some((one) => one === status)) refuse('直播状态不正确')
  const isAnchor = roomOfStream(stream).manager_id === member.id
  // Owners may set any of the three statuses on their stream. The anchor may also end a guest's
  // stream, but not start or pause it.
  if (stream.member_id !== member.id && !(isAnchor && status === ended)) {
    refuse('只能操作自己的直播画面')
  }
  // Width, height and name keep their values when the call leaves them out or sends 0 or an empty
  // text.
  stream.width = call.number('width') || stream.width
  stream.height = call.number('height') || stream.height
  // The text is tested first because orientation turns a missing value into 2, which would tip a
  // stream stored as 1.
  if (call.text('orientate')) stream.orientate = orientation(call)
  stream.name = call.text('name').slice(0, LONGEST_TEXT) || stream.name
  setStreamStatus(stream, status)
}

function edit(call: Call) {
  const room = ownRoom(call)
  const [title, content] = [call.text('title'), call.text('content')]
  if (title.length > LONGEST_TITLE) refuse(`标题最多${LONGEST_TITLE}个字`)
  if (content.length > LONGEST_TEXT) refuse(`简介最多${LONGEST_TEXT}个字`)
  // The three fields are replaced together, so one that is left out becomes empty.
  Object.assign(room, { title, content, thumbnail: call.text('thumbnail') })
}

function like(call: Call) {
  const num = call.number('num', '请选择点赞数量')
  // Only whole numbers from 1 to 500 pass: 501, 0 and 2.5 are refused, and so is a call without a
  // member.
  if (!call.member || !Number.isInteger(num) || num < 1 || num > MOST_LIKES) {
    refuse('点赞数量不正确')
  }
  sessionOf(call.number('session_id', '请选择直播场次')).like_num += num
}

/**
 * Both application handlers go through this check, so only the personal type gets as far as the
 * records.
 */
function personal(call: Call) {
  if (call.number('type') !== PERSONAL) refuse('主播类型不正确')
  return call.member
}

const isLive = ({ status }: LiveRoom) => (status === RoomStatus.live ? 1 : 0)

export default answers({
  main: {
    '/live/live/auth': (call) =>
      applyForRoom(
        personal(call),
        call.text('username', '缺少真实姓名'),
        call.text('id_card', '缺少身份证号'),
      ),
    '/live/live/authDetail': (call) => liveAuthOf(personal(call)),
  },
  new: {
    '/v1/live/page': (call) => {
      const open = liveRooms.filter((room) => !isBanned(room))
      // A live room counts 1 and another 0, so a live one compared with an idle one gives 0 - 1 =
      // -1 and comes first. Banned rooms were dropped before.
      const liveFirst = open.sort((one, other) => isLive(other) - isLive(one))
      return call.listPage(liveFirst.map(roomRow(call)), 20)
    },
    '/v1/live/detail': (call) => roomRow(call)(named(call)),
    '/v1/live/open': open,
    '/v1/live/changeStatus': changeStatus,
    '/v1/live/update': edit,
    '/v1/live/doView': (call) => {
      sessionOf(call.number('session_id', '请选择直播场次')).view_num++
    },
    '/v1/live/doLike': like,
    '/v1/live/sessionPage': (call) => {
      const session = call.number('session_id')
      // Without a session_id the replays of the whole room are listed.
      const found = replaysOf(named(call)).filter(({ id }) => !session || id === session)
      return call.page(
        found.map((one) => ({
          session_id: one.id,
          view_num: one.view_num,
          live_uri: filmsOf(one),
        })),
      )
    },
    '/v1/match/live/sessionPage': (call) => {
      // match_live_id is looked up as a competition, not as a room. A competition without a room
      // gives an empty page instead of a refusal.
      const room = roomOfCompetition(competitionOf(call.number('match_live_id', '请选择赛事')).id)
      const rows = room ? replaysOf(room) : []
      return call.page(
        rows.map(({ id, title, create_time, view_num }) => ({ id, title, create_time, view_num })),
      )
    },
  },
})
