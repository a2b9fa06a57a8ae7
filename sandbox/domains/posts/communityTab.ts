/*
 * Answers the community requests: followed, often visited and recommended members, streams of
 * posts, topics and clubs, and the one request here that changes a follow. Handlers filter the
 * record tables by what the call asks, turn the rows into cards and hand them to the call for
 * paging. Follow state sits in the shared follows table, read through followedBy, followers and
 * isFollowing and changed through setFollowing, so a change shows in the next list. Handlers using
 * call.member act for a member, while those using call.visitor allow for nobody being there.
 */
import { answers, refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { clubRow, clubs, ClubType } from '../../records/clubs.ts'
import { follows, isFollowing, setFollowing } from '../../records/members/follows.ts'
import { type Member, memberCard, members } from '../../records/members/members.ts'
import { feedRow, topicRow, visiblePosts } from '../../records/posts.ts'
import { topics } from '../../records/topics.ts'

const followedBy = ({ id }: Member) =>
  follows.filter((follow) => follow.member_id === id).map(({ followed_id }) => followed_id)

/**
 * Scans the whole follows table, and recommended calls it once per listed member, so the cost
 * there grows with members times follows.
 */
const followers = (id: number) => follows.filter((follow) => follow.followed_id === id).length

/** Those whom the member looks at most; a dot marks who has posted lately. */
function mostVisited(call: Call) {
  // Serves as a filter only: the rows keep the order of the members table, not the order in which
  // the follows were made.
  const followed = followedBy(call.member)
  const rows = members.filter(({ id }) => followed.includes(id)).map(memberCard)
  // The dot depends on the position alone: rows 0, 3, 6 and so on get it.
  return call.page(rows.map((row, index) => ({ ...row, show_dot: index % 3 === 0 })))
}

function recommended(call: Call) {
  const { visitor } = call
  // Without a visitor the id compared is undefined, so nobody is left out. Members already
  // followed stay in the list, marked by is_follow.
  const others = members.filter(({ id }) => id !== visitor?.id)
  // Sorting has to come before the cut, so that the twelve kept are those with the most followers.
  // Equal counts keep their table order, as the sort is stable.
  return call.page(
    others
      .map((member) => ({
        ...memberCard(member),
        fans_count: followers(member.id),
        is_follow: isFollowing(visitor, member.id),
      }))
      .toSorted((a, b) => b.fans_count - a.fans_count)
      .slice(0, 12),
  )
}

/** A member may end somebody's follow of themselves, never begin one. */
function removeFan(member: Member, fan_id: number): boolean {
  const fan = members.get(fan_id)
  // An unknown fan ends here as well as the member's own id, so a plain attempt to follow oneself
  // gets this message.
  if (!fan || fan === member) return refuse('不能关注自己')
  setFollowing(fan, member.id, false)
  // False is the follow state after the change, the same kind of answer that toggleFollow gives.
  return false
}

/**
 * Flips a follow, or drops a fan when touserid names the caller. For member 5, touserid 9 turns
 * the follow of 9 on or off; touserid 5 with userid 9 ends the follow that 9 has of 5.
 */
function toggleFollow(call: Call) {
  const { member } = call
  const other = members.get(call.number('touserid', '请选择用户')) ?? refuse('用户不存在')
  if (other.id === member.id) return removeFan(member, call.number('userid'))
  const on = !isFollowing(member, other.id)
  setFollowing(member, other.id, on)
  return on
}

function topicPage(call: Call) {
  const category = call.number('category_id')
  const keyword = call.text('keyword')
  // The conditions add up. A category of 0 lets all categories through, and an empty keyword is
  // contained in any name.
  const found = topics.filter(
    (topic) =>
      (!call.flag('is_recommend') || topic.is_recommend) &&
      (!category || topic.category_id === category) &&
      topic.name.includes(keyword),
  )
  // The rows are built before sorting because heat_count is read from the finished row.
  const rows = found.map((topic) => topicRow(topic, call.visitor))
  return call.page(rows.toSorted((a, b) => b.heat_count - a.heat_count))
}

/** Posts that the caller does not show yet come first. */
function discover(call: Call) {
  const shown = call.list<number>('dynamicdata')
  // Posts with neither a picture nor a video stay out of this stream.
  const posts = visiblePosts(call.visitor).filter(
    ({ imgs, video_path }) => imgs.length || video_path,
  )
  const fresh = posts.filter(({ id }) => !shown.includes(id))
  const isReload = call.number('page') === 1
  // Page 1 starts over once everything has been shown, while later pages then come back empty.
  // With 8 posts, all listed in dynamicdata, page 1 answers the 8 again and page 2 answers none.
  const found = isReload && !fresh.length ? posts : fresh
  // The list of shown posts does the paging, so there is no offset: the first ten that remain are
  // the next page.
  return { data: found.slice(0, 10).map((post) => feedRow(post, call.visitor)) }
}

export default answers({
  main: {
    '/user/interactive/followList': (call) =>
      call.dataPage(
        members
          .filter(({ id }) => isFollowing(call.member, id))
          .map(memberCard)
          .map((userinfo) => ({ ...userinfo, touserid: userinfo.id, follow: true, userinfo })),
      ),
    '/dynamic/dynamic_detail/CollectionDynamic': toggleFollow,
    '/index/information_flow/DynamicInformationFlow': discover,
  },
  new: {
    '/v1/member/visitList': mostVisited,
    '/v1/follow/recommendMember/list': recommended,
    '/v1/follow/article/list': (call) => {
      const followed = followedBy(call.member)
      const posts = visiblePosts(call.member).filter((post) => followed.includes(post.member_id))
      return call.page(posts.map((post) => feedRow(post, call.member)))
    },
    '/v1/article/topic/list': topicPage,
    '/v1/club/page': (call) => {
      const keyword = call.text('keyword')
      const found = clubs.filter(
        ({ type, name }) => type === ClubType.club && name.includes(keyword),
      )
      return call.page(found.map((club) => clubRow(club, call.visitor)))
    },
  },
})
