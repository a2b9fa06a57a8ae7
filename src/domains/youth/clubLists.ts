/** The club's back office tells with each page of a list whether more follow. */
export const isLastPage = (
  rows: unknown[],
  answer?: { Condition?: { isNextComplete?: boolean } },
): boolean => !rows.length || answer?.Condition?.isNextComplete === true
