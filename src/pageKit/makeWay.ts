import { watch } from 'vue'
import { toReplcePage } from '@/common/tool/navigate'
import { type AnyComponent, currentPage, openPages, pageOf } from '@/runtime/pages'

/**
 * A page that is done gives way to the next one: at once or, where another page covers it, as soon as it shows
 * again. One that is left before opens nothing.
 */
export function makeWay(component: AnyComponent, address: string): void {
  const page = pageOf(component)
  if (page === currentPage()) return toReplcePage(address)
  const stop = watch(currentPage, (top) => {
    const isLeft = !openPages().includes(page!)
    if (isLeft || top === page) stop()
    if (!isLeft && top === page) toReplcePage(address)
  })
}
