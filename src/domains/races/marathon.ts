import { listOf, parseResponse, recordOf } from '@/common/answers'
import { clockAheadOf } from '@/common/clockAhead'
import { MarathonRequest } from '@/common/MarathonRequest'
import { request } from '@/common/request'
import { showFailure } from '@/common/showFailure'
import type { Banner } from '@/common/tool/banner'
import { dayOfActivity } from './figures'
import type { ActivityRankRecord } from './rankFigures'
import { type MarathonRunEntryRecord, type RunDayRecord, runsByDay } from './runDays'

const { simpleConfig, ask } = MarathonRequest

/** An online marathon. Its times are Unix seconds, its distances kilometres. */
export interface MarathonActivityRecord {
  id: number
  name: string
  /** 0 no sign-up, 1 not yet open, 2 open, 3 closed, 4 the race is on, others over. */
  status: number
  type: number
  type_name: string
  join_count: number
  join_start_time: number
  join_end_time: number
  start_time: number
  end_time: number
  /** How far the phone's clock is ahead of the one by which these times pass, in ms. */
  clockAhead?: number
  /** The goal. */
  distance?: number
  /** `is_real` 1: for verified names only; `image`: the way. */
  rule?: { is_real?: number; image?: string }
  packageRule: string
  imgs?: string[]
  thumbnail: string
  background_image?: string
  banner?: Banner[]
  /** The member's sign-up: 0 to be paid, 1 paid. */
  order?: { id: number; status: number } | null
}

export interface MarathonPackageRecord {
  id: number
  name: string
  /** In yuan; 0 is free. */
  price: number | string
  image: string
}

/** A place in one of a marathon's rankings. */
export interface MarathonRankRecord extends ActivityRankRecord {
  rank: number
  user_nickname: string
  user_avatar: string
}

/** By what a marathon ranks its runners. */
export const MarathonRank = { completion: 1, valid: 3, total: 4 } as const

export interface MarathonRanking {
  rows: ActivityRankRecord[]
  /** The place of the member who is asked for. */
  own?: ActivityRankRecord
}

/** What a marathon's runner has done, day by day, and the places that it gives. */
export interface RunnerRecord {
  userRank: UserRankRecord
  runList: RunDayRecord[]
}

export interface UserRankRecord extends ActivityRankRecord {
  /** The day of the activity, 1 on its first one. */
  total_days?: number
  /** A marathon's places by completion, by what counts and by all kilometres. */
  rownum_1?: number
  rownum_3?: number
  rownum_4?: number
}

const defaults = {
  name: '',
  status: 0,
  type: 1,
  type_name: '',
  join_count: 0,
  rule: {},
  packageRule: '活动时间内未完赛不发放完赛奖品',
  imgs: [],
  thumbnail: '',
}

/** Nothing for a marathon that does not exist. */
export async function readMarathon(
  id: number | string,
): Promise<MarathonActivityRecord | undefined> {
  const response = await request.get(simpleConfig.marathonDetail, { id })
  const marathon = recordOf<MarathonActivityRecord>(await parseResponse(response))
  return marathon && { ...defaults, ...marathon, clockAhead: clockAheadOf(response) }
}

export async function readPackages(marathon_id: number | string): Promise<MarathonPackageRecord[]> {
  const data = { marathon_id, is_all: 1 }
  return listOf(await ask({ url: simpleConfig.marathonPackageList, data }))
}

const rankRow = (row: MarathonRankRecord): ActivityRankRecord => ({
  ...row,
  rownum: row.rank,
  username: row.user_nickname,
  avatar: row.user_avatar,
})

export async function readRanking(
  marathon_id: number | string,
  type: number,
  member_id?: number | string,
): Promise<MarathonRanking> {
  const answer = await ask<{ extend?: { member?: MarathonRankRecord | null } }>({
    url: simpleConfig.marathonRank,
    data: { marathon_id, is_all: 1, type, ...(member_id && { member_id }) },
  })
  const own = answer?.extend?.member
  return {
    rows: listOf<MarathonRankRecord>(answer, 'list').map(rankRow),
    own: own?.member_id ? rankRow(own) : undefined,
  }
}

/**
 * A runner's record, the member's own when nobody is named; nothing without a place in the rankings. A
 * ranking that does not come leaves out its place alone.
 */
export async function readRunner(
  { id, start_time, end_time }: MarathonActivityRecord,
  member_id?: number | string,
): Promise<RunnerRecord | undefined> {
  const types = Object.values(MarathonRank)
  const runs = readRuns(id, member_id)
  const readings = await Promise.allSettled(types.map((type) => readRanking(id, type, member_id)))
  const places = readings.map((one) => (one.status === 'fulfilled' ? one.value.own : undefined))
  if (!places.some(Boolean)) {
    const refused = readings.find((one) => one.status === 'rejected')
    if (refused) throw refused.reason
    return undefined
  }
  const userRank: UserRankRecord = Object.assign({}, ...places)
  userRank.total_days = dayOfActivity(start_time, end_time)
  types.forEach((type, index) => (userRank[`rownum_${type}`] = places[index]?.rownum))
  return { userRank, runList: runsByDay(await runs) }
}

/** Runs that do not come leave the rest of the record as it is. */
async function readRuns(marathon_id: number, member_id?: number | string) {
  const data = { marathon_id, is_all: 1, ...(member_id && { member_id }) }
  const answer = await ask({ url: simpleConfig.marathonRunRecord, method: 'GET', data }).catch(
    showFailure,
  )
  return listOf<MarathonRunEntryRecord>(answer)
}

/** What counts of the member's runs. */
export interface MarathonProgress {
  valid_distance: number | string
}

export async function readProgress(order_id: number): Promise<MarathonProgress | undefined> {
  return recordOf(await ask({ url: simpleConfig.marathonRecord, data: { id: order_id } }))
}
