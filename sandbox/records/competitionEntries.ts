/*
 * Keeps the teams and the players' entries of competitions, and works out what a project offers
 * and how full it is. Seeds give each competition its teams and each project its players, who join
 * a team of the same competition. An entry stores just a `sku_id`; its name and price are derived
 * from the project's specifications whenever they are needed. `checkEntry` decides whether a
 * member may enter but adds nothing itself.
 */
import { ORDER_TYPE } from '../../src/common/enums.ts'
import type { MatchTeamRecord } from '../../src/domains/competitions/entries.ts'
import { refuse } from '../answers.ts'
import { Collection, type Kept } from './collection.ts'
import {
  type Competition,
  type CompetitionProject,
  competitionOf,
  competitionProjects,
  competitions,
  CompetitionStatus,
  projectsOf,
  SPECIFICATIONS,
  statusOf,
} from './competitions.ts'
import { madeUpMembers, type Member, members } from './members/members.ts'
import { ordersFor, OrderStatus } from './orders/orders.ts'
import { moment, Seeded } from './seeded.ts'

/** The organisations that teams start for. */
export const units = ['临港区代表团', '望潮区代表团', '澄屿大学', '市直机关', '社会俱乐部联队'].map(
  (unit_name, index) => ({ unit_id: index + 1, unit_name }),
)

/** A team, kept under its leader. */
interface Team extends Kept<MatchTeamRecord, 'leader_id'> {
  id: number
  match_id: number
  member_id: number
  coach_name: string
  coach_phone: string
}

/** A member's entry in a project. */
interface Entry {
  id: number
  match_id: number
  project_id: number
  member_id: number
  /** 0: without a team. */
  leader_id: number
  unit_id: number
  /**
   * 0 where the project has nothing to choose.
   */
  sku_id: number
  username: string
  phone: string
  sex: string
  health_imgs: string[]
  /** 0 for entries that were handed in on paper. */
  order_id: number
  /** When the player signed in at the competition; empty before. */
  signed_time: string
  create_time: string
}

const TEAM_NAMES = ['海岸线一队', '望潮联队', '澄大先锋', '晨曦队', '老船长队']

/**
 * Each competition gets the same five teams, led by members 4 to 8. `units` needs at least as many
 * items as `TEAM_NAMES`, as both are read by the same index.
 */
export const teams = new Collection<Team>(() =>
  competitions.all.flatMap((competition) =>
    TEAM_NAMES.map((team_name, index) => {
      const leader = members.get(index + 4)!
      return {
        match_id: competition.id,
        member_id: leader.id,
        unit_id: units[index]!.unit_id,
        team_name,
        leader_name: leader.user_nickname,
        leader_phone: leader.mobile,
        coach_name: '陈教练',
        coach_phone: '13800000008',
      }
    }),
  ),
)

/** As members are numbered, by what the names of men's and women's projects begin with. */
const SEXES: Record<string, number> = { 男: 1, 女: 2 }

export const entries = new Collection<Entry>(() =>
  competitionProjects.all.flatMap((project) => {
    const seeded = new Seeded(`entries of ${project.id}`)
    const own = teams.filter((team) => team.match_id === project.match_id)
    const rows = skusOf(project).sku_list
    // A name that begins with neither character gives undefined, and then players of either sex
    // fit.
    const wanted = SEXES[project.name[0]!]
    const fitting = madeUpMembers().filter(({ sex }) => !wanted || sex === wanted)
    // One less than `max_count` leaves a seeded project at least one free place: a limit of 10
    // asks for 9 players, a limit of 40 for 14.
    const players = seeded.some(fitting, Math.min(project.max_count - 1, 14))
    return players.map((player) => {
      const team = seeded.pick(own)
      return {
        match_id: project.match_id,
        project_id: project.id,
        member_id: player.id,
        leader_id: team.id,
        unit_id: team.unit_id,
        sku_id: rows.length ? seeded.pick(rows).sku_id : 0,
        username: player.user_nickname,
        phone: player.mobile,
        sex: player.sex === 1 ? '男' : '女',
        health_imgs: [],
        order_id: 0,
        signed_time: '',
        create_time: moment(-seeded.between(1, 20)),
      }
    })
  }),
)

export const entriesOf = (project: Pick<CompetitionProject, 'id'>) =>
  entries.filter((entry) => entry.project_id === project.id)

/**
 * Undefined for a visitor without a member, so callers may pass an optional viewer.
 */
export const entryIn = (project_id: number, member?: Member): Entry | undefined =>
  member && entries.find((one) => one.project_id === project_id && one.member_id === member.id)

/** Orders that wait for their payment hold a place, too. */
const placesTaken = (project: Pick<CompetitionProject, 'id'>): number =>
  entriesOf(project).length +
  ordersFor(ORDER_TYPE.MATCH, project.id).filter((order) => order.status === OrderStatus.unpaid)
    .length

/** Whether a member may enter a project; the reason is refused to them. */
export function checkEntry(project: CompetitionProject, member: Member): Competition {
  const competition = competitionOf(project.match_id)
  if (!competition.is_sale) refuse('该赛事已下架')
  // The two comparisons rely on the status numbers rising in the order in which a competition
  // proceeds.
  const status = statusOf(competition)
  if (status < CompetitionStatus.signUp) refuse('未到报名时间')
  if (status > CompetitionStatus.signUp) refuse('报名时间已结束')
  // Checked before the places, so that a member who is in a full project hears that they have
  // entered, not that it is full.
  if (entryIn(project.id, member)) refuse('您已报名')
  if (placesTaken(project) >= project.max_count) refuse('队伍人数已满')
  return competition
}

/** Young players pay a part of the fee. */
const YOUTH_PART = 0.8

/** What can be chosen in a project; a row's pairs stand in the order of the properties. */
export function skusOf({ id, specifications, expenses }: CompetitionProject) {
  // Keys count from 1: the third value of the second specification is "2:3".
  const properties = specifications.map((name, property) =>
    SPECIFICATIONS[name].map((value, index) => ({
      key: `${property + 1}:${index + 1}`,
      text: `${name}:${value}`,
    })),
  )
  // Combines every value with every other: specifications of 2 and 3 values make 6 rows, the last
  // one changing fastest. The single empty row at the start gives the first specification
  // something to extend.
  const combined = properties.reduce<{ keys: string[]; texts: string[] }[]>(
    (rows, values) =>
      rows.flatMap(({ keys, texts }) =>
        values.map(({ key, text }) => ({ keys: [...keys, key], texts: [...texts, text] })),
      ),
    [{ keys: [], texts: [] }],
  )
  // Without specifications `combined` is still that one empty row, so an empty list is given
  // instead. Ids follow a row's position: project 3 has 301, 302 and so on. Reordering the values
  // therefore changes what a stored `sku_id` means, and ids stay distinct between projects up to
  // 100 rows each. With expenses of 100 a youth row costs 80.
  return {
    props_list: Object.fromEntries(properties.flat().map(({ key, text }) => [key, text])),
    sku_list: (properties.length ? combined : []).map(({ keys, texts }, index) => ({
      sku_id: id * 100 + index + 1,
      properties: keys.join(';'),
      name: texts.join(';'),
      price: texts.includes('组别:青年组') ? expenses * YOUTH_PART : expenses,
    })),
  }
}

/** As "组别:公开组;参赛服:M"; empty for a project without specifications. */
const skuName = (project: CompetitionProject, sku_id: number): string =>
  skusOf(project).sku_list.find((one) => one.sku_id === sku_id)?.name ?? ''

/**
 * Keeps the values alone for `sub_skuname`: "组别:公开组;参赛服:M" becomes "公开组/M", and an empty name
 * stays empty. The member and the project must still exist, while a missing team gives an empty
 * name.
 */
export const playerRow = (entry: Entry) => {
  const member = members.get(entry.member_id)!
  const team = teams.get(entry.leader_id)
  const project = competitionProjects.get(entry.project_id)!
  return {
    id: entry.id,
    match_id: entry.match_id,
    project_id: entry.project_id,
    project_name: project.name,
    member_id: member.id,
    avatar: member.avatar,
    player_avatar: member.avatar,
    signup_avatar: member.avatar,
    user_nickname: member.user_nickname,
    player_name: entry.username,
    sex: entry.sex,
    team_name: team?.team_name ?? '',
    sub_skuname: skuName(project, entry.sku_id)
      .split(';')
      .map((pair) => pair.split(':')[1])
      .join('/'),
  }
}

/** A project as entry lists show it. */
export const projectRow = ({
  specifications: _specifications,
  ...project
}: CompetitionProject) => ({
  ...project,
  project_id: project.id,
  project_name: project.name,
  join_count: placesTaken(project),
})

/**
 * In the order of the projects; those the member has not entered yield an empty array, which
 * `flatMap` drops.
 */
export const ownEntries = (competition: Competition, member?: Member) =>
  projectsOf(competition).flatMap((project) => entryIn(project.id, member) ?? [])
