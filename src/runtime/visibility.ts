import { App } from '@capacitor/app'
import { currentPage, hide, show } from './pages.ts'
import { platform } from './system.ts'

/** Tells when the whole app comes to the front or leaves it; the page on top then shows or hides too. */
export function watchVisibility(listener: (front: boolean) => void): void {
  let isFront = true
  hearVisibility((front) => {
    if (front === isFront) return
    isFront = front
    const page = currentPage()
    if (front) listener(true)
    if (page) (front ? show : hide)(page)
    if (!front) listener(false)
  })
}

/** Neither a pulled-down notification centre nor a permission's dialog counts as leaving the app. */
function hearVisibility(changed: (front: boolean) => void): void {
  if (platform === 'ios') {
    // Sooner, the phone keeps the clipboard to itself.
    void App.addListener('appStateChange', ({ isActive }) => isActive && changed(true))
    void App.addListener('pause', () => changed(false))
  } else if (platform === 'android') {
    void App.addListener('appStateChange', ({ isActive }) => changed(isActive))
  } else document.addEventListener('visibilitychange', () => changed(!document.hidden))
}
