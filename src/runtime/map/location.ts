import { bus } from '../bus.ts'
import { toChineseMap, type GeoPoint } from './coordinates.ts'
import { positionSource, type RawPosition } from './positionSource.ts'
import { simulation } from '../simulation.ts'
import { platform } from '../system.ts'

/** Where the phone is. What its sensors do not know is absent. */
export interface LocationFix extends GeoPoint {
  /** Radius in metres. */
  accuracy: number
  /** Metres above the sea. */
  altitude?: number
  /** How far the altitude may be off, in metres. */
  altitudeAccuracy?: number
  /** Metres per second. */
  speed?: number
}

/** Takes one fresh position; rejects when the user refuses it or there is no signal. */
export async function locate(): Promise<LocationFix> {
  return simulation.position ?? readFix(await positionSource.current())
}

/** Reports each new position until the returned function is called. */
export function watchLocation(
  moved: (fix: LocationFix) => void,
  failed: (error: unknown) => void = () => {},
): () => void {
  const stopSimulated = bus.on('simulated_position', moved)
  const stop = positionSource.watch(
    (position) => moved(simulation.position ?? readFix(position)),
    (error) => (simulation.position ? moved(simulation.position) : failed(error)),
  )
  return () => {
    stopSimulated()
    stop()
  }
}

function readFix(position: RawPosition): LocationFix {
  const { accuracy, altitude, altitudeAccuracy, speed } = position
  // iOS always names an altitude; one without an accuracy is none.
  const isKnown = platform !== 'ios' || Number(altitudeAccuracy) > 0
  return {
    ...toChineseMap(position),
    accuracy,
    altitude: isKnown ? (altitude ?? undefined) : undefined,
    altitudeAccuracy: isKnown ? (altitudeAccuracy ?? undefined) : undefined,
    speed: speed ?? undefined,
  }
}
