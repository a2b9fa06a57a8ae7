/*
 * Keeps the youth clubs and the students' memberships in them, and decides who may see or manage a
 * club. Calls reach a club through clubNamed, which refuses clubs the platform has not admitted;
 * ownClub builds on it and also demands the club's creator. A membership runs from application to
 * acceptance or refusal in one row, with payment recorded separately from the status. clubRecord
 * joins club, post figures and a student's membership into what the page reads.
 */
import type {
  ClubMembership,
  TeenClubMemberRecord,
  TeenClubRecord,
} from '../../../src/service/teenagers/records.ts'
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { ReviewStatus } from '../applications.ts'
import { Collection } from '../collection.ts'
import { DEMO_MEMBER, type Member, members } from '../members/members.ts'
import { ordersOf } from '../orders/orders.ts'
import { photo, type Scene } from '../pictures.ts'
import { HOME_DISTRICTS, regionNames } from '../regions.ts'
import { moment, Seeded } from '../seeded.ts'
import { table } from '../table.ts'
import { programmeId, programmeName } from './programmes.ts'
import { type Student, students } from './students.ts'

export const MembershipStatus = { refused: -1, pending: 0, member: 1 } as const

export interface YouthClub {
  id: number
  name: string
  avatar: string
  imgs: string[]
  introduction: string
  /** 1 a club of the association itself, 2 a member unit with money of its own. */
  type: number
  programme_id: number
  district_code: string
  address: string
  latitude: number
  longitude: number
  /** In yuan; 0: joining is free. */
  dues: number
  /**
   * 1 or 0, handed on to the records of the club's posts as well.
   */
  is_attest: number
  creator_id: number
  /** Whether the platform has admitted the club. */
  status: number
  create_time: string
}

/** A student's joining of a club, from the application on. */
export interface Membership {
  id: number
  club_id: number
  student_id: number
  /**
   * One of MembershipStatus. It is independent of is_pay: an application may be paid and still
   * pending.
   */
  status: number
  is_pay: number
  /**
   * 0 in the seeded rows, which have no order behind them.
   */
  order_id: number
  reason: string
}

/** name|sport|scene|dues|address|introduction */
const CLUBS = `
小海豹游泳俱乐部|游泳|pool|60|翁山路216号蓝湾游泳馆|从不敢下水到横渡港湾，五位国家级教练带着孩子们一步步来。
星火少年篮球俱乐部|篮球|basketball|200|海天大道618号体育中心副馆|按年龄分四个梯队，每月一场家长开放赛。
海燕少儿足球俱乐部|足球|football|0|环城南路66号澄屿中学球场|快乐足球启蒙，周末训练，装备由俱乐部提供。
小旋风乒乓球俱乐部|乒乓球|table-tennis|120|市府路9号市民广场地下一层|八张标准球台，小班教学，年年有队员入选市队。
追风轮滑俱乐部|轮滑|park|0|滨海路88号海滨公园南门|平花、速滑、轮滑球，护具齐全才上场。
向日葵攀岩俱乐部|攀岩|gym|360|千岛路152号|室内八米岩壁，双人保护，六岁起可报名。
望潮少年帆船队|帆船|sea|300|滨海路199号帆影水上运动基地|乐观型小帆船训练，先学安全与结绳，再学与风相处。
羽你同行少儿羽毛球|羽毛球|badminton|80|新桥路75号翎动羽毛球馆|步法与兴趣并重，每学期两次分级测试。
海岛小将跆拳道馆|跆拳道|gym|0|解放路1号望海楼三层|礼义廉耻，忍耐克己。每季度晋级考试。
东港少年网球俱乐部|网球|tennis|150|湖滨路20号东港湿地公园球场|红橙绿球分阶段教学，球拍可借用。
白鲸水球少年队|游泳|pool|0|翁山路216号蓝湾游泳馆|会游两百米就能来，团队项目最锻炼默契。
长岗山少年越野队|篮球|hills|0|长岗山路1号森林公园|山地体能与户外自护，家长可以同行。`

export const youthClubs = new Collection<YouthClub>(() => {
  // One generator runs through all rows, so a row inserted in the middle changes the positions and
  // dates of those after it.
  const seeded = new Seeded('youth clubs')
  // The row index decides the variety: clubs 2, 5, 8 and 11 are of type 1, and every fourth club
  // lies in the second home district. The first two belong to the demo member, the others to
  // members from 9 on. Positions fall between 29.98 and 30.03 north and between 122.1 and 122.2
  // east.
  return table(CLUBS).map(([name, sport, scene, dues, address, introduction], index) => ({
    name,
    introduction,
    dues: Number(dues),
    address,
    avatar: photo(scene as Scene, 300 + index),
    imgs: [photo(scene as Scene, 320 + index), photo(scene as Scene, 340 + index)],
    type: index % 3 === 1 ? 1 : 2,
    programme_id: programmeId(sport),
    district_code: HOME_DISTRICTS[index % 4 === 3 ? 1 : 0]!.value,
    latitude: 29.98 + seeded.fraction() / 20,
    longitude: 122.1 + seeded.fraction() / 10,
    is_attest: index % 2 ? 0 : 1,
    creator_id: index < 2 ? DEMO_MEMBER : index + 7,
    status: ReviewStatus.approved,
    create_time: moment(-seeded.between(120, 1100), '10:00'),
  }))
})

/** How many belong to the clubs of the demo member, and how many wait: lists of more than one page. */
const LARGE_CLUBS: Record<number, { joined: number; waiting: number }> = {
  1: { joined: 21, waiting: 2 },
  2: { joined: 1, waiting: 22 },
}

/** Student 1 belongs to club 3 and waits for club 5, which has refused student 2, a member of club 2. */
const OWN_MEMBERSHIPS = [
  [1, 3, MembershipStatus.member],
  [1, 5, MembershipStatus.pending],
  [2, 2, MembershipStatus.member],
  [2, 5, MembershipStatus.refused],
] as const

export const memberships = new Collection<Membership>(() => {
  const row = (student_id: number, club_id: number, status: number, is_pay = 1) => ({
    club_id,
    student_id,
    status,
    is_pay,
    order_id: 0,
    reason: '孩子很喜欢这项运动，希望能跟着教练系统地练。',
  })
  // The demo member's students are left out of the random draw, as their memberships are set by
  // hand above; otherwise one could end up in the same club twice.
  const others = students.filter(({ member_id }) => member_id !== DEMO_MEMBER)
  return [
    ...OWN_MEMBERSHIPS.map(([student, club, status]) => row(student, club, status)),
    ...youthClubs.all.flatMap((club) => {
      const seeded = new Seeded(`members of youth club ${club.id}`)
      const { joined, waiting } = LARGE_CLUBS[club.id] ?? {
        joined: seeded.between(5, 17),
        waiting: 2,
      }
      // The first student drawn becomes the application with open dues, the next ones wait, and
      // the rest are members. Club 1 draws 1 + 2 + 21 = 24, so three applications are pending
      // there, not two. Where joining is free, the first one counts as paid too.
      const [unpaid, ...paid] = seeded.some(others, 1 + waiting + joined)
      return [
        ...paid.map(({ id }, index) =>
          row(id, club.id, index < waiting ? MembershipStatus.pending : MembershipStatus.member),
        ),
        row(unpaid!.id, club.id, MembershipStatus.pending, club.dues ? 0 : 1),
      ]
    }),
  ]
})

export const isAdmitted = ({ status }: YouthClub) => status === ReviewStatus.approved

export function clubNamed(call: Call, name = 'club_id', missing = '俱乐部不能为空'): YouthClub {
  // An unknown club and one that is not admitted get the same answer, so callers cannot tell them
  // apart.
  const club = youthClubs.get(call.number(name, missing))
  return club && isAdmitted(club) ? club : refuse('该俱乐部不存在')
}

/** The club that the call names, for the member who manages it; others are refused. */
export function ownClub(call: Call, name = 'club_id'): YouthClub {
  const { member } = call
  // Passing through clubNamed means that even the creator is refused as long as the club is not
  // admitted.
  const club = clubNamed(call, name, '请选择俱乐部')
  return club.creator_id === member.id ? club : refuse('您不是该俱乐部的管理员')
}

export const managedClubs = (member: Member) =>
  youthClubs.filter((club) => isAdmitted(club) && club.creator_id === member.id)

/**
 * Pending and refused applications are left out, so the member count in clubRecord rises only on
 * acceptance.
 */
export const membersOf = (club: YouthClub) =>
  memberships.filter(
    ({ club_id, status }) => club_id === club.id && status === MembershipStatus.member,
  )

/**
 * The result of ordersOf goes unused, but the call has to stay ahead of the search: an application
 * that lapses with its order must be settled before it is looked up.
 */
export function membershipOf(club_id: number, student: Student): Membership | undefined {
  // An application whose dues were not paid in time ends with their order.
  ordersOf(members.get(student.member_id)!, ({ type }) => type === ORDER_TYPE.T_CLUB_MEMBER.value)
  return memberships.find((one) => one.club_id === club_id && one.student_id === student.id)
}

/**
 * Once paid, nothing is owed and pay_price is 0. Before that it is the club's current dues, for
 * example 60 for the first club.
 */
const membershipInfo = (club: YouthClub, own: Membership): ClubMembership => ({
  in_club: own.status === MembershipStatus.member ? 1 : 0,
  is_pay: own.is_pay,
  pay_price: own.is_pay ? 0 : club.dues,
  order_id: own.order_id,
  status: own.status,
  tclub_member_id: own.id,
})

/** The club as its page reads it, with the student's standing in it. */
export function clubRecord(
  club: YouthClub,
  posts: { count: number; comments: number; likes: number },
  student?: Student,
): TeenClubRecord {
  // The club's own review status is removed here; the status that a page finds in member_info is
  // the student's.
  const { status: _status, ...shown } = club
  const { name, avatar, introduction, dues, programme_id } = club
  const own = student && membershipOf(club.id, student)
  // Several values appear under two names, such as sport_name and sports_name, and have to change
  // together. Without a student or an application, own is undefined and member_info is missing
  // altogether.
  return {
    ...shown,
    club_id: club.id,
    club_nickname: name,
    club_avatar: avatar,
    club_imgs: club.imgs,
    club_description: introduction,
    club_introduction: introduction,
    sport_name: programmeName(programme_id),
    sports_name: programmeName(programme_id),
    district: regionNames(club.district_code).district,
    price: dues,
    pay_price: dues,
    member_count: membersOf(club).length,
    manager_count: 1,
    tdynamic_count: posts.count,
    tdynamic_comment_count: posts.comments,
    tdynamic_like_count: posts.likes,
    ...(own && { member_info: membershipInfo(club, own) }),
  }
}

/** A student in a club's lists, with the parent whom the club knows. */
export function memberRow({ id, student_id }: Membership): TeenClubMemberRecord {
  // A membership whose student or parent cannot be found still gives a row, with empty texts in
  // place of the names and picture.
  const student = students.get(student_id)
  const parent = student && members.get(student.member_id)
  return {
    id,
    child_name: student?.full_name ?? '',
    parent_nickname: parent?.user_nickname ?? '',
    parent_avatar: parent?.avatar ?? '',
  }
}
