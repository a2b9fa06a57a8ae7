import type { Text } from './inPieces.ts'

/** The texts that lists had last, and the pieces of them that are final with their entries' number. */
const grown = new WeakMap<readonly object[], { text: Text; final: string[]; count: number }>()

/** So long is a piece of a growing text before the next one begins. */
const FULL = 50_000

/**
 * The JSON text of a list that only grows. Where its last text still stands, only what has come since is written
 * anew, from the then last entry on.
 */
export function growText(list: readonly object[], standing: Text | undefined): Text {
  const before = grown.get(list)
  const known = before && before.text === standing ? before : { final: ['['], count: 0 }
  const final = [...known.final]
  const added = list.slice(known.count, -1)
  for (const entry of added) {
    if (final.at(-1)!.length > FULL) final.push('')
    final[final.length - 1] += `${JSON.stringify(entry)},`
  }
  const end = list.length ? `${JSON.stringify(list.at(-1))}]` : ']'
  const text = [...final.slice(0, -1), final.at(-1) + end]
  grown.set(list, { text, final, count: known.count + added.length })
  return text
}
