/** A value of a form, or whether it is right, with what the member reads where it is not. */
export type Check = [value: unknown, message: string]

/** Whether there is a value: neither nothing nor blanks nor zero. */
const isFilled = (value: unknown) => Boolean(typeof value === 'string' ? value.trim() : value)

/** What the first check that fails says; undefined where all pass. */
export const firstFault = (...checks: Check[]): string | undefined =>
  checks.find(([value]) => !isFilled(value))?.[1]
