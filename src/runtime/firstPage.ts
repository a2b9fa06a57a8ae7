import { relaunch } from './pages.ts'

const ENTRY = '/pages/index/index'

/** Opens the page that the browser's address names, else the entry page. */
export async function openFirstPage(): Promise<void> {
  const { pathname, search, hash } = location
  if (pathname === '/') return relaunch(ENTRY)
  await relaunch(pathname + search + hash).catch(() => relaunch(ENTRY))
}
