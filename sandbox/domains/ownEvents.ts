/*
 * Gathers the events that a member takes part in, from four kinds of records, into one list with a
 * common shape and state. `eventsOf` decides by kind what taking part means, and `row` turns each
 * event into Unix seconds and a state reckoned from the present moment. The schedule call then
 * filters these rows by tab, so the filter depends on the state having been worked out first. The
 * remaining calls show the kit of a marathon order and confirm its receipt.
 */
import { ORDER_TYPE } from '../../src/common/enums.ts'
import { readSeconds } from '../../src/values/dates.ts'
import { answers, succeed } from '../answers.ts'
import type { Call } from '../call.ts'
import { activities, signUpIn } from '../records/activities.ts'
import { campaigns } from '../records/campaigns.ts'
import { entries } from '../records/competitionEntries.ts'
import { competitions } from '../records/competitions.ts'
import type { Member } from '../records/members/members.ts'
import { isPaid, ordersOf, ownOrder } from '../records/orders/orders.ts'
import { kitRecord, receiveKit } from '../records/orders/raceKits.ts'
import { marathons } from '../records/runs/marathons.ts'

/**
 * These are the numbers sent as `activity_status`. They differ from the tab numbers in requests,
 * which `wanted` translates.
 */
const EventState = { soon: 1, running: 4, ended: 5 } as const

interface Event {
  id: number
  name: string
  thumbnail: string
  /** Texts or Unix seconds. */
  start_time: string | number
  end_time: string | number
}

function row({ id, name, thumbnail, start_time, end_time }: Event, kind: object) {
  // `Date.now()` counts milliseconds, so it is divided to match the seconds of the other two.
  const [start, end, now] = [readSeconds(start_time), readSeconds(end_time), Date.now() / 1000]
  // Provisional, since the end is checked below and overrides it. With now at 1000, an event from
  // 900 to 950 is running here but is sent as ended; one that starts exactly at 1000 is running.
  const started = start > now ? EventState.soon : EventState.running
  return {
    id,
    name,
    thumbnail,
    ...kind,
    start_time: start,
    end_time: end,
    activity_status: end < now ? EventState.ended : started,
  }
}

/** The marathons, campaigns, competitions and activities that a member takes part in. */
function eventsOf(member: Member) {
  // An unpaid marathon order does not count as taking part.
  const runs = ordersOf(member, (one) => one.type === ORDER_TYPE.MARATHON.value && isPaid(one))
  // Converted because `includes` compares strictly: the text "3" would never match the marathon id
  // 3.
  const raced = runs.map(({ goodsInfo }) => Number(goodsInfo.id))
  const played = entries.filter(({ member_id }) => member_id === member.id)
  return [
    ...marathons
      .filter(({ id }) => raced.includes(id))
      .map((one) => row(one, { type: 1, object_id: one.id })),
    ...campaigns
      .filter(({ joined }) => joined.includes(member.id))
      .map((one) => row(one, { type: 2, activity_type: 1 })),
    ...competitions
      .filter(({ id }) => played.some(({ match_id }) => match_id === id))
      .map((one) => row(one, { type: 2, activity_type: 5 })),
    ...activities
      .filter((one) => signUpIn(one, member))
      .map(({ id, title, image, activity_time, end_time }) => {
        // Activities name these fields differently, so they are renamed to fit `row`.
        const event = { id, name: title, thumbnail: image, start_time: activity_time, end_time }
        return row(event, { type: 2, activity_type: 3 })
      }),
  ]
}

/** What a tab of the sign-ups asks for: not started, running, ended. */
const wanted: Record<number, number> = {
  1: EventState.soon,
  2: EventState.running,
  3: EventState.ended,
}

const kitOrder = (call: Call) => ownOrder(call.member, call.text('id', '请选择订单'))

export default answers({
  main: {
    '/marathon/order/detail': (call) => kitRecord(kitOrder(call)),
    '/marathon/order/receipt': (call) => {
      receiveKit(kitOrder(call))
      return succeed('确认收货成功')
    },
  },
  new: {
    '/v1/activity/schedule/my': (call) => {
      // Tab 2 becomes state 4, for example. A number outside the table gives undefined, which
      // switches the filter off and returns all events.
      const state = wanted[call.number('status')]
      const own = eventsOf(call.member)
      return call.page(own.filter(({ activity_status }) => !state || activity_status === state))
    },
  },
})
