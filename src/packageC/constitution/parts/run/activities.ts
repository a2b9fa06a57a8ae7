import { ConstitutionRequest } from '@/common/ConstitutionRequest'
import type { MarathonLinePoint } from '@/domains/runs/course'
import type { RoutePoint, RunPurpose } from '@/domains/runs/progress'
import { isRunKind, RunKind } from '@/domains/runs/runKinds'
import type { PageQuery } from '@/runtime/address'
import { storage } from '@/runtime/storage'
import { askRuns } from '../askRuns'
import { readGoal } from './goals'

/** A marathon that the member has signed up for and that is under way. */
export interface MarathonOrderEntry {
  marathon_id: number
  marathon_name: string
  marathon_thumbnail: string
}

const LAST_KIND = 'lastActivityType'
const LAST_ID = 'lastActivityId'

const noGoal = readGoal(0, 0)

/** An id belongs to its kind, and a homework's to its run alone: another run does not take it over. */
export function rememberPurpose({ activityType, activityId, adolescentId }: RunPurpose): void {
  storage.set(LAST_KIND, activityType)
  storage.set(LAST_ID, adolescentId ? 0 : activityId)
}

const plainPurpose = (activityType: RunKind, activityId: number | string = 0): RunPurpose => ({
  activityType,
  activityId,
  homeworkId: 0,
  adolescentId: 0,
  ...noGoal,
})

/** A run of another kind begins without the ids and the goal of the former one. */
export const purposeOfKind = (kind: RunKind) => plainPurpose(kind)

/** What the page was opened for; undefined when the query names no activity. */
export function askedPurpose(query: PageQuery): RunPurpose | undefined {
  const { activityType, id, goalType, goalNumber, adolescentId } = query
  if (!activityType || !id || !isRunKind(activityType)) return undefined
  return {
    activityType: Number(activityType) as RunKind,
    activityId: id,
    homeworkId: id,
    adolescentId: adolescentId ?? 0,
    ...readGoal(goalType, goalNumber),
  }
}

export function lastPurpose(): RunPurpose {
  const kind = storage.get(LAST_KIND)
  return kind !== undefined && isRunKind(kind)
    ? plainPurpose(Number(kind) as RunKind, storage.get(LAST_ID) ?? 0)
    : plainPurpose(RunKind.free)
}

const { simpleConfig } = ConstitutionRequest

export const readMarathons = () =>
  askRuns<MarathonOrderEntry[]>({
    url: simpleConfig.marathonOrderList,
    data: { is_all: 1, status: 1, marathon_status: 4 },
  })

export const readCourse = (marathon_id: number | string) =>
  askRuns<MarathonLinePoint[]>({
    url: simpleConfig.marathonLine,
    data: { marathon_id, is_all: 1 },
  })

/** The points that count already, as far as they can be had; they come as a list or a record. */
export async function readPassed(marathon_id: number | string): Promise<RoutePoint[]> {
  const passed = await askRuns<RoutePoint[] | Record<string, RoutePoint>>({
    url: simpleConfig.marathonPassPoint,
    data: { marathon_id },
  }).catch((reason) => void console.log('已完成的路段未加载', reason))
  return Object.values(passed ?? {})
}

/** Tells the race how far the runner is. */
export const sendProgress = (
  marathon_id: number | string,
  startTime: number,
  tracklist: unknown[],
) =>
  askRuns({
    url: simpleConfig.marathonRealTime,
    method: 'POST',
    data: { marathon_id, begin_time: Math.round(startTime / 1000), tracklist },
  })
