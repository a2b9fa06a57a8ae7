import { App } from '@capacitor/app'
import { overlays } from './overlays.ts'
import { callHook, currentPage, goBack, openPages, relaunch } from './pages.ts'
import { isAsking, refusePrompt } from './prompts.ts'
import { closeSheet, hasOpenSheet } from './sheets.ts'
import { isPhone } from './system.ts'

/**
 * The phone's back key. It closes what lies uppermost: a question is answered with no, then come the
 * views over the pages and the page's own sheets. The page may handle it, else it closes; on the
 * lowest tab page the key leaves the app.
 */
export function pressBack(): void {
  if (refusePrompt()) return
  const overlay = overlays.at(-1)
  if (overlay) return overlay.close()
  if (closeSheet()) return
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
    const covered = overlays.length || isAsking() || hasOpenSheet()
    const leaving = !covered && page?.row.tab && openPages().length === 1
    if (leaving) return history.back()
    history.pushState('inside', '')
    pressBack()
  })
}
