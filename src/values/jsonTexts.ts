/** Some values arrive as they are, some as JSON text; what cannot be read counts as absent. */
export function readJson(value: unknown): unknown {
  if (typeof value !== 'string') return value
  try {
    return JSON.parse(value)
  } catch {
    return undefined
  }
}

/** The addresses of pictures. */
export function readPictures(value: unknown): string[] {
  const pictures = readJson(value)
  return Array.isArray(pictures) ? pictures : []
}
