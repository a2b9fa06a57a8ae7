export interface Point {
  x: number
  y: number
}

/** The stretches between the gaps, where a value is missing. */
export function stretches(points: (Point | undefined)[]): Point[][] {
  const found: Point[][] = [[]]
  for (const point of points) {
    if (point) found.at(-1)!.push(point)
    else found.push([])
  }
  return found.filter((stretch) => stretch.length)
}

/** A line through all points that never swings beyond them. */
export function curve(points: Point[]): string {
  return points
    .map(({ x, y }, index) => {
      const before = points[index - 1]
      if (!before) return `M${x} ${y}`
      const middle = (before.x + x) / 2
      return `C${middle} ${before.y} ${middle} ${y} ${x} ${y}`
    })
    .join('')
}

/** The area between a line and the height `base`. */
export const area = (points: Point[], base: number) =>
  `${curve(points)}L${points.at(-1)!.x} ${base}L${points[0]!.x} ${base}Z`
