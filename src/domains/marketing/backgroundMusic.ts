import { playingSound, playSound, stopSound } from '@/runtime/audio/player'

/**
 * Plays a tune over and over until it is stopped. A browser allows no sound before the first tap, so
 * the tune waits for one.
 */
export function backgroundMusic(address: string) {
  let round = 0
  const afterTap = () => void play()

  async function play(): Promise<void> {
    const own = ++round
    document.removeEventListener('click', afterTap)
    try {
      // Where another sound has taken its place, the tune is over.
      while (own === round && !playingSound.value) await playSound(address)
    } catch (reason) {
      console.log('背景音乐未播放', reason)
      if (own === round) document.addEventListener('click', afterTap, { once: true })
    }
  }

  return {
    address,
    play,
    stop() {
      round += 1
      document.removeEventListener('click', afterTap)
      if (playingSound.value === address) stopSound()
    },
  }
}
