/** A second tap within this time, in ms, belongs to the first. */
const DOUBLE = 500

interface TappedVideo {
  playing: boolean
  start(): void
  pause(): void
  /** Two taps like a video; they never take a like back. */
  praise(): void
}

/**
 * What taps on a video do: one starts a paused video at once, and pauses a playing one unless a second
 * follows, which praises it.
 */
export function videoTaps() {
  let last = -Infinity
  let pausing: ReturnType<typeof setTimeout>

  function tap(video: TappedVideo): void {
    clearTimeout(pausing)
    const now = performance.now()
    if (now - last < DOUBLE) video.praise()
    else if (video.playing) pausing = setTimeout(() => video.pause(), DOUBLE)
    else video.start()
    last = now
  }

  /** Takes back a pause that is still to come. */
  const forget = () => clearTimeout(pausing)

  return { tap, forget }
}
