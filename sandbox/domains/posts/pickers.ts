/*
 * Answers the lists from which a caller picks a venue, topic, run, sport or club, and takes in new
 * topics. The find functions return bare records; the table at the end turns topics into rows and
 * wraps the results in the page shape that a path expects, which is the sole difference between
 * the two venue paths. Creating a topic is the one request here that writes.
 */
import { answers, refuse, succeed } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { clubRow, clubs } from '../../records/clubs.ts'
import { topicRow, visiblePosts } from '../../records/posts.ts'
import { attachedRun, runsOf } from '../../records/runs/runs.ts'
import { sports } from '../../records/sports.ts'
import { topicNamed, topics } from '../../records/topics.ts'
import { type Venue, venueRecord, venues } from '../../records/venues/venues.ts'
import { nearestFirst } from '../../distance.ts'

/**
 * A venue has no sport of its own to compare, so the sport's name is looked for in the venue's
 * name and description. An unknown sport_id, such as 0 for no choice, lets the venue through.
 */
const offers = (venue: Venue, sport_id: number) => {
  const sport = sports.find(({ id }) => id === sport_id)
  return !sport || `${venue.name}${venue.description}`.includes(sport.name)
}

/** The nearest venues first, where the caller tells its position. */
function findVenues(call: Call) {
  const keyword = call.text('keyword')
  const found = venues.filter(
    (venue) =>
      offers(venue, call.number('sport_id')) && `${venue.name}${venue.address}`.includes(keyword),
  )
  const [lat, lng] = [call.number('latitude'), call.number('longitude')]
  // Both coordinates must be non-zero to count as a position. With latitude 30 and longitude 0 the
  // venues stay in table order, and venueRecord gets no position either.
  const position = lat && lng ? { lat, lng } : undefined
  return (position ? nearestFirst(found, position) : found).map((venue) =>
    venueRecord(venue, position),
  )
}

function findTopics(call: Call) {
  const category = call.number('category_id')
  // Same conditions as topicPage in communityTab.ts, but the topics stay in table order instead of
  // being sorted by heat.
  return topics.filter(
    (topic) =>
      (!call.flag('is_recommend') || topic.is_recommend) &&
      (!category || topic.category_id === category) &&
      topic.name.includes(call.text('keyword')),
  )
}

/** The topics that the member wrote about last. */
function joinedTopics(call: Call) {
  const own = visiblePosts(call.member).filter(({ member_id }) => member_id === call.member.id)
  // A Set keeps the first occurrence, so a topic stands where its first post in the list stands:
  // topic ids 4, 7, 4 become 4, 7.
  const ids = new Set(own.map(({ topic_id }) => topic_id))
  // An id without a topic yields an empty array, which flatMap drops, so posts without a topic
  // leave no gap.
  return [...ids].flatMap((id) => topics.get(id) ?? [])
}

function createTopic(call: Call) {
  const { member } = call
  const name = call.text('topicname', '话题名称不能为空')
  // Compares whole names, case included. It has to come before topicNamed, or an existing name
  // would be answered as newly created.
  if (topics.find((topic) => topic.name === name)) refuse('该话题已存在')
  return succeed('创建成功', topicRow(topicNamed(name, call.text('topictips')), member))
}

export default answers({
  main: {
    '/venue/venue_detail/VenueShopList': (call) => call.listPage(findVenues(call)),
    '/home/venue/getVenuelist': (call) => call.dataPage(findVenues(call)),

    '/v1/dynamic/topic/lists': (call) =>
      call.dataPage(findTopics(call).map((topic) => topicRow(topic, call.visitor))),
    '/v1/dynamic/topic/partIn': (call) =>
      call.dataPage(joinedTopics(call).map((topic) => topicRow(topic, call.member))),
    '/dynamic/topic_dynamic/EstablishDynamicDetail': createTopic,

    '/v1/run/member_record/lists': (call) =>
      call.dataPage(
        runsOf(call.member).map((run) => ({ ...attachedRun(run), create_time: run.end_time })),
      ),

    '/v1/club/category': () => sports.map(({ id, name }) => ({ id, name })),
    '/v1/club/list': (call) => {
      // A value of 0 switches its filter off, so a call with neither gets the clubs of any type
      // and category.
      const [type, category] = [call.number('type'), call.number('category_id')]
      const found = clubs.filter(
        (club) => (!type || club.type === type) && (!category || club.sports_id === category),
      )
      return call.listPage(found.map((club) => clubRow(club, call.visitor)))
    },
  },
})
