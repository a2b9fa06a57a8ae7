import { storage } from '@/runtime/storage'
import type { RegionNode } from '@/service/DataService'

/** The names of a province, its city and its district in one; empty when one of them is not known. */
export function regionText(...codes: (string | number | undefined)[]): string {
  let level = storage.get<RegionNode[]>('ZIR_Region') ?? []
  const names = codes.map((code) => {
    const region = level.find(({ value }) => String(value) === String(code))
    level = region?.children ?? []
    return region?.label
  })
  return names.every(Boolean) ? names.join('') : ''
}

/** What the region with these codes consists of; nothing while the regions are not known. */
export const regionsIn = (...codes: string[]): RegionNode[] =>
  codes.reduce<RegionNode[]>(
    (level, code) => level.find(({ value }) => String(value) === code)?.children ?? [],
    storage.get<RegionNode[]>('ZIR_Region') ?? [],
  )
