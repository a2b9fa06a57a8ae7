/*
 * Checks the numbers shown for races: percentages and their colours, the figure and caption of a
 * ranking, runs grouped by day, and the current day of an activity. The cases sit mostly on the
 * borders, where rounding, missing values or midnight would change the result.
 */
import { expect, it } from 'vitest'
import { dayOfActivity, levelColor, percentOf } from './figures'
import { rankFigure, type RankKinds } from './rankFigures'
import { runsByDay } from './runDays'

/**
 * Thirty days lie between these two midnights, so 9 times make 30.00% and 31 times would pass 100,
 * where the figure is capped.
 */
const month = { begin_time: '2026-05-01 00:00:00', end_time: '2026-05-31 00:00:00' }
const none: RankKinds = { type: 2, activityType: 0, marathonType: 0, friendshipActivityType: 0 }

it.each([
  [3.999, 10, 39.99, 'low'],
  [4, 10, 40, 'middle'],
  ['8', '10', 80, 'high'],
  [57, 100, 57, 'middle'],
  [12.3, 10, 123, 'high'],
  [5, 0, 0, 'low'],
  [undefined, undefined, 0, 'low'],
])('%s of %s is %s percent, %s', (reached, target, percent, level) => {
  // A target of 0 or none divides to Infinity or NaN, which becomes 0. For the colour, 39.99 / 40
  // truncates to level 0, 40 gives 1, 80 gives 2, and 123 gives 3, which is held at 2.
  expect(percentOf(reached, target)).toBe(percent)
  expect(levelColor(percent)).toBe(`var(--level-${level})`)
})

it.each([
  [{ activityType: 2 }, { times: 9 }, '30.00%', '达标率'],
  [{ activityType: 2 }, { times: 31 }, '100%', '达标率'],
  [{ activityType: 1 }, { total_distance: 10 }, '10KM', '累计里程(公里)'],
  [{ marathonType: 2 }, { complete_ratio: 105.5, valid_distance: 22.1 }, '105.50%', '22.1公里'],
  [{ marathonType: 3 }, { distance: '30.5', run_count: 4 }, '30.5KM', '4次跑步'],
  [{ friendshipActivityType: 1 }, { distance: 3.4, duration: 3725 }, '3.40公里', '01:02:05'],
  [{ friendshipActivityType: 1, type: 3 }, { duration: 360000 }, '100:00:00', '0.00公里'],
  [{ friendshipActivityType: 1, type: 3 }, { distance: 1 }, '00:00:00', '1.00公里'],
])('a ranking of %j shows %j as %s, %s', (kinds, info, figure, caption) => {
  expect(rankFigure(info, { ...none, ...kinds }, month)).toMatchObject({ figure, caption })
})

it('colours a distance beyond ten kilometres', () => {
  const colorOf = (total_distance: number) =>
    rankFigure({ total_distance }, { ...none, activityType: 1 }).color
  expect(colorOf(10)).toBe('var(--level-high)')
  expect(colorOf(10.01)).toBe('var(--level-low)')
})

/**
 * A text without a zone is read as local time, so the expected days and hours hold wherever the
 * tests run.
 */
const at = (text: string) => new Date(text).getTime() / 1000

it('puts the runs of a day together, also around midnight', () => {
  const run = (text: string, distance: number | string) => ({ begin_time: at(text), distance })
  const days = runsByDay([
    run('2026-05-03T07:10:00', '5.2'),
    run('2026-05-03T23:50:00', 3.1),
    run('2026-05-04T00:10:00', 2),
    run('2026-05-03T12:00:00', 1),
  ])
  expect(days.map(({ date, distance }) => [date, distance])).toEqual([
    ['2026-05-03', expect.closeTo(9.3)],
    ['2026-05-04', 2],
  ])
  // Within a day the runs keep the order in which they came, so 12:00 stays last.
  expect(days[0]!.list!.map(({ date }) => date)).toEqual(['07:10', '23:50', '12:00'])
})

it.each([
  ['2026-05-01T07:59:00', 0],
  ['2026-05-02T07:59:00', 1],
  ['2026-05-02T08:00:00', 2],
  ['2026-05-03T08:00:00', 2],
  ['2026-07-01T08:00:00', 2],
])('on %s the activity is on day %s', (now, day) => {
  // Days count from the starting hour, not from midnight: 07:59 on 2 May is 23 hours 59 minutes in
  // and still day 1. The end is taken one millisecond early, so the full 48 hours give day 2
  // instead of 3.
  const [start, end] = [at('2026-05-01T08:00:00'), at('2026-05-03T08:00:00')]
  expect(dayOfActivity(start, end, new Date(now).getTime())).toBe(day)
})
