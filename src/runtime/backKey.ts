import { App } from '@capacitor/app'
import { overlays } from './overlays.ts'
import { callHook, currentPage, goBack, openPages, relaunch } from './pages.ts'
import { isPhone } from './system.ts'

/** The phone's back key: the page may handle it, else it closes; on the lowest tab page it leaves the app. */
export function pressBack(): void {
  const overlay = overlays.at(-1)
  if (overlay) return overlay.close()
  const page = currentPage()
  if (!page || callHook(page, 'backPress')) return
  if (openPages().length > 1) void goBack()
  else if (!page.row.tab) void relaunch('/pages/index/index')
  else if (isPhone) void App.exitApp()
}

/** Gives the browser's back button the part of the phone's back key. */
export function hearBackKey(): void {
  if (isPhone) {
    void App.addListener('backButton', pressBack)
    return
  }
  history.replaceState('outside', '')
  history.pushState('inside', '')
  addEventListener('popstate', (event) => {
    if (event.state !== 'outside') return
    const page = currentPage()
    const leaving = !overlays.length && page?.row.tab && openPages().length === 1
    if (leaving) return history.back()
    history.pushState('inside', '')
    pressBack()
  })
}
