import type { Condition, Database } from './database.ts'

type Pieces = readonly string[]

/** A text, or the pieces that it consists of. */
export type Text = string | Pieces

export interface TextDatabase extends Pick<Database, 'entries'> {
  write(
    changes: readonly (readonly [string, Text | undefined])[],
    condition?: Condition,
  ): Promise<boolean>
}

const PIECE = 100_000
/** Stands between a key and the number of a further piece. */
const MARK = '\u0000'

const keyOf = (key: string, piece: number) => (piece ? key + MARK + piece : key)

/** A database that keeps long texts in pieces and writes only those that have changed. */
export function inPieces(database: Database): TextDatabase {
  /** The pieces of all texts as the database had them last. */
  const known = new Map<string, Pieces>()

  async function entries(): Promise<[string, string][]> {
    const stored = new Map(await database.entries())
    known.clear()
    for (const [key, first] of stored) {
      if (key.includes(MARK)) continue
      const pieces = [first]
      while (stored.has(keyOf(key, pieces.length))) {
        pieces.push(stored.get(keyOf(key, pieces.length))!)
      }
      known.set(key, pieces)
    }
    return [...known].map(([key, pieces]) => [key, pieces.join('')])
  }

  async function write(...[changes, condition]: Parameters<TextDatabase['write']>) {
    const cut = changes.map(([key, text]) => [key, piecesOf(text), known.get(key) ?? []] as const)
    const ends = cut.flatMap(([key, , before]) => endOf(key, before))
    let isAsKnown = true
    const isWritten = await database.write(cut.flatMap(changedPieces), {
      keys: [...ends.map(([key]) => key), ...(condition?.keys ?? [])],
      isMet(stored) {
        isAsKnown = ends.every(([, piece], at) => stored[at] === piece)
        return isAsKnown && (condition?.isMet(stored.slice(ends.length)) ?? true)
      },
    })
    if (!isAsKnown) {
      await entries()
      return write(changes, condition)
    }
    if (isWritten) for (const [key, pieces] of cut) known.set(key, pieces)
    return isWritten
  }

  return { entries, write }
}

/**
 * What the database has where a text ends. It differs where another tab of the browser has written one since:
 * pieces of both would make no text.
 */
const endOf = (key: string, pieces: Pieces): [string, string | undefined][] => [
  [keyOf(key, pieces.length - 1), pieces.at(-1)],
  [keyOf(key, pieces.length), undefined],
]

function piecesOf(text: Text = []): Pieces {
  if (typeof text !== 'string') return text
  const pieces: string[] = []
  for (let at = 0; at < text.length; at += PIECE) pieces.push(text.slice(at, at + PIECE))
  return pieces
}

function changedPieces([key, pieces, before]: readonly [string, Pieces, Pieces]) {
  const changes: [string, string | undefined][] = []
  for (let number = 0; number < Math.max(before.length, pieces.length); number++) {
    if (before[number] !== pieces[number]) changes.push([keyOf(key, number), pieces[number]])
  }
  return changes
}
