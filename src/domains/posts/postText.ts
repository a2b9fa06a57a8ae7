/** What members write arrives with its quotation marks as entities; nothing else is escaped. */
export const plainPostText = (text?: string | null): string =>
  (text ?? '').replaceAll('&quot;', '"')
