/** What a message carries besides its content, as its sender's phone filled it in: texts and numbers alone. */
export const plainExtra = (extra: unknown): unknown[] =>
  Array.isArray(extra) ? extra.map((one) => (typeof one === 'object' ? undefined : one)) : []
