import { existsSync } from 'node:fs'
import { pageTable } from '../src/pageTable.ts'
import { pageQueries } from './pageQueries.ts'

/** So many pages are opened by one test. */
export const GROUP = 15

/** `PAGES=packageC/vote` opens these alone. */
const wanted = process.env.PAGES ?? ''
const paths = Object.keys(pageTable).filter(
  (path) => path.startsWith(wanted) && existsSync(`src/${path}.vue`),
)

/** The paths of all pages, in the groups that the tests open. */
export const pageGroups = Array.from({ length: Math.ceil(paths.length / GROUP) }, (_, index) =>
  paths.slice(index * GROUP, (index + 1) * GROUP),
)

export const addressOf = (path: string) => `/${path}?${pageQueries[path] ?? 'id=1'}`
