import { LOGIN_PAGE, topages } from '@/common/tool/navigate'
import { currentPage, openPages } from '@/runtime/pages'
import { showDialog } from '@/runtime/prompts'

let asking = false

/** The login page is open, if only below what it leads to, such as a forgotten password. */
const isLoggingIn = () => openPages().some(({ path }) => path === LOGIN_PAGE.slice(1))

/**
 * Several requests are refused at once: they share one question. A page that opens by itself does not take it
 * away, but at the login nobody is asked.
 */
async function ask(content: string): Promise<boolean> {
  if (asking || isLoggingIn()) return false
  asking = true
  const confirmed = await showDialog({ title: '', content, stays: () => !isLoggingIn() })
  asking = false
  return confirmed
}

/** For a member who wants to leave: nobody asks them to log in again meanwhile. */
export async function withoutLoginDialog<Answer>(leave: () => Promise<Answer>): Promise<Answer> {
  asking = true
  try {
    return await leave()
  } finally {
    asking = false
  }
}

const INVITATION = '您还没有登录,登录可以查看更多信息,是否登录。'

/** Offers the login to a visitor, who then goes on to the given page. */
export async function toLogin(url: string, question = INVITATION): Promise<void> {
  if (!url) return
  if (await ask(question)) topages(url, true)
}

/** Offers the login to whoever was refused without one; they come back to the page of now. */
export const offerLogin = (question?: string) =>
  toLogin(currentPage()?.address ?? '/pages/user/index', question)

/**
 * Asks a member whose login has run out to log in again. A tab page opens anew after it; another one stays,
 * also where it was opened just before the question came up.
 */
export async function askForNewLogin(): Promise<void> {
  const confirmed = await ask('登录已过期，请重新登录。')
  if (!confirmed) return
  const page = currentPage()
  if (page?.row.tab) topages(page.address, true)
  else topages(`${LOGIN_PAGE}?stays=1`)
}
