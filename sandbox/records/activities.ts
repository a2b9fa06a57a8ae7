/*
 * Supplies the activities, their projects and sign-ups, and shapes them into the rows and details
 * that the app shows. One seed list feeds two collections: an entry becomes an activity and two
 * projects, which point back to it by its position plus one. The sign-ups are then drawn from the
 * stored projects, so they need that collection first. State and head count are not stored but
 * worked out from the clock and the sign-ups on each read. Checking a sign-up stores nothing; it
 * only refuses or hands back the activity.
 */
import { ORDER_TYPE } from '../../src/common/enums.ts'
import type {
  ActivityRecord,
  ActivityProjectRecord,
} from '../../src/domains/activities/activity.ts'
import { refuse } from '../answers.ts'
import { ClubRole, clubs, joinOf, JoinStatus } from './clubs.ts'
import { Collection, type Kept } from './collection.ts'
import { FavouriteType, isFavourite } from './favourites.ts'
import { madeUpMembers, type Member, members } from './members/members.ts'
import { ordersFor, OrderStatus } from './orders/orders.ts'
import { photo, type Scene } from './pictures.ts'
import { moment, Seeded } from './seeded.ts'
import { type SportName, sportsNamed } from './sports.ts'
import { type Vote, VoteOwner, votes } from './votes.ts'

export const ActivityState = { signUp: 2, closed: 3, running: 4, ended: 5 } as const

/**
 * Needs an entry for each value of ActivityState, or state_desc comes out undefined.
 */
const stateNames: Record<number, string> = {
  2: '报名中',
  3: '报名已截止',
  4: '进行中',
  5: '已结束',
}

/** An activity that members join. */
export interface Activity extends Kept<
  ActivityRecord,
  | 'name'
  | 'people_list'
  | 'people_number'
  | 'has_vote'
  | 'is_owner'
  | 'is_pay'
  | 'is_follow'
  | 'state'
  | 'state_desc'
> {
  /**
   * The end of sign-up, not its start: stateOf keeps sign-up open until this moment.
   */
  registration_time: string
  activity_time: string
  end_time: string
  /** Until then a member may take a sign-up back. */
  cancel_time: string
  address: string
  sport_id: number
  /** 0: held by the platform. */
  club_id: number
  owner_id: number
}

export interface ActivityProject extends ActivityProjectRecord {
  activity_id: number
  expenses: number
  /** 0: without limit. */
  people_number: number
}

export interface ActivitySignUp {
  id: number
  activity_id: number
  project_id: number
  member_id: number
  /**
   * 0 in the made-up sign-ups, which have no order behind them.
   */
  order_id: number
  username: string
  phone: string
  sex: string
  signed_time: string
  create_time: string
}

type ActivitySeed = [
  title: string,
  sport: SportName,
  scene: Scene,
  club: number,
  /** The day of the activity, or those of the deadline, the start and the end. */
  days: number | [deadline: number, start: number, end: number],
  venue: string,
  fee: number,
]

/**
 * The order matters: the projects find their activity by position plus one, and the photo number
 * is 400 plus the position. An entry inserted in the middle shifts both for those after it.
 */
const ACTIVITIES: ActivitySeed[] = [
  ['海岸线晨跑', '跑步', 'running', 1, 5, '海滨公园南门', 0],
  ['羽毛球新手体验日', '羽毛球', 'badminton', 2, 8, '翎动羽毛球馆', 25],
  ['环岛骑行 86 公里挑战', '骑行', 'cycling', 3, 12, '东港湿地公园', 30],
  ['公开水域安全讲座', '游泳', 'pool', 4, 6, '蓝湾游泳馆', 0],
  ['亲子飞盘草坪日', '飞盘', 'park', 7, 9, '市民广场', 0],
  ['长岗山看日出', '跑步', 'hills', 6, 15, '长岗山森林公园', 10],
  ['足球裁判员公开课', '足球', 'football', 8, -4, '澄屿市体育中心', 0],
  ['千人太极晨练', '太极拳', 'park', 10, -12, '海滨公园', 0],
  ['全民健身日开放体验', '健身', 'gym', 0, 20, '澄屿市体育中心', 0],
  ['夜跑装备试穿会', '跑步', 'running', 0, [-1, 2, 2], '市民广场', 0],
  ['海岛徒步三日营', '跑步', 'hills', 0, [-3, -1, 1], '长岗山森林公园', 99],
]

export const activities = new Collection<Activity>(() => {
  const seeded = new Seeded('activities')
  return ACTIVITIES.map(([title, sport, scene, club_id, days, venue], index) => {
    // A single day closes sign-up the day before: 5 becomes [4, 5, 5]. Three days let an entry
    // begin in another state: [-1, 2, 2] is closed, [-3, -1, 1] is running.
    const [deadline, start, end] = typeof days === 'number' ? [days - 1, days, days] : days
    // Takes the first match; a sport without one would throw here while the list is built.
    const [{ id: sport_id, name: sport_name }] = sportsNamed(sport)
    const text = `${title}欢迎各年龄段的朋友参加。集合地点：${venue}，请提前十五分钟到场热身。`
    return {
      title,
      image: photo(scene, 400 + index),
      description: text,
      content: `<p>${text}</p><p>请穿着运动服和运动鞋，自备饮用水；如遇大风大雨，活动顺延一周。</p>`,
      registration_time: moment(deadline, '20:00'),
      activity_time: moment(start, '07:00'),
      end_time: moment(end, '11:30'),
      cancel_time: moment(deadline, '12:00'),
      venue,
      address: `澄屿市临港区${venue}`,
      latitude: 29.98 + seeded.fraction() / 20,
      longitude: 122.1 + seeded.fraction() / 10,
      sport_id,
      sport_name,
      activity_type: club_id ? '社群活动' : '官方活动',
      club_id,
      owner_id: club_id === 1 ? 1 : 8,
      is_signup: 1,
    }
  })
})

/**
 * A fee of 25 gives projects at 25 and 37.5; a fee of 0 leaves both free.
 */
export const activityProjects = new Collection<ActivityProject>(() =>
  ACTIVITIES.flatMap(([, , , , , , fee], index) => [
    { activity_id: index + 1, name: '成人', expenses: fee, people_number: 60 },
    { activity_id: index + 1, name: '亲子（一大一小）', expenses: fee * 1.5, people_number: 20 },
  ]),
)

export const activitySignUps = new Collection<ActivitySignUp>(() =>
  activityProjects.all.flatMap((project) => {
    // With a generator for each project, the draws for one do not shift those for another.
    const seeded = new Seeded(`sign-ups of ${project.id}`)
    // The head count is drawn first, then the members, then a day for each. At most 16 stays below
    // the smaller limit of 20, so no project starts out full.
    return seeded.some(madeUpMembers(), seeded.between(4, 16)).map((member) => ({
      activity_id: project.activity_id,
      project_id: project.id,
      member_id: member.id,
      order_id: 0,
      username: member.user_nickname,
      phone: member.mobile,
      sex: member.sex === 1 ? '男' : '女',
      signed_time: '',
      create_time: moment(-seeded.between(1, 12)),
    }))
  }),
)

export const activityOf = (id: number): Activity => activities.get(id) ?? refuse('该活动不存在')

export const activityProjectOf = (id: number): ActivityProject =>
  activityProjects.get(id) ?? refuse('该活动项目不存在')

export const activityProjectsOf = ({ id }: Activity) =>
  activityProjects.filter((project) => project.activity_id === id)

export const signUpsOf = ({ id }: Activity) =>
  activitySignUps.filter((one) => one.activity_id === id)

/**
 * Looks across all projects of the activity, so a sign-up for one also blocks the others.
 * Undefined for a guest.
 */
export const signUpIn = (activity: Activity, member?: Member) =>
  member && signUpsOf(activity).find((one) => one.member_id === member.id)

/** The organiser and the managers of the organising club. */
export function ownsActivity(activity: Activity, member?: Member): boolean {
  const club = clubs.get(activity.club_id)
  const join = club && joinOf(club, member)
  // Without a club there is no join, and this is false. A join in another status gives no rights,
  // whatever its manager_code.
  const manages = join?.status === JoinStatus.member && join.manager_code <= ClubRole.vice
  return activity.owner_id === member?.id || Boolean(manages)
}

/**
 * Times are compared as text, which works only while moment writes them in one sortable format. A
 * limit belongs to the later state: at registration_time itself sign-up is already closed.
 */
export function stateOf(activity: Activity): number {
  const now = moment()
  if (now < activity.registration_time) return ActivityState.signUp
  if (now < activity.activity_time) return ActivityState.closed
  return now < activity.end_time ? ActivityState.running : ActivityState.ended
}

/** Refuses a sign-up that comes too late, twice or for a place that is gone. */
export function checkSignUp(project: ActivityProject, member: Member): Activity {
  const activity = activityOf(project.activity_id)
  if (stateOf(activity) !== ActivityState.signUp) refuse('报名时间已结束')
  if (signUpIn(activity, member)) refuse('您已报名')
  // Unpaid orders hold places too: with a limit of 20, 18 sign-ups and 2 unpaid orders make the
  // project full.
  const unpaid = ordersFor(ORDER_TYPE.ACTIVITY, project.id).filter(
    (order) => order.status === OrderStatus.unpaid,
  )
  const taken = signUpsOf(activity).filter((one) => one.project_id === project.id).length
  const { people_number } = project
  if (people_number && taken + unpaid.length >= people_number) refuse('该项目名额已满')
  return activity
}

/**
 * Owners of different types may share an id, so type and id must both match.
 */
const isVoteOf = (activity: Activity) => (vote: Vote) =>
  vote.is_sale && vote.relate_type === VoteOwner.activity && vote.object_id === activity.id

/** The row of an activity list; the app reads some fields under two names. */
export function activityRow(activity: Activity, viewer?: Member) {
  // The row leaves the long content to activityDetail and tells the viewer is_owner instead of the
  // owner's id.
  const { content: _content, owner_id: _owner, ...row } = activity
  const state = stateOf(activity)
  const number = signUpsOf(activity).length
  return {
    ...row,
    name: row.title,
    thumbnail: row.image,
    state,
    state_desc: stateNames[state],
    register_time: row.registration_time,
    number,
    people_number: number,
    has_vote: Number(votes.filter(isVoteOf(activity)).length > 0),
    is_follow: isFavourite(viewer, FavouriteType.activity, row.id) ? 1 : 0,
    is_owner: ownsActivity(activity, viewer) ? 1 : 0,
    is_pay: signUpIn(activity, viewer) ? 1 : 0,
  }
}

/**
 * people_list stops at 12 while people_number counts all sign-ups. The avatar lookup throws if a
 * sign-up's member is not in members.
 */
export const activityDetail = (activity: Activity, viewer?: Member) => ({
  ...activityRow(activity, viewer),
  content: activity.content,
  people_list: signUpsOf(activity)
    .slice(0, 12)
    .map((one) => ({ id: one.member_id, avatar: members.get(one.member_id)!.avatar })),
})
