import {
  closePage,
  currentPage,
  hide,
  loadCode,
  openPages,
  restartTabs,
  show,
  stack,
  takeDown,
  type OpenPage,
} from './pages.ts'

// What becomes of the open pages when a login ends, and when somebody logs in.

/**
 * Hides what a member had open whose login has ended: tab pages start anew, and the pages above them keep
 * what was typed there. But for the one on top, which stays until it is covered, only `recallMember` brings
 * them back. The login page is nobody's.
 */
export function forgetMember(loginPath: string): void {
  for (const page of stack.above) page.outlived = page.path !== loginPath
  restartTabs()
}

/**
 * The member is back: the pages can go on. What had only just opened may have been read without the login,
 * and opens anew. False when no page above the tab is left.
 */
export function recallMember(): boolean {
  if (!stack.above.some(({ outlived }) => outlived)) return false
  for (const page of openPages()) {
    page.outlived = false
    if (page !== currentPage()) openAnew(page)
  }
  return true
}

/** For a page that was read without the login, unless somebody has begun something there. */
export function openAnew(page: OpenPage): void {
  if (page.touched || page.atWork) return
  takeDown(page)
  void loadCode(page)
}

/** Somebody else uses the app now: nothing of the member before stays or goes on. */
export function dismissMember(): void {
  endWork()
  for (const page of stack.above) if (page.outlived) takeDown(page)
}

/** Closes the pages at work: their member leaves. */
export function endWork(): void {
  for (const page of stack.above.filter(({ atWork }) => atWork)) {
    page.atWork = false
    closePage(page)
  }
}

/** For a login that came late: the tab in front has shown what a visitor sees. */
export function showTabAgain(): void {
  const page = currentPage()
  if (!page?.row.tab) return
  hide(page)
  show(page)
}
