import L from 'leaflet'
import { isPlaced, readPoint } from './coordinates'
import type { MapCallout, MapMarker } from './types'

interface DrawnMarker {
  marker: MapMarker
  /** What the element was made of; it is made anew only when that changes. */
  look: string
  layer: L.Marker
}

type Tapped = (event: 'markerTap' | 'calloutTap', id: MapMarker['id']) => void

/** Draws a map's markers with their callouts; of a further list, those that are other objects than before. */
export function drawMarkers(map: L.Map, tapped: Tapped) {
  let drawn = new Map<MapMarker['id'], DrawnMarker>()
  let opened: MapMarker['id'] | undefined

  map.on('click', () => open(undefined))

  function open(id: MapMarker['id'] | undefined): void {
    opened = id
    for (const one of drawn.values()) showCallout(one)
    const layer = id === undefined ? undefined : drawn.get(id)?.layer
    if (layer) revealCallout(map, layer)
  }

  function showCallout({ marker, layer }: DrawnMarker): void {
    const shown = marker.callout?.display === 'ALWAYS' || marker.id === opened
    const callout = layer.getElement()?.querySelector<HTMLElement>('.map-callout')
    if (callout) callout.hidden = !shown
    layer.setZIndexOffset(marker.id === opened ? 2000 : shown && callout ? 1000 : 0)
  }

  function draw(marker: MapMarker): DrawnMarker {
    const known = drawn.get(marker.id)
    if (known?.marker === marker) return known
    const { latitude, longitude } = readPoint(marker)
    const look = JSON.stringify({ ...marker, latitude: 0, longitude: 0, rotate: 0 })
    const icon = look === known?.look ? undefined : makeIcon(marker)
    // Without an icon of its own from the start it asks for pictures that the app doesn't have.
    const layer = known?.layer ?? L.marker([latitude, longitude], { icon }).addTo(map)
    if (known && icon) layer.setIcon(icon)
    if (!known) {
      layer.on('click', ({ originalEvent }) => {
        const onCallout = (originalEvent.target as Element).closest('.map-callout')
        if (!onCallout) open(marker.id)
        tapped(onCallout ? 'calloutTap' : 'markerTap', marker.id)
      })
    }
    const element = layer.getElement()
    if (element) {
      element.ariaLabel = marker.title || marker.callout?.content || '位置'
      const time = known ? (marker.moveTime ?? 0) : 0
      element.style.transition = time ? `transform ${time}ms linear` : ''
      element.style.setProperty('--turn', `${marker.rotate ?? 0}deg`)
    }
    layer.setLatLng([latitude, longitude])
    return { marker, look, layer }
  }

  /** A name that the page shows from now on takes the place of the one that was tapped. */
  function isShownAnew({ id, callout }: MapMarker): boolean {
    const before = drawn.get(id)?.marker.callout?.display
    return callout?.display === 'ALWAYS' && before === 'BYCLICK'
  }

  return (markers: MapMarker[]): void => {
    const openedBefore = opened
    opened = markers.find(isShownAnew)?.id ?? opened
    const before = drawn
    drawn = new Map(markers.filter(isPlaced).map((marker) => [marker.id, draw(marker)]))
    for (const [id, { layer }] of before) if (!drawn.has(id)) layer.remove()
    for (const [id, one] of drawn) {
      if (one !== before.get(id) || opened !== openedBefore) showCallout(one)
    }
  }
}

function makeIcon({ iconPath, width, height, title, anchor, callout }: MapMarker): L.DivIcon {
  const element = document.createElement('div')
  const icon = document.createElement('img')
  Object.assign(icon, { src: iconPath, alt: title ?? callout?.content ?? '' })
  icon.style.cssText = `width:${width}px;height:${height}px`
  icon.addEventListener('error', () => icon.replaceWith(makeDot(icon.alt)), { once: true })
  element.append(icon)
  if (callout?.content) element.append(makeCallout(callout))
  return L.divIcon({
    html: element,
    className: 'map-marker',
    iconSize: [width, height],
    iconAnchor: [width / 2, anchor === 'centre' ? height / 2 : height],
  })
}

/** Stands for a marker whose picture does not come. */
function makeDot(label: string): HTMLElement {
  const dot = document.createElement('i')
  dot.className = 'map-dot'
  dot.setAttribute('role', 'img')
  dot.setAttribute('aria-label', label)
  return dot
}

function makeCallout(callout: MapCallout): HTMLElement {
  const element = document.createElement('span')
  element.className = 'map-callout'
  element.textContent = callout.content
  const pixels = (value?: number) => (value === undefined ? '' : `${value}px`)
  Object.assign(element.style, {
    color: callout.color ?? '',
    background: callout.bgColor ?? '',
    fontSize: pixels(callout.fontSize),
    padding: pixels(callout.padding),
    borderRadius: pixels(callout.borderRadius),
    borderWidth: pixels(callout.borderWidth),
    borderColor: callout.borderColor ?? '',
  })
  return element
}

/** Moves the map just so far that an opened callout can be read. */
function revealCallout(map: L.Map, layer: L.Marker): void {
  const callout = layer.getElement()?.querySelector<HTMLElement>('.map-callout')
  if (!callout) return
  const side = callout.offsetWidth / 2 + 12
  const above = callout.offsetHeight + callout.parentElement!.offsetHeight + 20
  map.panInside(layer.getLatLng(), {
    paddingTopLeft: [side, above],
    paddingBottomRight: [side, 12],
  })
}
