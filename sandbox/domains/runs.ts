/*
 * Takes in runs and appeals and answers the figures drawn from them. A figure starts from runsOf,
 * is narrowed to days, months or years, and ends in totalsOf or distanceOf; it is worked out anew
 * on each request, so the handlers here keep no sums that an upload would have to update. Days are
 * handled as text with the year first, which is why periods are picked by their leading
 * characters.
 */
import { answers, refuse, succeed } from '../answers.ts'
import type { Call } from '../call.ts'
import { steps } from '../records/health/steps.ts'
import { members } from '../records/members/members.ts'
import { addAppeal, appealOf, appealQuota } from '../records/runs/appeals.ts'
import {
  bestsOf,
  byPeriod,
  daysBetween,
  distanceOf,
  levelsOf,
  monday,
  runRanking,
  runsOn,
  totalsOf,
} from '../records/runs/runFigures.ts'
import { dayOf, type Run, runs, runsOf } from '../records/runs/runs.ts'
import { monthsOf, runDetail, yearTotals } from '../records/runs/runViews.ts'
import { takeRun } from '../records/runs/uploadedRun.ts'
import { day } from '../records/seeded.ts'

/**
 * Checks that the run exists, not whose it is. Callers that care add that: ownAppeal compares the
 * member, and appeal passes the member on to addAppeal.
 */
const namedRun = (call: Call, name: string) =>
  runs.get(call.number(name, '缺少运动记录编号')) ?? refuse('该运动记录不存在')

const detail = (call: Call) => runDetail(namedRun(call, 'id'))

/** Only the runner and the school read what they wrote to each other. */
function ownAppeal(call: Call) {
  const run = namedRun(call, 'record_id')
  // For somebody else's run the answer is an empty list, not a refusal.
  return run.member_id === call.member.id ? appealOf(run) : []
}

function appeal(call: Call) {
  addAppeal(call.member, namedRun(call, 'record_id'), call.text('content', '请输入申诉内容'))
  return succeed('申诉已提交')
}

const runsOfYear = (call: Call) => {
  const year = call.text('year') || day().slice(0, 4)
  // The dash after the year makes the match cover the whole year, so a shortened year finds
  // nothing.
  return runsOf(call.member).filter((run) => dayOf(run).startsWith(`${year}-`))
}

/**
 * Gives one row per day asked for, so days without a run still appear, with the totals of an empty
 * list.
 */
const daysOf = (list: Run[], days: string[]) =>
  days.map((date) => ({ day: date, ...totalsOf(runsOn(list, date)) }))

/** The ways to look at runs, by the number of the period. */
const PERIODS: Record<number, (list: Run[], call: Call) => { shown: Run[]; columns: object[] }> = {
  // Two dates: the same list of days selects the runs and forms the columns, so count and columns
  // cover the same span.
  1: (list, call) => {
    const days = daysBetween(
      call.text('start_time', '请选择日期'),
      call.text('end_time', '请选择日期'),
    )
    return { shown: list.filter((run) => days.includes(dayOf(run))), columns: daysOf(list, days) }
  },
  2: (list, call) => {
    const month = call.text('date', '请选择月份')
    const [year, number] = month.split('-').map(Number)
    // Months in Date count from 0, so the 1-based number points at the following month, and day 0
    // steps back to the last day of the month meant. For month 2 of a common year, Date(year, 2,
    // 0) gives 28.
    const last = new Date(year!, number!, 0).getDate()
    const shown = list.filter((run) => dayOf(run).startsWith(month))
    return { shown, columns: daysOf(shown, daysBetween(`${month}-01`, `${month}-${last}`)) }
  },
  3: (list, call) => {
    const year = call.text('date', '请选择年份')
    const shown = list.filter((run) => dayOf(run).startsWith(year))
    // Twelve columns whatever the runs, so empty months stay visible. The padding turns 3 into 03,
    // without which the text would not match the days.
    const columns = Array.from({ length: 12 }, (_, index) => {
      const month = `${year}-${String(index + 1).padStart(2, '0')}`
      return { month, ...totalsOf(shown.filter((run) => dayOf(run).startsWith(month))) }
    })
    return { shown, columns }
  },
  // All runs, grouped by the first four characters of the day, that is the year. The columns come
  // from the runs themselves, unlike the fixed days and months above. The list is reversed as a
  // copy.
  4: (list) => ({
    shown: list,
    columns: byPeriod(list.toReversed(), 'yyyy'.length).map(([year, own]) => ({
      year,
      ...totalsOf(own),
    })),
  }),
}

function statistics(call: Call) {
  // A type outside 1 to 4 is refused. Each period returns the runs it covers, from which the
  // overall count is taken, and its own columns.
  const period = PERIODS[call.number('type')] ?? refuse('请选择统计周期')
  const { shown, columns } = period(runsOf(call.member), call)
  return { count: totalsOf(shown), list: columns }
}

/** A day's sport in minutes and metres. */
function daySummary(call: Call) {
  // Totals are in kilometres and seconds. A run of 2.5 kilometres in 659 seconds gives 2500 metres
  // and 10 minutes, as begun minutes are dropped.
  const { total_cal, total_distance, total_duration } = totalsOf(
    runsOn(runsOf(call.member), call.text('day') || day()),
  )
  return {
    cal: total_cal,
    distance: Math.round(total_distance * 1000),
    duration: Math.floor(total_duration / 60),
  }
}

/**
 * A member without a row for today gets 0 steps.
 */
const stepsToday = ({ member }: Call) => ({
  step: steps.find((row) => row.member_id === member.id && row.day === day())?.step ?? 0,
})

const BANNERS = [
  { type: 2, url: '/packageC/constitution/constitution', pic: '/pictures/banner/run.png' },
  {
    type: 2,
    url: '/packageA/activity/competition-detail?id=2',
    pic: '/pictures/banner/marathon.png',
  },
  {
    type: 2,
    url: '/packageA/social-instructor/list',
    pic: '/pictures/banner/instructors.png',
  },
]

/**
 * The two week paths differ: weekCount covers the last seven days, ending today, while week starts
 * at monday() and runs ahead. Its range up to day(6) can be too long, so it is cut to seven: with
 * monday() two days back it spans nine days, of which the last two go. The paths that take visitor
 * also answer when nobody is signed in, with a distance of 0 on the index.
 */
export default answers({
  main: {
    '/v1/run/upload/run': (call) => ({ id: takeRun(call).id }),
    '/v1/run/record/detail': detail,
    '/run/record/detail': detail,
    '/v1/run/record/appealList': ownAppeal,
    '/v1/run/record/appealInfo': ({ member }) => appealQuota(member),
    '/v1/run/record/appeal': appeal,
    '/v1/run/record/lists': (call) => monthsOf(runsOfYear(call)),
    '/run/record/count': (call) => yearTotals(runsOfYear(call)),
    '/school/profile/count': ({ member }) => {
      const { total_distance, total_times } = totalsOf(runsOf(member))
      return { distance: total_distance, times: total_times }
    },
    /** Kilometres of each day, today first. */
    '/run/statistic/weekCount': ({ member }) =>
      daysBetween(day(-6), day())
        .reverse()
        .map((date) => distanceOf(runsOn(runsOf(member), date))),
    '/run/statistic/runRank': () => runRanking(members.all),
    '/run/index/index': ({ visitor }) => ({
      swiper_list: BANNERS,
      sport_data: { total_distance: visitor ? distanceOf(runsOf(visitor)) : 0 },
    }),
  },
  new: {
    '/v1/run/statistic/index': statistics,
    '/v1/run/statistic/health': ({ member }) => bestsOf(member),
    '/v1/run/statistic/day': daySummary,
    '/v1/run/statistic/step': stepsToday,
    '/v1/run/statistic/week': ({ member }) =>
      daysBetween(monday(), day(6))
        .slice(0, 7)
        .map((date) => ({ day: date, distance: distanceOf(runsOn(runsOf(member), date)) })),
    '/v1/common/sports-level/list': ({ visitor }) => levelsOf(visitor),
  },
})
