/*
 * Checks that unknown times show as empty, a time today as hour and minute, and one years ago as a
 * date.
 */
import { expect, it } from 'vitest'
import { publishTime } from './publishTime'

/**
 * Expected labels are built from the current date, so they hold in any year.
 */
const now = new Date()
const at = (year: number) => `${year}-01-02 08:05:00`

it.each([
  [undefined, ''],
  [0, ''],
  ['0', ''],
  ['', ''],
  [new Date(now.getFullYear(), now.getMonth(), now.getDate(), 0, 1).getTime(), '00:01'],
  [at(now.getFullYear() - 3), `${now.getFullYear() - 3}/1/02`],
])('%s shows as "%s"', (time, label) => expect(publishTime(time)).toBe(label))
