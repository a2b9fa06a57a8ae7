import type { GeoPoint, LoosePoint } from '@/runtime/map/coordinates'
import type { SchoolTask } from '@/domains/schoolSport/runRule'
import type { RunKind } from './runKinds'

export const RunState = { idle: 0, running: 1, paused: 2 } as const

/** What a run is for; it is saved with the run, so that a restored one still counts for it. */
export interface RunPurpose {
  activityType: RunKind
  /** The campaign, friendship activity or marathon; 0 for none. */
  activityId: number | string
  /** The id that the page was opened with. */
  homeworkId: number | string
  /** The child whose homework the run is. */
  adolescentId: number | string
  /** 0 none, 1 kilometres, 2 minutes. */
  goalType: number
  goalNumber: number
  /** What the school asks, of a school run. */
  task?: SchoolTask
}

/** The run in progress. */
export interface RunProgress extends RunPurpose {
  /** Whose run it is. */
  member_id: number
  state: number
  /** Kilometres. */
  miles: number
  steps: number
  stepFrequencies: CadenceSample[]
  /** Seconds of each completed kilometre. */
  paceList: number[]
  /** Seconds of running since the last completed kilometre. */
  currentMileTime: number
  /** Seconds of running. */
  time: number
  /** Check-in points passed. */
  points: number
  /** Unix milliseconds; the end is 0 until the run stops. */
  startTime: number
  endTime: number
  totalPauseTime: number
  faceResult: number
  /** Until when a photo of the runner's face is taken, in Unix milliseconds; absent before the last point. */
  faceDue?: number
  points_router?: number
  face_url?: string
  /** Metres off the planned route. */
  offset_distance?: number
  cheat?: number | string
}

export interface CadenceSample {
  /** Unix milliseconds. */
  time: number
  /** Steps a second. Some counters report infinity, which storage turns into null. */
  frequency: number | null
  /** Since the start; kilometres. */
  steps: number
  distance: number
}

/** A position on the way, as it was measured. */
export interface TrackPoint extends GeoPoint {
  accuracy: number
  altitude?: number
  altitudeAccuracy?: number
  /** 1 running, 2 paused. */
  state: number
  /** Unix milliseconds. */
  time: number
}

export const PointKind = { checkIn: 0, kilometre: 2, start: 3, end: 4 } as const

/** A point with a marker of its own on the map. */
export interface MarkerPoint extends LoosePoint {
  type: number
  name: string
  id?: number | string
  /** Position in the order of the check-in points, from 0. */
  index?: number
  pass?: boolean
  passTimes?: number
  /** Metres from the runner. */
  distance?: number
  /** Whole kilometres completed here. */
  nextMiles?: number
  partner?: Partner
}

/** The sponsor of a point. */
interface Partner {
  id?: number | string
  image: string
  imageRound?: string
  width?: number
  height?: number
}

/** A point of the planned route. */
export interface RoutePoint extends LoosePoint {
  id?: number | string
  name?: string
  list_order?: number
  /** 1: a new part of the line starts here. */
  starter?: number
  pass?: boolean | number
}

/** All that belongs to a run; it is saved and restored as a whole. */
export interface RunSession {
  run: RunProgress
  polylinePoints: TrackPoint[]
  routerlinePoints: RoutePoint[]
  markerPoints: MarkerPoint[]
  antiSpamInfo: AntiSpamInfo
}

/** What the phone noted at the turning points of a run, each list in the order of its arrival. */
export interface AntiSpamInfo {
  pointTypes?: string[]
  battery?: unknown[]
  wifiList?: { bssid: string }[][]
}

export const freshRun = (purpose: RunPurpose, member_id: number): RunProgress => ({
  ...purpose,
  member_id,
  state: RunState.idle,
  miles: 0,
  steps: 0,
  stepFrequencies: [],
  paceList: [],
  currentMileTime: 0,
  time: 0,
  points: 0,
  startTime: 0,
  endTime: 0,
  totalPauseTime: 0,
  faceResult: 0,
})
