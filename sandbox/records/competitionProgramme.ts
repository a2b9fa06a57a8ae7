/*
 * Derives what surrounds a competition from its record: matches, rankings, news, pictures, films
 * and partners. Matches and news are collections built from all competitions, while the other
 * functions work out their answer at each call. Several results hang on statusOf, so the same
 * competition yields more once it runs or has ended. Each match passes through scheduled, which
 * turns a competition, one of its projects, a name and two times into a row. Times are text with
 * the date first, so they can be cut with slice and sorted as they are.
 */
import { Collection } from './collection.ts'
import { entriesOf, skusOf } from './competitionEntries.ts'
import {
  type Competition,
  type CompetitionProject,
  competitions,
  CompetitionStatus,
  projectsOf,
  statusOf,
} from './competitions.ts'
import { members } from './members/members.ts'
import { articlePhoto, video } from './pictures.ts'
import { moment, Seeded } from './seeded.ts'

/** One match of a competition's programme. */
export interface ScheduledMatch {
  id: number
  /**
   * The id of the competition, not of this match, which has its own id above.
   */
  match_id: number
  project_id: number
  /** As "2026-05-16". */
  day: string
  start_time: string
  end_time: string
  name: string
  place: string
  description: string
  /** 1: spectators draw a seat for it. */
  is_seat: number
  people_type_text: string
  project_type_text: string
  skuname: string
}

/**
 * The position of a round picks its day and its pair in CLOCKS, so a fifth round needs a fifth
 * pair or the lookup gives undefined and map throws. The first name also marks the round without
 * seats.
 */
const ROUNDS = ['小组赛', '四分之一决赛', '半决赛', '决赛']
const CLOCKS = [
  ['08:30', '10:00'],
  ['10:00', '12:00'],
  ['14:00', '16:00'],
  ['16:30', '18:30'],
]

export const scheduledMatches = new Collection<ScheduledMatch>(() =>
  competitions.all.flatMap((competition) => {
    const firstDay = competition.start_time.slice(0, 10)
    const lastDay = competition.end_time.slice(0, 10)
    const rounds = projectsOf(competition).flatMap((project) =>
      ROUNDS.map((round, index) => {
        // The first two rounds fall on the first day, the last two on the last. In a one-day
        // competition both days are the same, and the clocks still keep the four rounds in order
        // without overlap.
        const day = index < 2 ? firstDay : lastDay
        const times = CLOCKS[index].map((clock) => `${day} ${clock}:00`)
        return scheduled(competition, project, `${project.name} ${round}`, times)
      }),
    )
    // The extra match below is booked under the first project, so a competition with is_ticket
    // needs at least one.
    const [project] = projectsOf(competition)
    // The offsets are in days: -1 / 24 is an hour ago and 2 / 24 two hours ahead, which makes a
    // match of three hours around the present.
    const hours = [moment(-1 / 24), moment(2 / 24)]
    // Whenever somebody looks, one match with spectators is under way.
    return competition.is_ticket
      ? [...rounds, scheduled(competition, project, '全明星表演赛', hours)]
      : rounds
  }),
)

function scheduled(
  competition: Competition,
  project: CompetitionProject,
  name: string,
  [start_time, end_time]: string[],
) {
  // Day and description are both cut from start_time, so they cannot disagree with it; a match
  // that runs past midnight belongs to the day it starts. The seat rule reads the end of the name:
  // "男子组 小组赛" gets 0, while later rounds and the extra match get 1 if the competition has
  // is_ticket.
  return {
    match_id: competition.id,
    project_id: project.id,
    day: start_time.slice(0, 10),
    start_time,
    end_time,
    name,
    place: competition.address_name,
    description: `${start_time.slice(0, 16)} 开赛，请提前三十分钟到场。`,
    // Everybody may come to the first round.
    is_seat: competition.is_ticket && !name.endsWith(ROUNDS[0]) ? 1 : 0,
    people_type_text: project.type === 1 ? '个人' : '团体',
    project_type_text: competition.sports_name,
    skuname: skusOf(project).sku_list[0]?.name ?? '',
  }
}

/** The days on which a project is played, with the number of matches. */
export function playingDays(matches: Pick<ScheduledMatch, 'day'>[]) {
  // The set drops repeated days, and sorting them as text gives calendar order because year, month
  // and day have fixed widths.
  const days = [...new Set(matches.map(({ day }) => day))].sort()
  // With a time but no zone the text is read as local time, so getDay gives the weekday of that
  // very date; a bare date would be read as UTC and could slip to the day before. Sunday is 0, and
  // "2026-05-16" gives 6.
  return days.map((day) => ({
    day,
    week: new Date(`${day}T00:00`).getDay(),
    matches: matches.filter((match) => match.day === day).length,
  }))
}

/** The ranking of a project; there is none before the competition has ended. */
export function resultsOf(competition: Competition, project: CompetitionProject) {
  if (statusOf(competition) !== CompetitionStatus.ended) return []
  const ranking = new Seeded(`results of ${project.id}`).some(entriesOf(project), 16)
  return ranking.map((entry, index) => {
    // Entries must belong to existing members: a missing one would make this destructuring throw.
    const { avatar } = members.get(entry.member_id)!
    // Rank and score follow from the position alone, so there are no ties: the first has 100, the
    // second 96, and a sixteenth would have 40.
    return {
      id: entry.id,
      rank: index + 1,
      name: entry.username,
      avatar,
      score: 100 - index * 4,
      members: [{ id: entry.member_id, name: entry.username, avatar }],
    }
  })
}

interface RaceNews {
  id: number
  match_id: number
  title: string
  image: string
  description: string
  content: string
  read_count: number
  create_time: string
}

const HEADLINES = [
  ['报名通道正式开启', '本届比赛共设多个组别，市民可在赛事页面在线报名，名额报满即止。'],
  ['裁判员培训顺利结束', '三十余名裁判员完成规则学习与实操考核，将承担本届比赛的执裁工作。'],
  ['赛场直击：每一分都值得喝彩', '看台座无虚席，选手们在加油声里打出了多个精彩回合。'],
]

/**
 * Running and ended competitions get all three headlines, the others only the first two. Picture
 * numbers rise by three for each competition, so with index 1 and order 2 the number is 345 and no
 * two items share one. The dates step the same way: the first competition has news from 9, 6 and 3
 * days ago, and each later one a day earlier.
 */
export const raceNews = new Collection<RaceNews>(() =>
  competitions.all.flatMap((competition, index) =>
    HEADLINES.slice(0, statusOf(competition) > CompetitionStatus.closed ? 3 : 2).map(
      ([title, description], order) => ({
        match_id: competition.id,
        title: `${competition.name}：${title}`,
        image: competition.thumbnail.replace(/-\d+\./, `-${340 + index * 3 + order}.`),
        description,
        content: `<p>${description}</p><p>更多消息请关注赛事公告。</p>`,
        read_count: 320 + index * 57 + order * 11,
        create_time: moment(-9 + order * 3 - index, '10:00'),
      }),
    ),
  ),
)

/** What photographers brought home; nothing before the first day. */
export function picturesOf(competition: Competition): string[] {
  // The empty list also keeps filmsOf empty. Afterwards the seven picture numbers start at 360
  // plus ten times the id, so id 3 takes 390 to 396 and the ranges of two competitions never meet.
  if (statusOf(competition) < CompetitionStatus.running) return []
  return Array.from({ length: 7 }, (_, index) =>
    competition.thumbnail.replace(/-\d+\./, `-${360 + competition.id * 10 + index}.`),
  )
}

/**
 * Asks picturesOf instead of the status, so films and pictures appear at the same moment.
 */
export const filmsOf = (competition: Competition): string[] =>
  picturesOf(competition).length ? [video(competition.id), video(competition.id + 20)] : []

/** Partners, each with a sign. */
const PARTNERS = {
  海岸线运动用品: 'shirt-sport',
  澄屿人民医院: 'building-hospital',
  蓝湾饮用水: 'bottle',
}

/**
 * Three numbers are set aside for each competition: id 2 uses 6, 7 and 8. A fourth partner would
 * share its number with the first partner of the next competition.
 */
export const partnersOf = (competition: Competition) =>
  Object.entries(PARTNERS).map(([partner_name, sign], index) => ({
    partner_name,
    partner_logo: articlePhoto(sign, competition.id * 3 + index),
  }))
