/** Stands for a value that is not known. */
export const UNKNOWN = '–'

/**
 * A number as text with exactly so many decimals; halves are rounded up, also 1.005. What is no number
 * counts as not known.
 */
export function toFixed(value: number, digits = 2): string {
  const factor = 10 ** digits
  const shifted = Number((value * factor).toPrecision(15))
  if (Number.isNaN(shifted)) return UNKNOWN
  return (Math.round(shifted) / factor).toFixed(digits)
}
