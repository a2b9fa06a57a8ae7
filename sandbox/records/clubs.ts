import { ORDER_TYPE } from '../../src/common/enums.ts'
import type { ClubJoin as ClubJoinRecord } from '../../src/packageB/club/parts/clubRecord.ts'
import { refuse } from '../answers.ts'
import { Collection, type Kept } from './collection.ts'
import { type Member, members } from './members/members.ts'
import { ordersFor, OrderStatus } from './orders/orders.ts'
import { photo, type Scene } from './pictures.ts'
import { moment, Seeded } from './seeded.ts'
import { type SportName, sportsNamed } from './sports.ts'

export const ClubType = { club: 1, association: 2 } as const
export const ClubRole = { chairman: 1, vice: 2, ordinary: 10 } as const
export const JoinStatus = { refused: -1, pending: 0, member: 1, left: 2 } as const

const roleNames: Record<number, string> = { 1: '主席', 2: '副主席', 10: '普通会员' }

/** A club or an association. */
export interface Club {
  id: number
  type: number
  name: string
  avatar: string
  /** Banner pictures. */
  pictures: string[]
  description: string
  sports_id: number
  sports_name: string
  address: string
  latitude: number
  longitude: number
  /** The yearly fee in yuan; 0: joining is free. */
  dues: number
  is_recommend: boolean
  im_group_id: string
  create_time: string
}

/** A member's joining of a club, from the application on. */
export interface ClubJoin extends Kept<ClubJoinRecord, 'pay_status'> {
  id: number
  club_id: number
  member_id: number
  status: number
  manager_code: number
  remark: string
  create_time: string
}

type ClubSeed = [number, string, SportName, Scene, number, string, string]

const CLUBS: ClubSeed[] = [
  [
    1,
    '海岸线跑团',
    '跑步',
    'running',
    0,
    '滨海路 88号',
    '每周二、四、六清晨六点，从海滨公园出发。',
  ],
  [
    1,
    '翎动羽毛球俱乐部',
    '羽毛球',
    'badminton',
    120,
    '新桥路 75号',
    '四片固定场地，按水平分组，新手也有人带。',
  ],
  [
    1,
    '东港骑行队',
    '骑行',
    'cycling',
    0,
    '湖滨路 20号',
    '周末环岛，平路巡航 28 公里每小时，不落一人。',
  ],
  [
    1,
    '蓝湾游泳俱乐部',
    '游泳',
    'pool',
    200,
    '翁山路 216号',
    '成人零基础到公开水域，教练每周六免费纠正动作。',
  ],
  [
    1,
    '三分线篮球俱乐部',
    '篮球',
    'basketball',
    60,
    '海天大道 618号',
    '周三晚固定约战，每季度一次内部联赛。',
  ],
  [1, '山海徒步社', '跑步', 'hills', 0, '长岗山路 1号', '一月一条新路线，走得慢也没关系。'],
  [1, '飞盘不设限', '飞盘', 'park', 0, '市府路 9号', '男女混合，零门槛，带上水和笑声。'],
  [
    2,
    '澄屿市足球协会',
    '足球',
    'football',
    0,
    '海天大道 618号',
    '组织全市足球联赛、裁判培训与校园足球推广。',
  ],
  [
    2,
    '澄屿市乒乓球协会',
    '乒乓球',
    'table-tennis',
    50,
    '市府路 9号',
    '全市等级赛报名、教练员培训与社区球台维护。',
  ],
  [
    2,
    '澄屿市太极拳协会',
    '太极拳',
    'park',
    0,
    '滨海路 88号',
    '三十个晨练点，每个点都有社会体育指导员。',
  ],
  [
    2,
    '澄屿市帆船运动协会',
    '帆船',
    'sea',
    300,
    '滨海路 199号',
    '青少年帆船启蒙、帆船赛事与水上安全课程。',
  ],
  [
    2,
    '澄屿市篮球协会',
    '篮球',
    'stadium',
    0,
    '海天大道 618号',
    '城市篮球联赛主办单位，负责裁判员注册与考级。',
  ],
]

export const clubs = new Collection<Club>(() => {
  const seeded = new Seeded('clubs')
  return CLUBS.map(([type, name, sport, scene, dues, address, description], index) => {
    const [played] = sportsNamed(sport)
    return {
      type,
      name,
      description,
      dues,
      address: `澄屿市临港区${address.replace(' ', '')}`,
      avatar: photo(scene, 60 + index),
      pictures: [photo(scene, 80 + index), photo(scene, 100 + index)],
      sports_id: played.id,
      sports_name: played.name,
      latitude: 29.98 + seeded.fraction() / 20,
      longitude: 122.1 + seeded.fraction() / 10,
      is_recommend: index % 2 === 0,
      im_group_id: String(9000 + index + 1),
      create_time: moment(-seeded.between(200, 1500), '10:00'),
    }
  })
})

/** The demo member chairs club 1, is vice-chairman of club 3 and an ordinary member of club 8. */
const demoRoles: Record<number, number> = {
  1: ClubRole.chairman,
  3: ClubRole.vice,
  8: ClubRole.ordinary,
}

export const clubJoins = new Collection<ClubJoin>(() =>
  clubs.all.flatMap((club) => {
    const seeded = new Seeded(`members of ${club.id}`)
    const others = seeded.some(members.all.map(({ id }) => id).slice(1, 30), seeded.between(9, 22))
    const join = (member_id: number, manager_code: number, status: number, remark = '') => ({
      club_id: club.id,
      member_id,
      status,
      order_id: 0,
      manager_code,
      remark,
      create_time: moment(-seeded.between(1, 180), '19:30'),
    })
    const demoRole = demoRoles[club.id]
    const applicants = others.splice(0, 3)
    return [
      ...(demoRole ? [join(1, demoRole, JoinStatus.member)] : []),
      ...others.map((id, index) => {
        const isChairman = index === 0 && demoRole !== ClubRole.chairman
        const isVice = index === 1
        const role = isChairman ? ClubRole.chairman : isVice ? ClubRole.vice : ClubRole.ordinary
        return join(id, role, JoinStatus.member)
      }),
      ...applicants.map((id) =>
        join(id, ClubRole.ordinary, JoinStatus.pending, '我申请加入该社群，平时一周运动三次。'),
      ),
    ]
  }),
)

export const clubOf = (id: number): Club => clubs.get(id) ?? refuse('该俱乐部不存在')

/** The joinings that count as members, the managers first. */
export const membersOf = (club: Club): ClubJoin[] =>
  clubJoins
    .filter((join) => join.club_id === club.id && join.status === JoinStatus.member)
    .sort((one, other) => one.manager_code - other.manager_code || one.id - other.id)

/** A member's latest joining of a club, whatever became of it. */
export const joinOf = (club: Club, member?: Member): ClubJoin | undefined =>
  member &&
  clubJoins.filter((join) => join.club_id === club.id && join.member_id === member.id).at(-1)

/** The joining of a member who manages the club; others are refused. */
export function managerOf(club: Club, member: Member): ClubJoin {
  const join = joinOf(club, member)
  const manages = join?.status === JoinStatus.member && join.manager_code <= ClubRole.vice
  return manages ? join : refuse('您不是该社群的管理员')
}

/** The club that a member manages when none is named. */
export const managedClub = (member: Member): number =>
  clubJoins.find(
    (join) =>
      join.member_id === member.id &&
      join.status === JoinStatus.member &&
      join.manager_code <= ClubRole.vice,
  )?.club_id ?? refuse('您还没有管理的社群')

/** The member's order of the club's dues that still waits for its payment. */
const unpaidDues = (club: Club, member: Member) =>
  ordersFor(ORDER_TYPE.CLUB_JOIN, club.id).find(
    (order) => order.member_id === member.id && order.status === OrderStatus.unpaid,
  )

/** Refuses members and those whose application is under way. */
export function checkApplicant(club: Club, member: Member): void {
  const status = joinOf(club, member)?.status
  if (status === JoinStatus.member) refuse('您已经是该社群的成员')
  if (status === JoinStatus.pending) refuse('您的申请正在审核中')
  if (unpaidDues(club, member)) refuse('您有一笔会费待支付')
}

/** Hands an application in; dues have been paid with an order. */
export const applyForClub = (club: Club, member_id: number, remark: string, order_id = 0) =>
  clubJoins.add({
    club_id: club.id,
    member_id,
    status: JoinStatus.pending,
    order_id,
    manager_code: ClubRole.ordinary,
    remark: remark.slice(0, 200),
    create_time: moment(),
  })

/** Lets a member into the clubs that have not decided on them yet. */
export function admit({ id }: Member): void {
  for (const join of clubJoins.filter(({ member_id }) => member_id === id)) {
    if (join.status === JoinStatus.pending) join.status = JoinStatus.member
  }
}

/** The row of a member list or of an application list. */
export function joinRow(join: ClubJoin) {
  const member = members.get(join.member_id)!
  return {
    ...join,
    user_id: member.id,
    user_nickname: member.user_nickname,
    username: member.user_nickname,
    avatar: member.avatar,
    sex: member.sex,
    manager_name: roleNames[join.manager_code],
    manager_text: roleNames[join.manager_code],
  }
}

/** How much a club is talked of. */
export const heatOf = (club: Club) => 100 + club.id * 37 + membersOf(club).length * 20

/** The row of a club list. */
export function clubRow(club: Club, viewer?: Member) {
  const { id, type, name, avatar, description, sports_id, sports_name, dues } = club
  return {
    id,
    type,
    name,
    avatar,
    image: avatar,
    description,
    sports_id,
    sports_name,
    dues,
    join_count: membersOf(club).length,
    heat_count: heatOf(club),
    is_join: joinOf(club, viewer)?.status === JoinStatus.member ? 1 : 0,
  }
}

/** The row of a member's own clubs, which names the club's fields after it. */
export const ownClubRow = (join: ClubJoin) => {
  const club = clubOf(join.club_id)
  const { name, avatar, join_count, ...row } = clubRow(club)
  return {
    ...row,
    is_join: 1,
    club_id: club.id,
    club_name: name,
    club_nickname: name,
    club_avatar: avatar,
    club_count: join_count,
    join_count,
    manager_code: join.manager_code,
  }
}

/** How far the viewer's own joining has come; absent for those who never applied. */
function ownJoin(club: Club, viewer: Member) {
  const dues = unpaidDues(club, viewer)
  if (dues) {
    const { pending: status } = JoinStatus
    return { status, pay_status: 0, order_id: dues.id, manager_code: ClubRole.ordinary }
  }
  const join = joinOf(club, viewer)
  if (!join) return undefined
  const { id, status, order_id, manager_code } = join
  return { id, status, pay_status: 1, order_id, manager_code }
}

/** A club as its page shows it; `article_count` is the number of its posts. */
export function clubDetail(club: Club, viewer: Member | undefined, article_count: number) {
  const [chairman] = membersOf(club).filter((join) => join.manager_code === ClubRole.chairman)
  const leader = chairman && joinRow(chairman)
  return {
    ...clubRow(club, viewer),
    price: club.dues,
    address: club.address,
    latitude: club.latitude,
    longitude: club.longitude,
    im_group_id: club.im_group_id,
    article_count,
    swiperlist: club.pictures.map((pic, index) => ({ id: index + 1, pic, type: 0, url: '' })),
    chairman: leader && {
      member_id: leader.user_id,
      user_name: leader.user_nickname,
      user_avatar: leader.avatar,
    },
    join: viewer && ownJoin(club, viewer),
  }
}
