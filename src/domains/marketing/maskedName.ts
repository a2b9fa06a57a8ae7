/** A buyer's name for everybody to read: only its ends are shown. */
export function protectUserName(name?: string | null): string {
  const letters = [...(name ?? '')]
  if (letters.length < 2) return letters.join('')
  const [first, ...rest] = letters
  return first + '*'.repeat(Math.max(1, rest.length - 1)) + (rest.length > 1 ? rest.at(-1) : '')
}
