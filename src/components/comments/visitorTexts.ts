/** What visitors typed, by its place: it waits here while they log in, and is handed out once. */
const texts = new Map<string, string>()

export const keepText = (place: string, text: string) => void texts.set(place, text)

export function takeText(place: string): string {
  const text = texts.get(place) ?? ''
  texts.delete(place)
  return text
}
