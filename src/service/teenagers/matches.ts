import { pickerOption } from '../pickerOptions'
import { removeRow } from '../removeRow'
import type { Fields } from '../ServiceBase'
import { toggle } from '../toggle'
import type {
  Id,
  MatchSkuRecord,
  TeenGradeRecord,
  TeenMatchCommentRecord,
  TeenMatchDayRecord,
  TeenMatchEntrantRecord,
  TeenMatchRecord,
  TeenMatchStyleRecord,
  TeenMatchUnitRecord,
  TeenProjectRecord,
  TeenScheduleRecord,
  TeenScoreRecord,
  TeenTeamRecord,
} from './records'
import { youth } from './youth'
import { listOf } from '@/common/answers'

const { Teenagers } = youth.ApiInfo

const TEAM_PROJECT = 2

interface MatchPage {
  match_id?: Id
  page?: number
  size?: number
}

export const Match = (
  query: { page?: number; size?: number; status?: number } = {},
): Promise<{
  list: TeenMatchRecord[]
}> => {
  const { page = 1, size = 20, status } = query
  return youth.read(Teenagers.ClubMatch, { page, size, status })
}

export const MatchDetail = (id: Id): Promise<TeenMatchRecord> =>
  youth.read(Teenagers.MatchDetail, { id })

export const CompetitionList = (query: { page?: number; size?: number; keyword?: string } = {}) => {
  const { page = 1, size, keyword } = query
  return youth.read(Teenagers.CompetitionList, { page, size, keyword })
}

export const CompetitionDetail = (id: Id) => youth.read(Teenagers.CompetitionDetail, { id })

export const MatchPartnerList = (match_id: Id): Promise<{ partner_logo: string }[]> =>
  youth.read(Teenagers.MatchPartnerList, { match_id })

export const MatchProjectList = (match_id: Id): Promise<TeenProjectRecord[]> =>
  youth.read(Teenagers.MatchProject, { match_id })

/** The projects with the current student's schedules and teams. */
export async function MatchProject(match_id: Id, withSchedules = true) {
  const projects = listOf<TeenProjectRecord>(await MatchProjectList(match_id))
  const children_id = youth._GetChildrenId()
  if (!children_id) return projects
  for (const project of projects) {
    const { project_id } = project
    if (withSchedules) project.schedules = await MatchSchedule(project_id)
    if (Number(project.type) !== TEAM_PROJECT) continue
    const answer = await youth.read(Teenagers.MatchProjectTeam, { children_id, project_id })
    const teams = listOf<TeenTeamRecord>(answer)
    project.teams = teams
    project.myTeam = teamWithRole(teams, 1)
    project.joinTeam = teamWithRole(teams, 2)
  }
  return projects
}

const teamWithRole = (teams: TeenTeamRecord[], role: number) =>
  teams.find(({ user_info }) => Number(user_info?.team_role) === role) ?? ''

export const MatchSchedule = (project_id: Id): Promise<TeenScheduleRecord[]> =>
  youth.read(Teenagers.MatchSchedule, { project_id })

/** The days on which something of the project takes place. */
export const MatchTimeList = (match_id: Id, project_id: Id): Promise<TeenMatchDayRecord[]> =>
  youth.read(Teenagers.MatchTimeList, { match_id, project_id })

export const MatchScheduleList = (query: Fields): Promise<{ list: TeenScheduleRecord[] }> =>
  youth.read(Teenagers.MatchScheduleList, query)

export const MatchSkuList = (project_id: Id): Promise<MatchSkuRecord> =>
  youth.read(Teenagers.MatchSkuList, { project_id })

export async function MatchUnitList(query: { match_id: Id; page?: number }) {
  const answer = await youth.read(Teenagers.MatchUnitList, { ...query })
  const list = listOf<TeenMatchUnitRecord>(answer)
  for (const unit of list) Object.assign(unit, pickerOption(unit.unit_name, unit.unit_id))
  return { list }
}

export const MatchJoinList = (
  query: {
    id?: Id
    page?: number
    size?: number
    keyword?: string
    option_ids?: string
    project_id?: Id
  } = {},
): Promise<{ list: TeenMatchEntrantRecord[]; total: number }> => {
  const { id: match_id, page = 1, size: page_size, ...filter } = query
  return youth.read(Teenagers.MatchJoinList, { match_id, page, page_size, ...filter })
}

export const MatchLeaderList = (query: {
  match_id: Id
  unit_id?: Id
  page?: number
  page_size?: number
  doNotTip?: boolean
}) => youth.read(Teenagers.MatchLeaderList, { ...query })

export const MatchLeaderPlayer = (query: { match_id: Id; page?: number }) =>
  youth.read(Teenagers.MatchLeaderPlayer, { ...query })

/** Signs up: a student for a project, a leader with a team, or a player with papers. */
export const MatchJoin = (
  form: Fields,
  entryName: 'MatchJoin' | 'MatchLeaderJoin' | 'MatchPlayerJoin',
) => youth.PostData(Teenagers[entryName], form)

export const MatchSign = ({ code }: { code: string }) =>
  youth.PostData(Teenagers.MatchSign, { code })

export const TeamList = ({ project_id, team_id }: { project_id: Id; team_id: Id }) =>
  youth.FindOne(Teenagers.TeamList, { project_id, team_id })

export const TeamNameModify = ({ team_id, team_name }: { team_id: Id; team_name: string }) =>
  youth.PostData(Teenagers.TeamNameByModify, { team_id, team_name })

export const MatchCommentList = (
  query: {
    id?: Id
    page?: number
    size?: number
    sort?: string
  } = {},
): Promise<TeenMatchCommentRecord[]> => {
  const { id, page = 1, size = 10, sort } = query
  return youth.read(Teenagers.MatchCommentList, { id, page, size, sort })
}

export const MatchCommentSet = (comment: {
  id: Id
  content: string
  parent_id?: Id
  doNotTip?: boolean
}) => youth.PostData(Teenagers.MatchCommentSet, { ...comment })

/** Deletes a comment and takes it out of the caller's list. */
export async function MatchCommentDelete<Comment>(request: {
  comment_id: Id
  list: Comment[]
  index: number
}) {
  const { comment_id, list, index } = request
  const comment = list[index]
  const answer = await youth.PostData(Teenagers.MatchCommentDelete, { comment_id })
  removeRow(list, comment)
  return answer
}

/** Likes a comment on a match or takes the like back. */
export async function CommentFollowOrCancel(comment?: { id: Id }) {
  if (!comment) return ''
  const { MatchCommentFollow, MatchCommentFollowCancel } = Teenagers
  return toggle('like', comment as Fields & { id: Id }, (on) =>
    youth.PostData(on ? MatchCommentFollow : MatchCommentFollowCancel, { comment_id: comment.id }),
  )
}

/** The pictures or the films of a match. */
export const MatchStyle = ({
  page = 1,
  size = 10,
  type,
  match_id,
}: MatchPage & { type: 'MatchStyleImage' | 'MatchStyleVideo' }) =>
  youth.read(Teenagers[type], { page, size, match_id })

export const MatchStyleList = ({ page = 1, size = 10, match_id }: MatchPage = {}): Promise<{
  list: TeenMatchStyleRecord[]
}> => youth.read(Teenagers.MatchStyleList, { page, size, match_id })

export const MatchStyleDetail = (id: Id): Promise<TeenMatchStyleRecord> =>
  youth.read(Teenagers.MatchStyleDetail, { id })

export const MatchGradesList = (query: Fields): Promise<{ list: TeenGradeRecord[] }> =>
  youth.read(Teenagers.MatchGradesList, query)

export const ScoreQuery = (query: Fields) => youth.read(Teenagers.ScoreQuery, query)

export const ScoreQueryByChildrenId = (children_id: Id): Promise<TeenScoreRecord[]> =>
  youth.read(Teenagers.ScoreQueryByChildrenId, { children_id })
