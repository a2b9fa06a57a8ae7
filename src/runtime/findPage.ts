import type { Component } from 'vue'
import { pageTable, type PageRow } from '@/pageTable'
import { routePages } from '@/routePages'

/** Page files by path; what a page keeps for itself alone lies in folders named "parts". */
const files = import.meta.glob<{ default: Component }>([
  '../{pages,packageA,packageB,packageC,packageD,packageE,teenagers}/**/*.vue',
  '!**/parts/**',
])

/** Pages on which components are tried by hand and by tests. */
const trials = __DEVELOPMENT__
  ? import.meta.glob<{ default: Component }>('../development/trials/*.vue')
  : {}

export interface FoundPage {
  row: PageRow
  component: Component
}

export function isPage(path: string): boolean {
  return path in pageTable || path in routePages
}

/** Loads a page of the page tables; one without a file shows a shared screen. */
export async function findPage(path: string): Promise<FoundPage | undefined> {
  if (!isPage(path)) return undefined
  const load =
    files[`../${path}.vue`] ?? trials[`../${path}.vue`] ?? (() => import('./shell/UnbuiltPage.vue'))
  const row = (pageTable as Record<string, PageRow>)[path] ?? routePages[path]
  return { row, component: (await load()).default }
}
