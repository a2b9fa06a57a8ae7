import { Geolocation, type Position } from '@capacitor/geolocation'
import { bus } from './bus.ts'
import { toChineseMap, type GeoPoint } from './coordinates.ts'
import { simulation } from './simulation.ts'

/** Where the phone is. What its sensors do not know is absent. */
export interface LocationFix extends GeoPoint {
  /** Radius in metres. */
  accuracy: number
  /** Metres above the sea. */
  altitude?: number
  /** Metres per second. */
  speed?: number
}

const options = { enableHighAccuracy: true, timeout: 10_000, maximumAge: 0 }

/** Takes one fresh position; rejects when the user refuses it or there is no signal. */
export async function locate(): Promise<LocationFix> {
  if (simulation.position) return simulation.position
  return readFix(await Geolocation.getCurrentPosition(options))
}

/** Reports each new position until the returned function is called. */
export function watchLocation(
  moved: (fix: LocationFix) => void,
  failed: (error: unknown) => void = () => {},
): () => void {
  const stopSimulated = bus.on('simulated_position', moved)
  const watch = Geolocation.watchPosition(options, (position, error) =>
    position ? moved(simulation.position ?? readFix(position)) : failed(error),
  )
  watch.catch(failed)
  return () => {
    stopSimulated()
    watch.then(
      (id) => Geolocation.clearWatch({ id }),
      () => {},
    )
  }
}

function readFix({ coords }: Position): LocationFix {
  const { accuracy, altitude, speed } = coords
  return {
    ...toChineseMap(coords),
    accuracy,
    altitude: altitude ?? undefined,
    speed: speed ?? undefined,
  }
}
