import type { Condition, Database } from './database.ts'

/** A text, or the pieces that it consists of. */
export type Text = string | readonly string[]

export interface TextDatabase extends Pick<Database, 'entries'> {
  write(
    changes: readonly (readonly [string, Text | undefined])[],
    condition?: Condition,
  ): Promise<boolean>
}

const PIECE = 100_000
/** Stands between a key and the number of a further piece. */
const MARK = '\u0000'

/** A database that keeps long texts in pieces and writes only those that have changed. */
export function inPieces(database: Database): TextDatabase {
  /** The pieces of long texts as the database has them. */
  const long = new Map<string, readonly string[]>()

  function remember(key: string, pieces: readonly string[]): void {
    if (pieces.length > 1) long.set(key, pieces)
    else long.delete(key)
  }

  return {
    async entries() {
      const stored = new Map(await database.entries())
      const texts: [string, string][] = []
      long.clear()
      for (const [key, first] of stored) {
        if (key.includes(MARK)) continue
        const pieces = [first]
        for (let next = key + MARK + 1; stored.has(next); next = key + MARK + pieces.length) {
          pieces.push(stored.get(next)!)
        }
        remember(key, pieces)
        texts.push([key, pieces.join('')])
      }
      return texts
    },
    async write(changes, condition) {
      const cut = changes.map(([key, text]) => [key, piecesOf(text)] as const)
      const isWritten = await database.write(
        cut.flatMap(([key, pieces]) => changedPieces(key, long.get(key), pieces)),
        condition,
      )
      if (isWritten) for (const [key, pieces] of cut) remember(key, pieces)
      return isWritten
    },
  }
}

function piecesOf(text: Text = []): readonly string[] {
  if (typeof text !== 'string') return text
  const pieces: string[] = []
  for (let at = 0; at < text.length; at += PIECE) pieces.push(text.slice(at, at + PIECE))
  return pieces
}

function changedPieces(key: string, before: readonly string[] = [], pieces: readonly string[]) {
  const changes: [string, string | undefined][] = []
  for (let number = 0; number < Math.max(before.length, pieces.length, 1); number++) {
    const isKnown = number < before.length && before[number] === pieces[number]
    if (!isKnown) changes.push([number ? key + MARK + number : key, pieces[number]])
  }
  return changes
}
