import { expect, test } from 'vitest'
import { decodeEntities } from './entities'

test.each([
  ['&lt;b&gt; A &amp; B &quot;C&quot; &apos;D&apos;', `<b> A & B "C" 'D'`],
  // Decoded in turn: what an ampersand uncovers is read only by the later passes.
  ['&amp;lt;', '&lt;'],
  ['&amp;quot;', '"'],
  ['', ''],
  [null, ''],
])('decodes the signature %j', (stored, shown) => {
  expect(decodeEntities(stored)).toBe(shown)
})
