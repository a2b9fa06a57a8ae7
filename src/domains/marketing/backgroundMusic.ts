import { playingSound, playSound, stopSound } from '@/runtime/audio/player'
import { latestOnly } from '@/runtime/latestOnly'

/**
 * Plays a tune over and over until it is stopped. A browser allows no sound before the first tap, so
 * the tune waits for one.
 */
export function backgroundMusic(address: string) {
  const playing = latestOnly()
  const afterTap = () => void play()

  async function play(): Promise<void> {
    const isWanted = playing.begin()
    document.removeEventListener('click', afterTap)
    try {
      // Where another sound has taken its place, the tune is over.
      while (isWanted() && !playingSound.value) await playSound(address)
    } catch (reason) {
      console.log('背景音乐未播放', reason)
      if (isWanted()) document.addEventListener('click', afterTap, { once: true })
    }
  }

  return {
    address,
    play,
    stop() {
      playing.end()
      document.removeEventListener('click', afterTap)
      if (playingSound.value === address) stopSound()
    },
  }
}
