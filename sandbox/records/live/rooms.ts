/*
 * Seeds the live rooms and finds them by id, competition or member. A room belongs to either a
 * competition or a person, and anchor_id means something only together with anchor_type. The
 * member who streams is kept apart in manager_id. Sessions refer to rooms by number, so the order
 * of the rows in ROOMS matters.
 */
import type { LiveRoomRecord } from '../../../src/packageA/live/parts/room.ts'
import { refuse } from '../../answers.ts'
import { Collection, type Kept } from '../collection.ts'
import { DEMO_MEMBER, type Member } from '../members/members.ts'
import { photo } from '../pictures.ts'
import { table } from '../table.ts'

export const RoomStatus = { banned: -1, waiting: 0, live: 1, ended: 3 } as const

/** Whose room it is. */
export const AnchorType = { person: 6, competition: 7 } as const

export interface LiveRoom extends Kept<LiveRoomRecord, 'name' | 'im_group_id' | 'anchor' | 'live'> {
  anchor_type: number
  /** The member or the competition. */
  anchor_id: number
  /** The member who streams. */
  manager_id: number
}

/** Title | introduction | scene | status | anchor type | anchor | manager. */
const ROOMS = `
城市足球联赛|甲组焦点战，三个机位带你看全场|football|1|7|3|8
码头飞盘友谊赛||park|0|7|10|${DEMO_MEMBER}
甬江篮球夜赛|三人篮球，决出今晚的擂主|basketball|-1|7|11|${DEMO_MEMBER}
老船长看海|清晨六点，东港码头的日出和浪|sea|1|6|2|2
晚风夜跑课堂|五公里以内怎么跑得舒服|running|3|6|3|3
泳池里的鱼|自由泳换气慢动作讲解|pool|1|6|6|6
`

const BAN_REASON = '直播内容涉及违规信息'

/**
 * The last four columns are numbers and are converted together, in the order of the destructuring
 * below. A banned row alone gets a ban reason.
 */
export const liveRooms = new Collection<LiveRoom>(() =>
  table(ROOMS).map(([title, content, scene, ...numbers], index) => {
    const [status, anchor_type, anchor_id, manager_id] = numbers.map(Number)
    return {
      title: title!,
      content: content!,
      thumbnail: photo(scene as Parameters<typeof photo>[0], 700 + index),
      status: status!,
      ban_reason: status === RoomStatus.banned ? BAN_REASON : '',
      anchor_type: anchor_type!,
      anchor_id: anchor_id!,
      manager_id: manager_id!,
    }
  }),
)

export const liveRoomOf = (id: number): LiveRoom => liveRooms.get(id) ?? refuse('直播间不存在')

export const isBanned = ({ status }: LiveRoom) => status === RoomStatus.banned

/**
 * The type has to be tested too, as the ids overlap: competition 3 owns the first room and member
 * 3 the fifth.
 */
export const roomOfCompetition = (id: number) =>
  liveRooms.find((room) => room.anchor_type === AnchorType.competition && room.anchor_id === id)

/**
 * Looks at the owner, not the manager: member 8 streams for competition 3 but has no room of their
 * own by this test.
 */
export const roomOfMember = ({ id }: Member) =>
  liveRooms.find((room) => room.anchor_type === AnchorType.person && room.anchor_id === id)

/** The chat group of a room. */
export const liveGroupId = ({ id }: LiveRoom) => 70_000 + id
