import { currentPage, openPage, replacePage } from '@/runtime/pages'
import { storage } from '@/runtime/storage'

export const LOGIN_PAGE = '/packageE/login/login'

/** Whether a member is logged in. */
export const isLoggedIn = () => storage.has('user_info')

export const isAtLogin = () => currentPage()?.path === LOGIN_PAGE.slice(1)

/** Opens a page; where it needs a login and nobody is logged in, the login page comes first. */
export const topages = (url: string, needLogin = false) => guarded(openPage, url, needLogin)

/** Whether a member is logged in; a visitor is led to the login, and from there back to this page. */
export function requireLogin(): boolean {
  const isMember = isLoggedIn()
  if (!isMember) topages(currentPage()!.address, true)
  return isMember
}

/** As `requireLogin`, for a page that stays below the login as it is, with what was typed there. */
export function requireLoginHere(): boolean {
  const isMember = isLoggedIn()
  if (!isMember) {
    storage.set('loginThenJumpUrl', currentPage()!.address)
    topages(`${LOGIN_PAGE}?stays=1`)
  }
  return isMember
}

/** As `topages`, in place of the current page. */
export const toReplcePage = (url: string, needLogin = false) => guarded(replacePage, url, needLogin)

function guarded(open: (url: string) => Promise<void>, url: string, needLogin: boolean) {
  const detour = needLogin && !isLoggedIn()
  if (detour) {
    storage.set('loginThenJumpUrl', url)
    if (isAtLogin()) return
  }
  open(detour ? LOGIN_PAGE : url).catch((error: unknown) => console.log('页面未打开', error))
}
