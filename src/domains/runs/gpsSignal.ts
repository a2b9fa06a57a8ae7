/** How good a position is, in words and in 0 to 5 bars. */
export interface GpsGrade {
  state: string
  accuracy: number
}

const grades: [below: number, state: string, bars: number][] = [
  [10, '极佳', 5],
  [20, '优', 4],
  [30, '良', 3],
  [40, '弱', 2],
  [50, '差', 1],
  [Infinity, '差', 0],
]

/** Grades a position by its accuracy in metres. */
export function gradeFix(fix?: { accuracy: number } | null): GpsGrade {
  if (!fix) return { state: '差', accuracy: 0 }
  const [, state, accuracy] = grades.find(([below]) => fix.accuracy < below) ?? grades.at(-1)!
  return { state: `${state}(精确到${Math.trunc(fix.accuracy)}米)`, accuracy }
}
