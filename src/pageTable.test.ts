/*
 * Holds the page table to fixed counts and to rules between its columns, so that a page lost or
 * added by accident shows. Whoever adds or removes a page on purpose changes the numbers here as
 * well.
 */
import { expect, it } from 'vitest'
import { pageTable, tabBar, type PageRow } from './pageTable'

const rows = Object.entries<PageRow>(pageTable)
const pathsOf = (wanted: (row: PageRow) => unknown) =>
  rows.filter(([, row]) => wanted(row)).map(([path]) => path)

it('lists the pages of every group', () => {
  const groups: Record<string, number> = {}
  for (const [path] of rows) {
    // The group is the first part of the path: "packageA/gym/detail" counts for `packageA`.
    const [group] = path.split('/')
    groups[group] = (groups[group] ?? 0) + 1
  }
  expect(groups).toEqual({
    pages: 5,
    packageA: 110,
    packageB: 27,
    packageC: 55,
    packageD: 11,
    packageE: 93,
    teenagers: 45,
  })
})

it('marks exactly the pages of the tab bar as tabs', () => {
  expect(pathsOf((row) => row.tab).sort()).toEqual(tabBar.map((tab) => tab.path).sort())
})

it('gives a title to every page that shows the title bar', () => {
  // A missing title is allowed only beside `ownBar`; an empty one is a stated choice, and seven
  // pages make it.
  expect(pathsOf((row) => row.title === undefined && !row.ownBar)).toEqual([])
  expect(pathsOf((row) => row.title === '' && !row.ownBar)).toHaveLength(7)
})

it('keeps eight pages from being swiped away and lets twelve be pulled to refresh', () => {
  expect(pathsOf((row) => row.noSwipeBack)).toHaveLength(8)
  expect(pathsOf((row) => row.pullRefresh)).toHaveLength(12)
  expect(pathsOf((row) => row.native)).toHaveLength(12)
})
