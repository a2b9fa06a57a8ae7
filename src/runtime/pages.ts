import { markRaw, shallowReactive, type Component, type ComponentPublicInstance } from 'vue'
import { windowDefaults, type PageRow } from '@/pageTable'
import { readAddress, resolvePath, type PageQuery } from './address.ts'
import { findPage, loadedPage, loadPage } from './findPage.ts'
import { frameDrawn } from './frameDrawn.ts'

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
  /** Absent until its code has come. */
  component?: Component
  /** Its code could not be loaded, or it broke down. */
  failed: boolean
  title: string
  /** The page's own object, once it is built: a page above may read and set its data. */
  // oxlint-disable-next-line typescript/no-explicit-any -- every page has data of its own
  instance?: ComponentPublicInstance & Record<string, any>
  /** How far it is scrolled. */
  scrollTop: number
  refreshing: boolean
  shown: boolean
  /** It shows what belongs to a login that has ended, and will be seen again only by that member. */
  outlived: boolean
  /** Something goes on here that neither the end of a login nor a change of tabs may stop, such as a run. */
  atWork: boolean
  /** A broadcast or the page's own camera runs here: no page may cover it by itself. */
  onAir: boolean
  /** The user has done something here, if only scrolled: it is to stay as it is. */
  touched: boolean
  /** The phone's clock and battery signs are white over this page. */
  lightSigns: boolean
  /** Where the page's sheets lie: over the tab bar, and hidden with the page. */
  readonly sheets: HTMLElement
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

/** Tells later whether the page of now is on top: what comes late leads nobody away from another one. */
export function rememberPage(): () => boolean {
  const page = currentPage()
  return () => page === currentPage()
}

/**
 * Opens a page on top of the current one; a second tap before the page is drawn opens nothing more. Tab
 * pages are reached by `switchTab` alone. The page is there at once; the promise waits for its code.
 */
export async function openPage(address: string, options: OpenOptions = {}): Promise<void> {
  const page = makePage(address, options, 'page')
  const top = currentPage()
  if (top?.address === page.address && !top.instance) return
  hideCurrent()
  stack.above = [...stack.above, page]
  await loadCode(page)
}

/** Puts a page in the place of the current one. */
export async function replacePage(address: string, options: OpenOptions = {}): Promise<void> {
  const page = makePage(address, options, 'page')
  const replaced = stack.above.at(-1)
  if (replaced) unload(replaced)
  else if (stack.tab) closeTab(stack.tab)
  stack.above = [...stack.above.slice(0, -1), page]
  await loadCode(page)
}

/** Closes every page and starts again with this one. A page at work stays: over a tab, under other pages. */
export async function relaunch(address: string): Promise<void> {
  const page = makePage(address, {}, 'any')
  const atWork = closeIdlePages()
  for (const tab of stack.tabs) unload(tab)
  if (page.row.tab) Object.assign(stack, { tabs: [page], tab: page, above: atWork })
  else {
    atWork.forEach(hide)
    Object.assign(stack, { tabs: [], tab: undefined, above: [...atWork, page] })
  }
  show(currentPage()!)
  await loadCode(page)
}

/**
 * Shows a tab page and closes the pages above it. A page at work comes to the top instead, over the tab; with
 * `below` the tab changes beneath all of them.
 */
export async function switchTab(address: string, { below = false } = {}): Promise<void> {
  const { path } = readAddress(address)
  const known = stack.tabs.find((page) => page.path === resolvePath(path, ''))
  const page = known ?? makePage(address, {}, 'tab')
  if (page === currentPage()) return
  if (stack.tab) hide(stack.tab)
  const above = below ? stack.above : closeIdlePages()
  if (!known) stack.tabs = [...stack.tabs, page]
  Object.assign(stack, { tab: page, above })
  show(currentPage()!)
  await loadCode(page)
}

/** Ends the pages above the tabs, but for those at work, which it names. */
function closeIdlePages(): OpenPage[] {
  for (const page of stack.above) if (!page.atWork) unload(page)
  return stack.above.filter(({ atWork }) => atWork)
}

/** Closes the uppermost pages; the lowest one stays. */
export async function goBack(steps = 1): Promise<void> {
  const closable = openPages().length - 1
  if (closable < 1) throw new Error('No page lies below this one')
  if (steps < 1) return
  const closed = stack.above.splice(-Math.min(steps, closable))
  stack.above = [...stack.above]
  for (const page of closed.reverse()) unload(page)
  const top = currentPage()
  if (top?.outlived && !top.atWork) {
    return openPages().length > 1 ? goBack() : relaunch('/pages/index/index')
  }
  if (top) show(top)
}

/** Loads what a page is made of; a page whose code does not come says so and offers another try. */
export async function loadCode(page: OpenPage): Promise<void> {
  if (page.component) return
  page.failed = false
  try {
    // The tap is answered by the page's frame first; the code is on its way meanwhile.
    const [component] = await Promise.all([loadPage(page.path), frameDrawn()])
    page.component = markRaw(component)
  } catch (error) {
    console.error(`The page ${page.path} could not be loaded`, error)
    page.failed = true
  }
}

/** A page that broke down says so and offers another try, which builds it anew. */
export function failPage(page: OpenPage): void {
  takeDown(page)
  page.failed = true
}

/** What is left is the page's frame; `loadCode` fills it again. */
export function takeDown(page: OpenPage): void {
  unload(page)
  Object.assign(page, { component: undefined, instance: undefined, atWork: false, onAir: false })
}

/** Every tab page begins anew: the current one at once, the others with the next visit. */
export function restartTabs(): void {
  for (const page of stack.tabs) unload(page)
  const tab = stack.tab && makePage(stack.tab.address, {}, 'tab')
  Object.assign(stack, { tabs: tab ? [tab] : [], tab })
  if (tab) void loadCode(tab)
}

/**
 * Closes one page above the tabs, wherever it lies, unless it is the only one. The page below is there as it was,
 * also where its login has ended meanwhile: its member has not left it.
 */
export function closePage(page: OpenPage): void {
  if (!stack.above.includes(page) || openPages().length < 2) return
  stack.above = stack.above.filter((open) => open !== page)
  unload(page)
  show(currentPage()!)
}

const pagesByInstance = new WeakMap<object, OpenPage>()

/** Joins a page with the object that its code has become. */
export function joinInstance(page: OpenPage, instance: ComponentPublicInstance): void {
  page.instance = markRaw(instance)
  pagesByInstance.set(instance, page)
}

/** A component of whatever kind; the events that it sends do not matter here. */
export type AnyComponent = Pick<ComponentPublicInstance, '$parent'>

/** The page that a component belongs to; none for what lies over all pages. */
export function pageOf(component: AnyComponent): OpenPage | undefined {
  let one = component as ComponentPublicInstance | null
  for (; one; one = one.$parent) {
    const page = pagesByInstance.get(one)
    if (page) return page
  }
  return undefined
}

/**
 * Whether a component may lead the user elsewhere: its page is on top. A late answer must not act on
 * what is open by then.
 */
export function isInFront(component: AnyComponent): boolean {
  const page = pageOf(component)
  return !page || page === currentPage()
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

function makePage(address: string, options: OpenOptions, kind: 'page' | 'tab' | 'any'): OpenPage {
  const { path, query } = readAddress(address)
  const fullPath = resolvePath(path, currentPage()?.path ?? '')
  const row = findPage(fullPath)
  if (!row) throw new Error(`There is no page "${fullPath}"`)
  if (kind !== 'any' && Boolean(row.tab) !== (kind === 'tab')) {
    throw new Error(`"${fullPath}" is ${row.tab ? 'a' : 'no'} tab page`)
  }
  return shallowReactive({
    id: ++lastId,
    path: fullPath,
    query,
    address: `/${fullPath}${address.slice(path.length)}`,
    row,
    component: loadedPage(fullPath),
    failed: false,
    title: row.title ?? windowDefaults.title,
    scrollTop: 0,
    refreshing: false,
    shown: false,
    outlived: false,
    atWork: false,
    onAir: false,
    touched: false,
    lightSigns: row.background === 'black',
    sheets: markRaw(document.createElement('div')),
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
