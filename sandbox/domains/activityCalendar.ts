/*
 * Answers three requests about what is on: a grid of a month with counts for each day, the entries
 * of a single day, and a list of a month's events. The grid and the day's entries both read
 * calendarEntries for the call's city and share isOn, so they agree on which days an entry covers.
 * The month's list joins some of those entries with campaigns, brings both to one shape, and then
 * filters them together. Days and months are compared as zero-padded text, which sorts in the
 * order of time.
 */
import { formatPattern } from '../../src/values/dates.ts'
import { answers } from '../answers.ts'
import type { Call } from '../call.ts'
import { calendarEntries, EntryKind } from '../records/calendarEntries.ts'
import { campaigns, CampaignType } from '../records/campaigns.ts'
import { day } from '../records/seeded.ts'

/**
 * Six weeks hold any month: 31 days starting on a Saturday take 6 + 31 = 37 of the 42 cells.
 */
const WEEKS = 6

const dateOf = (seconds: number) => formatPattern(new Date(seconds * 1000), 'yyyy-MM-dd')

/**
 * Both ends count as whole days: an entry that ends early on the 3rd is still on for all of the
 * 3rd.
 */
const isOn = (date: string) => (entry: { start_time: number; end_time: number }) =>
  dateOf(entry.start_time) <= date && date <= dateOf(entry.end_time)

/** The weeks of a month ("2026-5"), from Sunday to Saturday, with who holds something on each day. */
function calendar(call: Call) {
  const [year, month] = call.text('month', '请选择月份').split('-').map(Number)
  const first = new Date(year!, month! - 1, 1)
  const entries = calendarEntries(call.city)
  return Array.from({ length: WEEKS * 7 }, (_, index) => {
    // Date rolls days outside the month over into its neighbours. 1 May 2026 is a Friday (5), so
    // index 0 asks for day -4, which is Sunday 26 April.
    const shown = new Date(year!, month! - 1, 1 - first.getDay() + index)
    const date = formatPattern(shown, 'yyyy-MM-dd')
    const held = entries.filter(isOn(date))
    const countOf = (owner: string) => held.filter((entry) => entry.owner === owner).length
    return {
      date,
      day: shown.getDate(),
      in_month: shown.getMonth() === month! - 1,
      club_count: countOf('club_count'),
      assoc_count: countOf('assoc_count'),
      official_count: countOf('official_count'),
    }
  })
}

const eventOf = (entry: {
  type: number
  i_type: number
  id: number
  name: string
  thumbnail: string
  start_date: string
  end_date: string
}) => ({ ...entry, image: entry.thumbnail })

/** What happens in a month, "2026-12" for instance. */
function schedule(call: Call) {
  const month = call.text('month') || day().slice(0, 7)
  const contests = campaigns
    .filter(({ type }) => type !== CampaignType.challenge)
    .map(({ id, type, name, thumbnail, start_time, end_time }) =>
      eventOf({
        type: 1,
        i_type: type,
        id,
        name,
        thumbnail,
        start_date: start_time.slice(0, 10),
        end_date: end_time.slice(0, 10),
      }),
    )
  // These times are in seconds and go through dateOf, while those of campaigns are text and are
  // only cut to the day.
  const others = calendarEntries(call.city)
    .filter(({ type }) => type === EntryKind.competition || type === EntryKind.activity)
    .map(({ type, i_type, id, name, thumbnail, start_time, end_time }) =>
      eventOf({
        type: type === EntryKind.competition ? 4 : 2,
        i_type,
        id,
        name,
        thumbnail,
        start_date: dateOf(start_time),
        end_date: dateOf(end_time),
      }),
    )
  // Keeps what overlaps the month. An event from 2026-11-28 to 2026-12-03 shows in both months;
  // its end needs no cutting, because "2026-12-03" sorts after "2026-12".
  return [...others, ...contests].filter(
    ({ start_date, end_date }) => start_date.slice(0, 7) <= month && end_date >= month,
  )
}

export default answers({
  main: {
    '/activity/schedule/calendar': calendar,
    '/activity/schedule/lists': (call) =>
      calendarEntries(call.city)
        .filter(isOn(call.text('date', '请选择日期')))
        .map(({ owner: _owner, ...entry }) => entry),
  },
  new: { '/v1/activity/schedule/list': schedule },
})
