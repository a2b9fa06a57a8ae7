/*
 * Answers the marathon pages: the list and detail of marathons, their packages and rankings, and
 * the course, records and progress of runners. Reading goes by `named`, which takes a marathon
 * from the request without asking whether the caller entered it, and records can be read for
 * another member through `runner`. Uploading a track is stricter: it goes through `ownMarathon`,
 * which demands that the caller is running that marathon now.
 */
import { answers, refuse } from '../answers.ts'
import type { Call } from '../call.ts'
import { members } from '../records/members/members.ts'
import { isPaid, ownOrder } from '../records/orders/orders.ts'
import {
  courseOf,
  passedPointsOf,
  runningMarathonsOf,
  takeProgress,
} from '../records/runs/marathonCourses.ts'
import { entryOf } from '../records/runs/marathonEntries.ts'
import {
  marathonRanking,
  marathonRunRecords,
  progressOf,
  runnersOf,
} from '../records/runs/marathonFigures.ts'
import {
  type Marathon,
  marathonOf,
  marathonPackages,
  marathons,
  statusOf,
} from '../records/runs/marathons.ts'

const named = (call: Call, name = 'marathon_id') => marathonOf(call.number(name, '请选择赛事'))

/**
 * The marathon is resolved by `named` first, and its id is then sought among those the member is
 * running.
 */
function ownMarathon(call: Call) {
  const { id } = named(call)
  const own = runningMarathonsOf(call.member).find((marathon) => marathon.id === id)
  return own ?? refuse('您没有参加该赛事，或赛事未在进行中')
}

/** Whose record is asked for: the named member's, else the caller's own. */
const runner = (call: Call) =>
  call.number('member_id')
    ? (members.get(call.number('member_id')) ?? refuse('该选手不存在'))
    : call.member

/** A marathon as its own page reads it; nothing for one that does not exist. */
function detail(call: Call) {
  const marathon = marathons.get(call.number('id', '请选择赛事'))
  if (!marathon) return null
  // The runners and the withdrawal mark are taken out so that they do not reach the page;
  // `is_real` and `least` leave the record because they return below as `rule` and `packageRule`.
  const { runners: _runners, is_withdrawn: _withdrawn, is_real, least, ...record } = marathon
  // Uses the visitor, not the member, so the page also opens for someone who is not logged in.
  // Without an entry `order` stays empty, and with one its `status` is 1 once paid and 0 before.
  const order = entryOf(marathon, call.visitor)
  return {
    ...record,
    status: statusOf(marathon),
    join_count: runnersOf(marathon).length,
    rule: { is_real, image: '/pictures/online-match/run/route.png' },
    packageRule: least
      ? `单次不足${least}公里不计入成绩，活动时间内未完赛不发放完赛奖品`
      : '活动时间内未完赛不发放完赛奖品',
    banner:
      marathon.id === 1
        ? [{ id: 21, type: 2, url: '/packageA/run/enroll?id=3', pic: marathon.imgs[0] }]
        : [],
    order: order && { id: order.id, status: Number(isPaid(order)) },
  }
}

/**
 * Drops the same two private fields as `detail`, but keeps `is_real` and `least` on the row.
 */
const listRow = ({ runners: _runners, is_withdrawn: _withdrawn, ...marathon }: Marathon) => marathon

function ranking(call: Call) {
  const list = marathonRanking(named(call), call.number('type'))
  // The row set apart belongs to the named member, else to the visitor. Someone who is not logged
  // in, or has no place in the list, gets null there while the list itself is unaffected.
  const wanted = call.number('member_id') || call.visitor?.id
  const member = list.find(({ member_id }) => member_id === wanted) ?? null
  return { list, extend: { member } }
}

export default answers({
  main: {
    '/marathon/index/lists': () =>
      marathons.filter(({ is_withdrawn }) => !is_withdrawn).map(listRow),
    '/marathon/index/detail': detail,
    '/marathon/index/packageLists': (call) => {
      // Resolved once, before filtering, so a bad `marathon_id` is dealt with there and not
      // answered by an empty list.
      const { id } = named(call)
      return marathonPackages.filter(({ marathon_id }) => marathon_id === id)
    },
    '/marathon/statistic/lists': ranking,
    '/marathon/order/record': (call) => {
      // The marathon is found through the order, whose goods are the marathon; `goodsInfo.id` is
      // turned into a number for the lookup.
      const order = ownOrder(call.member, call.text('id', '请选择订单'))
      return progressOf(call.member, marathonOf(Number(order.goodsInfo.id)))
    },
    '/marathon/order/lists': ({ member }) =>
      runningMarathonsOf(member).map(({ id, name, thumbnail }) => ({
        marathon_id: id,
        marathon_name: name,
        marathon_thumbnail: thumbnail,
      })),
    '/marathon/point/lists': (call) => courseOf(named(call)),
    '/marathon/record/lists': (call) => marathonRunRecords(runner(call), named(call)),
    '/marathon/record/pointLists': (call) => passedPointsOf(runner(call), named(call)),
    '/marathon/record/run': (call) => {
      takeProgress(call.member, ownMarathon(call), call.list('tracklist'))
    },
  },
})
