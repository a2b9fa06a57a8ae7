/** How a field treats what is typed into it. */
interface ContentRule {
  /** What stays in the field while the user types. */
  keep(text: string): string
  /** What a kept text stands for. */
  read(kept: string): string | number
}

const LARGEST_WHOLE_NUMBER = 999_999_999

const digitsOf = (text: string) => text.replace(/\D/g, '')
const readNumber = (kept: string) => (/\d/.test(kept) ? Number(kept) : '')

export const contentRules = {
  bankCard: {
    keep: (text) =>
      digitsOf(text)
        .slice(0, 20)
        .replace(/(\d{4})(?=\d)/g, '$1 '),
    read: digitsOf,
  },
  int: {
    keep: (text) =>
      Number(digitsOf(text)) > LARGEST_WHOLE_NUMBER ? String(LARGEST_WHOLE_NUMBER) : digitsOf(text),
    read: readNumber,
  },
  float: {
    keep: (text) => /^\d*\.?\d*/.exec(text)![0],
    read: readNumber,
  },
} satisfies Record<string, ContentRule>

export type ContentType = keyof typeof contentRules
