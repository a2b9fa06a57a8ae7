/*
 * Answers the pages about fans, followed topics, visitors, collected venues or courses, and
 * badges. The handlers read shared records and filter them by the member's id. Badge rows are
 * built in two steps: `earned` decides whether the member holds the badge, and `badgeRow` derives
 * the status from that result. The badge list and the badge details share these rows, so a change
 * to them shows in both.
 */
import { answers } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { badgeGroups, badges } from '../../records/members/badges.ts'
import { follows, isFollowing } from '../../records/members/follows.ts'
import { memberCard, members } from '../../records/members/members.ts'
import { visitRows } from '../../records/members/visits.ts'
import { courseGoods } from '../../records/orders/courseGoods.ts'
import { moment, Seeded } from '../../records/seeded.ts'
import { topics } from '../../records/topics.ts'
import { isCollected } from '../../records/venues/venueCollections.ts'
import { venueItem, venues } from '../../records/venues/venues.ts'

/**
 * The `type` that asks for venues; any other number gives courses.
 */
const VENUES = 6
const COURSE_ITEM = 4
const TEAM_CLASS = 2

/** The member's favourites: venues, or courses. */
function collection(call: Call) {
  const { member } = call
  if (call.number('type') !== VENUES) {
    // Courses carry their collectors in `collected_by`, which is used for the filter and then
    // taken out, so other members' ids stay out of the answer.
    const kept = courseGoods.filter(({ collected_by }) => collected_by.includes(member.id))
    return call.dataPage(
      kept.map(({ collected_by: _members, ...course }) => ({
        ...course,
        infotype: COURSE_ITEM,
        detailtype: TEAM_CLASS,
      })),
    )
  }
  // The caller's position goes to `venueItem` with each venue; the course branch has no use for
  // it.
  const from = { lat: call.number('lat'), lng: call.number('lng') }
  const kept = venues.filter(({ id }) => isCollected(member, id))
  return call.dataPage(kept.map((venue) => venueItem(venue, from)))
}

/**
 * Gives false for a member without the badge, otherwise an object with a date. No earning date is
 * stored: it is drawn from a generator seeded with the badge's name alone, so the member has no
 * influence on it.
 */
const earned = (badge: (typeof badges)[number], member_id: number) =>
  badge.holders.includes(member_id) && {
    createtime: moment(-new Seeded(badge.name).between(5, 300)).slice(0, 10),
  }

const badgeRow = (badge: (typeof badges)[number], member_id: number) => {
  const { id, name, pic, tips } = badge
  const userinfo = earned(badge, member_id)
  // `has_status` is 1 when `userinfo` is an object and 0 when it is false; that false is sent as
  // it is.
  return { id, name, pic, tips, is_show: 1, has_status: Number(Boolean(userinfo)), userinfo }
}

/**
 * In the badge list, object keys arrive as text, hence the Number before comparing with `group`.
 * Groups are keyed by name in the answer, so two groups with one name would leave just the later
 * one.
 */
export default answers({
  main: {
    '/user/interactive/UserFansData': (call) => {
      const { member } = call
      // These rows point at the member; `Interrelation` then looks the other way and tells whether
      // the member follows the fan back.
      const fans = follows.filter(({ followed_id }) => followed_id === member.id)
      return call.dataPage(
        fans.map(({ member_id }) => ({
          userid: member_id,
          Interrelation: isFollowing(member, member_id),
          userinfo: memberCard(members.get(member_id)!),
        })),
      )
    },
    '/user/interactive/UserFollowTopiclist': (call) =>
      call.dataPage(
        topics
          .filter(({ followers }) => followers.includes(call.member.id))
          .map(({ id, name }) => ({ Topic: { id, name }, follow: true })),
      ),
    '/user/time_line/TimeLineVisitorList': (call) => call.rows(visitRows(call.member), 15),
    '/user/interactive/UserCollectionList': collection,

    '/v1/achievement/badge/lists': ({ member }) => ({
      badge_list: Object.fromEntries(
        Object.entries(badgeGroups).map(([key, name]) => [
          name,
          badges
            .filter(({ group }) => group === Number(key))
            .map((one) => badgeRow(one, member.id)),
        ]),
      ),
      statistics: {
        已获得: { num: badges.filter(({ holders }) => holders.includes(member.id)).length },
        全部徽章: { num: badges.length },
      },
    }),
    '/v1/achievement/badge/getType': () => badgeGroups,
    '/v1/achievement/badge/details': (call) => {
      // An id without a badge answers undefined instead of a refusal.
      const badge = badges.find(({ id }) => id === call.number('id', '请选择徽章'))
      return badge && { ...badgeRow(badge, call.member.id), count: badge.holders.length }
    },
  },
})
