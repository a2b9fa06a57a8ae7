import { ConstitutionRequest } from '@/common/ConstitutionRequest'
import {
  PointKind,
  type MarkerPoint,
  type RoutePoint,
  type RunPurpose,
} from '@/domains/runs/progress'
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

/** A point of a marathon's course; some are a sponsor's. */
export interface MarathonLinePoint extends RoutePoint {
  name: string
  partner?: { id?: number | string; image: string } | null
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

const SPONSOR_SIZE = 50

/** The sponsors' points, which count like check-in points. */
export const sponsorPoints = (course: MarathonLinePoint[]): MarkerPoint[] =>
  course
    .filter(({ partner }) => partner?.id)
    .map(({ partner, pass: _pass, ...point }, index) => ({
      ...point,
      type: PointKind.checkIn,
      index,
      pass: false,
      partner: {
        ...partner!,
        imageRound: `${partner!.image}?imageMogr2/crop/300x300|roundPic/radius/10000000`,
        width: 30,
        height: 30,
      },
    }))

/** Shows the sponsor's own picture, as soon as its size is known. */
export async function sizePartner({ partner }: MarkerPoint): Promise<void> {
  const picture = new Image()
  picture.src = partner!.image
  await picture.decode()
  const factor = Math.min(1, SPONSOR_SIZE / Math.max(picture.naturalWidth, picture.naturalHeight))
  Object.assign(partner!, {
    imageRound: partner!.image,
    width: Math.trunc(picture.naturalWidth * factor),
    height: Math.trunc(picture.naturalHeight * factor),
  })
}
