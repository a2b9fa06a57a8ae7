import { registerMp3Encoder } from '@mediabunny/mp3-encoder'
import {
  BlobSource,
  BufferTarget,
  Conversion,
  Input,
  Mp3OutputFormat,
  OGG,
  Output,
  WEBM,
} from 'mediabunny'

/** Writes a recorded voice anew as an MP3. */
export async function toMp3(sound: File): Promise<File> {
  registerMp3Encoder()
  const input = new Input({ source: new BlobSource(sound), formats: [WEBM, OGG] })
  const target = new BufferTarget()
  const writing = await Conversion.init({
    input,
    output: new Output({ format: new Mp3OutputFormat(), target }),
    audio: { numberOfChannels: 1, bitrate: 64_000 },
  })
  await writing.execute()
  return new File([target.buffer!], 'voice.mp3', { type: 'audio/mpeg' })
}
