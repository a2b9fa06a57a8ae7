import { clockAheadOf } from '@/common/clockAhead'
import { config } from '@/common/config'
import { request } from '@/common/request'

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

/** When the gate opens for a booking, by the phone's clock; nothing once it is open. */
export function gateOpening(start: number, clockAhead = 0): number | undefined {
  const opening = start - OPENS_BEFORE + clockAhead
  return opening > Date.now() ? opening : undefined
}

/** As `gateOpening`. A phone whose clock is slow keeps nobody out: the back end tells the time. */
export async function gateClosedUntil(start: number): Promise<number | undefined> {
  if (!gateOpening(start)) return undefined
  const answer = await request.get(config.orderSchoolScanList).catch(() => undefined)
  return gateOpening(start, answer ? clockAheadOf(answer) : 0)
}
