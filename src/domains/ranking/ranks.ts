import { listOf, parseResponse, recordOf } from '@/common/answers'
import { config } from '@/common/config'
import { request } from '@/common/request'
import { requireLoginHere } from '@/common/tool/navigate'

export const RankKind = { run: 1, school: 2, organisation: 3 } as const
export const Measure = { steps: 1, distance: 2 } as const
/** The whole school, or the viewer's college. */
export const Range = { college: 2, school: 3 } as const
export const Period = { week: 2, month: 3, year: 4 } as const

type Id = number | string

/** A place in a ranking. What it is called and counted by differs between the rankings. */
export interface RankRow {
  id?: Id
  member_id?: Id
  student_id?: Id
  school_id?: Id
  staff_id?: Id
  avatar?: string
  member?: { id?: Id; avatar?: string; user_nickname?: string }
  user_nickname?: string
  student_name?: string
  member_name?: string
  college_name?: string
  grade_name?: string
  dept_name?: string
  num?: number | string
  count?: number | string
  count_num?: number | string
  count_step?: number | string
  count_distance?: number | string
  like?: number
  is_like?: number
  /** The place of the viewer's own row. */
  rownum?: number
}

interface RankQuery {
  kind: number
  measure: number
  page?: number
  size?: number
  period?: number
  /** Of a school's ranking. */
  range?: number
}

export interface RankPage {
  rows: RankRow[]
  /** The viewer's own row. */
  own?: RankRow
}

/** Reads a page of a ranking; rejects when it does not come. */
export async function readRanks(query: RankQuery): Promise<RankPage> {
  const { kind, measure, page = 1, size = 10, period = Period.week, range = Range.school } = query
  const paging = { page, size }
  const response = await request.request(
    {
      [RankKind.run]: {
        url: `${config.newHost}/v1/run/statistic/rank`,
        method: 'GET',
        data: { rank_type: measure, ...paging },
      },
      [RankKind.school]: {
        url: `${config.newHost}/v1/mon/statistic/rank`,
        method: 'GET',
        data: { date_type: period, type: range, rank_type: measure, ...paging },
      },
      [RankKind.organisation]: {
        url: `${config.host}/gov/statistic/rank`,
        method: 'POST',
        data: { date_type: period, type: measure, ...paging },
      },
    }[kind]!,
  )
  const answer = await parseResponse(response)
  const own = recordOf<{ member_date?: RankRow }>(answer)?.member_date
  const isKnown = own && (memberIdOf(own) || own.student_id || own.staff_id)
  return { rows: listOf<RankRow>(answer), own: isKnown ? own : undefined }
}

export const memberIdOf = (row: RankRow): Id => row.id || row.member_id || row.member?.id || 0

export const pictureOf = (row: RankRow): string => row.avatar || row.member?.avatar || ''

export const nameOf = (row: RankRow): string =>
  row.user_nickname || row.student_name || row.member_name || row.member?.user_nickname || ''

export function scoreOf(row: RankRow, measure: number): string {
  const counted = measure === Measure.steps ? row.count_step : row.count_distance
  const score = row.num ?? row.count ?? row.count_num ?? counted ?? 0
  return `${score || 0} ${measure === Measure.steps ? '步' : 'km'}`
}

const isSameMember = (one: RankRow, other: RankRow) =>
  (['id', 'student_id', 'staff_id'] as const).some((key) => one[key] && one[key] === other[key])

const folders: Record<number, string> = {
  [RankKind.run]: 'run',
  [RankKind.school]: 'school',
  [RankKind.organisation]: 'gov',
}

/**
 * Likes a member's place in a ranking or takes the like back, in every shown row of that member.
 * A refusal changes nothing.
 */
export async function toggleRankLike(
  row: RankRow,
  { kind, measure, shown }: { kind: number; measure: number; shown: RankRow[] },
): Promise<void> {
  if (!requireLoginHere()) return
  const is_like = row.is_like === 1 ? 0 : 1
  const address = `/v1/${folders[kind]}/statistic/like`
  const { like_count: like } = await request.send<{ like_count: number }>(address, {
    to_member_id: memberIdOf(row),
    to_student_id: row.student_id,
    school_id: row.school_id,
    to_staff_id: row.staff_id,
    type: measure,
    status: is_like,
  })
  for (const one of new Set([row, ...shown.filter((other) => isSameMember(row, other))])) {
    Object.assign(one, { like, is_like })
  }
}
