import { readFileSync, readdirSync } from 'node:fs'
import { expect, test } from 'vitest'

/** Where colours and sizes have to be written out. */
const exceptions = [
  'look/tokens.css',
  // The size of the root is what the responsive unit is measured by.
  'look/base.css',
  'development/',
]

const colour = /#[\da-f]{3,8}\b|\b(?:rgba?|hsla?)\(/i
/** A size by the text around it is free. */
const textSize = /^\s*font(?:-size)?:.*\d(?:px|ru|rem|vw)\s*(?:[/;,]|$)/

/** The lines that style something, with their numbers. */
function styleLines(file: string): [number, string][] {
  const lines = readFileSync(`src/${file}`, 'utf8').split('\n')
  const start = file.endsWith('.vue') ? lines.findIndex((line) => line.startsWith('<style')) : 0
  const styles = start < 0 ? [] : lines.slice(start)
  return styles.map((line, index) => [start + index + 1, line])
}

test('Colours and text sizes come from the tokens', () => {
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' })
    .map((file) => file.replaceAll('\\', '/'))
    .filter((file) => /\.(vue|css)$/.test(file))
    .filter((file) => !exceptions.some((exception) => file.startsWith(exception)))
  const offenders = files.flatMap((file) =>
    styleLines(file)
      .filter(([, line]) => colour.test(line) || textSize.test(line.replace(/ \/ .*/, ';')))
      .map(([number, line]) => `src/${file}:${number} ${line.trim()}`),
  )
  expect(offenders, 'Take them from src/look/tokens.css').toEqual([])
})
