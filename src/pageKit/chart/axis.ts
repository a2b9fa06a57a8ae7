export interface Axis {
  min: number
  max: number
  /** The values that are written beside the lines, from the lowest up. */
  ticks: number[]
}

/** Steps that are easily counted on. */
const roundSteps = [1, 2, 2.5, 5, 10]

/**
 * An axis that holds all values between round numbers. It starts at 0, or with `lifted` near the
 * lowest value, so that small differences of large numbers can be seen.
 */
export function makeAxis(values: number[], divisions: number, lifted = false): Axis {
  const highest = Math.max(0, ...values)
  const lowest = Math.min(...values, highest)
  const base = lowest < 0 || (lifted && lowest > highest / 2) ? lowest : 0
  for (const step of stepsFrom((highest - base) / divisions || 1)) {
    const min = Math.floor(base / step) * step
    if (tidy(min + step * divisions) >= highest)
      return divide(min, min + step * divisions, divisions)
  }
  return divide(base, highest, divisions)
}

/** An axis whose ends are given. */
export function divide(min: number, max: number, divisions: number): Axis {
  const ticks = Array.from({ length: divisions + 1 }, (_tick, index) =>
    tidy(min + ((max - min) * index) / divisions),
  )
  return { min: tidy(min), max: tidy(max), ticks }
}

function stepsFrom(smallest: number): number[] {
  const unit = 10 ** Math.floor(Math.log10(smallest))
  return [unit, unit * 10]
    .flatMap((size) => roundSteps.map((step) => tidy(step * size)))
    .filter((step) => step >= tidy(smallest))
}

/** Without the traces of binary fractions: 0.3, not 0.30000000000000004. */
const tidy = (value: number) => Number(value.toPrecision(12))
