/*
 * Works out schedules, results and final standings for the youth projects without storing any of
 * them. Draws are seeded by class, or by class and round, so repeated calls agree with each other.
 * The schedule, the result book and a student's scores all rest on ranking, which is why a place
 * in one matches the same place in the others.
 */
import type {
  TeenGradeRecord,
  TeenScheduleRecord,
  TeenScoreRecord,
} from '../../../src/service/teenagers/records.ts'
import { formatPattern } from '../../../src/values/dates.ts'
import { DAY } from '../../../src/values/elapsed.ts'
import { Seeded } from '../seeded.ts'
import { avatarOf, type Entrant, entrants, entrantsOf, teams } from './entrants.ts'
import {
  MatchState,
  openClassesOf,
  type ProjectClass,
  ProjectType,
  stateOf,
  youthMatches,
  type YouthProject,
  youthProjects,
} from './matches.ts'

/**
 * The position of a round is also its day after the start and the last digit of the fixture's id:
 * the second round of class 11 has id 111.
 */
const ROUNDS = ['预赛', '复赛', '决赛']
/**
 * One starting time for each open class of a project, by position; a fifth open class would have
 * none.
 */
const CLOCKS = ['08:30', '10:15', '14:00', '15:40']
const UNITS = ['海鸥一队', '实验追风队', '澄中蓝鲸队', '东港小将']

export interface Fixture extends TeenScheduleRecord {
  day: string
  sku: ProjectClass
}

const kindOf = (project: YouthProject) => ({
  project_type: project.is_versus ? 2 : 1,
  people_type: project.type === ProjectType.team ? 2 : 1,
})

/** Whether two players stand in one place of a ranking: a team has one for all of its own. */
const isSameCompetitor = (one: Entrant, other: Entrant) =>
  one.team_id ? one.team_id === other.team_id : one.id === other.id

/** Those who compete in a class, best first, a team by one of its players; the order stays the same. */
function ranking(project: YouthProject, sku: ProjectClass): Entrant[] {
  // Drawing as many as there are only shuffles them. The filter then keeps the first player met
  // from each team: with teams 1, 2, 1 in that order, the third player is dropped.
  const players = entrantsOf(project).filter(({ sku_id }) => sku_id === sku.id)
  return new Seeded(`ranking of ${sku.id}`)
    .some(players, players.length)
    .filter((player, index, all) => all.findIndex((one) => isSameCompetitor(one, player)) === index)
}

/**
 * A single entrant has no team to look up, so the player's own name stands in as the team name.
 */
const competitor = (entrant: Entrant) => ({
  player_info: { player_name: entrant.full_name, player_avatar: avatarOf(entrant) },
  team_info: {
    team_default_name: teams.get(entrant.team_id)?.team_name ?? entrant.full_name,
    team_avatar: avatarOf(entrant),
  },
})

/**
 * Times grow with the place, which counts from 0: 31.28, 32.65, 34.02.
 */
const resultAt = (place: number) => `${(31.28 + place * 1.37).toFixed(2)}秒`

/** Everything that is played in a project, day by day. */
export function fixturesOf(project: YouthProject): Fixture[] {
  const match = youthMatches.get(project.match_id)!
  const isOver = stateOf(match) === MatchState.ended
  return ROUNDS.flatMap((round, index) => {
    const date = new Date(match.start_time * 1000 + index * DAY)
    const day = formatPattern(date, 'yyyy-MM-dd')
    // A third of a day is eight hours, so a round that starts at 08:30 counts as played from
    // 16:30, even while the match goes on.
    const isPlayed = isOver || date.getTime() + DAY / 3 < Date.now()
    return openClassesOf(project).map((sku, number) => {
      // The order of draws matters: both names come first, then the home and the away score. Since
      // an unplayed fixture draws no scores, its pairing stays the same once it has been played.
      const seeded = new Seeded(`fixture ${sku.id} ${round}`)
      const [home_name, away_name] = seeded.some(UNITS, 2)
      const score = () => (isPlayed ? seeded.between(8, 42) : 0)
      // Marks a single case: the third open class in the first round of a one-against-one project,
      // once played.
      const is_abstain = isPlayed && project.is_versus && index === 0 && number === 2 ? 1 : 0
      return {
        ...kindOf(project),
        id: sku.id * 10 + index,
        day,
        sku,
        skuname: sku.skuname,
        name: `${project.name}${round}`,
        start_time: `${day} ${CLOCKS[number]}:00`,
        is_abstain,
        result_list: project.is_versus
          ? [
              {
                home_name: home_name!,
                home_score: score(),
                away_score: score(),
                away_name: away_name!,
              },
            ]
          : ranking(project, sku).map((entrant, place) => ({
              ...competitor(entrant),
              results: isPlayed ? resultAt(place) : '',
            })),
      }
    })
  })
}

/** The result book of a project; there is none before its match has ended. */
export function gradesOf(project: YouthProject): (TeenGradeRecord & { sku: ProjectClass })[] {
  if (stateOf(youthMatches.get(project.match_id)!) !== MatchState.ended) return []
  // Wins and losses add up to five. The first place has 5 wins and 15 points, the third has 3
  // wins, 2 losses and 9 points, and from the sixth on there are no points.
  return openClassesOf(project).map((sku) => ({
    ...kindOf(project),
    sku,
    skuname: sku.skuname,
    grades_list: ranking(project, sku).map((entrant, place) => ({
      ...competitor(entrant),
      id: entrant.id,
      results: resultAt(place),
      win_count: Math.max(0, 5 - place),
      lose_count: Math.min(5, place),
      points: Math.max(0, 5 - place) * 3,
    })),
  }))
}

/** What a student has achieved in the matches that are over. */
export const scoresOf = (student_id: number): TeenScoreRecord[] =>
  entrants
    .filter((entrant) => entrant.student_id === student_id)
    .flatMap((entrant) => {
      const project = youthProjects.get(entrant.project_id)!
      const match = youthMatches.get(entrant.match_id)!
      const group = gradesOf(project).find(({ sku }) => sku.id === entrant.sku_id)
      // No group is found while the match is still going on, so such entries leave no trace in the
      // result.
      if (!group) return []
      // The ranking may list a teammate in the student's stead, so the search compares competitors
      // rather than ids. The place found also fits grades_list, which was built from the same
      // ranking.
      const place = ranking(project, group.sku).findIndex((one) => isSameCompetitor(one, entrant))
      const { results, points } = group.grades_list[place]!
      const grades = project.is_versus ? `${points}分` : results
      const line = { update_time: match.end_time, title: '总决赛', grades, content: '' }
      const rank = { ...line, title: '最终名次', grades: '', content: `第${place + 1}名` }
      return [{ match_name: match.name, project_name: project.name, result_list: [line, rank] }]
    })
