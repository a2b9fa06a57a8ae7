/** The characters that the back end escapes in a signature, in the order of their decoding. */
const entities = [
  ['&lt;', '<'],
  ['&gt;', '>'],
  ['&amp;', '&'],
  ['&quot;', '"'],
  ['&apos;', "'"],
]

/** A member's signature as plain text; never show it as markup. */
export const decodeSignature = (signature?: string | null): string =>
  entities.reduce((text, [entity, sign]) => text.replaceAll(entity, sign), signature ?? '')
