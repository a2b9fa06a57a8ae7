import { getYMDDateStr } from '@/values/calendar'
import { cityNow } from '@/values/cityTime'

/** What members are ranked by; the position counts. */
export const rankTypes = [
  { name: '跑步距离', unit: 'km' },
  { name: '运动消耗', unit: 'kcal' },
]

/** The current day, week, month or year, with the number that the back end has for it. */
export const rankTimeRanges = [
  { name: '天', key: '1' },
  { name: '周', key: '2' },
  { name: '月', key: '3' },
  { name: '年', key: '4' },
]

export interface LadderRow {
  id: number
  avatar: string
  user_nickname: string
  supervip: number
  signature: string
  /** Kilometres or kilocalories. */
  count: number | string
  /** The place of the viewer's own row. */
  rownum?: number
}

/** The period that a ladder covers, as people read it. */
export function rankingPeriod(range: number): string {
  const now = cityNow()
  switch (rankTimeRanges[range]?.name) {
    case '周': {
      const sunday = -now.getDay()
      return `${getYMDDateStr(sunday)}  至 ${getYMDDateStr(sunday + 7)}`
    }
    case '月':
      return `${now.getMonth() + 1} 月`
    case '年':
      return `${now.getFullYear()} 年`
    default:
      return getYMDDateStr()
  }
}

/** A text that is longer than `most` characters keeps one less than that; nobody's name reads "--". */
export function shorten(text = '--', most: number): string {
  const letters = [...text]
  return letters.length > most ? `${letters.slice(0, most - 1).join('')}...` : text
}
