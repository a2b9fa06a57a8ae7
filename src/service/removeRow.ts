/**
 * Takes a row out of a list that may have changed while a request ran: remember the row before the
 * request, not its place.
 */
export function removeRow<Row>(list: Row[], row: Row | undefined): void {
  const position = row === undefined ? -1 : list.indexOf(row)
  if (position >= 0) list.splice(position, 1)
}
