/*
 * Holds the youth matches with their projects and classes, and shapes them into records for the
 * app. A match stores only times; stateOf derives its state from them whenever asked, so sign-up
 * opens and closes without any update. Classes are not stored either: they follow from the
 * project's id and one shared list, which keeps their ids stable between calls. Entrants live
 * elsewhere and reach matchRecord as a list of portraits.
 */
import type {
  MatchSkuRecord,
  TeenMatchRecord,
  TeenProjectRecord,
} from '../../../src/service/teenagers/records.ts'
import { formatPattern } from '../../../src/values/dates.ts'
import { refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { Collection } from '../collection.ts'
import { photo, type Scene } from '../pictures.ts'
import { seconds } from '../seeded.ts'
import { table } from '../table.ts'
import { type Vote, VoteOwner, votes } from '../votes.ts'
import { programmeId, programmeName } from './programmes.ts'

/**
 * Keep the numbers rising with time, as other code compares them with >= to learn whether a match
 * has begun.
 */
export const MatchState = { soon: 0, signUp: 1, running: 2, ended: 5 } as const

const stateNames: Record<number, string> = { 0: '即将报名', 1: '报名中', 2: '进行中', 5: '已结束' }

export interface YouthMatch {
  id: number
  name: string
  image: string
  programme_id: number
  /** All times in Unix seconds. */
  join_start_time: number
  deadline_time: number
  start_time: number
  end_time: number
  address: string
  latitude: number
  longitude: number
  max_quantity: number
}

export const ProjectType = { single: 1, team: 2 } as const

export interface YouthProject {
  id: number
  match_id: number
  name: string
  type: number
  /** Played one against one, not ranked by result. */
  is_versus: boolean
  price: number
}

/** name|sport|scene|days to the deadline|days to the start|days long|places|address|position */
const MATCHES = `
澄屿市中小学生篮球联赛|篮球|basketball|12|20|9|240|澄屿市体育中心副馆|30.0052,122.1968
“小海豹杯”少儿游泳锦标赛|游泳|pool|-6|-1|3|180|蓝湾游泳馆|30.0022,122.1478
青少年乒乓球等级赛|乒乓球|table-tennis|-40|-32|2|96|市民广场文体中心|29.9892,122.2052
海岛少年帆船挑战赛|帆船|sea|60|75|3|60|帆影水上运动基地|29.9782,122.2246
校园足球四人制冠军赛|足球|football|-70|-62|6|160|澄屿中学球场|30.0088,122.1152`

/** match|name|type|one against one|price */
const PROJECTS = `
1|小学组三人篮球|2|1|0
1|初中组五人篮球|2|1|60
1|定点投篮|1|0|20
2|50米自由泳|1|0|40
2|50米蛙泳|1|0|40
2|4×50米接力|2|0|80
3|单打|1|0|30
3|团体|2|1|60
4|乐观型小帆船|1|0|120
5|小学组|2|1|0
5|初中组|2|1|0`

/** How early sign-up opens before its deadline. */
const DAYS_OF_SIGN_UP = 30

export const youthMatches = new Collection<YouthMatch>(() =>
  table(MATCHES).map((cells, index) => {
    // Sign-up opens 30 days before its deadline. A deadline in 12 days has thus been open for 18,
    // while one in 60 days opens in 30 and the match counts as soon until then.
    const [name, sport, scene, deadline, start, days, places, address, position] = cells
    const [latitude, longitude] = position!.split(',').map(Number)
    return {
      name: name!,
      image: photo(scene as Scene, 500 + index),
      programme_id: programmeId(sport!),
      join_start_time: seconds(Number(deadline) - DAYS_OF_SIGN_UP, '09:00'),
      deadline_time: seconds(Number(deadline), '18:00'),
      start_time: seconds(Number(start), '08:30'),
      end_time: seconds(Number(start) + Number(days), '17:30'),
      address: address!,
      latitude: latitude!,
      longitude: longitude!,
      max_quantity: Number(places),
    }
  }),
)

/**
 * The flag is compared with the text '1' because the cell '0' is a non-empty string and would
 * count as true.
 */
export const youthProjects = new Collection<YouthProject>(() =>
  table(PROJECTS).map(([match_id, name, type, is_versus, price]) => ({
    match_id: Number(match_id),
    name: name!,
    type: Number(type),
    is_versus: is_versus === '1',
    price: Number(price),
  })),
)

/**
 * The parameter name can be changed for calls that carry the match id under another one.
 */
export const matchNamed = (call: Call, name = 'match_id'): YouthMatch =>
  youthMatches.get(call.number(name, '赛事ID不能为空')) ?? refuse('该赛事不存在')

export const projectNamed = (call: Call): YouthProject =>
  youthProjects.get(call.number('project_id', '赛事项目ID不能为空')) ?? refuse('该赛事项目不存在')

export const projectsOf = ({ id }: YouthMatch) =>
  youthProjects.filter(({ match_id }) => match_id === id)

/**
 * Checks from the latest moment back to the earliest, so the first hit is the current state; each
 * limit belongs to the state it starts. Running begins at the sign-up deadline, not at start_time:
 * with a deadline on day 12 and a start on day 20, the days between already count as running.
 */
export function stateOf(match: YouthMatch): number {
  const now = seconds()
  if (now >= match.end_time) return MatchState.ended
  if (now >= match.deadline_time) return MatchState.running
  return now >= match.join_start_time ? MatchState.signUp : MatchState.soon
}

const date = (time: number) => formatPattern(new Date(time * 1000), 'yyyy/MM/dd')

/**
 * Both parts are needed, since owners of another type may have the same id.
 */
const isVoteOf =
  ({ id }: YouthMatch) =>
  ({ relate_type, object_id }: Vote) =>
    relate_type === VoteOwner.youthMatch && object_id === id

/** The match as its list and its page read it. */
export function matchRecord(match: YouthMatch, avatars: string[]): TeenMatchRecord {
  const state = stateOf(match)
  const sport = programmeName(match.programme_id)
  const { name, address, join_start_time, deadline_time } = match
  return {
    ...match,
    title: name,
    state,
    state_desc: stateNames[state]!,
    register_time: `${date(join_start_time)}-${date(deadline_time)}`,
    number: avatars.length,
    remain_number: Math.max(0, match.max_quantity - avatars.length),
    program_name: sport,
    sport_name: sport,
    activity_type: '青少年赛事',
    sponsor: '澄屿市体育局 澄屿市教育局',
    undertaking: '澄屿市青少年体育协会',
    co_unit: '澄屿市志愿者协会',
    people_list: avatars.slice(0, 6),
    people_number: avatars.length,
    club_id: 0,
    has_vote: votes.find(isVoteOf(match)) ? 1 : 0,
    content: `<p>${name}将在${address}举行，面向全市在校中小学生。</p><p>参赛学生须由学校或俱乐部统一报名，携带学生证与健康证明，提前四十分钟检录。</p>`,
  }
}

/**
 * An order_id of 0 stands for no order and gives a user_info of null.
 */
export const projectRecord = (project: YouthProject, order_id = 0): TeenProjectRecord => ({
  project_id: project.id,
  project_name: project.name,
  program_name: programmeName(youthMatches.get(project.match_id)!.programme_id),
  type: project.type,
  project_price: project.price,
  user_info: order_id ? { order_id } : null,
})

interface Property {
  id: number
  name: string
  values: Record<number, string>
}

/**
 * Value ids are unique across both properties, which lets hasOptions compare bare values without
 * knowing their property. A new property has to go on with unused numbers.
 */
const PROPERTIES: Property[] = [
  { id: 1, name: '组别', values: { 1: '甲组', 2: '乙组' } },
  { id: 2, name: '性别', values: { 3: '男子', 4: '女子' } },
]

/** Every project is divided into the same classes; the girls' older one is closed. */
const CLASSES = [
  [1, 3],
  [1, 4],
  [2, 3],
  [2, 4],
].map((values) => ({
  values,
  status: values.join() === '1,4' ? 0 : 1,
  names: values.map((value, index) => {
    // The position in the pair selects the property, so [1, 3] reads as group 1 and sex 3.
    // Swapping the two would look the names up in the wrong property.
    const { id, name, values: known } = PROPERTIES[index]!
    return { pair: `${id}:${value}`, name, value: known[value]! }
  }),
}))

export interface ProjectClass {
  id: number
  values: number[]
  /** As "组别:甲组;性别:男子". */
  skuname: string
}

/**
 * The id is the project's times ten plus the position from 1, so project 3 has classes 31 to 34.
 * More than nine classes would run into the next project's ids.
 */
export const classesOf = (project: YouthProject): ProjectClass[] =>
  CLASSES.map(({ values, names }, index) => ({
    id: project.id * 10 + index + 1,
    values,
    skuname: names.map(({ name, value }) => `${name}:${value}`).join(';'),
  }))

/**
 * The index still fits CLASSES because classesOf keeps its order. For project 3 this leaves 31, 33
 * and 34.
 */
export const openClassesOf = (project: YouthProject) =>
  classesOf(project).filter((_, index) => CLASSES[index]!.status)

/** Whether a class has all the asked values, given as "1,3". */
export const hasOptions = ({ values }: ProjectClass, call: Call) =>
  call.list('option_ids').every((value) => values.includes(Number(value)))

/**
 * Lists closed classes too, with status 0, so the app can show them as not available. The ids must
 * follow the same formula as in classesOf. The first class has the properties "1:1;2:3", and
 * props_list maps each such pair to its text, as "1:2" to "组别:乙组".
 */
export const skuRecord = (project: YouthProject): MatchSkuRecord => ({
  sku_list: CLASSES.map(({ names, status }, index) => ({
    id: project.id * 10 + index + 1,
    properties: names.map(({ pair }) => pair).join(';'),
    properties_name: names.map(({ pair, name, value }) => `${pair}:${name}:${value}`).join(';'),
    status,
  })),
  props_list: Object.fromEntries(
    PROPERTIES.flatMap(({ id, name, values }) =>
      Object.entries(values).map(([value, text]) => [`${id}:${value}`, `${name}:${text}`]),
    ),
  ),
})
