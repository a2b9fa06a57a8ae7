import { reactive } from 'vue'
import { listOf } from '@/common/answers'
import { api } from '@/common/api'
import { config } from '@/common/config'
import type { ContactRecord, PickedContact } from '@/domains/schoolGrounds/contact'
import { type BookingDay, bookingDays, daysFromNow } from '@/domains/venues/bookingDays'
import { hasBegun, type SiteSlot } from '@/domains/venues/siteSlots'
import { firstLoad } from '@/pageKit/firstLoad'
import type { TimeSlot } from '@/pageKit/slots'
import { today } from '@/pageKit/today'
import { shortClock } from '@/values/clock'
import { writePeriod } from '@/values/writers'

interface SiteNumber {
  id: number
  name: string
  /** Taken for this period. */
  is_order?: unknown
}

export interface SchoolPeriod extends SiteSlot {
  /** Places, and how many of them are taken. */
  count_num: number
  count_order: number
  nums?: SiteNumber[]
}

/** What a member chooses to book a school's site: the day, its period, the site number and the people. */
export function siteBooking(siteId: string) {
  /** Who was named when the member began to type another number: on its way from 10 to 9 it is 1. */
  let named: (ContactRecord | undefined)[] = []

  const booking = reactive({
    days: [] as BookingDay[],
    dayIndex: 0,
    times: firstLoad<SchoolPeriod[]>(getSiteData),
    selectTime: undefined as SchoolPeriod | undefined,
    selectSite: undefined as SiteNumber | undefined,
    /** One for each person, in order. */
    contacts: [undefined] as (ContactRecord | undefined)[],

    get day(): string {
      return booking.days[booking.dayIndex]?.day || today.value
    },
    get periods(): TimeSlot[] {
      return (booking.times.content ?? []).map((period) => ({
        id: period.id,
        time: writePeriod(shortClock(period.start_time), shortClock(period.end_time), ' - '),
        note: placesLeft(period),
        state: stateOf(!booking.canSelect(period), period, booking.selectTime),
      }))
    },
    get numbers(): TimeSlot[] {
      return (booking.selectTime?.nums ?? []).map((site) => ({
        id: site.id,
        time: site.name,
        note: site.is_order ? '已订满' : '可约',
        state: stateOf(site.is_order, site, booking.selectSite),
      }))
    },

    startDays(count = 0): void {
      booking.days = bookingDays(count)
      booking.tapDay(0)
    },
    /** What is chosen for a day to come stays over midnight. */
    renewDays(): void {
      const { day } = booking
      Object.assign(booking, daysFromNow(booking.days, booking.dayIndex))
      if (day !== booking.day) booking.tapDay(booking.dayIndex)
    },
    tapDay(index: number): void {
      Object.assign(booking, { dayIndex: index, selectTime: undefined, selectSite: undefined })
      void booking.times.restart()
    },

    canSelect: (period: SchoolPeriod): boolean =>
      !comparisonTime(period) && period.count_num > period.count_order,
    seletTime({ id }: TimeSlot): void {
      const period = booking.times.content!.find((one) => one.id === id)!
      if (!booking.canSelect(period)) return
      const [first] = period.nums ?? []
      booking.selectTime = period
      booking.selectSite = first?.is_order ? undefined : first
    },
    siteTap({ id }: TimeSlot): void {
      booking.selectSite = booking.selectTime!.nums!.find((one) => one.id === id && !one.is_order)
    },

    changeGoodsNum(num: number): void {
      booking.contacts = Array.from(
        { length: num },
        (_, index) => booking.contacts[index] ?? named[index],
      )
    },
    startTyping(): void {
      named = booking.contacts
    },
    endTyping(): void {
      named = []
    },
    /** Takes a picked contact, unless the person is named already. */
    place({ index, ...contact }: PickedContact): void {
      booking.endTyping()
      if (!booking.contacts.some((one) => one?.id === contact.id)) booking.contacts[index] = contact
    },
    /** Somebody was deleted from the member's contacts. */
    unplace(deleted: number): void {
      booking.endTyping()
      booking.contacts = booking.contacts.map((one) => (one?.id === deleted ? undefined : one))
    },
  })

  async function getSiteData(): Promise<SchoolPeriod[] | undefined> {
    const query = { site_id: siteId, day: booking.day }
    const answer = await api.get(`${config.newHost}/v1/smrx/site/times`, query)
    const periods = listOf<SchoolPeriod>(answer)
    return periods.length ? periods : undefined
  }

  /** Whether a period has begun: it is closed then. */
  const comparisonTime = (period: SchoolPeriod) => booking.day === today.value && hasBegun(period)

  function placesLeft(period: SchoolPeriod): string {
    if (comparisonTime(period)) return '不可约'
    const left = period.count_num - period.count_order
    return left > 0 ? `剩余${left}` : '已订满'
  }

  return booking
}

const stateOf = (isTaken: unknown, { id }: { id: number }, chosen?: { id: number }) =>
  isTaken ? 'taken' : id === chosen?.id ? 'chosen' : 'free'
