import settings from '@settings'
import type { MapCallout, MapLine, MapMarker } from '@/runtime/map/types'
import pauseArrow from './pauseArrow.svg'
import { PointKind, RunState, type MarkerPoint, type TrackPoint } from './progress'

export const LINE = { color: '#ef8252', width: 10 }

/** Beyond this number there are no numbered icons. */
const NUMBERED = 99

export const picture = (path: string) => `${settings.website}/constitution/${path}.png`

/** Points of a line that is drawn at once: a long way grows by its last one alone. */
const PIECE = 200

/**
 * The way in stretches of running and of pause. In one line they touch; apart, the ground between
 * them stays open. Each call adds what the track has gained.
 */
export function runnerWay(track: TrackPoint[], touching = false): () => MapLine[] {
  const lines: (MapLine & { points: TrackPoint[] })[] = []
  let known = 0

  function add(point: TrackPoint, before?: TrackPoint): void {
    const goesOn = before?.state === point.state
    const last = lines.at(-1)
    if (goesOn && last!.points.length < PIECE) return void last!.points.push(point)
    lines.push({
      ...LINE,
      points: before && (goesOn || touching) ? [before, point] : [point],
      goesOn,
      arrowLine: true,
      ...(point.state === RunState.running ? {} : { arrowIconPath: pauseArrow }),
    })
  }

  return () => {
    for (; known < track.length; known++) add(track[known]!, track[known - 1])
    return lines
  }
}

function iconOf({ type, index = 0, pass, nextMiles = 0 }: MarkerPoint): string {
  if (type === PointKind.start) return 'start_icon'
  if (type === PointKind.end) return 'end_icon'
  if (type === PointKind.kilometre) return nextMiles > NUMBERED ? 'km_icon' : `km/${nextMiles}`
  const number = index + 1
  if (number > NUMBERED) return pass ? 'check_point_on' : 'check_point_off'
  return `check_point_${pass ? 'passed' : 'unpass'}/${number}`
}

interface MarkerLook {
  id: number
  /** The name as shown; the point's own when absent. */
  title?: string
  display?: MapCallout['display']
}

/** A start, an end, a kilometre or a check-in point on the map. */
export function pointMarker(
  point: MarkerPoint,
  { id, title = point.name, display }: MarkerLook,
): MapMarker {
  const isCheckIn = point.type === PointKind.checkIn
  const size = isCheckIn ? 30 : 26
  const { partner } = point
  return {
    id,
    title,
    latitude: point.latitude,
    longitude: point.longitude,
    width: partner?.width ?? size,
    height: partner?.height ?? size,
    iconPath: partner?.imageRound ?? picture(iconOf(point)),
    callout: {
      content: isCheckIn && point.pass ? `${title}(已打卡)` : title,
      display: display ?? 'BYCLICK',
    },
  }
}
