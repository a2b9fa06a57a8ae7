import { dropFile, keepFile, readFile } from '../files.ts'
import { loadLazily } from '../lazyCode.ts'
import { openMedia, stopMedia } from '../permissions.ts'
import { recordFile, type Recording } from '../recordStream.ts'
import { stopSound } from './player.ts'

/** Every phone plays the first; `playableVoice` mends the others. */
const formats = ['audio/mp4;codecs=mp4a.40.2', 'audio/webm;codecs=opus', 'audio/ogg;codecs=opus']

/** A recording that nobody stops ends after a minute. */
const LONGEST = 60_000

/**
 * Starts to record the microphone; resolves when it does, rejects when the user or the phone refuses.
 * Whatever plays falls silent.
 */
export async function recordSound(longest = LONGEST): Promise<Recording> {
  const microphone = await openMedia({ audio: true })
  stopSound()
  const options = { formats, longest, audioBitsPerSecond: 32_000 }
  const recording = await recordFile(microphone, 'voice', options)
  void recording.ended.then(() => stopMedia(microphone))
  return recording
}

/** A recording as all phones play it, iPhones among them: an MP3 where this phone has written something rarer. */
export async function playableVoice(path: string): Promise<string> {
  try {
    const recorded = await readFile(path)
    if (recorded.type === 'audio/mp4') return path
    const { toMp3 } = await loadLazily(() => import('./mp3.ts'))
    const voice = await toMp3(recorded)
    dropFile(path)
    return keepFile(voice)
  } catch (error) {
    console.error('The recording keeps its format', error)
    return path
  }
}
