import { dropFile, keepFile, readFile } from '../files.ts'
import { loadLazily } from '../lazyCode.ts'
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

/** In seconds; an ending that is no later than this harms nothing. */
const LATE = 0.3

/** Records what a camera sends, for so many whole seconds at most; 0 sets no end. */
export async function recordFilm(stream: MediaStream, seconds: number): Promise<Recording> {
  const longest = seconds && seconds * 1000 + RESERVE
  const options = { formats: filmFormats, longest, videoBitsPerSecond: 2_500_000 }
  const recording = await recordFile(stream, 'video', options)
  if (longest) recording.ended = recording.ended.then((film) => keepTo(longest / 1000, film))
  return recording
}

/** A busy phone ends a recording late; what came after its longest time goes. */
async function keepTo(longest: number, film: RecordedFile): Promise<RecordedFile> {
  if (film.duration < longest + LATE) return film
  try {
    const { cutFilm } = await loadLazily(() => import('./cutFilm.ts'))
    const file = await cutFilm(await readFile(film.path), longest)
    dropFile(film.path)
    return { path: keepFile(file), duration: longest, size: file.size }
  } catch (error) {
    console.error('The film was not cut', error)
    return film
  }
}
