import { platform } from '../system.ts'
import { iPhonePositions } from './iPhonePositions.ts'
import { beginSteadyPositions, hearSteadyPositions } from './steadyPositions.ts'

/** A position as the satellites give it (WGS-84). */
export type RawPosition = Pick<
  GeolocationCoordinates,
  'latitude' | 'longitude' | 'accuracy' | 'altitude' | 'speed'
> &
  Partial<Pick<GeolocationCoordinates, 'altitudeAccuracy'>>

export interface PositionSource {
  current(): Promise<RawPosition>
  watch(moved: (position: RawPosition) => void, failed: (error: unknown) => void): () => void
}

const options = { enableHighAccuracy: true, timeout: 10_000, maximumAge: 0 }

const webView: PositionSource = {
  async current() {
    const { coords } = await new Promise<GeolocationPosition>((resolve, reject) =>
      navigator.geolocation.getCurrentPosition(resolve, reject, options),
    )
    return coords
  },
  watch(moved, failed) {
    const id = navigator.geolocation.watchPosition(({ coords }) => moved(coords), failed, options)
    return () => navigator.geolocation.clearWatch(id)
  },
}

/**
 * On iOS the web view would ask the user again at every start. On Android the phone's own way wants
 * Google's services, which many phones lack.
 */
const usual = platform === 'ios' ? iPhonePositions : webView

/** The usual positions, and in their place the steady ones of a run, from the first of these on. */
export const positionSource: PositionSource = {
  current: usual.current,
  watch(moved, failed) {
    let isSteady = false
    let stopUsual = () => {}
    const watchUsual = () => {
      isSteady = false
      stopUsual = usual.watch(
        (position) => {
          if (isSteady) return
          moved(position)
          beginSteadyPositions()
        },
        (error) => {
          if (!isSteady) failed(error)
        },
      )
    }
    const stopSteady = hearSteadyPositions({
      moved(position) {
        if (!isSteady) stopUsual()
        isSteady = true
        moved(position)
      },
      ended() {
        if (isSteady) watchUsual()
      },
    })
    watchUsual()
    return () => {
      stopSteady()
      stopUsual()
    }
  },
}
