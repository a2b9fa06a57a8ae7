import L from 'leaflet'
import { toLatLng } from './coordinates'
import { watchLocation } from './location'

/** Shows where the phone is until the returned function is called. */
export function showOwnPosition(map: L.Map): () => void {
  const dot = L.marker([0, 0], {
    icon: L.divIcon({ className: 'map-own-position', iconSize: [18, 18] }),
    interactive: false,
    keyboard: false,
    zIndexOffset: -1000,
  })
  const stop = watchLocation((fix) => dot.setLatLng(toLatLng(fix)).addTo(map))
  return () => {
    stop()
    dot.remove()
  }
}
