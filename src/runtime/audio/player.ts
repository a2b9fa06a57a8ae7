import { ref } from 'vue'

/** The address of the sound that plays now. */
export const playingSound = ref<string>()

/**
 * All sounds come from one element: a browser that has let it play once lets it go on while the
 * screen is dark and nobody taps.
 */
let speaker: HTMLAudioElement | undefined
let finish = () => {}

/**
 * Plays a sound in place of the one before. Resolves when it is over, also when another took its
 * place or `stopSound` was called; rejects when it cannot be played.
 */
export function playSound(address: string): Promise<void> {
  stopSound()
  const player = (speaker ??= new Audio())
  return new Promise<void>((resolve, reject) => {
    finish = resolve
    playingSound.value = address
    player.onended = stopSound
    player.onerror = () => {
      reject(new Error('无法播放这段声音'))
      stopSound()
    }
    player.src = address
    // Whoever stops a sound before it has begun also ends up here, after `finish`.
    player.play().catch((reason) => {
      reject(reason)
      if (finish === resolve) stopSound()
    })
  })
}

/** Called on a tap, it lets sounds begin that come when nobody taps: Safari plays no others. */
export function readySpeaker(): void {
  stopSound()
  speaker ??= new Audio()
  speaker.load()
}

export function stopSound(): void {
  speaker?.pause()
  playingSound.value = undefined
  finish()
}
