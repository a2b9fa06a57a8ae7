/** The latest of records alike, whatever their order: what a submission has made, for its `made`. */
export const newestOf = <Row extends { id: number }>(rows: Row[]): Row | undefined =>
  rows.toSorted((one, other) => other.id - one.id)[0]
