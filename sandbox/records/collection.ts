export interface Row {
  id: number
}

/** What is stored of a record that the app reads: all but what is worked out for each answer. */
export type Kept<AppRecord, WorkedOut extends keyof AppRecord> = Required<
  Omit<AppRecord, WorkedOut>
>

/** Likewise, where little of it is stored. */
export type KeptOnly<AppRecord, Fields extends keyof AppRecord> = Required<Pick<AppRecord, Fields>>

/** A row to add; the collection numbers those without an id. */
export type NewRow<Kind extends Row> = Omit<Kind, 'id'> & { id?: number }

const resets: (() => void)[] = []

/** Names what a reset of the sandbox must do. */
export const onReset = (reset: () => void) => void resets.push(reset)

export const resetRecords = () => resets.forEach((reset) => reset())

/** How many collections are making their seed rows: one that needs another's has it make them, too. */
let seeding = 0

/**
 * Rows in memory. Seed rows are made at first use, so that seeds may read other collections. They
 * see the seed rows alone: who registered or was removed before the first use changes none.
 */
export class Collection<Kind extends Row> {
  #seeds: readonly Kind[] = []
  #rows: Kind[] | undefined
  #lastId = 0
  #seed: () => NewRow<Kind>[]

  constructor(seed: () => NewRow<Kind>[] = () => []) {
    this.#seed = seed
    onReset(() => {
      this.#rows = undefined
      this.#lastId = 0
    })
  }

  /** Sets the seed, where it reads records that read these rows. */
  startWith(seed: () => NewRow<Kind>[]) {
    this.#seed = seed
  }

  /** All rows, oldest first. */
  get all(): readonly Kind[] {
    const rows = this.#stored()
    return seeding ? this.#seeds : rows
  }

  get(id: number | string): Kind | undefined {
    return this.all.find((row) => row.id === Number(id))
  }

  find(test: (row: Kind) => unknown): Kind | undefined {
    return this.all.find(test)
  }

  filter(test: (row: Kind) => unknown): Kind[] {
    return this.all.filter(test)
  }

  add(values: NewRow<Kind>): Kind {
    const rows = this.#stored()
    const row = this.#numbered(values)
    rows.push(row)
    return row
  }

  remove(id: number | string): boolean {
    const rows = this.#stored()
    const index = rows.findIndex((row) => row.id === Number(id))
    if (index >= 0) rows.splice(index, 1)
    return index >= 0
  }

  #stored(): Kind[] {
    if (!this.#rows) {
      this.#seeds = this.#makeSeeds()
      this.#rows = [...this.#seeds]
    }
    return this.#rows
  }

  #makeSeeds(): Kind[] {
    seeding++
    try {
      return this.#seed().map((values) => this.#numbered(values))
    } finally {
      seeding--
    }
  }

  #numbered(values: NewRow<Kind>): Kind {
    const id = values.id ?? this.#lastId + 1
    this.#lastId = Math.max(this.#lastId, id)
    return { ...values, id } as Kind
  }
}
