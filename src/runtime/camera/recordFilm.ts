import { recordFile, type RecordedFile, type Recording } from '../recordStream.ts'

export type FilmAnswer = RecordedFile | 'refused'

/** Films are written in the first of these that the phone knows. */
export const filmFormats = [
  'video/mp4;codecs=avc1.42E01E,mp4a.40.2',
  'video/webm;codecs=vp8,opus',
  'video/mp4',
]

/** Records what a camera sends, for so many seconds at most; 0 sets no end. */
export function recordFilm(stream: MediaStream, longest: number): Promise<Recording> {
  const options = { formats: filmFormats, longest: longest * 1000, videoBitsPerSecond: 2_500_000 }
  return recordFile(stream, 'video', options)
}
