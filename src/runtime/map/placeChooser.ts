import { type GeoPoint, isPlaced, type LoosePoint } from './coordinates.ts'
import { showOverlay } from '../overlays.ts'
import { showToast } from '../prompts.ts'

/** A place with the full address from the province down. */
export interface ChosenPlace extends GeoPoint {
  name: string
  address: string
}

export interface ShownPlace extends GeoPoint {
  name?: string
  address?: string
}

/**
 * Lets the user choose a place on a map, from a point, from where the phone is, or among the places
 * that some words find; a cancel rejects.
 */
export async function choosePlace(
  start: Partial<LoosePoint> = {},
  words = '',
): Promise<ChosenPlace> {
  const place = await showOverlay<ChosenPlace>(() => import('./PlaceChooser.vue'), {
    start,
    words,
  })
  if (!place) throw new Error('用户取消')
  return place
}

/** Shows a place on a map, with a way to it in the phone's map app. */
export async function openPlace(place: ShownPlace): Promise<void> {
  if (!isPlaced(place)) return showToast('该地点没有位置信息')
  await showOverlay(() => import('./PlaceView.vue'), { place })
}
