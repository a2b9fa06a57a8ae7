import { App } from '@capacitor/app'
import { currentPage, hide, show } from './pages.ts'
import { isPhone } from './system.ts'

/** Tells when the whole app comes to the front or leaves it; the page on top then shows or hides too. */
export function watchVisibility(listener: (front: boolean) => void): void {
  const changed = (front: boolean) => {
    const page = currentPage()
    if (front) listener(true)
    if (page) (front ? show : hide)(page)
    if (!front) listener(false)
  }
  if (isPhone) {
    // A notification centre pulled down over the app does not count as leaving it.
    void App.addListener('resume', () => changed(true))
    void App.addListener('pause', () => changed(false))
  } else document.addEventListener('visibilitychange', () => changed(!document.hidden))
}
