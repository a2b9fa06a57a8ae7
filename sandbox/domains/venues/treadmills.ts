/*
 * Answers the calls about treadmills in smart gyms: finding a gym, seeing which spans are taken,
 * reserving, looking back at a run and comparing runs on a ladder. Each handler reads its
 * arguments from the call, fetches records by id and reshapes them into the field names of the
 * answer. The reservations themselves live in the records, so what one call reserves can be seen
 * by a later one. A reservation leads to its treadmill and the treadmill to its gym, which is how
 * the list and the detail both find their names.
 */
import { readTime } from '../../../src/values/dates.ts'
import { answers, refuse, succeed } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { metresBetween, nearestFirst } from '../../distance.ts'
import {
  isMissed,
  overlaps,
  type Reservation,
  reservationRecord,
  reservations,
  ReservationStatus,
  reservationsOf,
  reserve,
  runOf,
  statusOf,
  takenSpans,
} from '../../records/venues/treadmillReservations.ts'
import { runChart, runTotals, treadmillLadder } from '../../records/venues/treadmillFigures.ts'
import {
  reserveSetting,
  smartGyms,
  treadmillOf,
  treadmillsOf,
} from '../../records/venues/treadmills.ts'
import { isVenueIn, venueRow } from '../../records/venues/venueRows.ts'
import { venueOf, venueRecord, venues } from '../../records/venues/venues.ts'

/**
 * In milliseconds. It turns an asked duration into an end time, and the length of a run back into
 * minutes.
 */
const MINUTE = 60_000

const gymIn = (call: Call) => venueOf(call.number('venue_id', '请选择场馆'))

function startIn(call: Call): number {
  // A text that readTime cannot turn into a time gets the same refusal text as the one asked for
  // here when the field is missing.
  const time = readTime(call.text('start_time', '请选择开始时间'))
  return time?.getTime() ?? refuse('请选择开始时间')
}

/** The treadmills of a gym, and whether they are taken during the asked span. */
function offeredTreadmills(call: Call) {
  const start = startIn(call)
  // The duration counts minutes: 30 puts the end 30 * 60,000 = 1,800,000 ms after the start.
  const end = start + call.number('duration', '请选择使用时长') * MINUTE
  return treadmillsOf(gymIn(call)).map(({ id, name }) => {
    const taken = takenSpans(treadmillOf(id))
    // The flag is_work concerns the asked span alone, while work lists the treadmill's taken spans
    // whether or not they touch it. Cutting to 16 characters leaves a time such as YYYY-MM-DD
    // HH:MM without its seconds.
    return {
      id,
      name,
      is_work: taken.some((one) => overlaps(one, start, end)),
      work: taken.map(reservationRecord).map(({ start_time, end_time }) => ({
        start_time: start_time!.slice(0, 16),
        end_time: end_time!.slice(0, 16),
      })),
    }
  })
}

function reserveTreadmill(call: Call) {
  reserve(call.member, {
    venue: gymIn(call),
    treadmill: treadmillOf(call.number('treadmill_id', '请选择跑步机')),
    start: startIn(call),
    duration: call.number('duration', '请选择使用时长'),
  })
  // Reached only when reserve has not thrown, so a refusal there replaces this message.
  return succeed('预约成功')
}

/**
 * The venue is looked up through the treadmill, not read from the reservation.
 */
const placeOf = ({ treadmill_id }: Reservation) => {
  const treadmill = treadmillOf(treadmill_id)
  return { treadmill, venue: venueOf(treadmill.venue_id) }
}

function listRow(one: Reservation) {
  const { treadmill, venue } = placeOf(one)
  return {
    ...reservationRecord(one),
    treadmill_name: treadmill.name,
    venue: { venue_id: venue.id, venue_name: venue.name, thumbnail: venue.thumbnail },
  }
}

/**
 * Gives no figures unless the reservation is finished and was not missed; runOf is not asked for a
 * run before that is settled.
 */
function measured(one: Reservation) {
  if (statusOf(one) !== ReservationStatus.finished || isMissed(one)) return []
  const { start, end, distance, speed, cal } = runOf(one)
  // Turns num into text whatever it was, so numbers and already formatted values leave in one
  // form.
  const figure = (icon: string, name: string, num: number | string, company: string) => ({
    pic: `/pictures/measured/${icon}.png`,
    name,
    num: String(num),
    company,
  })
  // A distance of 3.5 is shown as 3.50. A run of 1,830,000 ms is 30.5 minutes and is shown as 31.
  return [
    figure('route', '距离', distance.toFixed(2), '公里'),
    figure('time', '时长', Math.round((end - start) / MINUTE), '分钟'),
    figure('fire', '消耗', cal, '千卡'),
    figure('run', '平均速度', speed, '公里/时'),
  ]
}

function detail(call: Call) {
  const one = reservations.get(call.number('id', '请选择预约'))
  // An unknown id and another member's reservation get the same refusal, so the answer does not
  // tell whether the id exists. After this line the reservation is known to be there.
  if (one?.member_id !== call.member.id) return refuse('没有找到该预约')
  const { treadmill, venue } = placeOf(one)
  return {
    TreadmillDetail: {
      ...reservationRecord(one),
      venueinfo: { id: venue.id, name: venue.name },
      deviceoinfo: { name: treadmill.name },
    },
    sportinfos: measured(one),
  }
}

function ladder(call: Call) {
  // The third argument is a boolean: a rank_type of 1 gives true and other numbers give false.
  const rows = treadmillLadder(
    call.number('venue_id'),
    call.number('date_type'),
    call.number('rank_type') === 1,
  )
  // The caller's own row is sought in the whole ladder, not in the page. Someone in place 45 thus
  // gets it along with the first 20 rows; a visitor who is not on the ladder gets null.
  return {
    ...call.dataPage(rows, 20),
    member_date: rows.find(({ id }) => id === call.visitor?.id) ?? null,
  }
}

export default answers({
  main: {
    '/venue/venue_detail/AiVunueList': (call) => {
      // The same point serves twice: to order the gyms and to let venueRecord work out its part
      // that depends on where the caller stands.
      const from = { lat: call.number('lat'), lng: call.number('lng') }
      return nearestFirst(smartGyms().filter(isVenueIn(call)), from).map((gym) =>
        venueRecord(gym, from),
      )
    },
    '/business/treadmill/getReserveSetting': (call) => reserveSetting(gymIn(call)),
    '/business/treadmill/treadmillList': offeredTreadmills,
    '/user/order_venue_treadmill/reserve': reserveTreadmill,
    '/user/order_venue_treadmill/lists': (call) =>
      call.listPage(reservationsOf(call.member).map(listRow)),
    '/business/Treadmill/CheckTreadmillDetail': detail,
    /** The figures are those of who asks, whatever `userid` says. */
    '/business/treadmill/getVenueRunbasedata': (call) =>
      runTotals(call.member, call.number('venueid')),
    '/business/treadmill/getVenueRungraphicaldata': (call) =>
      runChart(call.member, call.number('venueid'), call.number('datetype')),
    '/business/treadmill/rank': ladder,
  },
  new: {
    '/v1/venue/map': (call) => {
      // Unlike the gym list above, these rows keep the order of the records. Distances are divided
      // by 1000, so 2500 metres become 2.5.
      const from = { lat: call.number('latitude'), lng: call.number('longitude') }
      return venues
        .filter(isVenueIn(call))
        .map((venue) => venueRow(venue, metresBetween(from, venue) / 1000))
    },
  },
})
