import { toFixed } from '@/values/numbers'

/** A stage that a member reaches by the kilometres run so far. */
export interface SportLevelRecord {
  name: string
  /** The badge. */
  image?: string
  /** The kilometres that have to be exceeded. */
  distance: number | string
  /** The member has it. */
  is_has?: boolean | number
  complete_time?: string
}

export interface SportStage {
  /** Absent below the first level. */
  level?: SportLevelRecord
  /** Absent on the last one. */
  next?: SportLevelRecord
}

/** Where a total of kilometres stands in the list of levels. */
export function sportStage(levels: SportLevelRecord[], total: number | string): SportStage {
  const beyond = levels.map(({ distance }) => Number(total) - Number(distance))
  const least = Math.min(...beyond.filter((kilometres) => kilometres > 0))
  const position = beyond.indexOf(least)
  return { level: levels[position], next: levels[position + 1] }
}

/** How far the way to a level is done, in percent. */
export const levelProgress = (total: number | string, next?: SportLevelRecord) =>
  next ? Math.min(100, (100 * Number(total)) / (Number(next.distance) || 1)) : 100

/** The kilometres that are still missing: "12.50". */
export const kilometresTo = (next: SportLevelRecord, total: number | string) =>
  toFixed(Number(next.distance) - Number(total))
