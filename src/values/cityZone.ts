import { MINUTE } from './elapsed'

/*
 * The platform lives by the clocks of its cities. A traveller's phone may show another hour, or even another
 * day; what is booked, opens and ends goes by the cities' time all the same.
 */

/** In minutes before world time; until it is set, the phone's own counts. */
let cityOffset: number | undefined

/** Sets the cities' time zone: "+08:00". */
export function useCityZone(zone: string): void {
  cityOffset = Date.parse(`1970-01-01T00:00${zone}`) / MINUTE
}

/** How far the cities' clocks are ahead of the phone's, in milliseconds; summer time may change that. */
export function cityAhead(phoneTime: Date): number {
  const phoneOffset = phoneTime.getTimezoneOffset()
  return (phoneOffset - (cityOffset ?? phoneOffset)) * MINUTE
}

/** What the clocks in the cities show at a moment, or now. */
export function cityClock(moment = Date.now()): Date {
  const roughly = new Date(moment + cityAhead(new Date(moment)))
  return new Date(moment + cityAhead(roughly))
}
