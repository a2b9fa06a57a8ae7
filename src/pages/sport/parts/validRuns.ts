/** Below this the bar has no room for its percentage. */
const NARROW = 6

/** How far the runs that a term asks for are done, in whole percent. */
export const validRunPercent = (done: number, wanted: number) =>
  wanted > 0 ? Math.trunc((100 * Math.min(done, wanted)) / wanted) : 0

export const percentLabel = (percent: number) => (percent < NARROW ? '' : `${percent}%`)
