import type { Database } from './database.ts'

const PIECE = 100_000
/** Stands between a key and the number of a further piece. */
const MARK = '\u0000'

/** A database that cuts long texts into pieces and writes only those that have changed. */
export function inPieces(database: Database): Database {
  /** The long texts as the database has them. */
  const long = new Map<string, string>()

  return {
    async entries() {
      const pieces = new Map(await database.entries())
      const texts: [string, string][] = []
      for (const [key, first] of pieces) {
        if (key.includes(MARK)) continue
        let text = first
        for (let number = 1; pieces.has(key + MARK + number); number++) {
          text += pieces.get(key + MARK + number)
        }
        if (text.length > PIECE) long.set(key, text)
        texts.push([key, text])
      }
      return texts
    },
    async write(changes) {
      await database.write(
        changes.flatMap(([key, text]) => changedPieces(key, long.get(key) ?? '', text)),
      )
      for (const [key, text] of changes) {
        if (text && text.length > PIECE) long.set(key, text)
        else long.delete(key)
      }
    },
  }
}

type Change = readonly [string, string | undefined]

function changedPieces(key: string, before: string, text: string | undefined): Change[] {
  const changes: Change[] = []
  const end = Math.max(before.length, text?.length ?? 0, 1)
  for (let at = 0; at < end; at += PIECE) {
    const piece = text?.slice(at, at + PIECE) || undefined
    if (before && piece === (before.slice(at, at + PIECE) || undefined)) continue
    changes.push([at ? key + MARK + at / PIECE : key, piece])
  }
  return changes
}
