import type { Component } from 'vue'
import { pageTable, type PageRow } from '@/pageTable'
import { routePages } from '@/routePages'
import { loadLazily } from './lazyCode.ts'

/** What the page tables say of a path. */
export function findPage(path: string): PageRow | undefined {
  const tables: Record<string, PageRow>[] = [pageTable, routePages]
  return tables.find((table) => Object.hasOwn(table, path))?.[path]
}

export const isPage = (path: string) => findPage(path) !== undefined

const loaded = new Map<string, Component>()

/** The page's component, once its code is here. */
export const loadedPage = (path: string) => loaded.get(path)

/** Takes a page whose code came with the app itself. */
export const keepPage = (path: string, component: Component) => void loaded.set(path, component)

let files: typeof import('./pageFiles.ts') | undefined

/** The list of all page files is long; the first screen does not wait for it. */
export const loadPageFiles = async () =>
  (files ??= await loadLazily(() => import('./pageFiles.ts')))

/** Loads the code of a page of the tables; one without a file shows a shared screen. */
export async function loadPage(path: string): Promise<Component> {
  // Even an import of what is there would wait until the next picture.
  const { pageFiles } = files ?? (await loadPageFiles())
  const { default: component } = await loadLazily<{ default: Component }>(
    pageFiles[`../${path}.vue`] ?? (() => import('./shell/UnbuiltPage.vue')),
  )
  loaded.set(path, component)
  return component
}
