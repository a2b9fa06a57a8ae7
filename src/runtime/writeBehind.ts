/** Values gather for a moment, so that many changes are written at once. */
const GATHERING = 50
const LONGEST_PAUSE = 10_000

/** Writes behind the app's back for as long as something is left to write; what fails is tried again. */
export function writeBehind(isLeft: () => boolean, write: () => Promise<void>) {
  let pause = GATHERING
  let writing: Promise<void> | undefined
  /** The next writing begins without a pause. */
  let isUrgent = false
  let endPause = () => {}

  const pauseIsOver = () =>
    new Promise<void>((resolve) => {
      endPause = resolve
      if (isUrgent) resolve()
      else setTimeout(resolve, pause)
    })

  function hurry(): void {
    isUrgent = true
    endPause()
  }

  async function writeAll(): Promise<void> {
    while (isLeft()) {
      await pauseIsOver()
      isUrgent = false
      try {
        await write()
        pause = GATHERING
      } catch (error) {
        if (pause === GATHERING) console.warn('The storage could not be written yet', error)
        pause = Math.min(pause * 4, LONGEST_PAUSE)
      }
    }
  }

  // The phone may end an app that is out of sight.
  globalThis.document?.addEventListener('visibilitychange', () => document.hidden && hurry())

  return {
    /** Something is left to write. */
    begin(): void {
      writing ??= writeAll().finally(() => (writing = undefined))
    },
    /** Writes at once; resolves when nothing is left. */
    async finish(): Promise<void> {
      hurry()
      await writing
    },
    /** Nothing can be written for seconds now. */
    isStuck: () => pause === LONGEST_PAUSE,
  }
}
