import { keepFile } from '../files.ts'
import { stopSound } from './player.ts'

export interface RecordedSound {
  /** A local path, for playing and uploading. */
  path: string
  /** In seconds, with a fraction. */
  duration: number
  size: number
}

export interface Recording {
  stop(): void
  /** What was recorded, also when the recording ended by itself. */
  ended: Promise<RecordedSound>
}

/** What plays on most phones goes first. */
const formats = {
  'audio/mp4;codecs=mp4a.40.2': 'm4a',
  'audio/mp4': 'm4a',
  'audio/webm;codecs=opus': 'webm',
  'audio/ogg;codecs=opus': 'ogg',
}

/** A recording that nobody stops ends after a minute. */
const LONGEST = 60_000

/**
 * Starts to record the microphone; resolves when it does, rejects when the user or the phone refuses.
 * Whatever plays falls silent.
 */
export async function recordSound(longest = LONGEST): Promise<Recording> {
  const microphone = await navigator.mediaDevices.getUserMedia({ audio: true })
  stopSound()
  const [format, ending = 'audio'] =
    Object.entries(formats).find(([type]) => MediaRecorder.isTypeSupported(type)) ?? []
  const recorder = new MediaRecorder(microphone, { mimeType: format, audioBitsPerSecond: 32_000 })
  const pieces: Blob[] = []
  recorder.ondataavailable = ({ data }) => pieces.push(data)

  let begin = 0
  const ended = new Promise<RecordedSound>((resolve) => {
    recorder.onstop = () => {
      for (const track of microphone.getTracks()) track.stop()
      const [type] = recorder.mimeType.split(';')
      const file = new File(pieces, `voice.${ending}`, { type })
      const duration = (performance.now() - begin) / 1000
      resolve({ path: keepFile(file), duration, size: file.size })
    }
  })
  await new Promise((resolve, reject) => {
    recorder.onstart = resolve
    recorder.onerror = reject
    recorder.start()
  })
  begin = performance.now()

  const stop = () => {
    if (recorder.state !== 'inactive') recorder.stop()
  }
  const timer = setTimeout(stop, longest)
  void ended.then(() => clearTimeout(timer))
  return { stop, ended }
}
