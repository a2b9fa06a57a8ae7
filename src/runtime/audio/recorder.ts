import { openMedia, stopMedia } from '../permissions.ts'
import { recordFile, type Recording } from '../recordStream.ts'
import { stopSound } from './player.ts'

const formats = [
  'audio/mp4;codecs=mp4a.40.2',
  'audio/mp4',
  'audio/webm;codecs=opus',
  'audio/ogg;codecs=opus',
]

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
