/**
 * Tells whether an answer still counts when several may be under way: only the latest question's does.
 *
 *     data() { return { reading: latestOnly() } },
 *     const isLatest = this.reading.begin()
 *     const answer = await …
 *     if (!isLatest()) return
 */
export function latestOnly() {
  let latest = 0

  /** For a further question of the same round: it counts until the next one begins. */
  function join(): () => boolean {
    const own = latest
    return () => own === latest
  }

  return {
    join,
    begin(): () => boolean {
      latest += 1
      return join()
    },
    /** Whatever is under way no longer counts. */
    end(): void {
      latest += 1
    },
  }
}
