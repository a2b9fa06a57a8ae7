import { relaunch } from './pages.ts'

const ENTRY = '/pages/index/index'

/**
 * Opens the page that the browser's address names, else the entry page. Anybody can write a link: `check`
 * gives what is to be opened of it.
 */
export async function openFirstPage(check: (link: string) => string | undefined): Promise<void> {
  const { pathname, search, hash } = location
  const address = pathname === '/' ? ENTRY : check(pathname + search + hash)
  await relaunch(address ?? ENTRY).catch(() => relaunch(ENTRY))
}
