/** A number as text with exactly so many decimals; halves are rounded up, also 1.005. */
export function toFixed(value: number, digits = 2): string {
  const factor = 10 ** digits
  const shifted = Number((value * factor).toPrecision(15))
  return (Math.round(shifted) / factor).toFixed(digits)
}
