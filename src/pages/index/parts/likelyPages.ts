import { tabBar } from '@/pageTable'
import { atRest } from '@/runtime/atRest'
import { loadedPage, loadPage, loadPageFiles } from '@/runtime/findPage'
import { sparesData } from '@/runtime/network'

const likelyPages = ['packageA/gym/detail', ...tabBar.map(({ path }) => path)]

/**
 * Fetches the code of what most people open next, while nothing else is asked for. What does not come now
 * comes when it is opened.
 */
export async function loadLikelyPages(): Promise<void> {
  await loadPageFiles().catch(() => {})
  for (const path of likelyPages.filter((path) => !loadedPage(path))) {
    await atRest()
    if (sparesData()) return
    await loadPage(path).catch(() => {})
  }
}
