/*
 * Builds the competitions and their projects from a list of seeds and answers where each one
 * stands. Seeds give dates as days from today, which become fixed times in the record, while
 * statusOf compares those times with the present at every call. Projects are a separate collection
 * tied to their competition by match_id. competitionRow joins the stored record with status, live
 * room, votes and favourites for one viewer. The lookups competitionOf and projectOf refuse an
 * unknown id, so their callers need no check of their own.
 */
import type { MatchRecord, MatchProject } from '../../src/domains/competitions/match.ts'
import { refuse } from '../answers.ts'
import { Collection, type Kept } from './collection.ts'
import { cityOf } from './cities.ts'
import { clubs } from './clubs.ts'
import { FavouriteType, isFavourite } from './favourites.ts'
import { roomOfCompetition } from './live/rooms.ts'
import { DEMO_MEMBER, type Member } from './members/members.ts'
import { photo, type Scene } from './pictures.ts'
import { moment } from './seeded.ts'
import { type SportName, sportsNamed } from './sports.ts'
import { VoteOwner, votes } from './votes.ts'

/** Where a competition stands; pages ask for sign-up at `signUp` only. */
export const CompetitionStatus = { soon: 1, signUp: 2, closed: 3, running: 4, ended: 5 } as const

/**
 * Indexed by the numbers of CompetitionStatus, which start at 1; the empty first name fills
 * position 0.
 */
const statusNames = ['', '未开始报名', '报名中', '报名已截止', '进行中', '已结束']

/**
 * Status, ownership, live room and votes are not stored, because they depend on the moment or the
 * viewer; competitionRow adds them.
 */
export interface Competition extends Kept<
  MatchRecord,
  | 'is_owner'
  | 'has_vote'
  | 'is_live'
  | 'live'
  | 'order'
  | 'projects'
  | 'schedule'
  | 'imgs'
  | 'status'
  | 'status_name'
> {
  /** The member who organises it, and the association that hosts it. */
  owner_id: number
  /**
   * May be a number that clubs does not hold; the undertaking is then named after the city.
   */
  club_id: number
  join_start_time: string
  join_end_time: string
  start_time: string
  city_code: string
  /**
   * Empty when there is none; competitionRow turns that into a null schedule.
   */
  schedule_file: string
  result_file: string
}

/** What one can enter in a competition. */
export interface CompetitionProject extends Kept<MatchProject, 'join_count'> {
  /**
   * The position of the competition's seed, counted from 1.
   */
  match_id: number
  subname: string
  /** 1 for single players, 2 for teams. */
  type: number
  /** What players choose with their entry. */
  specifications: Specification[]
}

/** The specifications that projects can have, with their values. */
export const SPECIFICATIONS = {
  组别: ['公开组', '青年组'],
  参赛服: ['M', 'L', 'XL'],
}

/**
 * Taken from the keys above, so a seed can only name a specification that has values.
 */
type Specification = keyof typeof SPECIFICATIONS

interface CompetitionSeed {
  name: string
  sport: SportName
  scene: Scene
  /**
   * Unrelated to the type inside projects, which tells singles from teams. Type 1 here leaves
   * schedule_file empty.
   */
  type: number
  /** Days from today to the start, and how long it lasts. */
  start: number
  /**
   * Counts the first day too, so 1 means that it ends on the day it starts.
   */
  days: number
  club: number
  /** Of the home city, unless it says otherwise. */
  city?: string
  place: [name: string, latitude: number, longitude: number]
  /** When the sign-up opens, in days before the start. */
  opens?: number
  /**
   * Sets is_sale to 0, which also stops seats from being drawn.
   */
  offSale?: boolean
  /**
   * Sets is_ticket, which gives the later rounds seats and adds the extra match to the programme.
   */
  seats?: boolean
  /**
   * The organiser is member 8 if this is left out.
   */
  owner?: number
  /**
   * The tuple is open at its end: whatever follows max is a specification, and there may be none.
   */
  projects: [
    name: string,
    subname: string,
    type: number,
    expenses: number,
    max: number,
    ...specifications: Specification[],
  ][]
}

const SPORTS_CENTRE: CompetitionSeed['place'] = ['澄屿市体育中心', 30.0052, 122.1968]
const PARK: CompetitionSeed['place'] = ['海滨公园', 29.9868, 122.2124]

/**
 * The order matters. Position plus 1 is the match_id of the projects and the number in the
 * document paths, and the position also picks the photo, so a seed put in the middle renumbers all
 * that follow. Add new ones at the end.
 */
const COMPETITIONS: CompetitionSeed[] = [
  {
    name: '澄屿市羽毛球公开赛',
    sport: '羽毛球',
    scene: 'badminton',
    type: 1,
    start: 16,
    days: 2,
    club: 0,
    place: SPORTS_CENTRE,
    projects: [
      ['男子单打', '男单', 1, 60, 64, '组别'],
      ['女子单打', '女单', 1, 60, 64, '组别', '参赛服'],
      ['混合双打', '混双', 2, 100, 32],
    ],
  },
  {
    name: '环岛半程马拉松',
    sport: '跑步',
    scene: 'running',
    type: 3,
    start: 30,
    days: 1,
    club: 1,
    place: PARK,
    projects: [
      ['半程马拉松', '', 1, 120, 3000, '组别', '参赛服'],
      ['5公里健康跑', '', 1, 0, 2000],
    ],
  },
  {
    name: '城市足球联赛',
    sport: '足球',
    scene: 'football',
    type: 1,
    start: -6,
    days: 40,
    club: 8,
    place: SPORTS_CENTRE,
    projects: [
      ['甲组', '甲组', 2, 0, 12],
      ['乙组', '乙组', 2, 0, 12],
    ],
  },
  {
    name: '社区乒乓球等级赛',
    sport: '乒乓球',
    scene: 'table-tennis',
    type: 1,
    start: -21,
    days: 2,
    club: 9,
    place: ['市民广场文体中心', 29.9892, 122.2052],
    projects: [
      ['男子组', '男子', 1, 30, 48, '组别'],
      ['女子组', '女子', 1, 30, 48, '组别'],
    ],
  },
  {
    name: '三人篮球街头争霸赛',
    sport: '篮球',
    scene: 'basketball',
    type: 3,
    start: 45,
    days: 2,
    club: 12,
    place: ['望海楼广场', 30.0164, 122.1066],
    opens: 30,
    projects: [
      ['公开组', '', 2, 150, 24],
      ['大学生组', '', 2, 90, 16],
    ],
  },
  {
    name: '海岛帆船邀请赛',
    sport: '帆船',
    scene: 'sea',
    type: 3,
    start: -60,
    days: 3,
    club: 11,
    place: ['帆影水上运动基地', 29.9782, 122.2246],
    projects: [['场地赛', '', 2, 0, 18]],
  },
  {
    name: '三江口城市路跑',
    sport: '跑步',
    scene: 'running',
    type: 3,
    start: 20,
    days: 1,
    club: 0,
    city: '330200',
    place: ['甬江体育馆', 29.8746, 121.5686],
    projects: [['十公里', '', 1, 80, 2000]],
  },
  {
    name: '沙滩排球周末赛',
    sport: '排球',
    scene: 'sea',
    type: 1,
    start: 25,
    days: 2,
    club: 11,
    place: ['沙头海滩', 29.9721, 122.2312],
    offSale: true,
    projects: [['双人组', '', 2, 80, 16]],
  },
  {
    name: '海岛排球联赛',
    sport: '排球',
    scene: 'volleyball',
    type: 3,
    start: -1,
    days: 12,
    club: 12,
    place: SPORTS_CENTRE,
    seats: true,
    projects: [
      ['男子组', '', 2, 0, 8],
      ['女子组', '', 2, 0, 8],
    ],
  },
  {
    name: '码头飞盘友谊赛',
    sport: '飞盘',
    scene: 'park',
    type: 3,
    start: -2,
    days: 5,
    club: 1,
    place: PARK,
    owner: DEMO_MEMBER,
    projects: [['混合组', '', 2, 0, 8]],
  },
  {
    name: '甬江三人篮球夜赛',
    sport: '篮球',
    scene: 'basketball',
    type: 3,
    start: -1,
    days: 6,
    club: 0,
    city: '330200',
    place: ['甬江体育馆', 29.8746, 121.5686],
    projects: [['公开组', '', 2, 0, 12]],
  },
]

const introduction = (name: string, place: string) =>
  `${name}将在${place}举行。比赛采用国家体育总局最新审定的竞赛规则，设裁判组和医疗保障组，欢迎市民报名参加、到场观赛。`

export const competitions = new Collection<Competition>(() =>
  COMPETITIONS.map((seed, index) => {
    // Takes the first match; the name must be a known sport, or reading sport.id below throws.
    const [sport] = sportsNamed(seed.sport)
    const [address_name, latitude, longitude] = seed.place
    const text = introduction(seed.name, address_name)
    // The last day, as an offset from today: start -21 with 2 days ends at -20. Below zero the
    // competition is over and gets a result_file; start -6 with 40 days ends at 33 and gets none.
    const end = seed.start + seed.days - 1
    const city = cityOf(seed.city)
    // Sign-up runs from opens days before the start, 40 by default, until 18:00 five days before
    // it. With start 16 it opened 24 days ago and closes in 11; with start 45 and opens 30 it
    // opens in 15 days. An opens below 5 would put the opening after the closing and leave no time
    // for sign-up.
    return {
      name: seed.name,
      type: seed.type,
      thumbnail: photo(seed.scene, 300 + index),
      description: text,
      content: `<p>${text}</p><p>参赛选手请携带本人身份证件，提前四十分钟到检录处报到。</p>`,
      sports_id: sport.id,
      sports_name: sport.name,
      is_sale: seed.offSale ? 0 : 1,
      is_register: 1,
      is_ticket: seed.seats ? 1 : 0,
      owner_id: seed.owner ?? 8,
      club_id: seed.club,
      join_start_time: moment(seed.start - (seed.opens ?? 40), '09:00'),
      join_end_time: moment(seed.start - 5, '18:00'),
      start_time: moment(seed.start, '08:30'),
      end_time: moment(end, '17:30'),
      address_name,
      latitude,
      longitude,
      city_code: city.value,
      sponsor: `${city.label}市体育局`,
      undertaking: clubs.get(seed.club)?.name ?? `${city.label}市体育总会`,
      co_unit: `${city.label}市志愿者协会`,
      schedule_file:
        seed.type === 1 || seed.opens
          ? ''
          : `/documents/schedule/${index + 1}?lang=zh&token=s${index}`,
      result_file: end < 0 ? `/documents/results/${index + 1}` : '',
    }
  }),
)

/**
 * Here index + 1 must equal the id of the competition built from the same seed, so both
 * collections have to walk COMPETITIONS in the same order. The rest pattern gives an empty list if
 * a project names no specifications.
 */
export const competitionProjects = new Collection<CompetitionProject>(() =>
  COMPETITIONS.flatMap((seed, index) =>
    seed.projects.map(([name, subname, type, expenses, max_count, ...specifications]) => ({
      match_id: index + 1,
      name,
      subname,
      type,
      expenses,
      max_count,
      specifications,
    })),
  ),
)

/** The kind of live room that a competition shows on its own page. */
const OWN_ROOM = 2

/**
 * Votes that are not on sale are left out, so they do not set has_vote either.
 */
export const votesOf = (match_id: number) =>
  votes.filter(
    (vote) =>
      vote.relate_type === VoteOwner.competition && vote.object_id === match_id && vote.is_sale,
  )

export const competitionOf = (id: number): Competition =>
  competitions.get(id) ?? refuse('该赛事不存在')

export const projectOf = (id: number): CompetitionProject =>
  competitionProjects.get(id) ?? refuse('该赛事项目不存在')

export const projectsOf = ({ id }: Competition) =>
  competitionProjects.filter((project) => project.match_id === id)

export function statusOf(competition: Competition): number {
  // The tests run through the times in order and rely on sign-up start, sign-up end, start and end
  // rising. Each boundary belongs to the later stage: at exactly join_end_time sign-up is closed.
  const now = moment()
  if (now < competition.join_start_time) return CompetitionStatus.soon
  if (now < competition.join_end_time) return CompetitionStatus.signUp
  if (now < competition.start_time) return CompetitionStatus.closed
  return now < competition.end_time ? CompetitionStatus.running : CompetitionStatus.ended
}

/** The row of a competition list. */
export function competitionRow(competition: Competition, viewer?: Member) {
  // Takes content and owner_id out of the row and sets the two files aside to be reshaped. Without
  // a viewer is_owner is 0, because no owner_id equals undefined.
  const { content: _content, schedule_file, result_file, owner_id, ...row } = competition
  const status = statusOf(competition)
  // There may be no room: is_live is then 0 and live has no object. Inside live, id is the
  // competition's and room_id the room's.
  const room = roomOfCompetition(row.id)
  return {
    ...row,
    title: row.name,
    image: row.thumbnail,
    imgs: [row.thumbnail],
    status,
    status_name: statusNames[status],
    schedule: schedule_file ? { schedule_file } : null,
    result_file: result_file || null,
    is_owner: owner_id === viewer?.id ? 1 : 0,
    is_live: room ? 1 : 0,
    live: room && {
      id: row.id,
      type: OWN_ROOM,
      room_id: room.id,
      room_status: room.status,
      manager_id: room.manager_id,
    },
    has_vote: votesOf(row.id).length ? 1 : 0,
    is_follow: isFavourite(viewer, FavouriteType.competition, row.id) ? 1 : 0,
  }
}
