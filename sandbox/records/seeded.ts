import { formatPattern, readSeconds } from '../../src/values/dates.ts'
import { DAY } from '../../src/values/elapsed.ts'

/** Choices that come out the same at every start for the same name. */
export class Seeded {
  #state: number

  constructor(name: string) {
    this.#state = [...name].reduce(
      (hash, letter) => Math.imul(hash ^ letter.codePointAt(0)!, 16777619),
      2166136261,
    )
  }

  /** From 0 up to, but without, 1. */
  fraction(): number {
    this.#state = (this.#state + 0x6d2b79f5) | 0
    let mixed = Math.imul(this.#state ^ (this.#state >>> 15), 1 | this.#state)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296
  }

  /** A whole number; both ends are possible. */
  between(lowest: number, highest: number): number {
    return lowest + Math.floor(this.fraction() * (highest - lowest + 1))
  }

  pick<Item>(items: readonly Item[]): Item {
    return items[this.between(0, items.length - 1)]!
  }

  /** Some of the items, each at most once, in a new order. */
  some<Item>(items: readonly Item[], count: number): Item[] {
    const rest = [...items]
    return Array.from(
      { length: Math.min(count, rest.length) },
      () => rest.splice(this.between(0, rest.length - 1), 1)[0]!,
    )
  }
}

/** A day near today as the back end writes it: `day(-1)` is yesterday. */
export const day = (offset = 0) => formatPattern(new Date(Date.now() + offset * DAY), 'yyyy-MM-dd')

/** A moment near today: `moment(-1, '18:30')`; without a time of day, the current one. */
export const moment = (offset = 0, clock = '') =>
  clock
    ? `${day(offset)} ${clock}:00`
    : formatPattern(new Date(Date.now() + offset * DAY), 'yyyy-MM-dd HH:mm:ss')

/** Such a moment in Unix seconds. */
export const seconds = (offset = 0, clock = '') => readSeconds(moment(offset, clock))

export const newestFirst = <Row extends { create_time: string }>(rows: Row[]): Row[] =>
  rows.toReversed().sort((one, other) => other.create_time.localeCompare(one.create_time))
