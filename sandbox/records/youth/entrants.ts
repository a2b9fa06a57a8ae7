/*
 * Holds the teams and entrants of the youth matches and changes them as orders are paid or
 * withdrawn. Both collections are seeded from the matches and projects, leaving out matches whose
 * sign-up has not opened. After that enterProject adds an entrant, and a team if needed, while
 * leaveProject takes them out again; the lookups and record builders read the same two
 * collections, so they see such changes at once. The state and capacity checks are in openMatch,
 * and enterProject does not repeat them.
 */
import type {
  TeenMatchEntrantRecord,
  TeenTeamRecord,
} from '../../../src/service/teenagers/records.ts'
import { refuse } from '../../answers.ts'
import { Collection } from '../collection.ts'
import type { Order } from '../orders/orders.ts'
import { DEMO_MEMBER, members } from '../members/members.ts'
import { Seeded } from '../seeded.ts'
import {
  MatchState,
  openClassesOf,
  type ProjectClass,
  ProjectType,
  stateOf,
  type YouthMatch,
  youthMatches,
  type YouthProject,
  youthProjects,
} from './matches.ts'
import { type Student, students } from './students.ts'

/** The organisations that certify teams. */
export const units = [
  '海鸥小学',
  '澄屿市实验小学',
  '澄屿中学',
  '东港九年一贯制学校',
  '星火少年篮球俱乐部',
].map((unit_name, index) => ({ unit_id: index + 1, unit_name }))

interface Team {
  id: number
  match_id: number
  /** 0: the team may enter every team project of its match. */
  project_id: number
  unit_id: number
  /** The parent or teacher who signed the team up. */
  member_id: number
  team_name: string
  name: string
  phone: string
  coach_name: string
  coach_phone: string
}

export interface Entrant {
  id: number
  match_id: number
  project_id: number
  sku_id: number
  unit_id: number
  /** 0: a single entrant. */
  team_id: number
  /** 0: a player whom only the papers name. */
  student_id: number
  member_id: number
  full_name: string
  mobile: string
  leads_team: boolean
  has_signed_in: boolean
}

const TEAM_NAMES = ['海鸥一队', '实验追风队', '澄中蓝鲸队', '东港小将']

/**
 * Each match gets the same four teams, led by members 5 to 8. Their project_id of 0 lets one team
 * serve all team projects of the match, and unit_id follows the order of the units list.
 */
export const teams = new Collection<Team>(() =>
  youthMatches
    .filter((match) => stateOf(match) !== MatchState.soon)
    .flatMap((match) =>
      TEAM_NAMES.map((team_name, index) => {
        const leader = members.get(index + 5)!
        return {
          match_id: match.id,
          project_id: 0,
          unit_id: index + 1,
          member_id: leader.id,
          team_name,
          name: leader.user_nickname,
          phone: leader.mobile,
          coach_name: '秦砚秋',
          coach_phone: '13800000008',
        }
      }),
    ),
)

/** Most players are in the first class of their project. */
const LARGEST_CLASS = 12

/**
 * With three open classes, indexes 0 to 11 go to the first, then 12 to the second, 13 to the
 * third, 14 to the second and so on. At least two classes are needed, as the remainder is taken by
 * their number less one.
 */
const classAt = (index: number, classes: ProjectClass[]) =>
  classes[index < LARGEST_CLASS ? 0 : 1 + (index % (classes.length - 1))]!

/** The demo member's first two students were in every match that is over; the second one plays on. */
export const entrants = new Collection<Entrant>(() =>
  youthProjects.all.flatMap((project) => {
    const match = youthMatches.get(project.match_id)!
    const state = stateOf(match)
    // Teams skip these matches too, so past this point a team project finds teams to share its
    // players among.
    if (state === MatchState.soon) return []
    // The seed depends on the project alone, so a project draws its players independently of the
    // others.
    const seeded = new Seeded(`entrants of youth project ${project.id}`)
    const others = students.filter(({ member_id }) => member_id !== DEMO_MEMBER)
    // Student 2 joins the single projects of a match that is not over, while a team project there
    // gets neither of the two. That leaves the demo member free to enter it.
    const own = state === MatchState.ended ? [1, 2] : project.type === ProjectType.single ? [2] : []
    const players = [...seeded.some(others, 15), ...own.map((id) => students.get(id)!)]
    const matchTeams = teams.filter(({ match_id }) => match_id === match.id)
    const classes = openClassesOf(project)
    // Players are dealt to the teams in turn: with four teams, indexes 0, 4 and 8 share the first.
    // As matches yet to open were left out above, has_signed_in is true for running and ended
    // ones.
    return players.map((student, index) => ({
      match_id: match.id,
      project_id: project.id,
      sku_id: classAt(index, classes).id,
      unit_id: (index % units.length) + 1,
      team_id: project.type === ProjectType.team ? matchTeams[index % matchTeams.length]!.id : 0,
      student_id: student.id,
      member_id: student.member_id,
      full_name: student.full_name,
      mobile: members.get(student.member_id)!.mobile,
      leads_team: false,
      has_signed_in: state !== MatchState.signUp,
    }))
  }),
)

export const entrantsOf = (project: YouthProject) =>
  entrants.filter(({ project_id }) => project_id === project.id)

/**
 * Gives undefined without a student as well as for one who has not entered, so callers need a
 * single check.
 */
export const entryOf = (project: YouthProject, student?: Student) =>
  student && entrantsOf(project).find(({ student_id }) => student_id === student.id)

/** The match that somebody wants to enter; refused when it takes nobody, or nobody more. */
export function openMatch(match: YouthMatch): YouthMatch {
  if (stateOf(match) !== MatchState.signUp) refuse('该赛事不在报名时间内')
  // Places are counted by distinct portraits, so a student entered in two projects of the match
  // takes one place, not two.
  return entrantAvatars(match).length < match.max_quantity ? match : refuse('该赛事名额已满')
}

/** Portraits of all who take part in a match. */
export const entrantAvatars = (match: YouthMatch) => [
  ...new Set(entrants.filter(({ match_id }) => match_id === match.id).map(avatarOf)),
]

/**
 * The fallback uses || because a student may exist with an empty avatar, which ?? would return
 * instead of going on to the member's.
 */
export const avatarOf = ({ student_id, member_id }: Entrant): string =>
  students.get(student_id)?.avatar || members.get(member_id)?.avatar || ''

export const entrantRow = (entrant: Entrant): TeenMatchEntrantRecord => ({
  id: entrant.id,
  full_name: entrant.full_name,
  player_name: entrant.full_name,
  project_id: entrant.project_id,
  team_id: entrant.team_id,
  user_avatar: members.get(entrant.member_id)?.avatar ?? '',
  player_avatar: avatarOf(entrant),
})

export const teamsOf = (project: YouthProject) =>
  teams.filter(
    ({ match_id, project_id }) =>
      match_id === project.match_id && (!project_id || project_id === project.id),
  )

export const teamOf = (id: number): Team => teams.get(id) ?? refuse('该队伍不存在')

/**
 * Counts the team's players in the given project only, since a team with project_id 0 can have
 * others elsewhere. The record therefore carries the id of the project asked about, not the team's
 * own.
 */
export function teamRecord(team: Team, project: YouthProject, student?: Student): TeenTeamRecord {
  const players = entrantsOf(project).filter(({ team_id }) => team_id === team.id)
  const own = student && players.find(({ student_id }) => student_id === student.id)
  return {
    team_id: team.id,
    team_name: team.team_name,
    match_id: team.match_id,
    project_id: project.id,
    join_count: players.length,
    user_info: own ? { team_role: own.leads_team ? 1 : 2 } : null,
  }
}

/** Takes the student of a paid order out again, with the team that was founded for nobody else. */
export function leaveProject({ payTime, goodsInfo }: Order) {
  const project = youthProjects.get(Number(goodsInfo.id))!
  // Without a payTime the entry stays falsy and nothing is removed, because an unpaid order has
  // entered nobody.
  const entry = payTime && entryOf(project, students.get(Number(goodsInfo.children_id)))
  if (!entry) return
  // The entry must go before the search for others, or the leaver would be found as a remaining
  // team member and the team would be kept.
  entrants.remove(entry.id)
  const hasOthers = entrants.find(({ team_id }) => team_id === entry.team_id)
  // Seeded entrants never lead, so their teams stay even when empty. Single entrants share team_id
  // 0 but do not lead either, so no team is touched for them.
  if (entry.leads_team && !hasOthers) teams.remove(entry.team_id)
}

/** Enters the student of a paid order. Who enters a team project without a team founds one. */
export function enterProject({ goodsInfo, member_id }: Order) {
  // Expects to be called once for an order: it adds an entrant without looking for an earlier one.
  const student = students.get(Number(goodsInfo.children_id))!
  const project = youthProjects.get(Number(goodsInfo.id))!
  const { full_name } = student
  const mobile = String(goodsInfo.mobile)
  const leads_team = project.type === ProjectType.team && !goodsInfo.team_id
  // The team is added first because the entrant needs its id. It is tied to this one project,
  // unlike the seeded teams, so teamsOf does not offer it in others.
  const founded =
    leads_team &&
    teams.add({
      match_id: project.match_id,
      project_id: project.id,
      unit_id: 0,
      member_id,
      team_name: `${full_name}的队伍`,
      name: members.get(member_id)!.user_nickname,
      phone: mobile,
      coach_name: '',
      coach_phone: '',
    })
  // The entrant goes into the first open class, for project 3 the one with id 31, and starts
  // without a unit or a sign-in.
  entrants.add({
    match_id: project.match_id,
    project_id: project.id,
    sku_id: openClassesOf(project)[0]!.id,
    unit_id: 0,
    team_id: founded ? founded.id : Number(goodsInfo.team_id),
    student_id: student.id,
    member_id,
    full_name,
    mobile,
    leads_team,
    has_signed_in: false,
  })
}
