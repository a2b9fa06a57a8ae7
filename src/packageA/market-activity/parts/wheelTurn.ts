import { SECOND } from '@/values/elapsed'

const FULL = 360

/**
 * How far the wheel turns from its rest until a sector stands at the top, and how long that takes: more
 * than it has turned already, and up to two turns further.
 */
export function lastTurn(index: number, count: number, turnedFor: number, chance = Math.random()) {
  const turns = Math.floor(chance * 3) + Math.floor(turnedFor / SECOND) + 1
  const degrees = FULL * turns + FULL - (index * FULL) / count
  return { degrees, duration: (degrees / FULL) * SECOND }
}

/** The colour of each sector by its number: neighbours differ, the last and the first as well. */
export function sectorFills(count: number): number[] {
  const colours = count % 2 ? 3 : 2
  const fills = Array.from({ length: count }, (_, index) => index % colours)
  if (count > 1 && fills.at(-1) === 0) fills[count - 1] = 1
  return fills
}
