import { writeClipboard } from '../clipboard.ts'
import { fromChineseMap } from './coordinates.ts'
import type { ShownPlace } from './placeChooser.ts'
import { showToast } from '../prompts.ts'

/** Shows a place in the phone's own map app; a device without one copies the address. */
export async function openMapApp(place: ShownPlace): Promise<void> {
  const name = encodeURIComponent(place.name ?? place.address ?? '')
  if (/iPhone|iPad/.test(navigator.userAgent)) {
    location.href = `maps://?daddr=${place.latitude},${place.longitude}&q=${name}`
  } else if (/Android/.test(navigator.userAgent)) {
    const { latitude, longitude } = fromChineseMap(place)
    location.href = `geo:${latitude},${longitude}?q=${latitude},${longitude}(${name})`
  } else {
    const address = place.address || place.name || `${place.latitude},${place.longitude}`
    const copied = await writeClipboard(address).then(
      () => '，已复制地址',
      () => '',
    )
    await showToast(`此设备没有地图应用${copied}`)
  }
}
