import { markRaw, shallowReactive, type Component, type ComponentPublicInstance } from 'vue'
import { windowDefaults, type PageRow } from '@/pageTable'
import { readAddress, resolvePath, type PageQuery } from './address.ts'
import { findPage } from './findPage.ts'

export type PageHook =
  | 'load'
  | 'show'
  | 'ready'
  | 'hide'
  | 'unload'
  | 'pullDownRefresh'
  | 'reachBottom'
  | 'pageScroll'
  | 'barButton'
  | 'backPress'

/** One open page. */
export interface OpenPage {
  readonly id: number
  /** The path in the page table, "packageA/gym/detail" for instance. */
  readonly path: string
  readonly query: PageQuery
  /** The address as it was opened, query included. */
  readonly address: string
  readonly row: PageRow
  readonly component: Component
  title: string
  /** The page's own object, once it is built: a page above may read and set its data. */
  // oxlint-disable-next-line typescript/no-explicit-any -- every page has data of its own
  instance?: ComponentPublicInstance & Record<string, any>
  refreshing: boolean
  shown: boolean
  /** The opener hears the events that this page sends to it. */
  tellOpener(event: string, ...values: unknown[]): void
}

export interface OpenOptions {
  /** What the opener does when the opened page calls `tellOpener`. */
  events?: Record<string, (...values: never[]) => void>
}

/** Tab pages stay from their first visit on; the other pages lie above the current tab. */
export const stack = shallowReactive({
  tabs: [] as OpenPage[],
  tab: undefined as OpenPage | undefined,
  above: [] as OpenPage[],
})

/** The open pages from the bottom to the top. */
export function openPages(): OpenPage[] {
  return stack.tab ? [stack.tab, ...stack.above] : [...stack.above]
}

export function currentPage(): OpenPage | undefined {
  return stack.above.at(-1) ?? stack.tab
}

export function pageBelow(): OpenPage | undefined {
  return openPages().at(-2)
}

let lastTurn: Promise<unknown> = Promise.resolve()

/** Pages change one after another, in the order of the calls, however long a page takes to load. */
function inTurn(change: () => Promise<void>): Promise<void> {
  const turn = lastTurn.then(change)
  lastTurn = turn.catch(() => {})
  return turn
}

const opening = new Map<string, Promise<void>>()

/**
 * Opens a page on top of the current one; a second tap while it loads opens nothing more. Tab pages
 * are reached by `switchTab` alone.
 */
export function openPage(address: string, options: OpenOptions = {}): Promise<void> {
  const known = opening.get(address)
  if (known) return known
  const turn = inTurn(async () => {
    const page = await makePage(address, options, 'page')
    hideCurrent()
    stack.above = [...stack.above, page]
  }).finally(() => opening.delete(address))
  opening.set(address, turn)
  return turn
}

/** Puts a page in the place of the current one. */
export function replacePage(address: string, options: OpenOptions = {}): Promise<void> {
  return inTurn(async () => {
    const page = await makePage(address, options, 'page')
    const replaced = stack.above.at(-1)
    if (replaced) unload(replaced)
    else if (stack.tab) closeTab(stack.tab)
    stack.above = [...stack.above.slice(0, -1), page]
  })
}

/** Closes every page and starts again with this one. */
export function relaunch(address: string): Promise<void> {
  return inTurn(async () => {
    const page = await makePage(address, {}, 'any')
    for (const open of [...stack.tabs, ...stack.above]) unload(open)
    Object.assign(
      stack,
      page.row.tab
        ? { tabs: [page], tab: page, above: [] }
        : { tabs: [], tab: undefined, above: [page] },
    )
  })
}

/** Shows a tab page and closes the pages above it. */
export function switchTab(address: string): Promise<void> {
  return inTurn(async () => {
    const { path } = readAddress(address)
    const known = stack.tabs.find((page) => page.path === resolvePath(path, ''))
    const page = known ?? (await makePage(address, {}, 'tab'))
    if (page === currentPage()) return
    hideCurrent()
    for (const open of stack.above) unload(open)
    if (!known) stack.tabs = [...stack.tabs, page]
    Object.assign(stack, { tab: page, above: [] })
    if (known) show(page)
  })
}

/** Closes the uppermost pages; the lowest one stays. */
export function goBack(steps = 1): Promise<void> {
  return inTurn(async () => {
    const closable = openPages().length - 1
    if (closable < 1) throw new Error('No page lies below this one')
    const closed = stack.above.splice(-Math.min(steps, closable))
    stack.above = [...stack.above]
    for (const page of closed.reverse()) unload(page)
    const top = currentPage()
    if (top) show(top)
  })
}

/** Closes one page above the tabs, wherever it lies. */
export function closePage(page: OpenPage): void {
  if (page === currentPage()) return void goBack().catch(() => {})
  if (!stack.above.includes(page)) return
  stack.above = stack.above.filter((open) => open !== page)
  unload(page)
}

/** Runs a page's handlers of one hook, those of its mixins first; true when one of them says so. */
export function callHook(page: OpenPage, hook: PageHook, value?: unknown): boolean {
  const { instance } = page
  const handlers = [instance?.$options[hook] ?? []].flat() as ((value: unknown) => unknown)[]
  let taken = false
  for (const handler of handlers) {
    try {
      if (handler.call(instance, value) === true) taken = true
    } catch (error) {
      console.error(`The page ${page.path} failed in "${hook}"`, error)
    }
  }
  return taken
}

export function show(page: OpenPage): void {
  if (page.shown || !page.instance) return
  page.shown = true
  callHook(page, 'show')
}

export function hide(page: OpenPage): void {
  if (!page.shown) return
  page.shown = false
  callHook(page, 'hide')
}

let lastId = 0

async function makePage(
  address: string,
  options: OpenOptions,
  kind: 'page' | 'tab' | 'any',
): Promise<OpenPage> {
  const { path, query } = readAddress(address)
  const fullPath = resolvePath(path, currentPage()?.path ?? '')
  const found = await findPage(fullPath)
  if (!found) throw new Error(`There is no page "${fullPath}"`)
  if (kind !== 'any' && Boolean(found.row.tab) !== (kind === 'tab')) {
    throw new Error(`"${fullPath}" is ${found.row.tab ? 'a' : 'no'} tab page`)
  }
  return shallowReactive({
    id: ++lastId,
    path: fullPath,
    query,
    address: `/${fullPath}${address.slice(path.length)}`,
    row: found.row,
    component: markRaw(found.component),
    title: found.row.title ?? windowDefaults.title,
    refreshing: false,
    shown: false,
    tellOpener(event: string, ...values: unknown[]) {
      options.events?.[event]?.(...(values as never[]))
    },
  })
}

function hideCurrent(): void {
  const page = currentPage()
  if (page) hide(page)
}

function unload(page: OpenPage): void {
  hide(page)
  callHook(page, 'unload')
}

function closeTab(page: OpenPage): void {
  unload(page)
  stack.tabs = stack.tabs.filter((open) => open !== page)
  stack.tab = undefined
}
