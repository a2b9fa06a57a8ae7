/** So long a tab waits for another one, which may have been put to sleep. */
const PATIENCE = 10_000

/** Does what only one tab of the browser may do at a time: the others wait for it. */
export async function inOneTab(name: string, work: () => Promise<void>): Promise<void> {
  let isBegun = false
  const begin = () => {
    isBegun = true
    return work()
  }
  try {
    await navigator.locks.request(name, { signal: AbortSignal.timeout(PATIENCE) }, begin)
  } catch (reason) {
    if (isBegun) throw reason
    await work()
  }
}
