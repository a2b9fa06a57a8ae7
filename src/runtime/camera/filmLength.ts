/** Further away than any film is long, in seconds. */
const BEYOND = 1e7

/**
 * The length of a film in seconds, once its metadata are there. Some recorders leave it out of the file:
 * then the player goes to the end to see, and comes back.
 */
export async function filmLength(film: HTMLVideoElement): Promise<number> {
  if (film.duration !== Infinity) return film.duration
  const { currentTime } = film
  const length = await new Promise<number>((resolve) => {
    film.addEventListener('durationchange', () => {
      if (film.duration !== Infinity) resolve(film.duration)
    })
    // A player that has seen the end and still names no length stands there.
    film.addEventListener('seeked', () => resolve(film.currentTime), { once: true })
    film.currentTime = BEYOND
  })
  film.currentTime = currentTime
  return length
}
