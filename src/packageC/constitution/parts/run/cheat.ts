import type { AntiSpamInfo, TrackPoint } from '@/domains/runs/progress'
import type { platform } from '@/runtime/system'

type AccessPoints = { bssid: string }[]

/** Takes away what both lists hold; gives how many are left of each. */
function unmatched(earlier: AccessPoints, later: AccessPoints): number {
  const rest = [...later]
  const gone = earlier.filter(({ bssid }) => {
    const found = rest.findIndex((point) => point.bssid.includes(bssid))
    if (found >= 0) rest.splice(found, 1)
    return found < 0
  })
  return gone.length + rest.length
}

/** The share of moments after which the phone still saw the same access points around it. */
export function calCheat({ pointTypes = [], wifiList = [] }: AntiSpamInfo, threshold = 0): string {
  const unchanged = wifiList.slice(1).filter((later, index) => {
    const earlier = wifiList[index]!
    const left = unmatched(earlier, later)
    return !left || left / (earlier.length + later.length + 1) < threshold
  })
  return (unchanged.length / (pointTypes.length || 1)).toFixed(2)
}

/** Where the access points stay unknown: the share of positions without an altitude. */
const flatShare = (track: TrackPoint[]) =>
  track.length ? track.filter(({ altitude }) => !altitude).length / track.length : 0

export const cheatMeasure = (
  samples: AntiSpamInfo,
  track: TrackPoint[],
  phone: typeof platform,
  threshold = 0,
): number | string => (phone === 'android' ? calCheat(samples, threshold) : flatShare(track))
