import { expect, test } from 'vitest'
import { pageTable, windowDefaults, type PageRow } from '@/pageTable'
import { routePages } from '@/routePages'
import { pageName } from './pageNames.ts'

test('Each page has a name of its own', () => {
  const rows: Record<string, PageRow> = { ...pageTable, ...routePages }
  const nameless = Object.entries(rows).filter(([path, row]) =>
    ['', windowDefaults.title].includes(pageName({ path, row, title: row.title ?? '' })),
  )
  expect(nameless).toEqual([])
  const row = { title: '消息' }
  expect(pageName({ path: 'packageE/login/login', row, title: '绑定手机' })).toBe('绑定手机')
})
