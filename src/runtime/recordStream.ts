import { keepFile } from './files.ts'

export interface RecordedFile {
  /** A local path, for playing and uploading. */
  path: string
  /** In seconds, with a fraction. */
  duration: number
  size: number
}

export interface Recording {
  /** When it began, by the clock of `performance`. */
  begin: number
  stop(): void
  /** What was recorded, also when the recording ended by itself. */
  ended: Promise<RecordedFile>
}

interface RecordOptions extends MediaRecorderOptions {
  /** The first that the phone can write is taken, so what plays on most phones goes first. */
  formats: string[]
  /** Milliseconds after which it ends by itself; without them it goes on until `stop`. */
  longest?: number
}

interface PiecesOptions extends RecordOptions {
  /** Milliseconds between two pieces; without them there is one piece, at the end. */
  every?: number
  onPiece(piece: Blob): void
}

/**
 * Records a stream and hands out the pieces of one file as they come. Resolves when it has begun; it ends
 * with the stream, too.
 */
export async function recordPieces(
  stream: MediaStream,
  { formats, longest, every, onPiece, ...rates }: PiecesOptions,
): Promise<{ type: string; begin: number; stop(): void; ended: Promise<void> }> {
  const mimeType = formats.find((format) => MediaRecorder.isTypeSupported(format))
  const recorder = new MediaRecorder(stream, { mimeType, ...rates })
  recorder.ondataavailable = ({ data }) => onPiece(data)
  const ended = new Promise<void>((resolve) => {
    recorder.onstop = () => resolve()
  })
  // A busy phone tells of the beginning seconds later.
  const begin = performance.now()
  await new Promise((resolve, reject) => {
    recorder.onstart = resolve
    recorder.onerror = reject
    recorder.start(every)
  })

  const stop = () => {
    if (recorder.state !== 'inactive') recorder.stop()
  }
  if (longest) {
    const timer = setTimeout(stop, begin + longest - performance.now())
    void ended.then(() => clearTimeout(timer))
  }
  return { type: recorder.mimeType.split(';')[0], begin, stop, ended }
}

/** Records a stream into one file. */
export async function recordFile(
  stream: MediaStream,
  name: string,
  options: RecordOptions,
): Promise<Recording> {
  const pieces: Blob[] = []
  const onPiece = (piece: Blob) => void pieces.push(piece)
  const { type, begin, stop, ended } = await recordPieces(stream, { ...options, onPiece })

  async function keep(): Promise<RecordedFile> {
    await ended
    const duration = (performance.now() - begin) / 1000
    const ending = type === 'audio/mp4' ? 'm4a' : type.split('/')[1]
    const file = new File(pieces, `${name}.${ending}`, { type })
    return { path: keepFile(file), duration, size: file.size }
  }

  return { begin, stop, ended: keep() }
}
