import { isUnanswered } from './answers'

/** What was last turned over without an answer. */
const unsettled = new Set<string>()

/**
 * Turns over what the back end keeps as on or off, and resolves its new state. After a lost answer it may
 * have been as wanted already: then it is turned over once more.
 */
export async function turnOver(
  name: string,
  wanted: boolean,
  turn: () => Promise<unknown>,
): Promise<boolean> {
  try {
    const wasLost = unsettled.has(name)
    const state = Boolean(await turn())
    unsettled.delete(name)
    return wasLost && state !== wanted ? Boolean(await turn()) : state
  } catch (reason) {
    if (isUnanswered(reason)) unsettled.add(name)
    throw reason
  }
}

/** As `turnOver`, where answers do not tell the new state: `isOn` reads it, but only after a lost answer. */
export const turnUntold = (
  name: string,
  wanted: boolean,
  turn: () => Promise<unknown>,
  isOn: () => Promise<boolean>,
): Promise<boolean> =>
  turnOver(name, wanted, async () => {
    const isTurned = unsettled.has(name) && (await isOn()) === wanted
    if (!isTurned) await turn()
    return wanted
  })
