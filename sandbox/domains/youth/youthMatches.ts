/*
 * Answers the calls about youth matches: their projects, teams, entrants, fixtures, grades, scores
 * and highlights. Signing up takes two steps in a fixed order: signUpTeam creates a team for a
 * match and returns its id, which signUpPlayer then needs as leader_id to add an entrant. The
 * lists read the same teams and entrants collections, so a new sign-up shows in them at once.
 * Several lists use hasOptions to narrow rows by the class options in the call, and strip fields
 * that only served the filter.
 */
import { $isMobilePhone } from '../../../src/values/checks.ts'
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import type { TeenScoreRecord } from '../../../src/service/teenagers/records.ts'
import { answers, refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { playingDays } from '../../records/competitionProgramme.ts'
import { type Member, members } from '../../records/members/members.ts'
import { ordersFor } from '../../records/orders/orders.ts'
import {
  entrantAvatars,
  entrantRow,
  entrants,
  entrantsOf,
  openMatch,
  teamOf,
  teamRecord,
  teams,
  teamsOf,
  units,
} from '../../records/youth/entrants.ts'
import { type Fixture, fixturesOf, gradesOf, scoresOf } from '../../records/youth/fixtures.ts'
import { filmsOf, highlights, partnersOf, picturesOf } from '../../records/youth/highlights.ts'
import {
  classesOf,
  hasOptions,
  matchNamed,
  matchRecord,
  projectNamed,
  projectRecord,
  projectsOf,
  skuRecord,
  stateOf,
  type YouthMatch,
  youthMatches,
  type YouthProject,
} from '../../records/youth/matches.ts'
import { ownStudent, studentsOf } from '../../records/youth/students.ts'

/**
 * Takes a single argument so that it can be handed straight to map, whose index would otherwise
 * land in the second parameter of matchRecord.
 */
const record = (match: YouthMatch) => matchRecord(match, entrantAvatars(match))

const projectRow = (project: YouthProject, viewer?: Member) => {
  const sold = ordersFor(ORDER_TYPE.T_MATCH, project.id)
  // Without a viewer the id compared is undefined, so no order matches and the project is shown
  // without one.
  return projectRecord(project, sold.find(({ member_id }) => member_id === viewer?.id)?.id)
}

function matchList(call: Call) {
  const [keyword, status] = [call.text('keyword'), call.text('status')]
  // The status is read as text because 0 can be asked for: the text "0" is truthy and filters by
  // state 0, while an empty text drops the condition.
  const found = youthMatches.filter(
    (match) => match.name.includes(keyword) && (!status || stateOf(match) === Number(status)),
  )
  return call.listPage(found.map(record))
}

/** Those who take part, of one project, class or name when asked for. */
function entrantList(call: Call) {
  const match = matchNamed(call)
  const project = call.number('project_id')
  // Ids of the classes in this match that fit the options in the call. An entrant stays in the
  // list only if its sku_id is among them, even when a project is named as well.
  const classes = projectsOf(match)
    .flatMap(classesOf)
    .filter((one) => hasOptions(one, call))
    .map(({ id }) => id)
  const found = entrants.filter(
    (entrant) =>
      entrant.match_id === match.id &&
      (!project || entrant.project_id === project) &&
      classes.includes(entrant.sku_id) &&
      entrant.full_name.includes(call.text('keyword')),
  )
  return call.listPage(found.map(entrantRow), 50)
}

function signUpTeam(call: Call): number {
  const { member } = call
  const match = openMatch(matchNamed(call))
  // Cut to 12 characters before the search for duplicates, so the name compared is the name
  // stored. Otherwise two long names with the same first 12 characters would both get in.
  const team_name = call.text('team_name', '必须填写队伍名称').slice(0, 12)
  // A name must be unique within its match; another match may use it again.
  if (teams.find((team) => team.match_id === match.id && team.team_name === team_name)) {
    refuse('该队伍名称已被使用')
  }
  const unit_id = call.number('unit_id', '必须选择机构')
  if (!units.some((unit) => unit.unit_id === unit_id)) refuse('必须选择机构')
  const [phone, coach_phone] = [call.text('phone'), call.text('coach_phone')]
  if (!$isMobilePhone(phone)) refuse('请填写正确的领队手机')
  if (!$isMobilePhone(coach_phone)) refuse('请填写正确的教练员手机')
  // The two names are read while the record is being built, before add runs, so a refusal there
  // leaves no half-made team. The project_id stays 0 because a team is tied to a match here, and
  // its players choose the project.
  const team = teams.add({
    match_id: match.id,
    project_id: 0,
    unit_id,
    member_id: member.id,
    team_name,
    phone,
    coach_phone,
    name: call.text('name', '必须填写领队姓名'),
    coach_name: call.text('coach_name', '必须填写教练员姓名'),
  })
  return team.id
}

function signUpPlayer(call: Call): number {
  const { member } = call
  const match = openMatch(matchNamed(call))
  const project = projectNamed(call)
  // The parameter leader_id holds the id of a team, as signUpTeam returned it.
  const team = teamOf(call.number('leader_id', '必须选择领队'))
  // Project and team are looked up independently of the match, so both must be checked against it.
  // Without this an entrant could join records of different matches.
  if (project.match_id !== match.id || team.match_id !== match.id) refuse('必须选择项目')
  const full_name = call.text('username', '必须填写姓名')
  // The name must equal that of one of the member's own students. If none fits, the entrant is
  // still added, with student_id 0.
  const student = studentsOf(member).find((one) => one.full_name === full_name)
  // A duplicate means the same project, member and name. The same student may therefore enter
  // another project of this match.
  if (
    entrantsOf(project).some((one) => one.member_id === member.id && one.full_name === full_name)
  ) {
    refuse('该学生已经报名')
  }
  // The unit comes from the team rather than from the call, so a player cannot end up in a
  // different unit than the team.
  const entrant = entrants.add({
    match_id: match.id,
    project_id: project.id,
    sku_id: call.number('sku_id', '必须选择规格组合'),
    unit_id: team.unit_id,
    team_id: team.id,
    student_id: student?.id ?? 0,
    member_id: member.id,
    full_name,
    mobile: call.text('mobile', '必须填写手机号'),
    leads_team: false,
    has_signed_in: false,
  })
  return entrant.id
}

/**
 * Day and sku serve to filter fixtures and are left out of the answer. Filters must therefore run
 * before this, as they do in dayList.
 */
const fixtureRow = ({ day: _day, sku: _sku, ...row }: Fixture) => row

function dayList(call: Call) {
  const day = call.text('day', '日期不能为空')
  const found = fixturesOf(projectNamed(call)).filter(
    (fixture) => fixture.day === day && hasOptions(fixture.sku, call),
  )
  return call.listPage(found.map(fixtureRow))
}

/** Scores by name and phone number, which must belong together. */
function findScores(call: Call): TeenScoreRecord[] {
  const name = call.text('username', '用户名不能为空')
  const mobile = call.text('mobile', '手机号不能为空')
  const parent = members.find((member) => member.mobile === mobile)
  const student = parent && studentsOf(parent).find(({ full_name }) => full_name === name)
  // An unknown number and a name that does not belong to it give the same empty list, not a
  // refusal.
  return student ? scoresOf(student.id) : []
}

export default answers({
  main: {
    '/teens/match/lists': matchList,
    '/teens/match/details': (call) => record(matchNamed(call, 'id')),
    '/teens/match_partner/lists': (call) => partnersOf(matchNamed(call)),
    '/teens/match_project/lists': (call) =>
      projectsOf(matchNamed(call)).map((project) => projectRow(project, call.visitor)),
    '/teens/match_project/details': (call) => projectRow(projectNamed(call), call.visitor),
    '/teens/match_sku/lists': (call) => skuRecord(projectNamed(call)),
    '/teens/match_unit/lists': (call) => {
      // The result is not used: the call is made for its check of the match alone, since the units
      // do not depend on it.
      matchNamed(call)
      return call.listPage(units, 99)
    },

    '/teens/match/scheduleList': (call) => fixturesOf(projectNamed(call)).map(fixtureRow),
    '/teens/match_schedule/timeLists': (call) => playingDays(fixturesOf(projectNamed(call))),
    '/teens/match_schedule/lists': dayList,
    '/teens/match_grades/lists': (call) => {
      // Filtered first, because hasOptions needs the sku that the next step removes.
      const found = gradesOf(projectNamed(call)).filter(({ sku }) => hasOptions(sku, call))
      return call.listPage(found.map(({ sku: _sku, ...group }) => group))
    },
    '/teens/match_grades/inquire': (call) => scoresOf(ownStudent(call).id),
    '/teens/competition/scoreQuery': findScores,

    '/teens/match_player/lists': entrantList,
    '/teens/match_player/signUp': signUpPlayer,
    '/teens/match_leader/signUp': signUpTeam,
    '/teens/match_leader/lists': (call) => {
      const match = matchNamed(call)
      const unit = call.number('unit_id')
      const found = teams.filter(
        (team) => team.match_id === match.id && (!unit || team.unit_id === unit),
      )
      // The list shows teams of other members too, so the phone numbers of leader and coach are
      // taken out.
      return call.listPage(found.map(({ phone: _phone, coach_phone: _coach, ...team }) => team))
    },
    '/teens/match_leader/playerLists': (call) => {
      const match = matchNamed(call)
      const own = teams.filter(
        (team) => team.match_id === match.id && team.member_id === call.member.id,
      )
      // A member without a team in this match gets an empty list, since some is false for an empty
      // array.
      const players = entrants.filter(({ team_id }) => own.some(({ id }) => id === team_id))
      return call.listPage(players.map(entrantRow), 20)
    },
    '/teens/match/teamLists': (call) => {
      const project = projectNamed(call)
      const student = ownStudent(call)
      return teamsOf(project).map((team) => teamRecord(team, project, student))
    },
    '/teens/match/teamMembers': (call) => {
      const team = teamOf(call.number('team_id', '请选择队伍'))
      // Both conditions are needed: a team is not bound to one project, so its players may be
      // spread over several.
      return entrantsOf(projectNamed(call))
        .filter(({ team_id }) => team_id === team.id)
        .map(entrantRow)
    },

    '/teens/match_picture/lists': (call) => picturesOf(matchNamed(call)),
    '/teens/match_picture/videoLists': (call) => call.listPage(filmsOf(matchNamed(call))),
    '/teens/tmatch_style/lists': (call) => {
      const match = call.number('match_id')
      const found = highlights.filter(({ match_id }) => !match || match_id === match)
      // The list leaves out the content, which the detail call returns with the whole record.
      return call.listPage(found.map(({ content: _content, ...row }) => row))
    },
    '/teens/tmatch_style/detail': (call) =>
      highlights.get(call.number('id', '请选择文章')) ?? refuse('该文章不存在'),
  },
})
