import {
  BlobSource,
  BufferTarget,
  Conversion,
  Input,
  MP4,
  Mp4OutputFormat,
  Output,
  WEBM,
  WebMOutputFormat,
} from 'mediabunny'

/** A film without what comes after so many seconds; its pictures and its sound stay as they are. */
export async function cutFilm(film: File, seconds: number): Promise<File> {
  const input = new Input({ source: new BlobSource(film), formats: [MP4, WEBM] })
  const target = new BufferTarget()
  const format = film.type === 'video/webm' ? new WebMOutputFormat() : new Mp4OutputFormat()
  const cutting = await Conversion.init({
    input,
    output: new Output({ format, target }),
    trim: { start: 0, end: seconds },
    copy: { mode: 'forced', boundaryPolicy: 'shrink', shiftTolerance: Infinity },
  })
  await cutting.execute()
  return new File([target.buffer!], film.name, { type: film.type })
}
