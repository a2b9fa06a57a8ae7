/** What most device operations resolve: whether it worked, then the outcome or the error. */
export type DeviceResult<Value> = [ok: true, value: Value] | [ok: false, error: unknown]

/** Turns a promise that may reject into a result that never does. */
export async function deviceResult<Value>(attempt: Promise<Value>): Promise<DeviceResult<Value>> {
  try {
    return [true, await attempt]
  } catch (error) {
    return [false, error]
  }
}
