import type { Component } from 'vue'
import { pageTable, type PageRow } from '@/pageTable'
import { routePages } from '@/routePages'
import { loadLazily } from './lazyCode.ts'

/** Page files by path; what a page keeps for itself alone lies in folders named "parts". */
const files = import.meta.glob<{ default: Component }>([
  '../{pages,packageA,packageB,packageC,packageD,packageE,teenagers}/**/*.vue',
  '!**/parts/**',
])

/** Pages on which components are tried by hand and by tests. */
const trials = __DEVELOPMENT__
  ? import.meta.glob<{ default: Component }>('../development/trials/*.vue')
  : {}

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
  const load =
    files[`../${path}.vue`] ?? trials[`../${path}.vue`] ?? (() => import('./shell/UnbuiltPage.vue'))
  const component = (await loadLazily(load)).default
  loaded.set(path, component)
  return component
}
