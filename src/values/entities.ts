/** The characters that the back end escapes in texts, in the order of their decoding. */
const entities = [
  ['&lt;', '<'],
  ['&gt;', '>'],
  ['&amp;', '&'],
  ['&quot;', '"'],
  ['&apos;', "'"],
]

/** A text as it was written. It may hold markup: show it as plain text, or through `RichText`. */
export const decodeEntities = (text?: string | null): string =>
  entities.reduce((decoded, [entity, sign]) => decoded.replaceAll(entity!, sign!), text ?? '')
