const ADDRESS = '/open-mp/index.html?name=scan&id='
const TICKET = 'VenueAdmissionTicket:'

/** The school whose gate shows a code, by the code's web address; nothing for other texts. */
export function schoolInAddress(text: string): string | undefined {
  const [, rest] = text.split(ADDRESS)
  return rest?.split('&')[0] || undefined
}

/** As `schoolInAddress`, also for the code's older form. */
export const schoolInCode = (text: string): string | undefined =>
  schoolInAddress(text) ??
  (text.startsWith(TICKET) ? text.slice(TICKET.length) || undefined : undefined)

/** The gate opens so long before a booking starts. */
const OPENS_BEFORE = 300_000

/** When the gate opens for a booking; nothing once it is open. */
export function gateOpening(start: number): number | undefined {
  const opening = start - OPENS_BEFORE
  return opening > Date.now() ? opening : undefined
}
