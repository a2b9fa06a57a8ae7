import { App } from '@capacitor/app'
import { inFrame } from './desktopFrame.ts'
import { overlays } from './overlays.ts'
import { callHook, currentPage, goBack, openPages, relaunch } from './pages.ts'
import { isAsking, refusePrompt } from './prompts.ts'
import { closeSheet, sheetInFront } from './sheets.ts'
import { isPhone } from './system.ts'

/**
 * The phone's back key. It closes what lies uppermost: a question is answered with no, then come the
 * views over the page and the page's own sheets. The page may handle it, else it closes; on the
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

/** Something lies over the page on top. */
const isCovered = () => Boolean(overlays.length || isAsking() || sheetInFront())

/** Hears the back key, or the browser's back button in its place, and the swipe back. */
export function hearBackKey(): void {
  if (isPhone) void App.addListener('backButton', pressBack)
  else hearBackButton()
  // A phone's browser has a swipe of its own, which counts as its back button.
  if (isPhone || inFrame) hearSwipes()
}

function hearBackButton(): void {
  history.replaceState('outside', '')
  history.pushState('inside', '')
  addEventListener('popstate', (event) => {
    // Open controls would each close by themselves.
    event.stopImmediatePropagation()
    if (event.state !== 'outside') return
    const leaving = !isCovered() && currentPage()?.row.tab && openPages().length === 1
    if (leaving) return history.back()
    history.pushState('inside', '')
    pressBack()
  })
}

/** A swipe that starts here, in px from the left edge, goes back. */
const EDGE = 24

/** The swipe does what the key does, but it never leaves the app. */
function hearSwipes(): void {
  let startX = -1
  addEventListener('touchstart', ({ touches: [touch] }) => {
    startX = touch.clientX < EDGE && maySwipeBack() ? touch.clientX : -1
  })
  addEventListener('touchend', ({ changedTouches: [touch] }) => {
    if (startX >= 0 && touch.clientX - startX > window.innerWidth / 4) pressBack()
    startX = -1
  })
}

function maySwipeBack(): boolean {
  const row = currentPage()?.row
  return isCovered() || !(row?.tab || row?.noSwipeBack)
}
