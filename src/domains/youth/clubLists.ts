/** The club's back office tells with each page of a list whether more follow. */
export const isLastPage = (
  rows: unknown[],
  answer?: { Condition?: { isNextComplete?: boolean } },
): boolean => !rows.length || answer?.Condition?.isNextComplete === true

/** What was made last. */
export const newestOf = <Row extends { id: number }>(rows: Row[]): Row | undefined =>
  rows.toSorted((one, other) => other.id - one.id)[0]
