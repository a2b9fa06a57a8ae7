import { readFileSync, readdirSync } from 'node:fs'
import type { Plugin } from 'vite'

/** Where colours and sizes have to be written out. */
const exceptions = [
  'src/look/tokens.css',
  // The size of the root is what the responsive unit is measured by.
  'src/look/base.css',
  'src/development/',
]

const colour = /#[\da-f]{3,8}\b|\b(?:rgba?|hsla?)\(/i
/** A size that follows the text around it is free. */
const textSize = /^\s*font(?:-size)?:[^/;]*\d(?:px|ru|rem|vw)/

/** A build ends with colours and text sizes that do not come from the tokens. */
export const tokensOnly: Plugin = {
  name: 'tokens-only',
  apply: 'build',
  buildStart() {
    const offenders = readdirSync('src', { recursive: true, encoding: 'utf8' })
      .map((file) => `src/${file.replaceAll('\\', '/')}`)
      .filter((file) => /\.(vue|css)$/.test(file))
      .filter((file) => !exceptions.some((exception) => file.startsWith(exception)))
      .flatMap(offendersIn)
    if (offenders.length)
      this.error(`Take colours and text sizes from src/look/tokens.css:\n${offenders.join('\n')}`)
  },
}

function offendersIn(file: string): string[] {
  const lines = readFileSync(file, 'utf8').split('\n')
  const start = file.endsWith('.vue') ? lines.findIndex((line) => line.startsWith('<style')) : 0
  return lines.flatMap((line, index) =>
    start >= 0 && index >= start && (colour.test(line) || textSize.test(line))
      ? [`${file}:${index + 1} ${line.trim()}`]
      : [],
  )
}
