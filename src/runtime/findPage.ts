import type { Component } from 'vue'
import { pageTable, type PageRow } from '@/pageTable'
import { routePages } from '@/routePages'
import { loadLazily } from './lazyCode.ts'

/** The home tab's code comes with the app itself. */
const home = import.meta.glob<{ default: Component }>('../pages/index/index.vue')

/** What the page tables say of a path. */
export function findPage(path: string): PageRow | undefined {
  const tables: Record<string, PageRow>[] = [pageTable, routePages]
  return tables.find((table) => Object.hasOwn(table, path))?.[path]
}

export const isPage = (path: string) => findPage(path) !== undefined

const loaded = new Map<string, Component>()

/** The page's component, once its code is here. */
export const loadedPage = (path: string) => loaded.get(path)

/** Loads the code of a page of the tables; one without a file shows a shared screen. */
export async function loadPage(path: string): Promise<Component> {
  const file = `../${path}.vue`
  const component = (await loadLazily(home[file] ?? (await findFile(file)))).default
  loaded.set(path, component)
  return component
}

/** The list of all page files is long; the first screen does not wait for it. */
async function findFile(file: string) {
  const { pageFiles } = await loadLazily(() => import('./pageFiles.ts'))
  return pageFiles[file] ?? (() => import('./shell/UnbuiltPage.vue'))
}
