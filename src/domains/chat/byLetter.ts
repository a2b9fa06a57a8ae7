export interface LetterGroup<Row> {
  letter: string
  rows: Row[]
}

const LETTERS = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ']
const REST = '#'

/** Sorts Chinese characters by their pinyin; those of a letter follow a mark made for that letter. */
const pinyin = new Intl.Collator('zh-u-co-pinyin')
const markOf = (letter: string) => `\uFDD0${letter}`

/** The letter under which a name stands in an index. */
export function letterOf(name: string): string {
  const [first = ''] = name.trim()
  if (!/\p{Script=Han}/u.test(first)) {
    return LETTERS.includes(first.toUpperCase()) ? first.toUpperCase() : REST
  }
  return LETTERS.findLast((letter) => pinyin.compare(markOf(letter), first) <= 0) ?? REST
}

/** The rows whose name contains the keyword, by their letter; letters without a row are left out. */
export function byLetter<Row>(
  rows: Row[],
  nameOf: (row: Row) => string,
  keyword = '',
): LetterGroup<Row>[] {
  const found = rows.filter((row) => nameOf(row).includes(keyword))
  return [...LETTERS, REST]
    .map((letter) => ({ letter, rows: found.filter((row) => letterOf(nameOf(row)) === letter) }))
    .filter((group) => group.rows.length)
}
