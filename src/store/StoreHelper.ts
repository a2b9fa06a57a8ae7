type Values = Record<string, unknown>

const isRecord = (value: unknown): value is Values => typeof value === 'object' && value !== null

/** Copying and assigning for store modules. */
export const StoreHelper = {
  dispatch: undefined as unknown,
  commit: undefined as unknown,
  router: undefined as unknown,

  init(dispatch: unknown, commit: unknown, router: unknown) {
    return Object.assign(StoreHelper, { dispatch, commit, router })
  },

  /** A deep copy. */
  cloneObj<Value>(value: Value): Value {
    if (!isRecord(value)) return value
    if (value instanceof Date) return new Date(value) as unknown as Value
    if (Array.isArray(value)) return value.map(StoreHelper.cloneObj) as unknown as Value
    const copy: Values = {}
    for (const name in value) copy[name] = StoreHelper.cloneObj(value[name])
    return copy as Value
  },

  /** Assigns copies, so that the caller's record and the state stay apart. */
  setKeyValue<Target extends object>(target: Target, values: Partial<Target>): void {
    Object.assign(target, StoreHelper.cloneObj(values))
  },

  updateArrayValue(
    target: Values,
    { field, index, value }: { field: string; index: number; value: unknown },
  ): void {
    const { data, list } = target[field] as { data?: unknown[]; list?: unknown[] }
    const rows = data ?? list
    if (rows) rows[index] = value
  },

  resetValue(record: unknown): void {
    if (isRecord(record)) for (const name of Object.keys(record)) delete record[name]
  },
}
