import { recordFile, type RecordedFile, type Recording } from '../recordStream.ts'

export type FilmAnswer = RecordedFile | 'refused'

/** Films are written in the first of these that the phone knows. */
export const filmFormats = [
  'video/mp4;codecs=avc1.42E01E,mp4a.40.2',
  'video/webm;codecs=vp8,opus',
  'video/mp4',
]

/** The first picture may come a little late, and a film of 30 seconds must not lack a part of the last one. */
const RESERVE = 200

/** Records what a camera sends, for so many whole seconds at most; 0 sets no end. */
export function recordFilm(stream: MediaStream, seconds: number): Promise<Recording> {
  const longest = seconds && seconds * 1000 + RESERVE
  const options = { formats: filmFormats, longest, videoBitsPerSecond: 2_500_000 }
  return recordFile(stream, 'video', options)
}
