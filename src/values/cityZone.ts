import { MINUTE } from './elapsed'

/*
 * The platform lives by the clocks of its cities. A traveller's phone may show another hour, or even another
 * day; what is booked, opens and ends goes by the cities' time all the same.
 */

/** In minutes before world time. */
let cityOffset: number | undefined

/** Sets the cities' time zone: "+08:00"; where none is known, the phone's own counts. */
export function useCityZone(zone?: string): void {
  cityOffset = zone ? Date.parse(`1970-01-01T00:00${zone}`) / MINUTE : undefined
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
