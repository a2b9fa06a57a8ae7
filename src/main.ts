import settings from '@settings'
import { needsFrame, showFrame, usesMouse } from './runtime/desktopFrame'
import { loadAddressedPage } from './runtime/addressedPage'
import { storageRead } from './runtime/storage'
import { askPhone } from './runtime/system'
import { useCityZone } from './values/cityZone'

if (needsFrame()) {
  const frame = showFrame()
  if (__DEVELOPMENT__) void import('./development/panel').then(({ showPanel }) => showPanel(frame))
} else {
  // The controls hear touches only.
  if (usesMouse()) void import('@vant/touch-emulator')
  void startApp()
}

/** The app's own code is long: whatever else the first page needs comes beside it. */
async function startApp(): Promise<void> {
  // The addressed page may know the day before the app's own code is there.
  useCityZone(settings.cityZone)
  await Promise.all([storageRead, askPhone()])
  loadAddressedPage()
  const { start } = await import('./start')
  await start()
}
